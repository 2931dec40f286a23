import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { feature, table } from '../../feature';
import { DIAMOND, GOLD, of } from '../../player';
import { activity } from '../activities/activities';
import { itemsOf } from '../economy/drops';
import { newRole } from '../economy/recharge';

/*
 * The pop-up that tells once a day what is on offer.
 */

const own = 1;
const event = 2;

/** Known by their ids alone: each kind has activities of its own elsewhere. */
const newUnit = activity({
  activityId: 9001,
  type: ActivityType.mainMenu_5000,
  tag: ActivityTag.mainEntrance,
  name: '星弦限定招募',
  dataList: { sum: 901 },
});
/** What the player has of the keys stands beside the offer. */
const keyTrade = activity({
  activityId: 9003,
  type: ActivityType.mainMenu_5000,
  tag: ActivityTag.mainEntrance,
  name: '密钥兑换',
  dataList: { item: 1105 } as object,
});

/** The jumps to the limited draws, to three of the limited activities, and to the packs for newcomers. */
const [LIMITED_DRAWS, SEVEN_DAYS, SIGN_IN, KEY_TRADE, STARTER_PACKS] = [9011, 9012, 9013, 9015, 9016];
const limited = (id: number, type?: ActivityType) => ({
  id,
  unlock_id: 10,
  prefabPath: 'mainScene/prefabs/ActivityPrefab/limitTimeActivities/limitTimeActivities',
  parentType: 'TopFullScreen',
  ...(type && { componentName: 'limitTimeActivities', funName: 'setData', funParams: JSON.stringify([type]) }),
});

/** The best of them. */
const STARTER_PACK = itemsOf(Number(newRole.at(-1)!.drop));

export default feature({
  tables: {
    activity_tips: table(
      ['id', 'type', 'layout', 'system_open_id', 'activityTime_id', 'name', 'des', 'des_2', 'reward_show', 'jump_id'],
      [
        [11, event, 5, 10, newUnit, 'tips_11', 'tips_11_text', '', [], LIMITED_DRAWS],
        [12, event, 2, 10, ActivityType.ActivitySeven * 10, 'tips_12', '', 'tips_12_text', [], SEVEN_DAYS],
        [1, own, 1, 10, 0, 'tips_1', 'tips_1_text', '', STARTER_PACK, STARTER_PACKS],
        [
          13,
          event,
          3,
          10,
          ActivityType.sevenActivity * 10,
          'tips_13',
          'tips_13_text',
          'tips_13_hint',
          [of(23401, 1), of(DIAMOND, 300), of(1102, 2)],
          SIGN_IN,
        ],
        [
          14,
          event,
          4,
          10,
          keyTrade,
          '密钥兑换',
          '密钥兑换',
          'tips_14_text',
          [of(23401, 1), of(1103, 1), of(1102, 1)],
          KEY_TRADE,
        ],
        [2, own, 1, 1013, 0, 'tips_2', 'tips_2_text', '', [{ id: GOLD }], 126],
      ],
    ),
    summon: [{ id: 901, hero_show: 23406 }],
    jump: [
      { id: LIMITED_DRAWS, unlock_id: 0, prefabPath: 'cmdOpen://draws,3', parentType: '' },
      limited(125),
      limited(SEVEN_DAYS, ActivityType.ActivitySeven),
      limited(SIGN_IN, ActivityType.sevenActivity),
      limited(KEY_TRADE, ActivityType.exchangeActivity),
      {
        id: STARTER_PACKS,
        unlock_id: 0,
        prefabPath: 'cmdOpen://rechargePrefab,5',
        parentType: '',
      },
      { id: 126, unlock_id: 1013, prefabPath: 'mainScene/prefabs/midasPrefab/midasPrefab', parentType: 'Canvas' },
    ],
  },

  texts: {
    '13_funPopUp_2': ['剩余时间：{0}', 'Time left: {0}'],
    '8_upStarGift_15': ['活动已结束', 'This event is over'],
    '3_time6': ['{0}分{1}秒', '{0}m {1}s'],
    '3_time7': ['{0}天{1}小时', '{0}d {1}h'],
    '3_time8': ['{0}小时{1}分', '{0}h {1}m'],
    '3_time9': ['{0}分{1}秒', '{0}m {1}s'],
    tips_1: ['新人特惠', 'Newcomer offers'],
    tips_1_text: ['新指挥官专享，数量有限，过期不候。', 'Only for new commanders, and only for a short time.'],
    tips_2: ['金币兑换', 'Gold exchange'],
    tips_2_text: [
      '用星钻兑换大量金币，次数每日刷新三次。',
      'Trade diamonds for gold. New exchanges come three times a day.',
    ],
    tips_11: ['限定招募', 'Limited recruitment'],
    tips_11_text: [
      '星弦登场，限定期间招募概率大幅提升。',
      'Starstring is here. Its chance is up while the event lasts.',
    ],
    tips_12: ['七日挑战', 'Seven-day challenge'],
    tips_12_text: [
      '每天完成挑战，第七天领取<color=#ffd27a>霜狼</color>',
      'Finish the day’s tasks and get <color=#ffd27a>Frostwolf</color> on day seven',
    ],
    tips_13: ['七日签到', 'Seven-day sign-in'],
    tips_13_text: ['每日登录即可领取，错过的日子也能补领。', 'Sign in each day. Days that you missed are kept.'],
    tips_13_hint: ['累计七天必得<color=#ffd27a>夜枭</color>', 'Seven days bring <color=#ffd27a>Night Owl</color>'],
    tips_14_text: [
      '收集<color=#ffd27a>指挥室密钥</color>，兑换稀有物资',
      'Collect <color=#ffd27a>command room keys</color> and trade them for rare goods',
    ],
  },
});
