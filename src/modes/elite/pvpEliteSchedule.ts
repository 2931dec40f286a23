/*
 * Shows the championship's bracket, the player's own matches and a countdown to the next match.
 * The schedule isn't cached: start, reappearing, a status push and outdated data each ask for it
 * again, and the answer fills bracket and list together. The countdown works apart from that, from
 * the times the helper gives.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import '@/ui/list/ScrollViewE';
import { Diza } from '@/ui/screens/Diza';
import { countdown } from '@/ui/widgets/countdown';
import { seatsOf } from '../live/bracket';
import { latestFirst, MatchRow } from '../live/MatchRow';
import type { MatchVideo } from '../live/matchVideo';
import { SeatHead } from '../live/SeatHead';
import { pvpEliteHelper } from './pvpEliteHelper';
import type { EliteMatch, EliteSchedule } from './records';

/** The bracket of the last eight, and the player's own matches with the latest on top. */
@component('pvpEliteSchedule')
export class pvpEliteSchedule extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.pvpEliteInteract_update, this.onEventUpdate, this);
    // Results that came while the connection was away are lost, and each day has its own championship.
    whenOutdated(this, this.lookAgain);
    this.updateUI();
  }

  onEnable(): void {
    // The first display is left to start, so that the schedule isn't asked for twice.
    if (this.isStarted) this.updateUI();
  }

  private lookAgain(): void {
    // A hidden page doesn't ask; onEnable does so once it is shown again.
    if (this.node.activeInHierarchy) this.updateUI();
  }

  private onEventUpdate(push: string): void {
    // Each phase of a match ends with it; the bracket has its result with the last one.
    if (push === 'on_pve_elite_status_change') this.lookAgain();
  }

  private updateUI(): void {
    this.showNextTime();
    pvpEliteHelper.requestSchedule((schedule) => this.isValid && this.showSchedule(schedule));
  }

  private showNextTime(): void {
    const times = pvpEliteHelper.getEliteTimeInfo();
    const { _labNext, _labNextTime } = this.$ui;
    // Without a schedule both labels go, and no countdown is started.
    _labNext.active = _labNextTime.active = times !== null;
    if (!times) return;
    // Before the match starts it counts to that start, from that very moment on to the one after.
    const isAhead = Invoke.userData.getServerTime() < times.matchStartTime;
    // At zero the times are read afresh and the next countdown starts, so the label goes on by
    // itself.
    const ended = () => this.showNextTime();
    countdown(_labNextTime, isAhead ? times.matchStartTime : times.nextMatchStartTime, { ended });
  }

  private showSchedule({ matchDataMap, selfMatchDataArr = [] }: EliteSchedule): void {
    // Keyed by the names of the bracket's nodes, so renaming a node in the prefab takes its player
    // away.
    const seats = seatsOf(matchDataMap);
    for (const slot of this.$ui._bracket.children) {
      const head = slot.getComponent(pvpEliteScheduleHead);
      // Children without a head are left as they are, neither filled nor hidden.
      if (!head) continue;
      const seat = seats.get(slot.name);
      // A place nobody holds yet is hidden, which also clears one filled by an earlier schedule.
      slot.active = seat !== undefined;
      if (seat) head.setData(seat.player, Number(seat.isOut));
    }
    const own = latestFirst(selfMatchDataArr);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(own);
    this.$ui._labNone.active = own.length === 0;
  }
}

@component('pvpEliteScheduleHead')
export class pvpEliteScheduleHead extends SeatHead {}

/** One of the player's own matches. */
@component('pvpEliteScheduleItem')
export class pvpEliteScheduleItem extends MatchRow<EliteMatch> {
  protected readonly scene = BATTLE_SCENE.PVP_ELITE;
  protected readonly stageOf = pvpEliteHelper.getPlayedStage;

  protected show(match: EliteMatch): void {
    this.showOwn(match);
  }

  protected videoOf({ battleUuid, userA }: EliteMatch): MatchVideo {
    // The game id is taken from the first player, as the match is read without one of its own
    // here.
    return { battleUuid, gameId: userA?.gameId };
  }
}
