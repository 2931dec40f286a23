/** A skill of the academy. */
export interface McSkillSlot {
  /** The instructor. */
  type: number;
  /** The instructor's skill slot. */
  positionLevel: number;
  /** Whom it sends for, if it does: units that stand in no queue. */
  idAliasList: string[];
}

/** One queue of a line-up. */
export interface EmbattleQueueData {
  formationId: number;
  /** The units in the order of the formation's slots (`formationPosHelper.getFormationPosList`); null where nobody stands. */
  heroIdAliasList: (string | null)[];
  /** The carrier's tech and tactic; null or 0 for none. */
  techId: number | null;
  tacticsType: number | null;
  /** The robots that support the queue, by slot. */
  reinforceIdList: (number | null)[];
  exSkillList: (number | null)[];
  otherExSkillList: (McSkillSlot | null)[];
}

/** A queue as it is saved: some writers know of units only. */
export type SavedQueue = Pick<EmbattleQueueData, 'heroIdAliasList'> & Partial<EmbattleQueueData>;

export const newQueue = (formationId = 1): EmbattleQueueData => ({
  formationId,
  heroIdAliasList: [],
  techId: 0,
  tacticsType: null,
  reinforceIdList: [null, null, null, null],
  exSkillList: [null, null],
  otherExSkillList: [null, null],
});
