import { partition } from 'es-toolkit';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    guide: GuideRow;
    /** The guides that wait for an event. */
    event_guide: {
      /** As the steps have it in `saveserver`. */
      id: number;
      /** Its first unlock starts the guide, unless `event` names another event. */
      systeam_open_id: number;
      event: string;
      /** The first step. */
      guide_id: number;
    };
    /** What characters say to each other, line by line. */
    guide_talk: TalkRow;
  }
}

/** One step of a guide. Of texts, "0" means the same as none. */
export interface GuideRow {
  id: number;
  /** The guide that it belongs to. */
  saveserver: number;
  /** 1: lies beyond the guide's end and is only reached by a resume or a "goto:". */
  checking: number;
  /** Progress is kept by groups. */
  group: number;
  /** 1: runs again when its group is resumed from the middle. */
  Essential: number;
  type: number;
  cmd: string;
  /** The app event that ends the step. */
  nextCondition: string;
  /** In milliseconds. */
  delay: number;
  condition: string;

  /** The screen with the targets, or "GuideNodeMgr". */
  ui: string;
  /** The targets, see `findTargets`. */
  finger: string;
  fingerFather: string;
  /** 1: the target wants to be pressed and released. */
  move: number;
  finger_scale: number;
  /** What the character says, or the id of a talk. */
  content: string;
  text_pos: readonly number[];
  guide_role: string;
  mask: number;
  key_area: readonly number[];
}

export interface TalkRow {
  /** The talk that the line belongs to. */
  talk: number;
  desc: string;
  /** 0: the left one speaks. */
  pos: number;
  npc_spine_left: string;
  npc_spine_right: string;
}

export enum StepType {
  guide = 1,
  talk = 2,
  /** Does something and is done. */
  act = 5,
  /** Does something and waits, with the guide out of sight. */
  actHidden = 6,
  /** Speaks like `guide`, but stays after the target's use. */
  guideStaying = 7,
  wait = 8,
}

export const GUIDE_END = 'guide_end';

/** A cell's text, empty if it stands for none. */
export const textOf = (cell: string | number | undefined): string => {
  const text = String(cell ?? '').trim();
  return text === '0' ? '' : text;
};

/** The steps of a guide: the ordinary ones, which end with "guide_end", then the others. */
export function stepsOf(guideId: number): GuideRow[] {
  const rows = Invoke.Config.get('guide')?.getRowsFromColName('saveserver', guideId) ?? [];
  const [checks, ordinary] = partition(
    rows.map((row) => row.getInfo()),
    ({ checking }) => checking === 1,
  );
  return [...ordinary, ...checks];
}
