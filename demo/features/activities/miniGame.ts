import { oneOf, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD } from '../../player';

/*
 * The chat app's mini game: rewards for what players do around it.
 */

const CLAIMED = 1401;

const REWARDS = {
  wx_desktop_reward: [
    { id: DIAMOND, num: 200 },
    { id: GOLD, num: 50_000 },
  ],
};

export default feature({
  sample: () => ({ userData: { exchangeCodeData: {}, wechatData: { miscMap: {} } } }),

  routes: {
    'game.exchangeHandler.wechatMisc': takes({ id: oneOf('wx_desktop_reward') }, (player, { id }) => {
      const { miscMap } = player.data.userData.wechatData as { miscMap: Record<string, number> };
      if (miscMap[id]) refuse(CLAIMED);
      const rewards = player.gain(REWARDS[id]);
      player.changeUser({ wechatData: { miscMap: { [id]: 1 } } });
      return { rewards };
    }),
  },

  tables: {
    eventMiscConfig: Object.entries(REWARDS).map(([name, value]) => ({ name, value })),
    public: [{ name: 'CS_entry', value: [10_000, 86_400_000] }],
  },

  codes: { [CLAIMED]: ['奖励已领取', 'You have this reward already'] },

  texts: {
    '6_gameToApp_10001': ['前往客服', 'Meet our service'],
    '6_gameToApp_10002': ['在客服对话中点击卡片，即可关注我们。', 'Tap the card in the conversation to follow us.'],
    '6_gameToApp_10003': ['关注', 'Follow'],
    '6_gameToApp_10004': ['桌面', 'Desktop'],
    '6_gameToApp_10005': [
      '感谢您一路相伴！关注我们，第一时间获得活动消息与专属客服。',
      'Thank you for playing with us! Follow us to hear of events first and to reach your own service.',
    ],
    '6_gameToApp_10006': [
      '点击右上角菜单，选择“添加到桌面”，即可领取奖励。',
      'Open the menu at the top right and choose “Add to desktop” to get your reward.',
    ],
  },
});
