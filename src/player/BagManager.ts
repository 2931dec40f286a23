import './bagData';
import { ConfigManager } from '@/core/ConfigManager';
import { Invoke, provide } from '@/core/services';

declare module '@/core/services' {
  interface Services {
    Bag: BagManager;
  }
}

declare module '@/core/tables' {
  interface Tables {
    item: ItemRow;
  }
}

export interface ItemRow {
  id: number;
  /** A text key. */
  name: string;
  /** The name of its pictures. */
  img: string;
  /** Its quality, from 1 to 7. */
  color: number;
}

/** By quality: for dark grounds and for light ones. */
const COLORS: Record<number, readonly [light: string, dark: string]> = {
  1: ['#a0a098', '#808078'],
  2: ['#a0a098', '#808078'],
  3: ['#19aaf3', '#0989c9'],
  4: ['#9e2dff', '#722ab0'],
  5: ['#fe8f32', '#d3680f'],
  6: ['#ff3e2a', '#cc1d0b'],
  7: ['#fef9fd', '#88a0b2'],
};
const NO_COLOR = '#FFA800';

/** What the tables say about items, by item id, and how many the player has. */
export class BagManager {
  private static instance: BagManager | null = null;

  static getInstance(): BagManager {
    BagManager.instance ??= new BagManager();
    return BagManager.instance;
  }

  /** Of a stackable item; every cost is checked against this. */
  getPropertyCount(itemId: number | string): number {
    return Invoke.bagData.getBagData().propMap?.[itemId]?.num ?? 0;
  }

  GetNameById(itemId: number | string): string {
    return ConfigManager.getInstance().getRowAttr('item', 'id', itemId, 'name') ?? '';
  }

  GetColorValueById(itemId: number | string, light = false): string {
    const quality = ConfigManager.getInstance().getRowAttr('item', 'id', itemId, 'color');
    return COLORS[quality ?? 0]?.[light ? 0 : 1] ?? NO_COLOR;
  }
}

provide('Bag', () => BagManager.getInstance());
