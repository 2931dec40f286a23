import '@/core/ConfigManager';
import { Invoke, provide } from '@/core/services';
import { UnlockManager } from '@/player/UnlockManager';
import { Confirm } from '@/ui/overlays/Confirm';
import { openWanted } from '@/ui/screens/openScreen';
import * as starHall from '@/units/starHall/starHallRules';
import * as attributes from './attributes';
import type { HeroRecord } from './HeroRecord';
import * as growth from './heroGrowth';
import type { SkillColumns } from './heroSkills';
import * as skills from './heroSkills';

declare module '@/core/services' {
  interface Services {
    Card: CardManager;
  }
}

declare module '@/core/tables' {
  interface Tables {
    hero: HeroRow;
    /** How far bags can grow. */
    bagMax: { id: string; num: number };
  }
}

const ALTAR = 1020;

/** A feature adds the columns that it reads. */
export interface HeroRow extends SkillColumns {
  id: number;
  /** Text keys, as are `nickname`, `location` and `modelDes`. */
  name: string;
  nickname: string;
  /** What it does in a battle. */
  location: string;
  modelDes: string;
  /** The name of its pictures. */
  head: string;
  /** Its moving portrait; empty without one. */
  lihui: string;
  race: number;
  job: number;
  /** The kind of damage that it does. */
  harmType: number;
  rarity: number;
  /** The stars that it begins with. */
  star: number;
  max_star: number;
  /** 0 hides it from the lists of all units. */
  isShow: number;
}

type Id = number | string;
type Choice = 'race' | 'job' | 'type';

const cellOf = <C extends keyof HeroRow>(id: Id, column: C) => Invoke.Config.getRowAttr('hero', 'id', id, column);
const textOf = (id: Id, column: 'name' | 'nickname' | 'location' | 'modelDes'): string => cellOf(id, column) ?? '';

const rules = { ...attributes, ...growth, ...skills, ...starHall };
type Rules = typeof rules;

export interface CardManager extends Rules {}

/** What the tables say about units, and the rules of their attributes, levels and skills, as `Invoke.Card`. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor brings the rules in
export class CardManager {
  private static instance: CardManager | undefined;

  /** What `filterScreen` lets pass. */
  screenObj: Record<Choice, (number | string)[]> = { race: [], job: [], type: [] };

  constructor() {
    Object.assign(this, rules);
  }

  static getInstance(): CardManager {
    CardManager.instance ??= new CardManager();
    return CardManager.instance;
  }

  GetNameById(id: Id): string {
    return textOf(id, 'name');
  }

  GetNickNameById(id: Id): string {
    return textOf(id, 'nickname');
  }

  GetLocationById(id: Id): string {
    return textOf(id, 'location');
  }

  readonly GetlocationById = this.GetLocationById;

  GetModelDesById(id: Id): string {
    return textOf(id, 'modelDes');
  }

  GetRaceById(id: Id): number {
    return cellOf(id, 'race') ?? 0;
  }

  GetJobById(id: Id): number {
    return cellOf(id, 'job') ?? 0;
  }

  GetHarmTypeById(id: Id): number {
    return cellOf(id, 'harmType') ?? 0;
  }

  GetRarityById(id: Id): number {
    return cellOf(id, 'rarity') ?? 0;
  }

  GetStarById(id: Id): number {
    return cellOf(id, 'star') ?? 0;
  }

  /** The name of a unit's pictures; those of a skin have its id. */
  GetHeroResourceById(id: Id): string {
    const row = Invoke.Config.getRow('hero', { key: 'id', value: id, isAllowRowNull: true });
    return row?.getValFromColName('head') || String(id);
  }

  /** The moving portrait; empty where there is none. */
  GetHeroLihuiResourceById(id: Id): string {
    return Invoke.Config.getRowAttr('hero', 'id', id, 'lihui', true, true) ?? '';
  }

  /** The quality whose colour frames a unit of so many stars. */
  GetHeroColoreByStar(star: number): number {
    if (star >= 10) return 7;
    return Math.max(1, Math.min(6, star));
  }

  /** The stored records: look at them, don't change them. */
  GetAllHeroList(): HeroRecord[] {
    return Invoke.heroData.getDatas(true);
  }

  /** The owned units of a race; 0 for all. */
  GetHeroListByIndex(race: number): HeroRecord[] {
    return this.GetAllHeroList().filter((unit) => !race || unit.race === race);
  }

  /** Whether a unit has any of the chosen races, jobs or kinds of damage; all have while nothing is chosen. */
  filterScreen({ id, race }: Pick<HeroRecord, 'id' | 'race'>): boolean {
    const chosen = Object.entries(this.screenObj).filter(([, values]) => values.length > 0);
    const own = { race: () => race, job: () => this.GetJobById(id), type: () => this.GetHarmTypeById(id) };
    return !chosen.length || chosen.some(([kind, values]) => values.map(Number).includes(own[kind as Choice]()));
  }

  /** Whether more places for units can be bought. */
  canHangarGrow(): boolean {
    const most = Invoke.Config.getRowAttr('bagMax', 'id', 'hero_bag_max', 'num') ?? 0;
    return (Invoke.bagData.getBagData().heroBagNum ?? 0) < most;
  }

  /** Whether so many more units find no place; the player is then shown how to make room. */
  tipHeroBagFull(more: number): boolean {
    const { userData, heroData } = Invoke;
    if (heroData.getDatas(true).length + more <= userData.getHeroBagNum()) return false;
    const canGrow = this.canHangarGrow();
    Confirm.show({
      strTip: canGrow ? 'hero_list3' : 'hero_list4',
      strBtnL: 'hero_list1',
      strBtnR: 'hero_list2',
      bOneBtn: !canGrow,
      bClickMaskClose: true,
      cbClickL: () => openWanted('mainScene/prefabs/varkonPrefab/varkonAddHeroBag', 'Canvas'),
      cbClickR() {
        if (!UnlockManager.getInstance().isUnlockOrTip(ALTAR)) return;
        openWanted('mainScene/prefabs/heroAltar/heroAltar', 'TopFullScreen');
      },
    });
    return true;
  }
}

provide('Card', () => CardManager.getInstance());
