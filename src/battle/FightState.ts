import { sumBy } from 'es-toolkit';
import { getHeroPosition, getHeroScale } from '@/formation/slotPlaces';
import type { BattleResultData, BattleUnitData } from './BattleInfo';
import type { BuffBody, StepBodies, ValueChanges } from './BattleStepRecord';
import { buffTypeRow, isAreaBuffByBuffId } from './battleTables';

/** One buff that a unit or a side carries. */
export type BattleBuff = Omit<BuffBody, 'id' | 'teamId'>;

/** A unit as it stands after the steps so far. */
export interface MechaState {
  heroData: BattleUnitData;
  curHP: number;
  curHPShield: number;
  curLifeShield: number;
  curAtkShield: number;
  curHPArmor: number;
  buffIdList: BattleBuff[];
}

export const SIDES = [1, 2] as const;
export type Side = (typeof SIDES)[number];
type SharedPool = Exclude<keyof ValueChanges, 'hp'>;

/** Summons that follow their summoner stand so many slots further. */
export const BESIDE = 100;
/** So many turns last as long as the battle. */
const LASTING = 99;

const sideOf = (teamId: number): Side => (teamId === 1 ? 1 : 2);

/** How everybody stands in a fight: the units and their buffs, what each side shares, and who can act again. */
export abstract class FightState {
  /** The fight as it began. */
  abstract readonly battleData: BattleResultData;
  readonly mechaMap = new Map<number, MechaState>();

  /** What a whole side carries. Each keeps what is left of the shield and the armour that it has brought. */
  areaBuffIdList1: BattleBuff[] = [];
  areaBuffIdList2: BattleBuff[] = [];
  ship1Energy = 0;
  ship2Energy = 0;

  /** In how many rounds each can act again: support units, ship skills (see `shipSkillKey`), casters of EX skills. */
  readonly reinforceCDMap = new Map<number, number>();
  readonly shipSkillCDMap = new Map<string, number>();
  readonly exCDMap = new Map<number, number>();

  /** Buffs that last as long as the battle. */
  private readonly buffNotSubTurnList: number[] = [];

  // ---- How everybody stands

  getMechaMap(): Map<number, MechaState> {
    return this.mechaMap;
  }

  getMechaListByTeamId(teamId: number): MechaState[] {
    return [...this.mechaMap.values()].filter(({ heroData }) => heroData.teamId === teamId);
  }

  getHeroData(id: number): BattleUnitData | null {
    return this.mechaMap.get(id)?.heroData ?? null;
  }

  isExsitMecha(id: number): boolean {
    return this.mechaMap.has(id);
  }

  isDieMecha(id: number): boolean {
    return this.getHeroSurplusHp(id) <= 0;
  }

  getHeroPosById(id: number): number {
    return this.getHeroData(id)?.pos ?? 0;
  }

  getHeroTeamIdById(id: number): number {
    return this.getHeroData(id)?.teamId ?? 0;
  }

  getHeroSurplusHp(id: number): number {
    return this.mechaMap.get(id)?.curHP ?? 0;
  }

  getHeroSurplusHpShield(id: number): number {
    return this.mechaMap.get(id)?.curHPShield ?? 0;
  }

  getHeroSurplusLifeShield(id: number): number {
    return this.mechaMap.get(id)?.curLifeShield ?? 0;
  }

  getHeroSurplusAtkShield(id: number): number {
    return this.mechaMap.get(id)?.curAtkShield ?? 0;
  }

  getHeroSurplusHpArmor(id: number): number {
    return this.mechaMap.get(id)?.curHPArmor ?? 0;
  }

  getRageById(id: number): number {
    return this.getHeroData(id)?.rage ?? 0;
  }

  getRageMaxById(id: number): number {
    return this.getHeroData(id)?.rageMax ?? 0;
  }

  /** Where a slot lies on a flat field, and how large its unit is drawn there. */
  getHeroPosition(teamId: number, pos: number): { x: number; y: number } {
    return getHeroPosition(this.battleData.formationId1 ?? 1, teamId, pos % BESIDE);
  }

  getHeroScale(_teamId: number, pos: number): number {
    return getHeroScale(pos % BESIDE);
  }

  // ---- Buffs

  addBuff(body: BuffBody): void {
    const list = this.buffListOf(body);
    if (!list || this.checkAddBuff(list, body)) return;
    const { id, teamId, ...buff } = body;
    list.push(buff);
    if (buff.turn === LASTING) this.buffNotSubTurnList.push(buff.uniqueId);
  }

  buffFlush({ turn, layer, ...body }: StepBodies['buffFlush']): void {
    const buff = this.buffListOf(body)?.find(({ uniqueId }) => uniqueId === body.uniqueId);
    if (buff) Object.assign(buff, { turn, layer });
  }

  subHeroBuffTurn({ id, stageArr = [] }: StepBodies['subHeroBuffTurn']): void {
    for (const buff of this.mechaMap.get(id)?.buffIdList ?? []) {
      if (this.buffNotSubTurnList.includes(buff.uniqueId)) continue;
      const stage = buffTypeRow(buff.buffId)?.getValFromColName('stage');
      if (stage !== undefined && stageArr.includes(stage)) buff.turn--;
    }
  }

  /** The unit's buffs as they are listed: those of a type that adds up are one. */
  getBuffIdListById(id: number): BattleBuff[] {
    const shown: BattleBuff[] = [];
    const merged = new Map<number, BattleBuff>();
    for (const buff of this.mechaMap.get(id)?.buffIdList ?? []) {
      const first = merged.get(buff.buffId);
      if (first) {
        first.turn = Math.max(first.turn, buff.turn);
        first.layer += buff.layer;
      } else if (buffTypeRow(buff.buffId)?.getValFromColName('add') === 2) {
        const copy = { ...buff };
        merged.set(buff.buffId, copy);
        shown.push(copy);
      } else shown.push(buff);
    }
    return shown;
  }

  isExistBuffType(id: number, bufftype: number): boolean {
    const carried = this.mechaMap.get(id)?.buffIdList ?? [];
    return carried.some(({ buffId }) => buffTypeRow(buffId)?.getValFromColName('id') === bufftype);
  }

  // ---- What a side has in common

  get surplusHpShareShield1(): number {
    return this.getShared(1, 'hpShield');
  }
  get surplusHpShareShield2(): number {
    return this.getShared(2, 'hpShield');
  }
  get surplusHpShareLifeShield1(): number {
    return this.getShared(1, 'lifeShield');
  }
  get surplusHpShareLifeShield2(): number {
    return this.getShared(2, 'lifeShield');
  }
  get surplusHpShareAtkShield1(): number {
    return this.getShared(1, 'atkShield');
  }
  get surplusHpShareAtkShield2(): number {
    return this.getShared(2, 'atkShield');
  }
  get surplusHpShareArmor1(): number {
    return this.getShared(1, 'hpArmor');
  }
  get surplusHpShareArmor2(): number {
    return this.getShared(2, 'hpArmor');
  }

  /** What is left of all that the side's area buffs have brought. */
  private getShared(side: Side, pool: SharedPool): number {
    return sumBy(this[`areaBuffIdList${side}`], (buff) => buff[pool] ?? 0);
  }

  /** It takes damage before the shields of the side's units. */
  getTeamShield(teamId: number): number {
    return this[`surplusHpShareShield${sideOf(teamId)}`];
  }

  /** Only losses count, which are below 0. */
  subTeamShield(teamId: number, change: number): void {
    this.subShared(teamId, 'hpShield', change);
  }

  getTeamArmor(teamId: number): number {
    return this[`surplusHpShareArmor${sideOf(teamId)}`];
  }

  subTeamArmor(teamId: number, change: number): void {
    this.subShared(teamId, 'hpArmor', change);
  }

  /** The oldest buff is used up first. */
  private subShared(teamId: number, pool: SharedPool, change: number): void {
    let loss = Math.max(0, -change);
    for (const buff of this[`areaBuffIdList${sideOf(teamId)}`]) {
      const taken = Math.min(buff[pool] ?? 0, loss);
      buff[pool] = (buff[pool] ?? 0) - taken;
      loss -= taken;
    }
  }

  getShipEnergy(teamId: number): number {
    return this[`ship${sideOf(teamId)}Energy`];
  }

  getTechIdByTeamId(teamId: number): number {
    return this.battleData[`shipData${sideOf(teamId)}`]?.techId ?? 0;
  }

  // ---- Cooldowns: 0 is ready

  static shipSkillKey(teamId: number, skillId: number): string {
    return `${teamId}_${skillId}`;
  }

  getShipSkillCDById(key: string): number {
    return this.shipSkillCDMap.get(key) ?? 0;
  }

  getReinforceCDById(id: number): number {
    return this.reinforceCDMap.get(id) ?? 0;
  }

  getExCDById(id: number): number {
    return this.exCDMap.get(id) ?? 0;
  }

  // ---- Changes

  protected enter(heroData: BattleUnitData): void {
    this.mechaMap.set(heroData.id, {
      heroData,
      curHP: heroData.hp ?? 0,
      curHPShield: 0,
      curLifeShield: 0,
      curAtkShield: 0,
      curHPArmor: 0,
      buffIdList: [],
    });
  }

  protected hurt({ id, hp, hpShield = 0, lifeShield = 0, atkShield = 0, hpArmor = 0 }: ValueChanges & { id: number }) {
    const mecha = this.mechaMap.get(id);
    if (!mecha) return;
    mecha.curHP = Math.max(0, mecha.curHP + hp);
    mecha.curHPShield = Math.max(0, mecha.curHPShield + hpShield);
    mecha.curLifeShield = Math.max(0, mecha.curLifeShield + lifeShield);
    mecha.curAtkShield = Math.max(0, mecha.curAtkShield + atkShield);
    mecha.curHPArmor = Math.max(0, mecha.curHPArmor + hpArmor);
  }

  protected setHp(id: number, hp: number | undefined): void {
    const mecha = this.mechaMap.get(id);
    if (mecha && hp !== undefined) mecha.curHP = hp;
  }

  protected addShipEnergy(teamId: number, change: number): void {
    this[`ship${sideOf(teamId)}Energy`] += change;
  }

  /** Of the side for area buffs, else of the unit; nothing for unknown carriers. */
  protected buffListOf({ buffId, id, teamId }: Pick<BuffBody, 'buffId' | 'id' | 'teamId'>): BattleBuff[] | undefined {
    if (!isAreaBuffByBuffId(buffId)) return this.mechaMap.get(id)?.buffIdList;
    return teamId === 1 || teamId === 2 ? this[`areaBuffIdList${teamId}`] : undefined;
  }

  /** The step that gives a buff may have come before, together with its action. */
  protected checkAddBuff(list: readonly BattleBuff[], { uniqueId }: BuffBody): boolean {
    return list.some((buff) => buff.uniqueId === uniqueId);
  }

  protected removeBuff(body: StepBodies['buffRemove']): void {
    const list = this.buffListOf(body);
    const place = list?.findIndex(({ uniqueId }) => uniqueId === body.uniqueId) ?? -1;
    if (place >= 0) list!.splice(place, 1);
  }
}
