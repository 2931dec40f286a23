/*
 * Draws the season as two rows of days, one picture for each, and puts a mark on today. The days
 * are made once, in the order sign-up, peace, war, and kept in one array across both rows. The
 * current day is worked out as an index into that array, so both must use the same lengths and the
 * same order. The mark is set shortly after opening and then checked again at intervals.
 */
import { clamp } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { component, type Node, type NodeData, Prefab } from '@/engine';
import { tween } from '@/engine/tween';
import { Popup } from '@/ui/screens/Popup';
import { guildWarHelper } from './guildWarHelper';
import { WarPhase } from './season';
import { closeWithWar, WAR_PICTURES } from './warScreens';

/** The distance of two days. */
const STEP = 82;
/**
 * In seconds, so an open popup moves the mark soon after the day or phase turns.
 */
const CHECK = 10;

/** The days of the season: those of the sign-up above, those of peace and war below, and which of them is today. */
@component('guildWarSchedulePrefab')
export class guildWarSchedulePrefab extends Popup {
  /**
   * Has to be filled before start, since the rows are made from it.
   */
  dayPrefab: NodeData | null = null;
  private days: Node[] = [];

  start(): void {
    closeWithWar(this);
    // Without a season there are no times to draw from, and no check is scheduled either.
    if (!guildWarHelper.getGuildWarSeason()) return;
    const { peace_time1, war_timeScheduleEnd } = guildWarHelper.getGuildWarSeasonTimeObj();
    const date = (ms: number): string => Invoke.userData.getServerMomentBy(ms).format('MM/DD');
    this.$ui._starTime.$Label.string = date(peace_time1);
    this.$ui._endTime.$Label.string = date(war_timeScheduleEnd);
    this.makeDays();
    this.schedule(this.showToday, CHECK);
  }

  private makeDays(): void {
    const { _stageLayer, _stageLayer1 } = this.$ui;
    const [signUp, peace, war] = lengths();
    this.days = [
      ...this.makeRow(_stageLayer, Array(signUp).fill(WarPhase.signUp)),
      ...this.makeRow(_stageLayer1, [...Array(peace).fill(WarPhase.peace), ...Array(war).fill(WarPhase.war)]),
    ];
    this.scheduleOnce(() => this.showToday(), 0.3);
  }

  private makeRow(layer: Node, phases: readonly WarPhase[]): Node[] {
    return phases.map((phase, i) => {
      const day = Prefab.within(this.dayPrefab!).instantiate();
      // Centres the row on its layer: three days stand at -82, 0 and 82, two at -41 and 41.
      day.x = (i - (phases.length - 1) / 2) * STEP;
      layer.addChild(day);
      Invoke.Loader.loadSpriteFrame(`${WAR_PICTURES}stage${phase}`, day.getChildByName('sp')!.$Sprite);
      day.opacity = 0;
      // Each day fades in 0.05 seconds after its neighbour, counted from the start of its own row.
      tween(day)
        .delay(0.05 * i)
        .to(0.3, { opacity: 255 })
        .start();
      return day;
    });
  }

  /** Nothing is marked once the last battles are over. */
  private showToday(): void {
    const { _currentStage } = this.$ui;
    // An index of -1 finds nothing in the array, and that hides the mark.
    const today = this.days[dayOfSeason()];
    _currentStage.active = today !== undefined;
    if (!today) return;
    // Days lie in two different layers, so the position goes through world coordinates into those
    // of the mark's parent.
    const { x, y } = _currentStage.parent!.toLocal(today.worldPosition);
    _currentStage.setPosition(x, y + 7);
  }
}

/** Counted through all phases, from 0; -1 after the last battles. Days turn with the daily refresh, phases when they do. */
function dayOfSeason(): number {
  const { enroll_time1, peace_time1, war_time1, war_timeScheduleEnd } = guildWarHelper.getGuildWarSeasonTimeObj();
  const [signUp, peace, war] = lengths();
  const now = Invoke.userData.getServerTime();
  if (now >= war_timeScheduleEnd) return -1;
  // The day number less one gives an index from 0.
  const day = TimeTool.getDayNumber(enroll_time1) - 1;
  // Keeps the day within the running phase when the two turn at different hours. With 2, 3 and 4
  // days the war has the indexes 5 to 8: if it has begun while the day still counts as 4, the mark
  // goes to 5.
  if (now >= war_time1) return clamp(day, signUp + peace, signUp + peace + war - 1);
  return now >= peace_time1 ? clamp(day, signUp, signUp + peace - 1) : clamp(day, 0, signUp - 1);
}

/** How many days each phase takes. */
function lengths(): [signUp: number, peace: number, war: number] {
  const times = guildWarHelper.getGuildWarSeasonTimeObj();
  // A day only partly used counts in full: 2.5 days make 3.
  const days = (from: number, to: number): number => Math.ceil((to - from) / DAY);
  return [
    days(times.enroll_time1, times.enroll_time2),
    days(times.peace_time1, times.peace_time2),
    days(times.war_time1, times.war_timeScheduleEnd),
  ];
}
