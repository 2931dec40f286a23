/*
 * Hands out two fixed rewards on request, each marked as claimed in the player's miscMap. The
 * daily one is freed again by newDay, while the other stays claimed.
 */
import { oneOf, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD } from '../../player';

/*
 * The chat app's mini game: rewards for what players do around it.
 */

const CLAIMED = 1401;

/**
 * These keys are also the ids that the route accepts and the names of the claim marks, so renaming
 * one means changing the route, and newDay for the daily one.
 */
const REWARDS = {
  wx_desktop_reward: [
    { id: DIAMOND, num: 200 },
    { id: GOLD, num: 50_000 },
  ],
  wx_daily_share_reward: [{ id: DIAMOND, num: 50 }],
};

export default feature({
  sample: () => ({ userData: { exchangeCodeData: {}, wechatData: { miscMap: {} } } }),
  newDay: (player) => player.changeUser({ wechatData: { miscMap: { wx_daily_share_reward: 0 } } }),

  routes: {
    'game.exchangeHandler.wechatMisc': takes(
      { id: oneOf('wx_desktop_reward', 'wx_daily_share_reward') },
      (player, { id }) => {
        const { miscMap } = player.data.userData.wechatData as { miscMap: Record<string, number> };
        // A missing mark counts as unclaimed, which is how a player with an empty miscMap starts.
        if (miscMap[id]) refuse(CLAIMED);
        const rewards = player.gain(REWARDS[id]);
        player.changeUser({ wechatData: { miscMap: { [id]: 1 } } });
        return { rewards };
      },
    ),
  },

  tables: {
    eventMiscConfig: Object.entries(REWARDS).map(([name, value]) => ({ name, value })),
    public: [{ name: 'CS_entry', value: [10_000, 86_400_000] }],
  },

  codes: { [CLAIMED]: ['奖励已领取', 'You have claimed this already'] },

  texts: {
    '6_gameToApp_10001': ['前往客服', 'To our support'],
    '6_gameToApp_10002': ['在客服对话中点击卡片，即可关注我们。', 'Tap the card in the conversation to follow us.'],
  },
});
