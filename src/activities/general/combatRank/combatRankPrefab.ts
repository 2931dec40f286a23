/*
 * Shows an activity's ranking with the player's own place, and opens its rewards, its tasks and
 * the full list. On opening it sets up the buttons and asks the server. The answer is kept in
 * rankList and myRank and drawn by showRanking, while show draws only what needs no answer. The
 * request is repeated when the data is outdated or the player's combat changes. rankKindOf
 * supplies the reminder, tasks and texts by the activity's type, so one panel serves several kinds
 * of ranking.
 */
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { onUserChange } from '@/player/onUserChange';
import { showOwnRank, showSelf } from '@/rankings/ownPlace';
import { RankRow } from '@/rankings/RankRow';
import { type RankEntry, wholeScore } from '@/rankings/rankList';
import '@/player/Reminder';
import type { rankSinglePrefab } from '@/rankings/rankSinglePrefab';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { RankEntry as ActivityRankEntry } from '@/timed/activityRequests';
import type { ActivityInfo } from '@/timed/activityTypes';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { openScreen } from '@/ui/screens/openScreen';
import type { combatRankRewardsPrefab } from './combatRankRewardsPrefab';
import type { combatRankTaskPrefab } from './combatRankTaskPrefab';
import { rankKindOf } from './rankKinds';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/combatRank/';

/** The player's own place, as the screens opened from here get it. */
export interface OwnRanking {
  rank?: number;
  integral?: number;
  integral2?: number;
  showRewards?: true;
}

/** A ranking of an activity with the player's own place, its rewards and its tasks. */
@component('combatRankPrefab')
export class combatRankPrefab extends ActivityPanel {
  protected rankList: ActivityRankEntry[] = [];
  private myRank: OwnRanking = {};

  protected opened({ type, activityId }: ActivityInfo): void {
    const { _btnTask, _btnRank } = this.$ui;
    const { red, getTasks } = rankKindOf(type);
    // What it opens tells the ranking as it is known.
    _btnRank.active = false;
    _btnTask.$Reminder.refreshReminder(red, activityId);
    // An activity without tasks gets no button for them.
    _btnTask.active = getTasks(activityId).length > 0;
    whenOutdated(this, this.ask);
    // By now the server knows how strong the player is.
    onUserChange(this, ['combat'], this.ask);
    this.ask();
  }

  private ask(): void {
    const { type, activityId } = this.activity ?? {};
    // This also runs from the two listeners, so it checks for itself that there is an activity,
    // and sends nothing without one.
    if (!type || !activityId) return;
    askUntilKnown(this, (answered) =>
      ActivityHelper.requestRank123(type, activityId, undefined, ({ result }) => {
        // Checked before anything is stored, so an answer that no longer counts changes neither
        // the fields nor the screen.
        if (!answered()) return;
        // Fields missing from the answer become an empty list, rank 0 and score 0. Only integral2
        // stays undefined, so the screens that get it can tell that there is none.
        const { rankList = [], rank = 0, integral = 0, integral2 } = result;
        this.rankList = rankList;
        this.myRank = { rank, integral, integral2, showRewards: true };
        this.showRanking();
      }),
    );
  }

  protected show(): void {
    showSelf(this.$ui);
    // Used twice: by the countdown when the time runs out on the open panel, and directly below
    // when the activity is over already.
    const ended = (): void => this.$ui._labTimeText.$i18nLabel.init('7_activity223');
    this.showTimeLeft(this.$ui._timeCoutdown, { over: '7_activity222', ended });
    if (this.isOver()) ended();
  }

  protected showRanking(): void {
    const { rank, integral } = this.myRank;
    const { _labMyRank, _labMyScore, _scrollview, _btnRank } = this.$ui;
    // Draws from the stored fields alone, so both have to be set before this is called.
    showOwnRank(_labMyRank, rank);
    _labMyScore.$Label.string = `${integral}`;
    _scrollview.$ScrollViewE.setScrollviewDatas(this.rankList);
    _btnRank.active = true;
  }

  // ---- Buttons

  _onBtnDetailTouchEnd(): void {
    // Can be touched before the ranking is known. myRank is then an empty object, and the popup
    // shows the bands without a place of the player's own.
    openScreen<combatRankRewardsPrefab>(`${FOLDER}combatRankRewardsPrefab`, 'Canvas', this.activityId, this.myRank);
  }

  _onBtnRankTouchEnd(): void {
    if (!this.activityId) return;
    // The full list is a screen shared by rankings, so it is told here what to call the score.
    const texts = { scoreName: rankKindOf(this.activity?.type).caption };
    const path = 'mainScene/prefabs/rankSinglePrefab/rankSinglePrefab';
    openScreen<rankSinglePrefab>(path, 'TopFullScreen', this.rankList, [], this.myRank, texts);
  }

  _onBtnTaskTouchEnd(): void {
    openScreen<combatRankTaskPrefab>(`${FOLDER}combatRankTaskPrefab`, 'Canvas', this.activityId);
  }
}

/** A player in this ranking. */
@component('combatRankItemPrefab')
export class combatRankItemPrefab extends RankRow {
  protected showScore({ integral }: RankEntry): void {
    this.$ui._labScore.$Label.string = wholeScore(integral);
  }
}
