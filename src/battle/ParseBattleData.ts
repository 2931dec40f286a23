/*
 * Reads single values out of a fight and out of the body of a skill, and changes neither. Ship
 * questions are answered per side, while the readers of a ship skill's targets pass on to those
 * for skills of every kind, so both agree. Where optional data is missing, the answer is null, 0
 * or an empty list.
 */
import { groupBy } from 'es-toolkit';
import type { BattleHeroData, BattleResultData, BattleShipData } from './BattleInfo';
import type { SkillBody, SkillTarget } from './BattleStepRecord';

type Fight = BattleResultData | null | undefined;

/**
 * A ship counts only with a techId other than 0 and at least one skill group. If skillGroupIds is
 * missing, undefined > 0 is false, so the result is still a boolean.
 */
const hasShip = (ship: BattleShipData | null | undefined): boolean => !!ship?.techId && ship.skillGroupIds?.length > 0;

/** Answers about a fight and about the bodies of its actions, whatever of them is missing. */
export class ParseBattleData {
  static getWinTeamId(record: { winTeamId: number }): number {
    return record.winTeamId;
  }

  /** The units of a side that have fought, with those that were sent for when others had fallen. */
  static getFoughtUnits(fight: Fight, side: 1 | 2): BattleHeroData[] {
    // Object.values takes the steps both as a list and as a map by position. Steps that bring
    // nobody in leave undefined here, which is why the filter below first asks for an id.
    const entered = Object.values(fight?.recordArr ?? []).map(({ reserveHero }) => reserveHero?.id);
    const reserve = (fight?.[`reserveHeroDataArr${side}`] ?? []).filter(
      (unit) => unit?.id && entered.includes(unit.id),
    );
    // Those who began the fight come first, then the reserve in the order of its own list, not of
    // its entry. Null places and empty objects are dropped; fallen units stay, since hp isn't
    // looked at.
    return [...(fight?.[`heroDataArr${side}`] ?? []), ...reserve].filter((unit) => unit !== null && 'id' in unit);
  }

  // ---- The ships of a fight

  static getShipData1(fight: Fight): BattleShipData | null {
    return fight?.shipData1 ?? null;
  }

  static getShipData2(fight: Fight): BattleShipData | null {
    return fight?.shipData2 ?? null;
  }

  static isExistShip1(fight: Fight): boolean {
    return hasShip(fight?.shipData1);
  }

  static isExistShip2(fight: Fight): boolean {
    return hasShip(fight?.shipData2);
  }

  static getShip1SkillGroupIds(fight: Fight): number[] {
    return fight?.shipData1?.skillGroupIds ?? [];
  }

  static getShip2SkillGroupIds(fight: Fight): number[] {
    return fight?.shipData2?.skillGroupIds ?? [];
  }

  static getShip1TechId(fight: Fight): number {
    return fight?.shipData1?.techId ?? 0;
  }

  static getShip2TechId(fight: Fight): number {
    return fight?.shipData2?.techId ?? 0;
  }

  // ---- Ship skills

  static getShipSkillReleaserSkillId(step: SkillBody): number {
    return step.skillId;
  }

  static getShipSkillReleaserTeamId(step: SkillBody): number {
    return step.teamId;
  }

  static getShipSkillReleaserEnergyChange(step: SkillBody): number | undefined {
    return step.energyChange;
  }

  static getShipSkillTargetList(step: SkillBody): SkillTarget[] {
    return ParseBattleData.getSkillTargetList(step);
  }

  static getShipSkillTargetLen(step: SkillBody): number {
    return ParseBattleData.getSkillTargetList(step).length;
  }

  static getShipSkillTargetData(step: SkillBody, i: number): SkillTarget | null {
    return ParseBattleData.getSkillTargetData(step, i);
  }

  static getShipSkillTargetTeamId(step: SkillBody, i: number): number | null {
    return ParseBattleData.getSkillTargetData(step, i)?.teamId ?? null;
  }

  static getShipSkillTargetId(step: SkillBody, i: number): number | null {
    return ParseBattleData.getSkillTargetId(step, i);
  }

  static getShipSkillTargetHp(step: SkillBody, i: number): number | null {
    return ParseBattleData.getSkillTargetHp(step, i);
  }

  static getShipSkillTargetSurplusHp(step: SkillBody, i: number): number | null {
    return ParseBattleData.getSkillTargetSurplusHp(step, i);
  }

  // ---- Skills of every kind

  static getSkillTargetList(step: SkillBody): SkillTarget[] {
    return step.defHeroInfoArr ?? [];
  }

  static getSkillTargetData(step: SkillBody, i: number): SkillTarget | null {
    return step.defHeroInfoArr?.[i] ?? null;
  }

  /** The entries of each target by its id, in their order. */
  static getSkillTargetGroupById(step: SkillBody): Record<number, SkillTarget[]> {
    // A target that is hit three times has three entries under its id. Integer keys are listed in
    // ascending order, not by first hit.
    return groupBy(ParseBattleData.getSkillTargetList(step), (target) => target.id);
  }

  static getSkillTargetId(step: SkillBody, i: number): number | null {
    return ParseBattleData.getSkillTargetData(step, i)?.id ?? null;
  }

  static getSkillTargetHp(step: SkillBody, i: number): number | null {
    return ParseBattleData.getSkillTargetData(step, i)?.hp ?? null;
  }

  /**
   * A target with nothing left gives 0, and null stands for a missing entry or value, so compare
   * with null instead of testing for truth.
   */
  static getSkillTargetSurplusHp(step: SkillBody, i: number): number | null {
    return ParseBattleData.getSkillTargetData(step, i)?.surplusHp ?? null;
  }
}
