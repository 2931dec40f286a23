import '@/core/ConfigManager';
import type { plotTipsType } from '@/battle/plotTipsType';
import { Invoke } from '@/core/services';

/** Empty for none. */
type Offset = readonly number[] | '';

declare module '@/core/tables' {
  interface Tables {
    principal_talk: TalkLine;
  }
}

/** One line of a talk. */
export interface TalkLine {
  id: number;
  /** From 1; the first missing number ends the talk. */
  order_id: number;
  talk_pic: string;
  plot_pic: string;
  /** 0: the left one speaks, 1: the right one. */
  pos: number;
  npc_name_left: string;
  npc_name_right: string;
  desc: string;
  npc_spine_left: string;
  npc_spine_right: string;
  audio: string;
  shack: number;
  npc_shack: number;
  npc_insert: number;
  offset_left: Offset;
  offset_right: Offset;
  npc_feel_left: string;
  npc_feel_right: string;
  npc_feel_offset_left: Offset;
  npc_feel_offset_right: Offset;
}

/** What somebody who opens a talk says of it. */
export interface PlotTips {
  /** Also the talk if there is no `after_talk_id`. */
  event_id: number;
  plotType: plotTipsType;
  after_talk_id?: number;
  endEvent?(): void;
  /** The end leads to a line-up, over the dark screen. */
  isEmbattle?: boolean;
}

export const talkRows = ({ after_talk_id, event_id }: PlotTips): TalkLine[] =>
  (Invoke.Config.get('principal_talk')?.getRowsFromColName('id', after_talk_id || event_id) ?? []).map((row) =>
    row.getInfo(),
  );

/** Cells without a name hold "0" or nothing. */
export const isNamed = (cell: string | number | null | undefined): boolean => Boolean(cell) && cell !== '0';

export function offsetOf(cell: Offset): { x: number; y: number } {
  const [x = 0, y = 0] = cell || [];
  return { x, y };
}

/** What is typed one after the other; tags come with the character behind them. */
export const typedParts = (text: string): string[] => text.match(/(?:<[^<>]*>)+$|(?:<[^<>]*>)*(?:&\w+;|.)/gsu) ?? [];
