import { mapValues, sumBy } from 'es-toolkit';
import type { BattleHeroData, BattleResultData } from '@/battle/BattleInfo';

/** What both sides had left after a fight, and what they could have had at most. */
export interface TeamHpTotal {
  hpTotal1: number;
  hpTotal2: number;
  hpMaxTotal1: number;
  hpMaxTotal2: number;
}

interface HpReport {
  id: number;
  teamId: number;
  surplusHp: number;
}

const isReport = (value: object): value is HpReport => 'id' in value && 'teamId' in value && 'surplusHp' in value;

/** All reports in a step, the outer ones first. */
function* reportsIn(value: unknown): Generator<HpReport> {
  if (typeof value !== 'object' || value === null) return;
  if (isReport(value)) yield value;
  for (const inner of Object.values(value)) yield* reportsIn(inner);
}

/** What a unit has left is what was said of it last; of some nothing was ever said. */
export function remainingHp({ heroDataArr1, heroDataArr2, recordArr }: BattleResultData): TeamHpTotal {
  const sides = [heroDataArr1, heroDataArr2].map(
    (units) => (units ?? []).filter((unit) => unit?.hpMax) as BattleHeroData[],
  );
  const left = sides.map(() => new Map<number, number>());
  const count = sides[0].length + sides[1].length;
  for (const step of Object.values(recordArr ?? {}).reverse()) {
    if (left[0].size + left[1].size >= count) break;
    for (const { id, teamId, surplusHp } of reportsIn(step)) {
      const known = left[teamId - 1];
      const isFighter = sides[teamId - 1]?.some((unit) => unit.id === id);
      if (isFighter && !known.has(id)) known.set(id, surplusHp);
    }
  }
  const total = (side: 0 | 1) => sumBy(sides[side], ({ id, hp }) => left[side].get(id) ?? hp);
  const most = (side: 0 | 1) => sumBy(sides[side], ({ hpMax }) => hpMax);
  const totals = { hpTotal1: total(0), hpTotal2: total(1), hpMaxTotal1: most(0), hpMaxTotal2: most(1) };
  return mapValues(totals, Math.floor);
}
