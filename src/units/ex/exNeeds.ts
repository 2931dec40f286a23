import { Invoke } from '@/core/services';
import type { Color, Node } from '@/engine';
import { hex } from '@/engine';
import type { ExSkillRow } from '@/units/data/exSkillRow';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/units/data/heroData';
import type { ItemAmount } from '@/bag/ItemAmount';
import '../awake/HeroAwakeManager';
import type { UnitNeed } from '../star/materials';
import type { ExPickType } from './varkonExData';
import './varkonExData';

const RACE_TEXTS = [0, 28, 29, 30, 32, 33, 31].map((n) => `6_exskill_100${n}`);
const [MET, OPEN]: Color[] = ['#ffffff', '#7b7b7b'].map(hex);

export type ExCost = ItemAmount | UnitNeed;

export const takesUnits = (cost: ExCost): cost is UnitNeed =>
  ('camp' in cost && typeof cost.camp === 'number') || ('star' in cost && Boolean(cost.star));

/** Which of the player's picks pay for it. */
export const pickTypeOf = ({ camp }: UnitNeed): ExPickType => (typeof camp === 'number' ? 1 : 0);

/** Whether the player has it, or has chosen enough units for it. */
export function isCovered(cost: ExCost): boolean {
  const { varkonExData, Bag } = Invoke;
  const num = takesUnits(cost)
    ? varkonExData.getVarkonExRecord(pickTypeOf(cost)).length
    : Bag.getPropertyCount(cost.id);
  return num >= cost.num;
}

/** The units that the skill's next level takes; the player keeps them. */
export interface LevelNeed {
  num: number;
  star: number;
  units: HeroRecord[];
}

export function nextLevelNeed({ ex_id, race }: ExSkillRow): LevelNeed | null {
  const { varkonExData, heroData } = Invoke;
  const need = varkonExData.getVarkonExSkillUnLock(ex_id, varkonExData.getLevel(ex_id) + 1, race);
  return need && { ...need, units: heroData.selectHeros({ race }).filter(({ star }) => star >= need.star) };
}

export function showLevelNeed(label: Node, { race }: ExSkillRow, { num, star, units }: LevelNeed): void {
  const raceText = `<LAN>${RACE_TEXTS[race]}</LAN>`;
  const have = units.length;
  if (star === Invoke.HeroAwakeManager.getAwakeLimitMaxStar()) {
    label.$i18nLabel.init('6_exskill_10037', [num, raceText, have, num]);
  } else label.$i18nLabel.init('6_exskill_10004', [num, raceText, star, have, num]);
  label.$Label.color = (have >= num ? MET : OPEN)!;
}

/** A text of a skill at a level, with the figures of that level or of another one. */
export function showExText(label: Node, key: string, exId: number, level: number): void {
  const { atkParam, hpParam } = Invoke.varkonExData.getVarkonExSkillText(exId, level);
  label.$i18nLabel.init(key, [atkParam, hpParam]);
}
