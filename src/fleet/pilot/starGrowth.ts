import { sumAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';
import { getSinglePilotAttr, getSingleRevStudyAttr } from '../relic/relicAttributes';
import type { PilotRecord } from './pilotData';
import { type Kind, starRowOf } from './pilotRules';

/** What one of them gives, in the keys and rates of the tables. */
export const attributesOf = { pilot: getSinglePilotAttr, artifact: getSingleRevStudyAttr };

export interface StarGrowth {
  /** The attributes that the star gives, two at most. */
  names: string[];
  now: AttrMap;
  next: AttrMap;
}

/** What becomes of the attributes with another star: the star's own part is exchanged. */
export function starGrowth(
  kind: Kind,
  record: Pick<PilotRecord, 'id' | 'star' | 'level'>,
  nextStar: number,
): StarGrowth {
  const { id, star = 1 } = record;
  const [before, after] = [star, nextStar].map((one) => sumAttr(starRowOf(kind, id, one)?.pram || [])) as [
    AttrMap,
    AttrMap,
  ];
  const now = attributesOf[kind](record);
  const names = Object.keys(before).slice(0, 2);
  const next = Object.fromEntries(names.map((name) => [name, (now[name] ?? 0) - before[name]! + (after[name] ?? 0)]));
  return { names, now, next };
}
