/*
 * Knows the orders of a story, which of them are won or locked, and when the red dot should show.
 * The list of won orders belongs to an activity, while the stages belong to a story, so two
 * activities may tell the same story with separate progress. `getOrders` joins the two, and the
 * panel, the dot and the battles work from its result. Importing the module registers the battles,
 * the reminder and the panels.
 */
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { getActivityOpenDay } from '@/core/Util';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { lockOf } from '@/timed/stageChain';
import { stageBattles } from './stageBattles';
import '@/formation/prescribedUnits';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** The orders of the story, of which the player has won some. */
    [ActivityType.plotChallenge]: { data: { type: number }; state: { clearList: number[] } };
  }
}

/**
 * Derived from `getOrders`, so a field added there reaches the cells without a second declaration.
 */
export type StoryOrder = ReturnType<typeof plotChallengeHelper.getOrders>[number];

const SCENE = BATTLE_SCENE.STORY;
const TYPE = ActivityType.plotChallenge;

/** A story in battles, the orders, with units that each of them lends. */
export class plotChallengeHelper {
  /**
   * Empty for an activity without state, which reads as nothing won.
   */
  static getClearList(activityId: number): readonly number[] {
    return ActivityHelper.getActivityData(TYPE, activityId)?.clearList ?? [];
  }

  /** Whether the player has won an order; `type` is the story. */
  static isWinByTypeAndOrder(type: number, order: number): boolean {
    // Callers know a story but no activity, so the first activity that tells it decides; wins in a
    // later one with the same story don't count. Without such an activity the answer is false.
    const story = ActivityHelper.getActivitysInfoByType(TYPE).find(({ dataList }) => dataList.type === type);
    return Boolean(story) && plotChallengeHelper.getClearList(story!.activityId).includes(order);
  }

  static getOrders(activityId: number) {
    const { dataList, startTime = [] } = ActivityHelper.getActivityInfoById<typeof TYPE>(activityId) ?? {};
    const won = plotChallengeHelper.getClearList(activityId);
    // A copy, because the sort below would reorder the configuration's own array. An unknown
    // activity gives no rows.
    const rows = dataList ? [...Invoke.Config.getRowInfos('story_challenge', 'id', dataList.type)] : [];
    rows.sort((a, b) => a.order - b.order);
    // `rows[0]` is the lowest order after the sort. It is read inside the callback, which doesn't
    // run for an empty list.
    return rows.map((row) => ({
      ...row,
      activityId,
      isWon: won.includes(row.order),
      lock: lockOf(row, { won, first: rows[0].order, startTime }),
    }));
  }

  /** Every order whose day has come counts until it is won. */
  static plotChallengeRed(activityId: number): number {
    const { startTime = [] } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    // Once the activity has ended the dot goes out, whatever is left unwon.
    if (ActivityHelper.isEnded(activityId)) return 0;
    const today = getActivityOpenDay(startTime);
    // Gives 1 or 0, not a number of orders: on day 3, two unwon orders with `opentime` 2 and 3
    // still make 1. It looks at the day and not at `lock`.
    return Number(plotChallengeHelper.getOrders(activityId).some(({ isWon, opentime }) => !isWon && opentime <= today));
  }

  static goEmbattle({ activityId, id, order, monster }: StoryOrder): void {
    CurEmbattleMgr.goEmbattle({
      battleScene: SCENE,
      battleMode: BATTLE_MODE.ATTACK,
      activityStory: { activityId, id, order },
      npcGroup: monster,
    });
    // Runs with each move to the line-up, but raises the reminder's change just once for a key.
    rememberVisit();
  }
}

function rememberVisit(): void {
  const { userData } = Invoke;
  // The key holds the player's id and `getCreateUserDays`, so another player or a new day count
  // starts without a mark.
  const key = `${userData.getUserInfo().userId}${userData.getCreateUserDays()}`;
  if (StorageEx.getString(key, '')) return;
  // The mark is written before the change is announced, so whatever reacts to the reminder already
  // finds it.
  StorageEx.set(key, '1');
  ReminderProxy.changeValue(Red.PlotChallengeGift);
}

// The event at the end of a battle is what makes an open `plotChallenge` panel redraw.
stageBattles(SCENE, TYPE, 'activityStory', () => Invoke.Event.emit(EventKeyEnum.endBattle_ActivityStory));
countActivity(Red.PlotChallengeGift, plotChallengeHelper.plotChallengeRed, ActivityType.plotChallenge);

const PANEL = 'mainScene/prefabs/ActivityPrefab/plotChallenge/plotChallenge';
const TABS = 'mainScene/img/activitiesTab/plotChallenge';

/** The styles of a story differ in the pictures of their tabs. */
for (let styleType = 1; styleType <= 7; styleType++) {
  // The first style has no number, and the others lag by one: style 1 uses `plotChallenge_0`,
  // style 2 `plotChallenge1_0` and style 7 `plotChallenge6_0`.
  const picture = styleType === 1 ? TABS : `${TABS}${styleType - 1}`;
  activityPanel(TYPE, PANEL, {
    styleType,
    imgTab0Path: `${picture}_0`,
    imgTab1Path: `${picture}_1`,
    i18nTab: '1_activityTab_plotchallenge',
  });
}
