import { logger } from '@/core/Logger';
import { sumAttr } from './attributes';
import type { AttrMap, HeroRecord } from './HeroRecord';

/** What a unit's attributes are made of, in the order in which developers compare them with the server's. */
const PARTS = [
  'heroAttr',
  'heroSkillAttr',
  'attHandbook',
  'attrChip',
  'studyPro',
  'pilotAttr',
  'jobLevAttr',
  'equipAttr',
  'cloudAttr',
  'reformAttr',
  'reinforceAttr',
  'driverAttr',
  'pibroAttr',
  'collectAttr',
  'repackAttr',
] as const;

export type BonusPart = (typeof PARTS)[number];

/** Who gets the same bonus: each unit its own, all of a race, or all. */
type Sharing = 'unit' | 'race' | 'all';

interface Source {
  part: BonusPart;
  read(unit: HeroRecord): Readonly<AttrMap>;
}

/** What adds to combat scores beside the attributes. */
type ScorePart = 'driverCombat' | 'pibroCombat';

const sources: Record<Sharing, Source[]> = { unit: [], race: [], all: [] };
const scores: { [part in ScorePart]?: (unit: HeroRecord) => number } = {};
/** The sums of what units share, by race or "all". */
const sums = new Map<number | 'all', Readonly<AttrMap>>();

/**
 * Adds to the attributes of units, in their keys and rates (`toUnitAttr` makes them of a table's):
 *
 *     bonusSource('attrChip', (unit) => …);
 *     bonusSource('collectAttr', () => …, 'all');
 *
 * That is all: the units follow each change of the player's record and bag by themselves. What is shared is reckoned
 * once after it, for all units.
 */
export function bonusSource(part: BonusPart, read: Source['read'], sharing: Sharing = 'unit'): void {
  sources[sharing].push({ part, read });
  sums.clear();
}

/** Adds to the combat scores of units. */
export function scoreSource(part: ScorePart, read: (unit: HeroRecord) => number): void {
  scores[part] = read;
}

export const scoresOf = (unit: HeroRecord): Record<ScorePart, number> => ({
  driverCombat: scores.driverCombat?.(unit) ?? 0,
  pibroCombat: scores.pibroCombat?.(unit) ?? 0,
});

export const allSources = (): readonly Source[] => Object.values(sources).flat();

/** All that adds to a unit. */
export const bonusesOf = (unit: HeroRecord): Readonly<AttrMap>[] => [
  shared('all', sources.all, unit),
  shared(unit.race, sources.race, unit),
  ...sources.unit.map((source) => readSafely(source, unit)),
];

/** The same, by the parts that it is made of. */
export function bonusParts(unit: HeroRecord): Record<BonusPart, AttrMap> {
  const sumOf = (part: BonusPart) =>
    sumAttr(
      allSources()
        .filter((source) => source.part === part)
        .map((source) => readSafely(source, unit)),
    );
  return Object.fromEntries(PARTS.map((part) => [part, sumOf(part)])) as Record<BonusPart, AttrMap>;
}

export const forgetShared = (): void => sums.clear();

function shared(key: number | 'all', list: readonly Source[], unit: HeroRecord): Readonly<AttrMap> {
  let sum = sums.get(key);
  if (!sum) {
    sum = sumAttr(list.map((source) => readSafely(source, unit)));
    sums.set(key, sum);
  }
  return sum;
}

/** A feature that fails must not take the other bonuses with it. */
function readSafely({ part, read }: Source, unit: HeroRecord): Readonly<AttrMap> {
  try {
    return read(unit);
  } catch (error) {
    logger.error(part, error);
    return {};
  }
}
