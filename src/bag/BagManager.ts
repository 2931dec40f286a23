import './bagData';
import './propertyData';
import './bagChange';
import '@/player/userData';
import { chunk, orderBy } from 'es-toolkit';
import { copyJson } from '@/core/copyJson';
import { noteUse } from '@/core/followCounts';
import { publicValue } from '@/core/publicValue';
import { Invoke, provide } from '@/core/services';
import { hex, type Node } from '@/engine';
import { ColorAssembler2D } from '@/ui/effects/ColorAssembler2D';
import type { OwnedRecord } from './bagData';
import type { ItemAmount } from './ItemAmount';
import { BagType, UseType } from './itemKinds';

declare module '@/core/services' {
  interface Services {
    Bag: BagManager;
  }
}

declare module '@/core/tables' {
  interface Tables {
    /** Everything that can be owned, the currencies of `resources` included. */
    item: ItemRow;
    /** What using an item gives: all drop groups, or with `type` 2 the one that the player chooses. */
    itemUse: { id: number; type: number; drop: number[] };
    itemPiece: {
      id: number;
      /** So many pieces make one whole. */
      heroCostNum: number;
      /** The drop group of the wholes to choose from. */
      drop: number;
    };
    /** Pairs of a weight and a drop. */
    dropGroup: { id: number; drop: number[] };
    /** Triples of a weight, an item and its count. */
    drop: { id: number; drop: number[] };
  }
}

declare module '@/core/publicValue' {
  interface PublicValues {
    /** Items that are never used in batches. */
    backpack_one_touch_item: readonly number[];
  }
}

export interface ItemRow {
  id: number;
  /** A text key, as is `text`. */
  name: string;
  text: string;
  /** The name of its pictures. */
  img: string;
  itemType: number;
  /** Its quality, from 1 to 7. */
  color: number;
  useType: number;
  bagType: number;
  /** What one piece is sold for; empty for what can't be sold. */
  sales: ItemAmount[];
  maxLimit: number;
  /** Where to get it: ids of table `jump`. */
  obtain: number[];
}

/** What the items of each kind are called where they are used. */
export const BAG_TYPE_NAMES: Record<number, string> = {
  1: '3_10011',
  2: '3_10012',
  3: '3_10013',
  4: '3_10014',
  5: '3_10015',
  6: '3_10016',
  7: '3_10017',
  10: '3_10020',
};

/** An item's id, as a number or as text. */
export type ItemId = number | string;
/** A record of the bag's lists. */
export type BagItem = OwnedRecord & { isWear?: number; lock?: number; nPower?: number };
/** What a list of icons shows of an item that can be tapped. */
export type ShownAmount = ItemAmount & { isClickShowInfo: boolean };

const TYPE_NAMES: Record<number, string> = { 1: '2_10077', 2: '2_10078', 3: '2_10079', 4: '2_10080' };

/** By quality: the colour of names, or those of their corners, and the plain colours for dark and for light grounds. */
const COLORS: Record<number, { name: readonly string[]; light: string; dark: string }> = {
  1: { name: ['#ffffff'], light: '#a0a098', dark: '#808078' },
  2: { name: ['#bcf068'], light: '#a0a098', dark: '#808078' },
  3: { name: ['#94d3ff'], light: '#19aaf3', dark: '#0989c9' },
  4: { name: ['#efafff'], light: '#9e2dff', dark: '#722ab0' },
  5: { name: ['#ffcc7c'], light: '#fe8f32', dark: '#d3680f' },
  6: { name: ['#ff817b'], light: '#ff3e2a', dark: '#cc1d0b' },
  7: { name: ['#ffa2be', '#ffa2be', '#87f2ff', '#87f2ff'], light: '#fef9fd', dark: '#88a0b2' },
};
const NO_COLORS = { name: ['#000000'], light: '#FFA800', dark: '#FFA800' };

/**
 * What the tables say about items, how many the player has, and the lists that the bag makes of both, as `Invoke.Bag`.
 * Everything is reckoned at each call: ask again after a change of the bag.
 *
 *     if (Bag.getPropertyCount(cost.id) < cost.num) …
 *     Bag.setQualityColor(this.$ui._labName, item.id);
 */
export class BagManager {
  private static instance: BagManager | null = null;
  private isBatchUseSilent = false;
  private isComposingSilent = false;

  static getInstance(): BagManager {
    BagManager.instance ??= new BagManager();
    return BagManager.instance;
  }

  // ---- Tables

  GetNameById(id: ItemId): string {
    return this.cell(id, 'name') ?? '';
  }

  GetItemText(id: ItemId): string | null {
    return this.cell(id, 'text');
  }

  /** The text key of the item's type. */
  GetItemType(id: ItemId): string {
    return TYPE_NAMES[this.cell(id, 'itemType') ?? 0] ?? '';
  }

  GetColorById(id: ItemId): number | null {
    return this.cell(id, 'color');
  }

  GetColorValueById(id: ItemId, light = false): string {
    return (COLORS[this.GetColorById(id) ?? 0] ?? NO_COLORS)[light ? 'light' : 'dark'];
  }

  /** Several colours belong to the corners of the name. */
  GetQualityColor(quality: number | null): readonly string[] {
    return (COLORS[quality ?? 0] ?? NO_COLORS).name;
  }

  GetUseTypeById(id: ItemId): number | null {
    return this.cell(id, 'useType');
  }

  GetUserTypeById(id: ItemId): number | null {
    return this.GetUseTypeById(id);
  }

  GetBagtypeById(id: ItemId): number | null {
    return this.cell(id, 'bagType');
  }

  /** What one piece is sold for. */
  GetitemMoneyById(id: ItemId): ItemAmount[] | null {
    return this.cell(id, 'sales');
  }

  GetEquipJobById(id: ItemId): number | null {
    return Invoke.Config.getRowAttr('itemEquip', 'id', id, 'job');
  }

  GetEquipPosById(id: ItemId): number | null {
    return Invoke.Config.getRowAttr('itemEquip', 'id', id, 'pos');
  }

  GetEquipAllNumById(id: ItemId) {
    const row = Invoke.Config.getRow('itemEquip', { key: 'id', value: id });
    return row?.getObj(['first_num', 'second_num', 'skill_group']) ?? null;
  }

  // ---- Counts

  /** Of a stackable item; every cost is checked against this. */
  getPropertyCount(id: ItemId): number {
    noteUse(id);
    return Invoke.bagData.getBagData().propMap?.[id]?.num ?? 0;
  }

  /** Of an item of any kind; with a key, of that very record. */
  getItemCount(id: ItemId, key?: string | null): number {
    noteUse(id);
    const { propertyData, equipData, chipData } = Invoke;
    if (key) {
      const stores = [propertyData, equipData, chipData];
      return stores.map((store) => store.getDataByIdAlias(key, true)).find((record) => record)?.num ?? 0;
    }
    const prop = propertyData.getDataByIdAlias(id, true);
    if (prop) return prop.num;
    for (const map of ['equipMap', 'chipMap']) noteUse(map);
    let count = 0;
    for (const store of [equipData, chipData]) {
      for (const record of store.getDatas(true)) if (record.id === Number(id) && isFree(record)) count += record.num;
    }
    return count;
  }

  isHaveNeed(costs: readonly ItemAmount[]): boolean {
    return costs.every(({ id, num }) => this.getPropertyCount(id) >= num);
  }

  /** Whether the player has enough of it to use it at least once. */
  isEnableUseById(id: ItemId): boolean {
    const useType = this.GetUseTypeById(id);
    if (useType === UseType.use) return true;
    if (useType !== UseType.heroPiece && useType !== UseType.choicePiece) return false;
    const needed = Invoke.Config.getRowAttr('itemPiece', 'id', id, 'heroCostNum');
    return needed !== null && this.getPropertyCount(id) >= needed;
  }

  // ---- Lists

  GetItemListByBagType(bagType: number): BagItem[] {
    return this.SortItemList(copyJson(this.peekItemsByBagType(bagType)));
  }

  /** The stored records in no order, for those who only count them. */
  peekItemsByBagType(bagType: number): BagItem[] {
    const { propertyData, equipData, chipData } = Invoke;
    const owned: BagItem[] = [propertyData, equipData, chipData].flatMap((store) => store.getDatas(true));
    return owned.filter((item) => isFree(item) && (!bagType || this.peek(item.id, 'bagType') === bagType));
  }

  /** What the player has locked looks like any other of its kind there. */
  GetSalesItemListByBagType(bagType: number): BagItem[] {
    return this.GetItemListByBagType(bagType).filter(({ id, lock }) => !lock && this.peek(id, 'sales')?.length);
  }

  /** The stronger first, then by use, quality and id; sorts the list itself. */
  SortItemList<T extends BagItem>(list: T[]): T[] {
    const ranks = new Map(
      list.map(({ id }) => [id, [this.peek(id, 'useType') || 0, this.peek(id, 'color') || 0, id]] as const),
    );
    return list.sort((a, b) => {
      if (a.nPower && b.nPower && a.nPower !== b.nPower) return b.nPower - a.nPower;
      const [x, y] = [ranks.get(a.id)!, ranks.get(b.id)!];
      return x[0] - y[0] || x[1] - y[1] || x[2] - y[2];
    });
  }

  /** Everything that a drop group may give. */
  getRewardsByDropGroupId(groupId: number): ItemAmount[] {
    const drops = chunk(Invoke.Config.getRowAttr('dropGroup', 'id', groupId, 'drop') ?? [], 2);
    return drops.flatMap(([, drop]) => this.getRewardsByDropId(drop));
  }

  /** A drop holds triples: a weight, an item and its count. */
  getRewardsByDropId(dropId: number): ItemAmount[] {
    const triples = chunk(Invoke.Config.getRowAttr('drop', 'id', dropId, 'drop') ?? [], 3);
    return triples.flatMap(([, id, num]) => (id === undefined || num === undefined ? [] : [{ id, num }]));
  }

  /** All that can be used without a choice: how it is shown, and what is sent. */
  getItemUseBatchInfo(): { itemList: ShownAmount[]; useList: ItemAmount[] } {
    const kept = publicValue('backpack_one_touch_item', true) ?? [];
    const isUsed = ({ id }: OwnedRecord) =>
      !kept.includes(id) &&
      this.peek(id, 'useType') === UseType.use &&
      Invoke.Config.getRowAttr('itemUse', 'id', id, 'type') === 1;
    const used = this.propsOf(BagType.use).filter(isUsed);
    const itemList = this.bestFirst(used.map(({ id, num }) => ({ id, num, isClickShowInfo: true })));
    return { itemList, useList: itemList.map(({ id, num }) => ({ id, num })) };
  }

  /** The pieces that make whole units: how they are shown, and as many as there is room for to be sent. */
  getHeroPieceUseList(): { pieceList: ShownAmount[]; useList: ItemAmount[] } {
    const needed = new Map<number, number>();
    const pieceList: ShownAmount[] = [];
    for (const { id, num } of this.propsOf(BagType.piece)) {
      if (this.peek(id, 'useType') !== UseType.heroPiece) continue;
      const cost = Invoke.Config.getRowAttr('itemPiece', 'id', id, 'heroCostNum') ?? 0;
      if (!(cost > 0 && num >= cost)) continue;
      needed.set(id, cost);
      pieceList.push({ id, num: num - (num % cost), isClickShowInfo: true });
    }
    const sorted = this.bestFirst(pieceList);
    let room = Math.max(0, Invoke.userData.getHeroBagNum() - Invoke.heroData.getDatas(true).length);
    const useList: ItemAmount[] = [];
    for (const { id, num } of sorted) {
      if (room === 0) break;
      const cost = needed.get(id)!;
      const units = Math.min(room, num / cost);
      useList.push({ id, num: units * cost });
      room -= units;
    }
    return { pieceList: sorted, useList };
  }

  // ---- Choices of the player, for as long as the game runs

  setNotTipItemUseBatch(isSilent: boolean): void {
    this.isBatchUseSilent = isSilent;
  }

  isNotTipItemUseBatch(): boolean {
    return this.isBatchUseSilent;
  }

  setNotTipUseHeroPieceCom(isSilent: boolean): void {
    this.isComposingSilent = isSilent;
  }

  isNotTipUseHeroPieceCom(): boolean {
    return this.isComposingSilent;
  }

  // ---- Looks

  /** Gives a label the colour of the item's quality. */
  setQualityColor(label: Node, id: ItemId): void {
    const colors = this.GetQualityColor(this.GetColorById(id)).map(hex);
    const isGradient = colors.length > 1;
    label.$Label.color = isGradient ? hex('#ffffff') : colors[0];
    const corners = isGradient
      ? (label.$ColorAssembler2D ?? label.addComponent(ColorAssembler2D))
      : label.$ColorAssembler2D;
    if (!corners) return;
    corners.enabled = isGradient;
    corners.colors = colors;
  }

  private cell<C extends keyof ItemRow>(id: ItemId, column: C): NonNullable<ItemRow[C]> | null {
    return Invoke.Config.getRowAttr('item', 'id', id, column);
  }

  /** For lists: the server may know items that the tables don't know yet. The cell is the table's own. */
  private peek<C extends keyof ItemRow>(id: ItemId, column: C): ItemRow[C] | undefined {
    const row = Invoke.Config.getRow('item', { key: 'id', value: id, isAllowRowNull: true });
    return row?.getValFromColName(column, true);
  }

  private propsOf(bagType: BagType): OwnedRecord[] {
    noteUse('propMap');
    return Invoke.propertyData.getDatas(true).filter(({ id, num }) => num > 0 && this.peek(id, 'bagType') === bagType);
  }

  private bestFirst<T extends ItemAmount>(list: T[]): T[] {
    return orderBy(list, [({ id }) => this.peek(id, 'color') ?? 0, 'id'], ['desc', 'asc']);
  }
}

/** Worn pieces are neither listed nor counted. */
const isFree = ({ num, isWear }: BagItem): boolean => num > 0 && isWear !== 1;

provide('Bag', () => BagManager.getInstance());
