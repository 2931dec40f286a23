import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { EmbattleParam } from '@/formation/EmbattleParam';

declare module '@/core/tables' {
  interface Tables {
    fb_cracks_condition: {
      id: number;
      /** Clauses of four cells each: kind, operator, value and a second value. */
      condition: readonly (number | string)[];
      /** The text key of what the player is told. */
      desc: string;
    };
  }
}

/** The kinds of clauses that the client knows of: how the battle ended, what is left of something, who took part. */
const RESULT = 1;
const SHARE = 3;
const RACE = 5;
const JOB = 6;
/** Shares are written in ten-thousandths. */
const WHOLE = 10_000;

/** What has been reached, by kind; what is missing counts as 0. */
export interface StarProgressMap {
  1?: number;
  2?: number;
  3?: number;
  4?: number;
  /** By race and by job. */
  5?: Readonly<Record<number, number>>;
  6?: Readonly<Record<number, number>>;
}

/** What the quick add of a line-up looks for, as pairs of a race or job and a count. */
export type StarPriorities = Required<
  Pick<EmbattleParam, 'race_priority' | 'job_priority' | 'race_max_priority' | 'job_max_priority'>
>;

interface Clause {
  kind: number;
  operator: string;
  value: number;
  value2: number;
}

/**
 * The conditions that bring stars, up to three for a level. The server judges them after a battle; before it, line-ups
 * show which of them they meet:
 *
 *     pveConStarHelper.isReachCondition(id, { 3: 1, 5: { 2: 3 } })   // nothing is damaged, three units of race 2
 */
export class pveConStarHelper {
  static isReachCondition(conditionId: number, progress: StarProgressMap): boolean {
    return clausesOf(conditionId).every((clause) => isMet(clause, progress));
  }

  /** The same without what only a battle can tell. */
  static isSkipBattle(conditionId: number, progress: StarProgressMap): boolean {
    return clausesOf(conditionId).every((clause) => clause.kind === RESULT || isMet(clause, progress));
  }

  /** Whether it can't be judged before the battle is over. */
  static needsResult(conditionId: number): boolean {
    return clausesOf(conditionId)[0]?.kind === RESULT;
  }

  static getRaceAndJobPriority(conditionId: number): StarPriorities {
    const found = { race_priority: [], job_priority: [], race_max_priority: [], job_max_priority: [] };
    for (const { kind, operator, value, value2 } of clausesOf(conditionId)) {
      if (kind !== RACE && kind !== JOB) continue;
      const what = kind === RACE ? 'race' : 'job';
      const isCap = operator.startsWith('<');
      const pairs: number[] = found[`${what}_${isCap ? 'max_' : ''}priority`];
      pairs.push(value, operator === '<' ? value2 - 1 : value2);
    }
    return found;
  }

  /** What a line-up for a level with these conditions looks for: `goEmbattle({ …, ...getPriorities(cond_info) })`. */
  static getPriorities(conditionIds: readonly number[]): StarPriorities {
    const each = conditionIds.map(pveConStarHelper.getRaceAndJobPriority);
    return {
      race_priority: each.flatMap(({ race_priority }) => race_priority),
      job_priority: each.flatMap(({ job_priority }) => job_priority),
      race_max_priority: each.flatMap(({ race_max_priority }) => race_max_priority),
      job_max_priority: each.flatMap(({ job_max_priority }) => job_max_priority),
    };
  }
}

function clausesOf(conditionId: number): Clause[] {
  const cells = Invoke.Config.getRowInfo('fb_cracks_condition', 'id', conditionId)?.condition ?? [];
  return Array.from({ length: Math.ceil(cells.length / 4) }, (_, i) => {
    const [kind, operator, value, value2] = cells.slice(4 * i);
    return { kind: Number(kind), operator: String(operator ?? ''), value: Number(value), value2: Number(value2) };
  });
}

function isMet({ kind, operator, value, value2 }: Clause, progress: StarProgressMap): boolean {
  if (!(kind >= 1 && kind <= 6)) return true;
  const reached = progress[kind as keyof StarProgressMap];
  const actual = (typeof reached === 'object' ? reached[value] : reached) ?? 0;
  const wanted = kind >= RACE ? value2 : kind === SHARE ? value / WHOLE : value;
  if (operator === '==') return actual === wanted;
  if (operator === '<=') return actual <= wanted;
  if (operator === '>=') return actual >= wanted;
  return true;
}
