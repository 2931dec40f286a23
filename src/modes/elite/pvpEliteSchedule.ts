import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, rgba } from '@/engine';
import '@/ui/list/ScrollViewE';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { countdown } from '@/ui/widgets/countdown';
import { showServer } from '../rank/showServer';
import { seatsOf } from './bracket';
import { EliteMatchRow } from './EliteMatchRow';
import type { EliteVideo } from './eliteVideo';
import { pvpEliteHelper } from './pvpEliteHelper';
import type { EliteMatch, ElitePlayer, EliteSchedule } from './records';

const WON = rgba();
const LOST = rgba(180, 180, 180);

/** The bracket of the last eight, and the player's own matches with the latest on top. */
@component('pvpEliteSchedule')
export class pvpEliteSchedule extends Diza {
  start(): void {
    this.$ui._scrollview.$ScrollViewE.initScrollview([], 'pvpEliteScheduleItem');
    Invoke.Event.on(EventKeyEnum.pvpEliteInteract_update, this.onEventUpdate, this);
    this.updateUI();
  }

  onEnable(): void {
    if (this.isStarted) this.updateUI();
  }

  private onEventUpdate(push: string): void {
    if (push === 'on_pve_elite_battle_result_change' && this.node.activeInHierarchy) this.updateUI();
  }

  private updateUI(): void {
    this.showNextTime();
    pvpEliteHelper.requestSchedule((schedule) => this.isValid && this.showSchedule(schedule));
  }

  private showNextTime(): void {
    const times = pvpEliteHelper.getEliteTimeInfo();
    const { _labNext, _labNextTime } = this.$ui;
    _labNext.active = _labNextTime.active = times !== null;
    if (!times) return;
    const isAhead = Invoke.userData.getServerTime() < times.matchStartTime;
    countdown(_labNextTime, isAhead ? times.matchStartTime : times.nextMatchStartTime);
  }

  private showSchedule({ matchDataMap, selfMatchDataArr = [] }: EliteSchedule): void {
    const seats = seatsOf(matchDataMap);
    for (const slot of this.$ui._bracket.children) {
      const head = slot.getComponent(pvpEliteScheduleHead);
      if (!head) continue;
      const seat = seats.get(slot.name);
      slot.active = seat !== undefined;
      if (seat) head.setData(seat.player, Number(seat.isOut));
    }
    const order = ({ round = 1, wave = 1 }: EliteMatch): number => 1000 * round + wave;
    const own = selfMatchDataArr.toSorted((a, b) => order(b) - order(a));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(own);
    this.$ui._labNone.active = own.length === 0;
  }
}

/** A player in the bracket; whoever is out turns grey. */
@component('pvpEliteScheduleHead')
export class pvpEliteScheduleHead extends DizaView<ElitePlayer> {
  protected show({ flag, headFrame, userId, level, gameId, bRobot, nickname }: ElitePlayer): void {
    const { _headPrefab, _labServerId, _labNick } = this.$ui;
    _headPrefab.$headPrefab.setData({ flag, headFrame, userId, level, showLevel: true, isClickShowInfo: !bRobot });
    showServer(_labServerId, gameId, '5_serverName');
    _labNick.$Label.string = nickname;
    GrayTool.grayNode(_headPrefab, this.index > 0, 1);
  }
}

/** One of the player's own matches. */
@component('pvpEliteScheduleItem')
export class pvpEliteScheduleItem extends EliteMatchRow<EliteMatch> {
  protected show(match: EliteMatch): void {
    const { userA, userB, winTeamId = 0, points = 0 } = match;
    if (!userA || !userB) return;
    const isFirst = userA.userId === Invoke.userData.getUserInfo().userId;
    const isWon = winTeamId === (isFirst ? 1 : 2);
    const [own, enemy] = isFirst ? [userA, userB] : [userB, userA];
    this.showMatch(match, isWon, own, enemy);
    const { _imgBgLose, _btnVideo, _btnStatistics, _labScoreTitle, _labScore } = this.$ui;
    _imgBgLose.active = !isWon && winTeamId > 0;
    _btnVideo.active = _btnStatistics.active = winTeamId > 0;
    _labScore.$Label.string = `${isWon ? points : 0}`;
    _labScore.$Label.color = _labScoreTitle.$Label.color = isWon ? WON : LOST;
  }

  protected videoOf({ battleUuid, userA }: EliteMatch): EliteVideo {
    return { battleUuid, gameId: userA?.gameId };
  }
}
