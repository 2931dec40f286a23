/*
 * Reads the training's table rows and state, and starts its battles. Rows come in two kinds, the
 * stages of the chain and the challenge, and both pass through `goEmbattle` into the same battle
 * scene. The state lists the stages won by their `order`, which decides what is open, what is done
 * and when the challenge may follow. Loading the module registers that scene for battles.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { stageBattles } from '@/modes/challenge/activity/stageBattles';
import type { RankRewardBand } from '@/rankings/rankList';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityRows } from '@/timed/activityRows';
import { lockOf } from '@/timed/stageChain';

declare module '@/core/tables' {
  interface Tables {
    event_special_train_rank: RankRewardBand & { eventid: number; id: number };
    event_special_train_config: { id: string; value: readonly number[] };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** The stages that were won, and today's tries of the challenge after them. */
    [ActivityType.training]: { state: { clearList: number[]; battleNum: number; best: number } };
  }
}

/** Of table `event_special_train`. */
const [STAGE, CHALLENGE] = [1, 2];
const SCENE = BATTLE_SCENE.SPECIAL_TRAINING;

/**
 * Taken from what `getStages` returns, so a new column or derived field reaches the views without
 * a second declaration.
 */
export type TrainingStage = ReturnType<typeof summerFestivalHelper.getStages>[number];

/** The training of the summer festival: a chain of battles, and after them a challenge with a ranking. */
export class summerFestivalHelper {
  static getState(activityId: number) {
    return ActivityHelper.getActivityData(ActivityType.training, activityId) ?? {};
  }

  private static getRows(activityId: number, kind: number) {
    // `filter` makes a new array, so the sort does not reorder the one it was given.
    return activityRows(activityId, 'event_special_train')
      .filter(({ type }) => type === kind)
      .sort((a, b) => a.order - b.order);
  }

  static getStages(activityId: number) {
    const { clearList: won = [] } = summerFestivalHelper.getState(activityId);
    const { startTime = [] } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    const rows = summerFestivalHelper.getRows(activityId, STAGE);
    // `rows[0]` is read inside the callback, which does not run for an empty list, so an activity
    // without stages gives an empty list and no error.
    return rows.map((row) => ({
      ...row,
      activityId,
      isWon: won.includes(row.order),
      lock: lockOf(row, { won, first: rows[0].order, startTime }),
    }));
  }

  /**
   * With no stages at all this is true, as `every` is on an empty list.
   */
  static isDone(activityId: number): boolean {
    return summerFestivalHelper.getStages(activityId).every(({ isWon }) => isWon);
  }

  /** Today's tries of the challenge. */
  static getTries(activityId: number): number {
    const id = 'daily_challenge_chance';
    const [tries = 0] = Invoke.Config.getRowAttr('event_special_train_config', 'id', id, 'value') ?? [];
    // Three tries a day and one fought leave 2; more fights than tries give 0, never a negative
    // number. A missing config row counts as no tries.
    return Math.max(0, tries - (summerFestivalHelper.getState(activityId).battleNum ?? 0));
  }

  static getBands(activityId: number) {
    return activityRows(activityId, 'event_special_train_rank', 'eventid');
  }

  // ---- Battles

  static goChallenge(activityId: number): void {
    const [challenge] = summerFestivalHelper.getRows(activityId, CHALLENGE);
    // Without a challenge row nothing happens.
    if (challenge) summerFestivalHelper.goEmbattle(activityId, challenge);
  }

  /**
   * Takes a stage as well as a bare row of the challenge, hence the type without the three fields
   * that `getStages` adds.
   */
  static goEmbattle(
    activityId: number,
    { id, order, monster, formation, position, limit_member }: Omit<TrainingStage, 'activityId' | 'isWon' | 'lock'>,
  ): void {
    CurEmbattleMgr.goEmbattle({
      battleScene: SCENE,
      activityStory: { activityId, id, order },
      npcGroup: monster,
      formation_limit: formation,
      pos_limit: position,
      heroCount_limit: limit_member,
    });
  }
}

// The last argument names the field in which `goEmbattle` puts the activity and the stage; the two
// must stay the same.
stageBattles(SCENE, ActivityType.training, 'activityStory');
