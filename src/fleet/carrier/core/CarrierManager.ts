import { mapValues } from 'es-toolkit';
import { type ItemAmount, sumCosts } from '@/bag/ItemAmount';
import type { JsonTable } from '@/core/JsonTable';
import { Invoke, provide } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap } from '@/units/data/HeroRecord';
import type { TechMap } from './carrierData';
import type {
  ShipBaseRow,
  TacticsFettersRow,
  TacticsLevelRow,
  TacticsRow,
  TacticsSkillRow,
  TechRow,
  TreeRow,
} from './carrierTables';
import { applyShipBonuses } from './shipBonuses';

declare module '@/core/services' {
  interface Services {
    Carrier: CarrierManager;
  }
}

type Id = number | string;

/** Attributes of the ship under the names of the tables: "hp_max", "atk" … */
export type CarrierAttrMap = AttrMap;

/** What the ship's attributes follow from. */
export interface MotherShipAttributeQuery {
  captainStep: string;
  captainLv: string;
  monthershipLv: string;
  techList?: TechMap;
}

/** What the tables say about the ship, its captain and the tactics, and what the ship's attributes are. */
export class CarrierManager {
  private static instance: CarrierManager | undefined;
  readonly rescarrierJxUrl = 'mainScene/img/carrierPic/carrierJx/carrierJx';

  static getInstance(): CarrierManager {
    CarrierManager.instance ??= new CarrierManager();
    return CarrierManager.instance;
  }

  // ---- The captain's steps

  /** The badge of a step; empty beyond the last one. */
  GetDatasByStepIcon(step: Id): string {
    const icon = Invoke.Config.getRowAttr('player_upgrade', 'step', step, 'icon', true);
    return icon === null ? '' : this.rescarrierJxUrl + icon;
  }

  GetDatasByStepTitle(step: Id): string {
    return Invoke.Config.getRowAttr('player_upgrade', 'step', step, 'title') ?? '';
  }

  /** The player level that the next step takes. */
  GetDatasByStepLimitLv(step: Id): number {
    return Invoke.Config.getRowAttr('player_upgrade', 'step', step, 'limit_lv') ?? 0;
  }

  /** The price of the next step; empty when it is free. */
  GetDatasByStepCostItems(step: Id): ItemAmount[] {
    return Invoke.Config.getRowAttr('player_upgrade', 'step', step, 'cost') || [];
  }

  GetDatasByStepPro(step: Id): CarrierAttrMap {
    return Invoke.Config.getRowAttr('player_upgrade', 'step', step, 'attr') || {};
  }

  GetDatasByLvPro(level: Id): CarrierAttrMap {
    return Invoke.Config.getRowAttr('player_lv', 'lv', level, 'attr') || {};
  }

  /** The highest floor of the skill trees that a step opens; 0 when all are open. */
  getShipSkillStorey(step: Id): number {
    return Number(Invoke.Config.getRowAttr('player_upgrade', 'step', step, 'ship_skill_storey') || 0);
  }

  // ---- The ship and its techs

  GetDatasByMotherShipLvPro(level: Id): CarrierAttrMap {
    return Invoke.Config.getRowAttr('mothership_tech_lev', 'lev', level, 'attr') || {};
  }

  getDatasByMotherPro(): ShipBaseRow[] {
    return Invoke.Config.getRowInfos('mothership_config');
  }

  GetDatasByMotherShipSkillPro(skillId: Id): CarrierAttrMap {
    return this.skill(skillId, 'attr') || {};
  }

  GetDatasByMotherShipItems(): TechRow[] {
    return Invoke.Config.getRowInfos('mothership_tech');
  }

  /** The skills to choose from on a floor. */
  getDatasByMothershipFloorInfo(techId: Id, floor: Id): TreeRow[] {
    const rows = Invoke.Config.get('mothership_tech_skilltree')?.getRowsFrom2ColName('type', techId, 'pos', floor);
    return (rows ?? []).map((row) => row.getInfo());
  }

  /** The title of the captain who opens the floor, to be put into a text. */
  getDatasByMothershipFloorTit(floor: Id): string {
    const opening = Invoke.Config.getRowInfos('player_upgrade').find(
      ({ ship_skill_storey: highest }) => !highest || highest >= Number(floor),
    );
    return opening ? `<LAN>${opening.title}</LAN>` : '';
  }

  getDatasByMothershipSkillName(skillId: Id): string {
    return this.skill(skillId, 'name') ?? '';
  }

  getDatasByMothershipSkillDes(skillId: Id): string {
    return this.skill(skillId, 'desc') ?? '';
  }

  getDatasByMothershipSkillActive(skillId: Id): number {
    return Number(this.skill(skillId, 'is_active') || 0);
  }

  getDatasByMothershipSkillCD(skillId: Id): number {
    return this.skill(skillId, 'cd') ?? 0;
  }

  getDatasByMothershipSkillPower(skillId: Id): number {
    return this.skill(skillId, 'energy') ?? 0;
  }

  getDatasByMothershipSkillPos(skillId: Id): number {
    return Number(Invoke.Config.getRowAttr('mothership_tech_skilltree', 'skill_id', skillId, 'pos') ?? 0);
  }

  getDatasByMothershipSkillCost(skillId: Id): ItemAmount[] {
    return this.skill(skillId, 'cost') || [];
  }

  getDatasByMothershipPreviewSkill(techId: Id): number[] {
    return Invoke.Config.getRowAttr('mothership_tech', 'type', techId, 'preview_skill') || [];
  }

  private skill<C extends keyof RowOf<'mothership_skill'>>(skillId: Id, column: C) {
    return Invoke.Config.getRowAttr('mothership_skill', 'id', skillId, column, false, true);
  }

  // ---- Tactics

  getDatasByTactics(): JsonTable<TacticsRow> | undefined {
    return Invoke.Config.get('tactics');
  }

  /** A locked tactic, at level 0, has all of its attributes at 0. */
  getDatasByTacticsAtt(tacticsId: Id, level: Id): CarrierAttrMap {
    const at = (lev: Id) =>
      Invoke.Config.getRowAttrByKey2('tactics_lev', 'type', tacticsId, 'lev', lev, 'attr', true) || {};
    return Number(level) === 0 ? mapValues(at(1), () => 0) : mapValues(at(level), Number);
  }

  getDatasByTacticsFetters(): TacticsFettersRow[] {
    return Invoke.Config.getRowInfos('tactics_fetters');
  }

  getDatasByTacticsSkill(skillId: Id): TacticsSkillRow | null {
    return Invoke.Config.getRowInfo('tactics_skill', 'id', skillId);
  }

  /** All skills that a slot of a tactic ever holds, from the first to the last. */
  getDatasByPosTacticsEffect(tacticsId: Id, pos: number): TacticsSkillRow[] {
    const ids = new Set(this.tacticsLevels(tacticsId).flatMap(({ skill_id }) => skill_id || []));
    return [...ids]
      .map((id) => this.getDatasByTacticsSkill(id))
      .filter((skill) => skill !== null)
      .filter(({ skill_pos }) => Number(skill_pos) === pos);
  }

  /** The level from which a tactic can't be raised: that of the last skill in its last slot. */
  getTacticsTopLevel(tacticsId: Id): number {
    const last = this.getDatasByPosTacticsEffect(tacticsId, LAST_SLOT).at(-1);
    return last ? Number(last.unlock_tactics_lev) : Number.POSITIVE_INFINITY;
  }

  /** What all levels up to this one take together, without what unlocks the tactic. */
  getTacticsAccumulatedCost(tacticsId: Id, level: number): ItemAmount[] {
    const levels = this.tacticsLevels(tacticsId).filter(({ lev }) => Number(lev) <= level);
    return sumCosts(levels.map(({ cost }) => cost));
  }

  private tacticsLevels(tacticsId: Id): TacticsLevelRow[] {
    const rows = Invoke.Config.get('tactics_lev')?.getRowsFromColName('type', tacticsId) ?? [];
    return rows.map((row) => row.getInfo());
  }

  // ---- Attributes

  getDatasByMotherShipAttribute(query: MotherShipAttributeQuery): CarrierAttrMap {
    const { captainStep, captainLv, monthershipLv, techList = {} } = query;
    const ship: CarrierAttrMap = {};
    for (const { name, value } of this.getDatasByMotherPro()) ship[name] = Number(value[0]);
    const skills = Object.values(techList).flatMap(({ skillList }) => skillList ?? []);
    const growth = [
      this.GetDatasByStepPro(captainStep),
      this.GetDatasByLvPro(captainLv),
      this.GetDatasByMotherShipLvPro(monthershipLv),
      ...skills.map((skillId) => this.GetDatasByMotherShipSkillPro(skillId)),
    ];
    for (const bonus of growth) {
      // The ship has no use for attributes that it doesn't begin with.
      for (const [name, value] of Object.entries(bonus)) if (name in ship) ship[name] += Number(value);
    }
    applyShipBonuses(ship);
    return ship;
  }

  /** The player's ship as it is, or as it would be. */
  getPlayerShipAttr(change: Partial<MotherShipAttributeQuery> = {}): CarrierAttrMap {
    const { userStep = 1, level = 1 } = Invoke.userData.getUserInfo();
    const { level: shipLevel, techMap } = Invoke.carrierData.getCarrierInfo();
    return this.getDatasByMotherShipAttribute({
      captainStep: String(userStep),
      captainLv: String(level),
      monthershipLv: String(shipLevel),
      techList: techMap,
      ...change,
    });
  }

  /** What the ship adds to all units: its own attributes. */
  get carrierProAttr(): CarrierAttrMap {
    return this.getPlayerShipAttr();
  }
}

const LAST_SLOT = 4;

provide('Carrier', () => CarrierManager.getInstance());
bonusSource('heroAttr', () => toUnitAttr(Invoke.Carrier.carrierProAttr), 'all');
