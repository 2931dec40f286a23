import { actionOf, type BattleStepRecord, type SkillBody, type SkillTarget } from './BattleStepRecord';

/** The steps that an action causes come right after it, up to one of these. */
export const endsAction = (step: BattleStepRecord): boolean =>
  !!actionOf(step) || step.round !== undefined || step.begin !== undefined || step.end !== undefined;

/** What the action before `from` causes. */
export function consequencesFrom(steps: readonly BattleStepRecord[], from: number): BattleStepRecord[] {
  const end = steps.findIndex((step, i) => i >= from && endsAction(step));
  return steps.slice(from, end < 0 ? undefined : end);
}

/** In how many rounds something comes; when nothing comes, the rounds to the end of the fight. */
export function roundsUntil(
  steps: readonly BattleStepRecord[],
  from: number,
  curRound: number,
  comes: (step: BattleStepRecord) => boolean,
): number {
  let round = curRound;
  for (let i = from; i < steps.length; i++) {
    round = steps[i].round ?? round;
    if (comes(steps[i])) return round - curRound;
  }
  return round - curRound + 1;
}

/** The targets by the segment in which they are hit. */
export function segmentsOf({ hitNum = 1, defHeroInfoArr = [] }: SkillBody): SkillTarget[][] {
  const segments: SkillTarget[][] = Array.from({ length: hitNum }, () => []);
  for (const target of defHeroInfoArr) segments[(target.hitCount || 1) - 1]?.push(target);
  return segments;
}

/** The unit's next skill after that step. */
function nextSkill(steps: readonly BattleStepRecord[], index: number): SkillBody | undefined {
  const actor = steps[index]?.skill?.id;
  const next = steps.slice(index + 1).find(({ skill }) => skill)?.skill;
  return next?.id === actor ? next : undefined;
}

/** The skills of a chain from that step on, each with the steps up to the next one; none without a chain. */
export function chainFrom(steps: readonly BattleStepRecord[], index: number): BattleStepRecord[][] {
  if (!nextSkill(steps, index)?.doubleHit) return [];
  const groups: BattleStepRecord[][] = [];
  for (let i = index; i < steps.length; i++) {
    if (steps[i].skill) groups.push([]);
    groups.at(-1)?.push(steps[i]);
    if (steps[i].skill && !nextSkill(steps, i)?.doubleHit) break;
  }
  return groups;
}
