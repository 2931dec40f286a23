import { orderBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { copyJson } from '@/core/copyJson';
import { Invoke, provide } from '@/core/services';
import { BagStore } from '@/player/bag/BagStore';
import type { OwnedRecord } from '@/player/bag/bagData';
import { isFree, type Wearable } from './wearable';

declare module '@/core/services' {
  interface Services {
    equipData: EquipData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    itemEquip: EquipRow;
  }
}

declare module '@/player/bag/bagData' {
  interface BagRecord {
    equipMap: Record<string, EquipRecord>;
  }
}

/** One piece of equipment. */
export interface EquipRecord extends OwnedRecord, Wearable {
  /** A suit's piece is strengthened and refined: so far, and so much towards the next level. */
  strong: number;
  strongExp?: number;
  star: number;
  /** The star of its kind. */
  equipStar: number;
  /** How far it is reformed. */
  soulLev?: number;
  /** Several equal pieces in one record. */
  bPack?: boolean | number;
  attr?: AttrEntry[];
  secondAttrArr?: AttrEntry[];
  /** Of table `equip_skill_group`; one for each slot. */
  skill?: number[];
  /** What a slot's skill may be exchanged for. */
  skill1SelArr?: number[];
  skill2SelArr?: number[];
}

/** An attribute as the server lists them: in the keys of units, with rates in ten-thousandths. */
export interface AttrEntry {
  id: string;
  value: number;
}

/** A feature adds the columns that it reads. */
export interface EquipRow {
  id: number;
  star: number;
  color: number;
  job: number;
  pos: number;
  first_num: number;
  second_num: number;
  skill_group: number[];
  /** The suit to which it belongs; 0 or empty for none. */
  suit: number | '';
  /** Pieces without a suit are forged into the next one, which takes its `exp`. */
  next: number | '';
  exp: number;
  /** What it gives when it is used up for that. */
  upgrade_exp: number;
}

/** The player's equipment, as `Invoke.equipData`. */
export class EquipData extends BagStore<'equipMap'> {
  constructor() {
    super('equipMap');
  }

  /** The stored pieces that forging this one may use up: none that is better, the cheapest first. */
  getNormalEquipDatas(idAlias: string, isAscending = true): EquipRecord[] {
    const target = this.getDataByIdAlias(idAlias, true);
    const own = target && rowOf(target.id);
    if (!own) return [];
    const candidates = this.getDatas(true).flatMap((piece) => {
      if (piece === target || !isFree(piece)) return [];
      const row = rowOf(piece.id);
      const isFodder = row && row.pos === own.pos && row.next && !row.suit && !isBetter(row, own);
      return isFodder ? [{ piece, row }] : [];
    });
    const order = isAscending ? 'asc' : 'desc';
    return orderBy(candidates, [({ row }) => row.color, ({ row }) => row.star], [order, order]).map(
      ({ piece }) => piece,
    );
  }

  /** Takes over what the record already has. */
  updateEquipDataByIdAlia(idAlias: string, fields?: Partial<EquipRecord> | null): void {
    const record = this.getDataByIdAlias(idAlias, true);
    if (!record || !fields) return;
    const known = Object.entries(fields).filter(([field]) => field in record);
    Object.assign(record, copyJson(Object.fromEntries(known)));
  }
}

type Rank = Pick<EquipRow, 'color' | 'star' | 'pos' | 'next' | 'suit'>;

const rowOf = (id: number): Rank | undefined =>
  Invoke.Config.getRow('itemEquip', { key: 'id', value: id, isAllowRowNull: true })?.getObj([
    'color',
    'star',
    'pos',
    'next',
    'suit',
  ]);

const isBetter = (a: Rank, b: Rank): boolean => a.color > b.color || (a.color === b.color && a.star > b.star);

provide('equipData', () => new EquipData());
