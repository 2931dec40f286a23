/*
 * Shows the knockout by area, stage and group, next to the player's own matches. These three
 * choices are the shared state: the area event, the stage toggles and the group tabs change them
 * and all end in `showGroup`, which redraws the tabs, picks a bracket view and requests the
 * matches. `nameOf` joins the three into a key, and a reply fills the bracket only while its key
 * is the current one. A row of the area popup emits an event that makes the schedule reload and
 * the popup close.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, ScrollEvent } from '@/engine';
import { tween } from '@/engine/tween';
import { connectorHelper } from '@/net/connectorHelper';
import '@/ui/list/ScrollViewE';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { LiveStatusPage } from '../live/LiveStatusPage';
import { latestFirst } from '../live/MatchRow';
import type { MatchVideo } from '../live/matchVideo';
import { DuelMatchRow } from './DuelMatchRow';
import { DUEL_PHASES, duelPhase } from './duelPhases';
import { areaName } from './pvpDuelHall';
import { pvpDuelHelper } from './pvpDuelHelper';
import { pvpDuelScheduleInfo, pvpDuelScheduleInfo1 } from './pvpDuelScheduleInfo';
import type { DuelMatch } from './records';

/**
 * Gives the event a typed argument: the area's number, counted from 1 as in the rows of
 * `pvpDuelArea`.
 */
declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.pvpTopDuelLook]: [area: number];
  }
}

/** The stages by the players that they begin with; the last one has a single group. */
const STAGES = {
  256: { round: 1, groups: 32 },
  32: { round: 2, groups: 4 },
  8: { round: 3, groups: 1 },
} as const;
type Stage = keyof typeof STAGES;

/**
 * `turn` divides the scroll offset by this, so it has to match the distance from one tab to the
 * next.
 */
const TAB = 115;
const STEP = 4;

/**
 * Goes to every tab besides its number: the index in use, and the way to report a choice.
 */
interface GroupTabs {
  curIndex: number;
  choose(index: number): void;
}

/** The knockout group by group, in any area, with the player's own matches beside it. */
@component('pvpDuelSchedule')
export class pvpDuelSchedule extends LiveStatusPage {
  protected readonly phases = DUEL_PHASES;
  protected readonly phase = duelPhase;
  private cheduleSelectCount: Stage = 256;
  private groupIndex = 0;
  /** Whose matches the bracket has; nobody's until they have come. */
  private known = '';
  /** -1 for the player's own. */
  private areaIndex = -1;

  start(): void {
    const { _labNone } = this.$ui;
    this.node.opacity = 0;
    tween(this.node).to(0.5, { opacity: 255 }).start();
    _labNone.active = false;
    // Agrees with the initial stage of 256, which belongs to the first toggle.
    this.$ui._toggle1.$Toggle.isChecked = true;
    // It rests with a whole tab at its edge.
    this.$ui._groups.on(ScrollEvent.Released, () => this.turn(0), this);
    Invoke.Event.on(EventKeyEnum.pvpDuelInteract_update, this.onEventUpdate, this);
    Invoke.Event.on(EventKeyEnum.pvpTopDuelLook, this.lookAt, this);
    this.updateUI();
  }

  /**
   * Does nothing before `start`, which draws by itself. Each later enabling reloads and goes back
   * to the stage's first group.
   */
  onEnable(): void {
    if (this.isStarted) this.updateUI();
  }

  private updateUI(): void {
    this.updateBar();
    this.showStage(this.cheduleSelectCount);
  }

  private onEventUpdate(push: string): void {
    // A hidden schedule can ignore pushes, since `onEnable` reloads it. Unlike there, the group in
    // view is kept.
    if (!this.node.activeInHierarchy || !['all', 'on_arena_level_status_change'].includes(push)) return;
    this.updateBar();
    this.showGroup(this.groupIndex);
  }

  private updateBar(): void {
    const { startTime } = pvpDuelHelper.getMatchTimeInfo();
    this.$ui._bar.active = Invoke.userData.getServerTime() >= startTime;
    if (this.$ui._bar.active) this.updateStatus();
  }

  // ---- What is shown

  private showStage(stage: Stage): void {
    this.cheduleSelectCount = stage;
    this.$ui._nodeGroups.active = STAGES[stage].groups > 1;
    // A new stage begins at its first group, as the old index may not exist there: index 20 is
    // valid among 32 groups but not among 4.
    this.showGroup(0);
    this.$ui._groups.$ScrollViewE.scrollToIndex(0);
  }

  private chooseGroup(index: number): void {
    // Skips a group whose matches are already there. After a failed request `known` is empty, so
    // touching the same tab tries again.
    if (this.nameOf(index) !== this.known) this.showGroup(index);
  }

  /**
   * For example "-1/256/0" for the first group when the schedule opens.
   */
  private nameOf(group: number): string {
    return [this.areaIndex, this.cheduleSelectCount, group].join('/');
  }

  private showGroup(index: number): void {
    // Set before the request goes out, because the reply is checked against it.
    this.groupIndex = index;
    const { round, groups } = STAGES[this.cheduleSelectCount];
    const numbers = Array.from({ length: groups }, (_, i) => i + 1);
    const tabs: GroupTabs = { curIndex: index, choose: (chosen) => this.chooseGroup(chosen) };
    this.$ui._groups.$ScrollViewE.setScrollviewDatas(numbers, tabs);
    const { _info, _info1 } = this.$ui;
    _info.active = round < 3;
    _info1.active = round === 3;
    const bracket = round < 3 ? _info.getComponent(pvpDuelScheduleInfo)! : _info1.getComponent(pvpDuelScheduleInfo1)!;
    // When the same group is refreshed, the names match and the bracket stays in place until the
    // reply replaces it.
    const name = this.nameOf(index);
    // Else those of another group would stand there after a failure.
    if (name !== this.known) {
      this.known = '';
      bracket.setData({ waveInfo: {} });
    }
    // The request counts groups from 1, the tabs from 0.
    const sent = { areaIndex: this.areaIndex, round, group: index + 1 };
    connectorHelper.freely(() =>
      pvpDuelHelper.requestMatchGroupList(sent, ({ matchDataMap = {}, selftMatchDataArr = [] }) => {
        if (!this.isValid) return;
        // The player's own matches are taken from every reply, even if its group is no longer in
        // view.
        this.showOwn(selftMatchDataArr);
        // If the player has gone from group 0 to group 1 meanwhile, the reply for 0 ends here.
        if (name !== this.nameOf(this.groupIndex)) return;
        this.known = name;
        bracket.setData({ waveInfo: matchDataMap });
      }),
    );
  }

  private showOwn(matches: readonly DuelMatch[]): void {
    this.$ui._labNone.active = matches.length === 0;
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(latestFirst(matches));
  }

  /** By the number of the area. */
  private lookAt(area: number): void {
    // The event counts areas from 1, the request from 0: area 3 becomes index 2, which also keeps
    // it apart from the -1 of the start.
    this.areaIndex = area - 1;
    this.$ui._labArea.$i18nLabel.init(areaName(area));
    this.showStage(this.cheduleSelectCount);
  }

  // ---- Buttons

  _onToggle1TouchEnd(): void {
    this.showStage(256);
  }

  _onToggle2TouchEnd(): void {
    this.showStage(32);
  }

  _onToggle3TouchEnd(): void {
    this.showStage(8);
  }

  /**
   * Finds the nearest tab from the offset and moves on from it within the stage. An offset of 250
   * gives 250 / 115 ≈ 2.17, so tab 2; 4 steps on is tab 6, or tab 3 if there are only 4 groups.
   * With 0 steps it just settles on the nearest tab.
   */
  private turn(steps: number): void {
    const { $ScrollViewE, $ScrollView } = this.$ui._groups;
    const first = Math.round(Math.abs($ScrollView.scrollOffset.x) / TAB);
    const last = STAGES[this.cheduleSelectCount].groups - 1;
    $ScrollViewE.scrollToIndex(Math.min(last, Math.max(0, first + steps)), 0.2);
  }

  _onBtnLeftTouchEnd(): void {
    this.turn(-STEP);
  }

  _onBtnRightTouchEnd(): void {
    this.turn(STEP);
  }

  _onBtnAreasTouchEnd(): void {
    openScreen('mainScene/prefabs/pvpDuelSchedule/pvpDuelArea', 'Canvas');
  }
}

/** A group to choose. */
@component('pvpDuelScheduleGroup')
export class pvpDuelScheduleGroup extends DizaView<number, GroupTabs> {
  protected show(group: number): void {
    const { _labNormal, _labSelected, _selected } = this.$ui;
    const isCurrent = this.index === this.other?.curIndex;
    _labNormal.$i18nLabel.init('5_pvpDuel40', [group]);
    _labSelected.$i18nLabel.init('5_pvpDuel40', [group]);
    _selected.active = isCurrent;
    _labNormal.active = !isCurrent;
  }

  _onTouchEnd(): void {
    this.other?.choose(this.index);
  }
}

/** One of the player's own matches. */
@component('pvpDuelScheduleItem')
export class pvpDuelScheduleItem extends DuelMatchRow<DuelMatch> {
  protected show(match: DuelMatch): void {
    this.showOwn(match);
  }

  /**
   * A match has no game id of its own, so that of `userA` is used.
   */
  protected videoOf({ battleUuid, userA }: DuelMatch): MatchVideo {
    return { battleUuid, gameId: userA?.gameId };
  }
}

/** The areas whose knockout can be looked at. */
@component('pvpDuelArea')
export class pvpDuelArea extends Popup {
  start(): void {
    const info = pvpDuelHelper.getGussInfo();
    // The highest index counts from 0, so 3 makes 4 areas. Info without an index still makes 1,
    // and no info leaves the list empty.
    const areas = info ? (info.arenaLevelAreaMaxIndex ?? 0) + 1 : 0;
    const rows = Array.from({ length: areas }, (_, i) => ({ areaId: i + 1 }));
    this.$ui._scrollview.$ScrollViewE.initScrollview(rows, 'pvpDuelAreaItem');
    // The choice of a row reaches the popup through the same event as the schedule, and closes it
    // like its close button.
    Invoke.Event.on(EventKeyEnum.pvpTopDuelLook, this._onBtnCloseTouchEnd, this);
  }
}

@component('pvpDuelAreaItem')
export class pvpDuelAreaItem extends DizaView<{ areaId: number }> {
  protected show({ areaId }: { areaId: number }): void {
    // Without any info the first area is marked as the player's own.
    const own = (pvpDuelHelper.getGussInfo()?.arenaLevelAreaIndex ?? 0) + 1;
    this.$ui._labAreaName.$i18nLabel.init(areaName(areaId));
    this.$ui._imgCurArea.active = areaId === own;
  }

  _onAreaBgTouchEnd(): void {
    if (this.data) Invoke.Event.emit(EventKeyEnum.pvpTopDuelLook, this.data.areaId);
  }
}
