import '@/core/ConfigManager';
import { Invoke, provide } from '@/core/services';
import { getAttrCombat, mergeAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap, HeroRecord } from '@/units/data/HeroRecord';
import { restrictionOf } from '@/units/growth/materials';
import '@/units/data/heroData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { getHeroBaseAttr, levelOf, stepOf } from '@/units/data/heroGrowth';
import '@/player/userData';
import { bonusText } from './bonusText';

declare module '@/core/services' {
  interface Services {
    HeroAwakeManager: HeroAwakeManager;
  }
}

declare module '@/core/tables' {
  interface Tables {
    exclusive: ExclusiveRow;
    exclusiveCore: ExclusiveCoreRow;
    /** What a level of a core costs, and what it adds by the core's group. */
    exclusiveUpgrade: { type: number; grade: number; need: readonly ItemAmount[] };
    exclusiveUpgradeAtt: { group: number; grade: number; gradeAtt: readonly AttrMap[] };
    /** The experience that fills a star of exclusive equipment. */
    exclusiveStar: { star: number; exp: number };
    heroAwoke: AwakeTask;
    /** One value a row: the star and the level that awakening takes, and the star from which a unit is awakened. */
    heroAwokeconfig: { id: number; data: number | string };
  }
}

/** A unit's exclusive equipment. A feature adds the columns that it reads, to this and the next one. */
export interface ExclusiveRow extends Record<'star1_des' | 'star2_des' | 'star3_des', string> {
  id: number;
  hero_id: number;
  name: string;
  /** 1 while nobody can have it yet; `des` then says so. */
  unlock: number;
  des: string;
  /** The name of its picture. */
  icon: string;
  /** In the first row: the highest level of all cores. */
  maxUpgrade: number;
}

/** One of its cores, and what activating that takes. */
export interface ExclusiveCoreRow extends Record<'need1' | 'need2' | 'need3', readonly AwakeNeed[]> {
  exclusiveId: number;
  type: number;
  des: string;
  /** What it adds once it is active. */
  activationAtt: readonly AttrMap[];
  /** Its group in `exclusiveUpgradeAtt`. */
  upgradeAtt: number;
}

/** Units of a race, 0 for any, or with a star copies of one unit, or else items. */
export interface AwakeNeed {
  camp?: number;
  id?: number;
  star?: number;
  num: number;
}

/** A goal on the way to awakening. */
export interface AwakeTask {
  icon: string;
  name: string;
  des: string;
  /** Active cores, the unit's star, other units of its race with a star, or the player's level. */
  condition: 'exclusive_id' | 'star_hero' | 'star_partner' | 'level_player';
  /** How much of that, and for partners from which star on. */
  value: number;
  star: number;
  jump: number;
}

export interface Progress {
  value: number;
  needValue: number;
}

const [NEEDED_STAR, NEEDED_LEVEL, AWAKENED_STAR] = [0, 1, 2];
export const CORES = [1, 2, 3];
const STAR_COLORS = ['#e8f1f7', '#4aa3ff', '#b47cff', '#ffa53d'];

/** What percentages of growth raise. */
const GROWN: Record<string, 'hp_max' | 'atk'> = { hpGrow: 'hp_max', atkGrow: 'atk' };

const settingOf = (row: number): number =>
  Number(Invoke.Config.get('heroAwokeconfig')?.getRow(row)?.getValFromColName('data') ?? 0);

const unitOf = (idAlias: string): HeroRecord | null => {
  const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
  if (unit) Invoke.heroData.setDefineProperty(unit);
  return unit;
};

/** The rules of awakening, as `Invoke.HeroAwakeManager`. */
export class HeroAwakeManager {
  /** From this star on a unit is awakened. */
  getAwakeLimitMaxStar(): number {
    return settingOf(AWAKENED_STAR);
  }

  isAwakened({ star }: Pick<HeroRecord, 'star'>): boolean {
    return star >= this.getAwakeLimitMaxStar();
  }

  /** Whether the unit is on its way to be awakened. */
  isAwakening(unit: HeroRecord): boolean {
    const { id, star, level, syncLevel } = unit;
    return (
      this.exclusiveOf(id) !== null &&
      Math.max(level, syncLevel) >= settingOf(NEEDED_LEVEL) &&
      star >= settingOf(NEEDED_STAR) &&
      !this.isAwakened(unit)
    );
  }

  /** The owned units that can be given for a need. */
  GetHeroAwakeNeedHeros({ camp, id, star }: AwakeNeed): HeroRecord[] {
    const isWanted = (unit: HeroRecord): boolean =>
      typeof camp === 'number' ? !camp || unit.race === camp : unit.id === id;
    return Invoke.heroData
      .getDatas(true)
      .filter((unit) => unit.star === star && isWanted(unit) && !restrictionOf(unit));
  }

  // ---- Exclusive equipment

  exclusiveOf(heroId: number): ExclusiveRow | null {
    return (
      Invoke.Config.getRow('exclusive', { key: 'hero_id', value: heroId, isAllowRowNull: true })?.getInfo() ?? null
    );
  }

  coreOf(heroId: number, type: number): ExclusiveCoreRow | null {
    const exclusiveId = this.exclusiveOf(heroId)?.id;
    if (exclusiveId === undefined) return null;
    const query = { key: 'exclusiveId', value: exclusiveId, key2: 'type', value2: type, isAllowRowNull: true } as const;
    return Invoke.Config.getRow('exclusiveCore', query)?.getInfo() ?? null;
  }

  /** What a core adds at a level, beside what it has added since it is active. */
  gradeBonus({ upgradeAtt }: ExclusiveCoreRow, grade: number): AttrMap | null {
    const query = { key: 'group', value: upgradeAtt, key2: 'grade', value2: grade, isAllowRowNull: true } as const;
    return Invoke.Config.getRow('exclusiveUpgradeAtt', query)?.getValFromColName('gradeAtt')?.[0] ?? null;
  }

  /** The star of the unit's exclusive equipment; 0 before the first. */
  getHeroAwakeStrongStar(idAlias: string): number {
    return unitOf(idAlias)?.exclusiveData?.starLevel ?? 0;
  }

  /** The colour of the equipment's name. */
  GetColorValueById(star: number): string {
    return STAR_COLORS[Math.min(Math.max(0, star), STAR_COLORS.length - 1)];
  }

  /** All that the active cores of a unit add; with `isWhole` the others count as well. */
  getDataByBaseAttrAdd(idAlias: string, isWhole = false): AttrMap {
    const unit = unitOf(idAlias);
    return unit ? this.bonusOf(unit, isWhole) : {};
  }

  /** What the equipment is worth to the unit, or would be with all cores. */
  GetHeroAwakeEquipPower(idAlias: string, isWhole = false): number {
    const unit = unitOf(idAlias);
    return unit ? getAttrCombat(this.gainsOf(unit, isWhole), false, true) : 0;
  }

  /** What the equipment adds to the unit, in the keys and rates of the tables: growth is a share of what it has by itself. */
  gainsOf(unit: HeroRecord, isWhole = false): AttrMap {
    const bonus = this.bonusOf(unit, isWhole);
    const gains: AttrMap = {};
    if (Object.keys(bonus).length === 0) return gains;
    const base: AttrMap = { ...getHeroBaseAttr(unit.id, levelOf(unit), stepOf(unit), unit.star) };
    for (const [key, value] of Object.entries(bonus)) {
      const grown = GROWN[key];
      mergeAttr(gains, grown ? { [grown]: ((base[grown] ?? 0) * value) / 10_000 } : { [key]: value });
    }
    return gains;
  }

  private bonusOf(unit: HeroRecord, isWhole: boolean): AttrMap {
    const sum: AttrMap = {};
    for (const type of CORES) {
      const own = unit.exclusiveMap?.[type];
      const core = own || isWhole ? this.coreOf(unit.id, type) : null;
      if (!core) continue;
      mergeAttr(sum, core.activationAtt[0] ?? {});
      mergeAttr(sum, this.gradeBonus(core, own?.strongLevel ?? 0) ?? {});
    }
    return sum;
  }

  /** A bonus in words. */
  getDataByAddInfomationStr(bonus: AttrMap): string {
    return bonusText(bonus);
  }

  // ---- The goals

  tasks(): AwakeTask[] {
    return Invoke.Config.getRowInfos('heroAwoke');
  }

  getDataByCondition({ condition, value, star }: AwakeTask, idAlias: string): Progress {
    const unit = unitOf(idAlias);
    const reached = (): number => {
      if (condition === 'level_player') return Invoke.userData.getLevel();
      if (!unit) return 0;
      if (condition === 'star_hero') return unit.star;
      if (condition === 'exclusive_id') return CORES.filter((type) => unit.exclusiveMap?.[type]).length;
      const isPartner = (one: HeroRecord): boolean =>
        one.idAlias !== idAlias && one.race === unit.race && one.star >= star;
      return Invoke.heroData.getDatas(true).filter(isPartner).length;
    };
    return { value: Math.min(reached(), value), needValue: value };
  }

  getDataByHeroIdAliasTask(idAlias: string): { have: number; count: number } {
    const progress = this.tasks().map((task) => this.getDataByCondition(task, idAlias));
    return { have: progress.filter(({ value, needValue }) => value >= needValue).length, count: progress.length };
  }
}

provide('HeroAwakeManager', () => new HeroAwakeManager());
bonusSource('heroAttr', (unit) => {
  Invoke.heroData.setDefineProperty(unit);
  return toUnitAttr(Invoke.HeroAwakeManager.gainsOf(unit));
});
