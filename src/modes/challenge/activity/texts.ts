import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  plotChallenge_text: ['使用指定机体完成每日开放的剧情战斗', 'Fight the story with the units it lends, day by day'],
  plotChallenge_hint: ['作战提示', 'Advice'],
  infiniteChallenge_title: ['无限挑战', 'Infinite challenge'],
  infiniteChallenge_text: ['挑战各关卡，争取更高积分', 'Win the stages and score as high as you can'],
  activity_spaceChallenge: ['裂隙挑战', 'Rift challenge'],
  wave_title: ['波次助力', 'Wave assistance'],
  wave_text: ['集结好友助力，挑战一波波强敌', 'Gather helpers and stand against wave after wave'],
  wave_help: ['好友助力', 'Helpers'],
  wave_daily: ['每日奖励', 'Daily reward'],
  wave_preview: ['全部奖励', 'All rewards'],
  wave_rewards: ['波次奖励', 'Wave rewards'],
  wave_nobody: ['等待助力', 'Ask for help'],
});
