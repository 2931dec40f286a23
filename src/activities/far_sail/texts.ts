import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  farSail_title: ['星海远航', 'Star voyage'],
  farSail_drawNum: ['已远航 {0} 次', 'Journeys so far: {0}'],
  farSail_ranking: ['远航榜', 'Ranking'],
  farSail_bands: ['排名奖励', 'Rewards'],
  farSail_own: ['我的排名', 'Your rank'],
  farSail_detail: ['查看全部', 'All players'],
  farSail_times: ['次数奖励', 'Journeys'],
  farSail_exchange: ['徽记兑换', 'Exchange'],
  farSail_shop: ['远航商店', 'Shop'],
  farSail_packs: ['饵料礼包', 'Packs'],
  farSail_layer: ['第{0}层', 'Layer {0}'],
  farSail_earned: ['累计获得', 'Earned in all'],
  farSail_exchangeHelp: [
    '每次远航获得一枚徽记。累计获得的徽记越多，开放的层数越多；兑换消耗的徽记不影响开放。',
    'Each journey brings a mark. The more you have earned in all, the more layers open; what you spend does not close them.',
  ],
});
