import { takes, text } from '../../args';
import { feature, refuse, table } from '../../feature';
import { DIAMOND, GOLD, type Player } from '../../player';

/*
 * The player's own profile: names, the showcase, gift codes.
 */

const BAD_CODE = 25011;
const USED_CODE = 25012;
const RENAME_CARD = 1104;
const FREE_RENAMES = 1;

const CODES = new Map([
  [
    'WELCOME',
    [
      { id: DIAMOND, num: 200 },
      { id: GOLD, num: 50_000 },
    ],
  ],
  ['LAUNCH2026', [{ id: 1102, num: 5 }]],
]);

/** Takes the price of a change of the name; returns what else changes with it. */
export function payRename(player: Player): { renameCount: number } {
  const renameCount = Number(player.data.userData.renameCount ?? 0);
  if (renameCount >= FREE_RENAMES) player.spend([{ id: RENAME_CARD, num: 1 }]);
  return { renameCount: renameCount + 1 };
}

export default feature({
  routes: {
    'game.exchangeHandler.codeReceive': takes({ exchangeCode: text }, (player, { exchangeCode }) => {
      const rewards = CODES.get(exchangeCode) ?? refuse(BAD_CODE);
      const used = player.data.userData.exchangeCodeData as Record<string, unknown> | undefined;
      if (used?.[exchangeCode]) refuse(USED_CODE);
      player.changeUser({ exchangeCodeData: { [exchangeCode]: 1 } });
      player.gain(rewards);
      return { rewards };
    }),
  },

  codes: {
    [BAD_CODE]: ['礼包码无效', 'This gift code is not valid'],
    [USED_CODE]: ['礼包码已使用', 'You have used this gift code already'],
  },

  tables: {
    avatarConfig: ['1', '20405', '21401', '23401', '23406'].map((id, i) => ({
      id: Number(id),
      default: i === 0 ? 1 : 0,
      unlockid: i === 0 ? 0 : Number(id),
      player_skin: 0,
      type: 1,
      mainPage: 1,
      desc: 'looks_unit',
    })),
    setupConfig: table(
      ['id', 'resource_name'],
      [
        ['rename_cost', [{ id: RENAME_CARD, num: 1 }]],
        ['rename_free_num', [FREE_RENAMES]],
      ],
    ),
  },

  texts: {
    looks_flag: ['头像', 'Avatar'],
    looks_unit: ['获得对应机体后解锁', 'Comes with its unit'],
    '1_personalSet_100012': ['{0}天', '{0}d'],
    '1_personalSet_100026': ['已保存', 'Saved'],
    '6_personal_10008': ['全体生效', 'For units and carrier'],
    '6_personal_10009': ['机体生效', 'For units'],
    '6_personal_10011': ['{0} +{1}', '{0} +{1}'],
    '6_personal_10012': ['该头衔可在“{0}”获得，是否前往？', 'This title can be earned at “{0}”. Go there?'],
    '6_personal_10013': ['取消', 'Cancel'],
    '6_personal_10014': ['前往', 'Go there'],
    '6_personal_10015': ['剩余{0}天', 'Days left: {0}'],
    '6_personal_10017': ['不足1', 'less than 1'],
    ...Object.fromEntries(
      [
        ['辱骂他人', 'Insults'],
        ['广告欺诈', 'Ads and fraud'],
        ['刷屏', 'Spam'],
        ['冒充官方', 'Poses as staff'],
        ['不良信息', 'Offensive'],
        ['其他', 'Other'],
      ].map((text, i) => [`chat_reason${i + 1}`, text]),
    ),
    '1_chat_100013': ['举报 {0}', 'Report {0}'],
    ...Object.fromEntries(
      ['1_chat_100024', '1_chat_100025', '1_chat_100026', '1_chat_100027'].map((key, i) => {
        const channel = [
          ['公会', 'Guild'],
          ['本服', 'Server'],
          ['跨服', 'Cross'],
          ['私聊', 'Private'],
        ][i];
        return [key, channel.map((name) => `<color={0}>[${name}] {1}: {2}</color>`)];
      }),
    ),
    '6_chat_10002': ['感谢你的举报', 'Thank you for the report'],
    '1_userInfo_8': ['礼包兑换', 'Gift code'],
    '1_setting_100001': ['礼包码', 'Your code'],
    '1_setting_100002': ['兑换', 'Redeem'],
    '1_setting_100014': ['请输入礼包码', 'Enter a gift code'],
    '1_reversi_10040': ['道具不足', 'Not enough items'],
    '1_personalSet_100025': ['最多展示6台机体', 'You can show six units at most'],
    '6_wc_10004': ['获取验证码', 'Send code'],
    '6_wc_10005': [
      '该手机号已绑定其他账号，请联系客服处理。账号ID：{0}',
      'This number belongs to another account. Please give our support your account id: {0}',
    ],
    '6_wc_10006': ['请输入正确的手机号', 'Please enter a valid phone number'],
    '6_wc_10007': ['请输入验证码', 'Please enter the code'],
    '6_wc_10008': ['{0}秒后重试', 'Wait {0}s'],
    '6_wc_10009': ['绑定成功', 'Your phone is bound'],
  },
});
