import { getSingleRevStudyAttr } from '@/units/bonuses/relics';
import { sumAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';
import { artifactStar } from './artifactTables';
import type { ArtifactRecord } from './revStudyData';

export interface StarGrowth {
  /** The attributes that the star gives, two at most. */
  names: string[];
  now: AttrMap;
  next: AttrMap;
}

/** What becomes of an artifact's attributes with another star: the star's own part is exchanged. */
export function starGrowth(record: ArtifactRecord, nextStar: number): StarGrowth {
  const { id, star } = record;
  const [before, after] = [star, nextStar].map((one) => sumAttr(artifactStar(id, one)?.pram || [])) as [
    AttrMap,
    AttrMap,
  ];
  const now = getSingleRevStudyAttr(record);
  const names = Object.keys(before).slice(0, 2);
  const next = Object.fromEntries(names.map((name) => [name, (now[name] ?? 0) - before[name]! + (after[name] ?? 0)]));
  return { names, now, next };
}
