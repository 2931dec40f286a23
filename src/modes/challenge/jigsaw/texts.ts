import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  puzzle_title: ['星空拼图', 'Jigsaw'],
  puzzle_text: ['在最短的时间内完成拼图', 'Put the picture together as fast as you can'],
  puzzle_start: ['开始挑战', 'Start'],
  puzzle_tasks: ['拼图奖励', 'Rewards'],
  puzzle_times: ['今日剩余次数：{0}', 'Attempts left today: {0}'],
  puzzle_best: ['最佳用时：{0}', 'Best time: {0}'],
  puzzle_noTimes: ['今日挑战次数已用完', 'No attempts are left today'],
  puzzle_hint: ['向左拖出碎片', 'Pull to the left'],
  puzzle_look: ['看原图', 'Look'],
  puzzle_done: ['拼图完成', 'Well done'],
  puzzle_record: ['新纪录', 'New record'],
  puzzle_ownBest: ['个人最佳', 'Your best'],
  puzzle_allBest: ['全服最佳', 'Best of all'],
  puzzle_rank: ['当前排名', 'Your rank'],
  puzzle_noRank: ['未上榜', 'Not ranked'],
});
