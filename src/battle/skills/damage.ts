import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { DamageShare, SkillBody, SkillTarget, ValueChanges } from '../BattleStepRecord';
import type { DamageTotal } from '../ui/hud/battleDamageTotal';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.battleShowDamageTotal]: [change: DamageTotal];
  }
}

export type Pool = keyof ValueChanges;

/** What takes a loss, from the outermost; what is left reaches the hit points. */
const LAYERS = [
  ['hpArmor', 'c_show_hpArmor'],
  ['hpShield', 'c_show_hpShield'],
  ['lifeShield', 'c_show_lifeShield'],
  ['atkShield', 'c_show_atkShield'],
] as const;
const POOLS = ['hp', 'hpShield', 'lifeShield', 'atkShield', 'hpArmor'] as const;

/** Fractions of animations don't add up to the last digit. */
const HAIR = 0.01;
/** Parts of hits are rounded; more than this is a fault of the data. */
const TOLERANCE = 30;

export const isMultiSegment = ({ hitNum = 1 }: SkillBody): boolean => hitNum > 1;

/** What a hit shows of an action's changes, in percent: from where the hits before it have come to where it comes. */
export interface Span {
  from: number;
  to: number;
}

/** What a hit shows of a loss. The parts of all hits together are the whole. */
export const lossWithin = (loss: number, { from, to }: Span): number =>
  Math.floor((loss * to) / 100) - Math.floor((loss * from) / 100);

/**
 * How much of the change of hit points a hit shows. All hits of an action together show it to the last point; `fault`
 * hears of hits that would show more.
 */
export function takeShare(
  target: SkillTarget,
  percent: number,
  fault: (message: string) => void,
): { span: Span; hp: number } {
  const { c_hpDamPercentTotal: before = 0, c_hpDamTotal: shown = 0 } = target;
  if (before + percent > 100 + HAIR) fault('-----------------累计伤害百分比不能超过100%  index:');
  const isWhole = before + percent > 100 - HAIR;
  const after = isWhole ? 100 : before + percent;
  let hp = isWhole ? target.hp - shown : partOf(target.hp, percent);
  if (Math.abs(shown + hp) - Math.abs(target.hp) > TOLERANCE) {
    fault('-----------------累计伤害不能超过实际伤害  index:');
    hp = target.hp - shown;
  }
  target.c_hpDamPercentTotal = after;
  target.c_hpDamTotal = shown + hp;
  return { span: { from: before, to: after }, hp };
}

export const partOf = (change: number, percent: number): number => Math.trunc((change * percent) / 100) || 0;

/** Lays a hit's part of the whole loss on what protects the target, and remembers what each has taken. */
export function layLoss(target: SkillTarget, span: Span): Required<ValueChanges> {
  const whole = POOLS.reduce((sum, pool) => sum + (target[pool] ?? 0), 0);
  const taken = { hp: 0, hpArmor: 0, hpShield: 0, lifeShield: 0, atkShield: 0 };
  if (whole > 0) return taken;
  let loss = lossWithin(whole, span);
  for (const [pool, shown] of LAYERS) {
    const { [pool]: change = 0, [shown]: before = 0 } = target;
    // What it takes is never more than the loss, nor than what is left of the layer.
    taken[pool] = loss < 0 ? Math.max(loss, Math.min(0, change - before)) : 0;
    target[shown] = before + taken[pool];
    loss -= taken[pool];
  }
  taken.hp = loss;
  return taken;
}

/** The targets, each with those who take a part of its damage. */
export const withShares = (targets: readonly SkillTarget[] = []): (SkillTarget | DamageShare)[] =>
  targets.flatMap((target) => [target, ...(target.shareDefHeroInfoArr ?? [])]);

export const lossOf = (changes: readonly ValueChanges[]): number =>
  changes.reduce((sum, change) => sum + POOLS.reduce((loss, pool) => loss - Math.min(0, change[pool] ?? 0), 0), 0);

/** Has the screen count up what an action takes altogether. */
export function playDamageTotal(body: SkillBody, hitName: string, hitIndex: number): void {
  const segments = isMultiSegment(body) ? body.c_defSegmentArr : null;
  let [oldValue, newValue] = [0, 0];
  if (hitName === 'hit_end' || hitName === 'missile_end') newValue = lossOf(withShares(body.defHeroInfoArr));
  else if (hitName === 'combo' && segments?.[hitIndex]?.length) {
    oldValue = lossOf(withShares(segments.slice(0, hitIndex).flat()));
    newValue = lossOf(withShares(segments.slice(0, hitIndex + 1).flat()));
  }
  if (newValue !== oldValue) EventManager.Event.emit(EventKeyEnum.battleShowDamageTotal, { oldValue, newValue });
}
