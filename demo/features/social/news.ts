import { feature, table } from '../../feature';

/*
 * What players hear of each other's luck.
 */

export default feature({
  tables: {
    wanderingText: table(
      ['trigger', 'text', 'position', 'move', 'speed', 'lastTime', 'superlinktext', 'superlink', 'sendToChannel'],
      [
        [1, 'news_unit', 1, 1, 100, 0, '7_notice2', 10, [1]],
        [2, 'news_star', 1, 1, 100, 0, '', 0, [1]],
        [3, 'news_item', 1, 0, 100, 0, '7_notice2', 1, [2]],
        [6, 'news_grade', 1, 1, 100, 0, '', 0, [2]],
      ],
    ),
  },

  texts: {
    '7_notice2': ['前往查看 >', 'Have a look >'],
    news_unit: ['恭喜 {0} 在{1}中获得机体 {2}！', '{0} has drawn {2} from {1}!'],
    news_star: ['恭喜 {0} 将 {2} 升至 {1} 星！', '{0} has raised {2} to {1} stars!'],
    news_item: ['恭喜 {0} 获得稀有物品 {1}！', '{0} has found a rare item: {1}!'],
    news_grade: ['恭喜 {0} 获得 {1} 级评价！', '{0} has reached grade {1}!'],
  },
});
