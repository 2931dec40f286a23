import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { showLevelBar } from '@/ui/widgets/levelBar';
import type { AttrMap } from '../data/HeroRecord';
import '../data/heroData';
import './handbookData';

declare module '../bonuses/atlas' {
  interface AtlasLevelRow {
    /** What the next level takes. */
    level_up_need: number;
    /** "1" for those that lists name. */
    show: string;
  }
}

declare module '@/core/tables' {
  interface Tables {
    /** The levels of a unit's data. */
    heroDataLevelSingle: { id: number; level_up_need: number };
    /** The levels that bring a unit something; the last one is its highest. */
    heroDataReward: { id: number; data_level: number[]; data_reward: ItemAmount[][] };
  }
}

const giftRow = (item: number) => Invoke.Config.getRow('heroDataItem', { key: 'item_id', value: item });

/** How many of the item strengthen a unit; 0 without a limit. */
export const limitOf = (item: number): number => Number(giftRow(item)?.getValFromColName('add_limit') || 0);

export const bonusOf = (item: number): AttrMap => giftRow(item)?.getValFromColName('add_stats')?.[0] ?? {};

export const spentOn = (unitId: number, item: number): number =>
  Invoke.handbookData.dataOf(unitId).userProMap[item] ?? 0;

/** Whether another one makes the unit stronger; beyond that it only helps the levels on. */
export function strengthens(unitId: number, item: number): boolean {
  const limit = limitOf(item);
  return !limit || spentOn(unitId, item) < limit;
}

/** Whether another one brings anything: strength, or a level of the unit or the atlas. */
export function isUseful(unitId: number, item: number): boolean {
  const { Config, handbookData } = Invoke;
  const canRise = (table: 'heroDataLevelSingle' | 'heroDataLevel', level: number): boolean =>
    Config.getRowInfo(table, 'id', level + 1, true) !== null;
  return (
    strengthens(unitId, item) ||
    canRise('heroDataLevelSingle', handbookData.dataOf(unitId).level) ||
    canRise('heroDataLevel', handbookData.getHandBookInfo().data.level)
  );
}

/** As many as make the unit stronger, and once none do, all that the player has. */
export function usefulAmount(unitId: number, item: number): number {
  const owned = Invoke.Bag.getPropertyCount(item);
  const limit = limitOf(item);
  return limit && strengthens(unitId, item) ? Math.min(owned, limit - spentOn(unitId, item)) : owned;
}

/** Those that the player has come first, each part from the rarest on. */
export function dataItems(): number[] {
  const { Config, Bag } = Invoke;
  const rank = (id: number): number => (Bag.getPropertyCount(id) > 0 ? 100 : 0) + (Bag.GetColorById(id) ?? 0);
  return Config.getRowInfos('heroDataItem')
    .map(({ item_id }) => item_id)
    .sort((a, b) => rank(b) - rank(a));
}

/** Shows how far the level of the whole atlas has come, on the nodes that its views share. */
export function showAtlasLevel({ _txt_global_num, _txt_vglobal, _progressBar_global }: Record<string, Node>): void {
  const { data } = Invoke.handbookData.getHandBookInfo();
  _txt_global_num.$Label.string = `Lv.${data.level}`;
  showDataProgress(_progressBar_global, _txt_vglobal, 'heroDataLevel', data);
}

/** The way to the next level; what is gained after the last one leads nowhere. */
export function showDataProgress(
  bar: Node,
  text: Node,
  levels: 'heroDataLevel' | 'heroDataLevelSingle',
  { level, totalProgress }: { level: number; totalProgress: number },
): void {
  const { Config } = Invoke;
  const isLast = Config.getRowInfo(levels, 'id', level + 1, true) === null;
  const need = isLast ? 0 : (Config.getRowAttr(levels, 'id', level, 'level_up_need') ?? 0);
  showLevelBar(bar, text, totalProgress, need);
}

/** The levels of a unit's data that bring something, with what they bring. */
export function levelRewards(unitId: number): { level: number; rewards: readonly ItemAmount[] }[] {
  const row = Invoke.Config.getRowInfo('heroDataReward', 'id', unitId, true);
  return row?.data_level.map((level, i) => ({ level, rewards: row.data_reward[i] ?? [] })) ?? [];
}

ReminderProxy.registerCommand(Red.MainHeroByHeroIdAliasHeroData, (idAlias: string) => {
  const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
  return unit !== null && dataItems().some((id) => Invoke.Bag.getPropertyCount(id) > 0 && strengthens(unit.id, id));
});
