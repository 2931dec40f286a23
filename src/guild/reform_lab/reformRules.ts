import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { Invoke } from '@/core/services';
import type { ReformRow } from '@/units/bonuses/refit';
import { cardHelper } from '@/units/data/cardHelper';

declare module '@/units/bonuses/refit' {
  interface ReformRow {
    icon: string;
    /** 1 for the first of the guild's two shops with materials. */
    shop_type: number;
    /** What it costs to forget the group, and what that gives back. */
    return_loss: readonly ItemAmount[];
    reset_item: readonly ItemAmount[];
  }
}

export enum ReformType {
  attributes = 1,
  /** Skills whose levels lead through three tiers. */
  added,
  upgrades,
}

/** The text keys of categories and tiers, by type; 0 stands for all of a type. */
const KINDS: Record<number, readonly string[]> = {
  [ReformType.attributes]: ['reform_tab1', '6_reform_10031', '6_reform_10032', '6_reform_10033'],
  [ReformType.added]: ['reform_tab2', '6_reform_10052', '6_reform_10053', '6_reform_10054'],
  [ReformType.upgrades]: Array(5).fill('reform_tab3'),
};

export const levelOfGroup = (group: number): number => Invoke.userData.getUserInfo().reformData?.[group]?.level ?? 0;

/** What a group is at some level. */
export const rowOfLevel = ({ type, group }: ReformRow, level: number): ReformRow | undefined =>
  Invoke.Config.getRowInfos('reform', 'group', group).find((row) => row.type === type && row.lev === level);

/** The highest level of the row's group; groups with tiers go on to the end of the last one. */
export function highestLevel({ type, lev_type }: ReformRow): number {
  const ends = Invoke.Config.getRowInfos('reform_maxlev', 'type', type);
  if (type === ReformType.added) return Math.max(0, ...ends.map(({ max_lev }) => max_lev));
  return ends.find((row) => row.lev_type === lev_type)?.max_lev ?? 0;
}

/** What must be reached before the next level, and what has been. */
export interface Condition {
  kind: 'pre_group' | 'total_lev';
  /** The text key of what is asked for. */
  name: string;
  reached: number;
  needed: number;
}

export function conditionsOf({ pre_group, total_lev }: ReformRow): Condition[] {
  const conditions: Condition[] = [];
  if (pre_group && pre_group.length > 0) {
    const [group, needed] = pre_group;
    const name = Invoke.Config.getRowAttr('reform', 'group', group, 'name') ?? '';
    conditions.push({ kind: 'pre_group', name, reached: levelOfGroup(group), needed });
  }
  if (total_lev && total_lev.length > 0) {
    const [type, levType, needed] = total_lev;
    const reached = cardHelper.GetHeroReformSkillCondition(type, levType);
    conditions.push({ kind: 'total_lev', name: KINDS[type]?.[levType] ?? '', reached, needed });
  }
  return conditions;
}

export const isMet = ({ reached, needed }: Condition): boolean => reached >= needed;

/** Whether the player can raise the row's group now. */
export const canRaise = (row: ReformRow): boolean =>
  levelOfGroup(row.group) < highestLevel(row) &&
  conditionsOf(row).every(isMet) &&
  !itemInfoPrefab.checkCountShow(row.cost || [], false);
