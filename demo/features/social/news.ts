import { randomInt, sample } from 'es-toolkit';
import { MINUTE } from '../../durations';
import { feature, table } from '../../feature';
import { OTHERS } from '../../others';
import type { Player } from '../../player';
import { UNITS } from '../units/units';

/*
 * What players hear of each other's luck.
 */

const legend = () => {
  const [id] = sample(UNITS.filter(([, , , , star]) => star === 5));
  return [{ id, num: 1 }];
};

/** What may have happened to others, by its row in table `wanderingText`. */
const LUCK: readonly (() => { trigger: number; args: object })[] = [
  () => ({ trigger: 1, args: { summonIndex: '13_build_22', itemArr: legend() } }),
  () => ({ trigger: 2, args: { star: randomInt(8, 13), itemArr: legend() } }),
  () => ({ trigger: 3, args: { itemArr: [{ id: 1103, num: 1 }] } }),
  () => ({ trigger: 6, args: { quality: randomInt(5, 7) } }),
];

function spreadNews(player: Player): void {
  const { nickname } = sample(OTHERS);
  const { trigger, args } = sample(LUCK)();
  player.push('on_wandering', { trigger, args: { nickname, ...args } });
}

export default feature({
  entered: (player) => player.whileOnline(20 * MINUTE, () => spreadNews(player)),

  tables: {
    wanderingText: table(
      ['trigger', 'text', 'position', 'move', 'speed', 'lastTime', 'superlinktext', 'superlink', 'sendToChannel'],
      [
        [1, 'news_unit', 1, 1, 100, 0, '7_notice2', 10, [1]],
        [2, 'news_star', 1, 1, 100, 0, '', 0, [1]],
        [3, 'news_item', 1, 0, 100, 0, '7_notice2', 10, [2]],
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
