/*
 * Shows the top three and the player's own place, and opens the task list and the full ranking.
 * The small panel asks for its data on each draw, while the full ranking is requested only when
 * the detail button is pressed. That second reply travels through simulateHelper, which stores it
 * before the callback here reads it back.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { wholeScore } from '@/rankings/rankList';
import { showTopThree } from '@/rankings/topThree';
import { activityRows } from '@/timed/activityRows';
import { askToOpen } from '@/ui/askToOpen';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { rankSinglePrefab } from '@/rankings/rankSinglePrefab';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { simulateHelper as arena } from './simulateHelper';
import type { simulateTaskPrefab } from './simulateTaskPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $simulateRankPrefab: simulateRankPrefab;
  }
}

const TASKS = 'mainScene/prefabs/ActivityPrefab/simulate/simulateTaskPrefab';
const RANKING = 'mainScene/prefabs/rankSinglePrefab/rankSinglePrefab';
/**
 * Stands in for the player's entry when the full list does not contain them.
 */
const NO_PLACE = { rank: 0, integral: 0, integral2: 0, integral3: 0 };

/** The best of the arena and the player's own place, with the way to the tasks. */
@component('simulateRankPrefab')
export class simulateRankPrefab extends DizaView<number> {
  protected show(activityId: number): void {
    this.$ui._btnTask.$Reminder.refreshReminder(Red.SimulateTask, activityId);
    askUntilKnown(this, (answered) =>
      arena.requestRank123(activityId, ({ result: { rankList = [], rank = 0, integral = 0 } }) => {
        // Nothing is drawn from a reply for which answered() is false.
        if (!answered()) return;
        const { _own, _ownScore } = this.$ui;
        showTopThree(this.$ui, rankList);
        // Rank 0 means no place: another text without a number is used, and the score is hidden.
        _own.$i18nLabel.init(rank ? '7_activity143' : '4_FORTRESS10', rank ? [rank] : []);
        _ownScore.active = rank > 0;
        _ownScore.$Label.string = wholeScore(integral);
      }),
    );
  }

  _onBtnTaskTouchEnd(): void {
    openScreen<simulateTaskPrefab>(TASKS, 'Canvas', this.data!);
  }

  _onBtnDetailTouchEnd(): void {
    const activityId = this.data!;
    askToOpen((isWanted) =>
      arena.requestRank(activityId, () => {
        // Checked after the reply and before anything is built, so a screen that is no longer
        // wanted does not open late.
        if (!isWanted()) return;
        const { rankList = [] } = arena.getBossChallengeRankData();
        const own = rankList.find(({ userId }) => userId === Invoke.userData.getUserInfo().userId) ?? NO_PLACE;
        // Each band is copied and its reward list reversed with toReversed, which leaves the rows
        // of the table untouched. Reversing in place would flip the order again at every opening.
        const bands = activityRows(activityId, 'event_simulate_arena_rank', 'eventid').map((band) => ({
          ...band,
          reward: band.reward.toReversed(),
        }));
        openScreen<rankSinglePrefab>(RANKING, 'TopFullScreen', rankList, bands, own, { scoreName: '5_rankSingle2' });
      }),
    );
  }
}
