import type { HP_CHANGE_TYPE } from '@/core/BattleGNS';
import type { Node } from '@/engine';

/** A number that rises over a unit or a side; `battle3dAddHpChange` carries it. */
export interface HpChangeInfo {
  /** The unit's id, or a number of its own for what a side has in common. */
  id: number;
  teamId: number;
  hpChangeType: HP_CHANGE_TYPE;
  /** As it is shown. */
  showAdd: string;
  /** The point of the field that it rises from. */
  follow3dNode: Node;
  /** A point 100 units aside: with it the number is as large as the field is near. */
  follow3dNode100?: Node | null;
  /** 1: the damage was raised by restraint, 2: lowered. */
  restrain?: number;
}

/** Brings a `BuffText` to the layer that shows it. */
export const ADD_BUFF_TEXT = 'battle3dAddBuffText';

/** A text that rises over a unit: the name of a buff, or any text by its key. */
export interface BuffText {
  id: number;
  follow3dNode: Node;
  buffId?: number;
  /** Shows that the buff had no effect. */
  test?: boolean;
  i18nName?: string;
}
