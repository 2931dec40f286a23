import '@/core/ConfigManager';
import { partition, uniqBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke, provide } from '@/core/services';
import type { ExSkillRow } from '@/units/data/exSkillRow';
import type { AttrMap } from '@/units/data/HeroRecord';
import { notePicks, type Picked, type StarUpPick, stillPicked } from '@/units/growth/starUpPicks';
import '@/player/userData';
import type { UnitNeed } from '../star/materials';

declare module '@/core/services' {
  interface Services {
    varkonExData: VarkonExData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    ex_skill_lev: ExStepRow;
  }
}

declare module '@/units/data/exSkillRow' {
  interface ExSkillRow {
    race: number;
    /** Text keys: what it does in short, and at this level; both name its attack and health. */
    skill_label: string;
    skill_desc: string;
    atk: number;
    hp_max: number;
    /** So many units of its race with that star take it to this level. */
    unlock: readonly [num: number, star: number];
  }
}

/** What a step takes; `lev` is the level that the skill has, the first step is 1. */
interface ExStepRow {
  ex_id: number;
  lev: number;
  m_lev: number;
  cost: readonly ItemAmount[];
  hero_cost: readonly UnitNeed[];
  camp_cost: readonly UnitNeed[];
}

/** Copies of a unit, or units of a race. */
export type ExPickType = 0 | 1;
const ATTRS = ['atk', 'hp_max'] as const;

/** The extra skills of the player, as `Invoke.varkonExData`. Level 0 is that of a skill yet to be learnt. */
export class VarkonExData {
  private selected = 0;
  private picks: Record<ExPickType, Picked> = { 0: [], 1: [] };

  // ---- What the player has learnt

  getLevel(exId: number): number {
    return Number(Invoke.userData.getUserInfo().exSkillData?.exMap?.[exId]?.level ?? 0);
  }

  getLearnt(): number[] {
    const { exMap = {} } = Invoke.userData.getUserInfo().exSkillData ?? {};
    return Object.keys(exMap)
      .map(Number)
      .filter((exId) => this.getLevel(exId) > 0);
  }

  /** How many steps towards the next level are done. */
  getProcess(exId: number): number {
    return Number(Invoke.userData.getUserInfo().exSkillData?.exMap?.[exId]?.process ?? 0);
  }

  /** One row for each skill; `learntFirst` is how line-ups offer them. */
  getVarkonExSkillList(learntFirst = false): ExSkillRow[] {
    const skills = uniqBy(Invoke.Config.getRowInfos('ex_skill'), ({ ex_id }) => ex_id);
    if (!learntFirst) return skills;
    return partition(skills, ({ ex_id }) => this.getLevel(ex_id) > 0).flat();
  }

  rowOf(exId: number, level: number): ExSkillRow | null {
    const query = { key: 'ex_id', value: exId, key2: 'skill_lev', value2: level, isAllowRowNull: true } as const;
    return Invoke.Config.getRow('ex_skill', query)?.getInfo() ?? null;
  }

  getExSkillCombat(exId: number): number {
    return this.rowOf(exId, this.getLevel(exId))?.skill_score ?? 0;
  }

  /** The numbers in its texts. */
  getVarkonExSkillText(exId: number, level: number): { atkParam: number; hpParam: number } {
    const row = this.rowOf(exId, Math.max(1, level));
    return { atkParam: row?.atk ?? 0, hpParam: row?.hp_max ?? 0 };
  }

  /** Its attack and health; with `withSteps` also what the steps towards the next level have added, once it is learnt. */
  getVarkonExSkillAttr(exId: number, withSteps = false): AttrMap {
    const level = this.getLevel(exId);
    const [now, next] = [this.rowOf(exId, level), this.rowOf(exId, level + 1)];
    const attrs: AttrMap = Object.fromEntries(ATTRS.map((name) => [name, now?.[name] ?? 0]));
    if (!withSteps || !next || level === 0) return attrs;
    const done = this.getProcess(exId) / this.getExSkillMaxStepLev();
    for (const name of ATTRS) attrs[`${name}_add`] = Math.floor((next[name] - attrs[name]) * done);
    return attrs;
  }

  // ---- What the next step takes

  /** How many steps make a level. */
  getExSkillMaxStepLev(): number {
    const steps = Invoke.Config.get('ex_skill_lev')?.derive((rows) =>
      Math.max(...rows.map((row) => row.getValFromColName('m_lev'))),
    );
    return steps || 1;
  }

  /** The units of its race that a level takes; nothing after the last. */
  getVarkonExSkillUnLock(exId: number, level: number, _race?: number): { num: number; star: number } | null {
    const row = this.rowOf(exId, level);
    return row && { num: row.unlock[0], star: row.unlock[1] };
  }

  costsOf(exId: number): (ItemAmount | UnitNeed)[] {
    const [level, step] = [this.getLevel(exId), this.getProcess(exId) + 1];
    const row = Invoke.Config.getRowInfos('ex_skill_lev', 'ex_id', exId).find(
      ({ lev, m_lev }) => lev === level && m_lev === step,
    );
    return row ? [...(row.cost || []), ...(row.hero_cost || []), ...(row.camp_cost || [])] : [];
  }

  // ---- What the player has chosen

  getVarkonExInfo(): number {
    return this.selected;
  }

  setVarkonExInfo(index: number): void {
    this.selected = index;
  }

  get selectedRow(): ExSkillRow {
    const skills = this.getVarkonExSkillList();
    return skills[this.selected] ?? skills[0];
  }

  getVarkonExRecord(type: ExPickType): readonly StarUpPick[] {
    return stillPicked(this.picks[type]);
  }

  setVarkonExRecord(type: ExPickType, picks: readonly StarUpPick[]): void {
    this.picks[type] = notePicks(picks);
  }

  cleanVarkonExRecord(): void {
    this.picks = { 0: [], 1: [] };
  }
}

provide('varkonExData', () => new VarkonExData());
