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

/** What becomes of the attributes with another star, which levels and bonds raise, too. */
export function starGrowth(
  kind: Kind,
  record: Pick<PilotRecord, 'id' | 'star' | 'level'>,
  nextStar: number,
): StarGrowth {
  const { id, star = 1 } = record;
  const names = Object.keys(sumAttr(starRowOf(kind, id, star)?.pram || [])).slice(0, 2);
  const now = attributesOf[kind](record);
  // The highest star has no next one.
  const next = starRowOf(kind, id, nextStar) ? attributesOf[kind]({ ...record, star: nextStar }) : now;
  return { names, now, next };
}
