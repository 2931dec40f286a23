import type { TextParams } from '@/core/i18nLabel';
import { TimeTool } from '@/core/TimeTool';
import type { Node } from '@/engine';
import { type RankEntry, wholeScore } from './rankList';

type Values = Pick<RankEntry, 'integral' | 'integral2'>;
type Words = readonly [key: string, params?: TextParams];

const plain = ({ integral }: Values): Words => [wholeScore(integral)];
const second = ({ integral2 }: Values): Words => [wholeScore(integral2)];
const both =
  (key: string) =>
  ({ integral, integral2 = 0 }: Values): Words => [key, [integral, integral2]];
const whole =
  (key: string) =>
  ({ integral }: Values): Words => [key, [wholeScore(integral)]];
const wholeSecond =
  (key: string) =>
  ({ integral2 }: Values): Words => [key, [wholeScore(integral2)]];
const time = ({ integral }: Values): Words => ['Puzzle_17', [TimeTool.getStrmmssSS(Number(integral) || 0)]];

/**
 * By type: what its figures mean. A mode adds its own:
 *
 *     rankWords[21] = ({ integral }) => ['hunt_points', [integral]];
 */
export const rankWords: Record<number, (values: Values) => Words> = {
  ...Object.fromEntries([2, 3, 4, 9, 10, 11, 12, 23, 31, 1000, 1003, 1004].map((type) => [type, plain])),
  ...Object.fromEntries([24, 1002].map((type) => [type, second])),
  ...Object.fromEntries([25, 26, 27].map((type) => [type, wholeSecond('7_adventure7')])),
  ...Object.fromEntries([530, 531, 532].map((type) => [type, time])),
  5: whole('rank_stars'),
  6: whole('5_rankVirValue'),
  22: whole('4_FORTRESS16'),
  30: wholeSecond('5_pvpDuel55'),
  32: both('7_thunder28'),
  611: whole('7_guildwar22'),
  612: both('7_guildwar21'),
  801: whole('5_rankColStar1'),
  802: whole('5_rankColStar2'),
  803: whole('5_rankColStar3'),
};

const usual = both('4_wish111');

/** Writes what a place in a ranking is due to: points, floors, stars, a time. */
export function showRankValue(label: Node, type: number, values: Values): void {
  const [key, params = []] = (rankWords[type] ?? usual)(values);
  label.$i18nLabel.init(key, params);
}
