import type { TextParams } from '@/core/i18nLabel';
import { TimeTool } from '@/core/TimeTool';
import type { Node } from '@/engine';
import { type RankEntry, wholeScore } from './rankList';
import { RankType } from './rankTypes';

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
const time = ({ integral }: Values): Words => {
  const ms = Number(integral);
  return ['Puzzle_17', [ms ? TimeTool.getStrmmssSS(ms) : '--']];
};

/**
 * By type: what its figures mean. A mode adds its own:
 *
 *     rankWords[RankType.topArena] = ({ integral }) => ['rank_stars', [integral]];
 */
export const rankWords: Record<number, (values: Values) => Words> = {
  [RankType.pointsRace]: plain,
  [RankType.pointsRaceCross]: plain,
  [RankType.combat]: plain,
  [RankType.race1]: plain,
  [RankType.race2]: plain,
  [RankType.race3]: plain,
  [RankType.race4]: plain,
  [RankType.race5]: plain,
  [RankType.trade]: ({ integral }) => ['rank_named', ['<LAN>7_trade34</LAN>', wholeScore(integral)]],
  [RankType.mine]: plain,
  [RankType.championship]: second,
  [RankType.championshipCross]: second,
  [RankType.jigsaw1]: time,
  [RankType.jigsaw2]: time,
  [RankType.jigsaw3]: time,
  [RankType.spaceChallenge]: whole('rank_stars'),
  [RankType.phantomHall]: whole('5_rankVirValue'),
  [RankType.fortress]: whole('4_FORTRESS16'),
  [RankType.duel]: wholeSecond('5_pvpDuel55'),
  [RankType.thunderSpace]: both('7_thunder28'),
  [RankType.matchedWar]: whole('7_guildwar22'),
  [RankType.matchedWarGuilds]: both('7_guildwar21'),
  [RankType.starMapScore]: whole('5_rankColStar1'),
  [RankType.starMapDefeated]: whole('5_rankColStar2'),
  [RankType.starMapPoints]: whole('5_rankColStar3'),
  // Rankings of the server that no screen asks for by name.
  1000: plain,
  1003: plain,
  25: wholeSecond('7_adventure7'),
  26: wholeSecond('7_adventure7'),
  27: wholeSecond('7_adventure7'),
};

const usual = both('4_wish111');

/** Writes what a place in a ranking is due to: points, floors, stars, a time. */
export function showRankValue(label: Node, type: number, values: Values): void {
  const [key, params = []] = (rankWords[type] ?? usual)(values);
  label.$i18nLabel.init(key, params);
}
