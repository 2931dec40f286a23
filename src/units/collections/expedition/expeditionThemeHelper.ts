/*
 * Keeps the record of which theme runs for all players and answers from it, together with the
 * config table, what is open, how long it lasts and how far its task is. Login data and server
 * changes both go through mergeBagData, which recounts the reminders concerned and then emits
 * expeditionThemeChange. The player's own progress and claimed rewards lie in the user info
 * instead, which has its own listener at the end. The static methods name the class and not
 * `this`, so they can be destructured or passed as callbacks.
 */
import { DAY } from '@/core/TimeTool';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';

declare module '@/core/tables' {
  interface Tables {
    expedition_theme_group: ThemeRow;
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    expeditionThemeData: Partial<ThemeRecord>;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    expeditionThemeData: { taskMap: Record<string, { progress: number; isReceive?: boolean | number }> };
  }
}

/** A theme, with its task. */
export interface ThemeRow {
  id: number;
  group: number;
  order: number;
  sustain_day: number;
  /** 1 counts what the player does, anything else what all do together. */
  count: number;
  num: number;
  name: string;
  task: string;
  reward: readonly ItemAmount[];
}

/** Which theme all players see, and how far they are together. */
interface ThemeRecord {
  group: number;
  order: number;
  groupStartTime: number;
  /** 0 for the group's own. */
  themeStartTime: number;
  bCycle: number;
  taskMap: Record<string, { progress: number }>;
}

export const THEMES = 1115;
const OWN = 1;

/** What there is to draw and to buy goes with the theme. */
const OF_THEME = [
  Red.collectBuild,
  Red.collectBuildTheme,
  Red.collectBuildTheme1,
  Red.collectBuildTheme5,
  Red.collectBuildGiftTheme,
];

const rows = (): ThemeRow[] => Invoke.Config.getRowInfos('expedition_theme_group');
const rowOf = (id: number): ThemeRow | null => Invoke.Config.getRowInfo('expedition_theme_group', 'id', id, true);
/**
 * Time until `end`, held at 0 once the server clock has passed it.
 */
const left = (end: number): number => Math.max(0, end - Invoke.userData.getServerTime());

const newRecord = (): ThemeRecord => ({
  group: 0,
  order: 0,
  groupStartTime: 0,
  themeStartTime: 0,
  bCycle: 0,
  taskMap: {},
});

/** The themes of the expedition, which follow each other, each with a task for the players. */
@ofPlayer
export class expeditionThemeHelper {
  private static record = newRecord();

  /** Takes a change, or what a login tells whole. */
  static mergeBagData(delta: Partial<ThemeRecord>, isChange = true): void {
    if (Object.keys(delta).length === 0) return;
    takeData(expeditionThemeHelper.record, delta, isChange, newRecord());
    // Reminders are recounted by what the change holds, and only after takeData, so that their
    // conditions read the new record.
    if (delta.group || delta.order) recount(...OF_THEME);
    if (delta.taskMap) recount(Red.expeditionTheme, Red.expeditionThemeId);
    EventManager.Event.emit(EventKeyEnum.expeditionThemeChange);
  }

  static getExpeditionThemeData(): Readonly<ThemeRecord> {
    return expeditionThemeHelper.record;
  }

  // ---- The group

  static getCurGroup(): number | null {
    return expeditionThemeHelper.record.group || null;
  }

  static getGroupThemes(): ThemeRow[] {
    const group = expeditionThemeHelper.getCurGroup();
    return group === null ? [] : rows().filter((row) => row.group === group);
  }

  static getCurGroupTotalTime(): number {
    // Themes of 3 and 4 days make 7 * DAY.
    return expeditionThemeHelper.getGroupThemes().reduce((sum, { sustain_day }) => sum + sustain_day, 0) * DAY;
  }

  static getCurGroupLeaveTime(): number {
    const whole = expeditionThemeHelper.getCurGroupTotalTime();
    // Without a group the sum is 0 and is returned as it is, whatever groupStartTime holds.
    return whole && left(expeditionThemeHelper.record.groupStartTime + whole);
  }

  // ---- The theme

  static getCurThemeId(): number | null {
    const { order } = expeditionThemeHelper.record;
    // Order 0 means no theme; any other is looked up within the running group only, and null also
    // results when no row there has it.
    return (order && expeditionThemeHelper.getGroupThemes().find((row) => row.order === order)?.id) || null;
  }

  static getThemeLeaveTime(id: number): number {
    const { themeStartTime, groupStartTime } = expeditionThemeHelper.record;
    // A theme that is not running has no time left, and neither has the id 0 that
    // getCurThemeLeaveTime passes when there is none.
    if (id !== expeditionThemeHelper.getCurThemeId()) return 0;
    return left((themeStartTime || groupStartTime) + (rowOf(id)?.sustain_day ?? 0) * DAY);
  }

  static getCurThemeLeaveTime(): number {
    return expeditionThemeHelper.getThemeLeaveTime(expeditionThemeHelper.getCurThemeId() ?? 0);
  }

  /** Past themes stay open. */
  static isUnlockTheme(id: number): boolean {
    // With order 2 running, orders 1 and 2 are open and 3 is not; an id without a row counts as
    // infinitely late and stays locked.
    return (rowOf(id)?.order ?? Number.POSITIVE_INFINITY) <= expeditionThemeHelper.record.order;
  }

  // ---- Its task

  static getProgressValue(id: number): number {
    const own = Invoke.userData.getUserInfo().expeditionThemeData?.taskMap;
    const taskMap = rowOf(id)?.count === OWN ? own : expeditionThemeHelper.record.taskMap;
    // A task without an entry in the chosen map stands at 0.
    return taskMap?.[id]?.progress ?? 0;
  }

  static getTotalProgress(id: number): number {
    return rowOf(id)?.num ?? 0;
  }

  static isReceive(id: number): boolean {
    return Boolean(Invoke.userData.getUserInfo().expeditionThemeData?.taskMap?.[id]?.isReceive);
  }

  static isEnableReceive(id: number): boolean {
    const { isUnlockTheme, isReceive, getProgressValue, getTotalProgress } = expeditionThemeHelper;
    // The lock test also covers an unknown id: its progress and its total are both 0, which alone
    // would pass the comparison.
    return isUnlockTheme(id) && !isReceive(id) && getProgressValue(id) >= getTotalProgress(id);
  }

  static receive(args: { id: number }, done: (reply: RouteResponse<{ rewards?: ItemAmount[] }>) => void): void {
    askOr('game.expeditionThemeHandler.taskReceive', args, done);
  }

  static registerReminder(): void {
    const whenOpen = (type: Red, count: (id: number) => boolean): void =>
      ReminderProxy.registerCommand(
        type,
        (id: number) => UnlockManager.getInstance().isUnlockByCfgId(THEMES) && count(id),
      );
    const { getGroupThemes, isEnableReceive } = expeditionThemeHelper;
    // Holds as soon as one theme of the group can be claimed, while expeditionThemeId answers for
    // a single id.
    whenOpen(Red.expeditionTheme, () => getGroupThemes().some(({ id }) => isEnableReceive(id)));
    whenOpen(Red.expeditionThemeId, isEnableReceive);
  }
}

function recount(...types: readonly Red[]): void {
  for (const type of types) ReminderProxy.changeValue(type);
}

ReminderManager.getInstance().add(expeditionThemeHelper.registerReminder);
// The false marks the login record as whole, where the change below relies on the default true.
onLoginData('expeditionThemeData', (record) => expeditionThemeHelper.mergeBagData(record, false));
connectorHelper.on('on_expedition_theme_change', (delta: Partial<ThemeRecord>) =>
  expeditionThemeHelper.mergeBagData(delta),
);
// Claimed flags and own progress arrive here: the shared record stays as it is, but the reminders
// and the screens depend on them too.
onUserData('expeditionThemeData', () => {
  recount(Red.expeditionTheme, Red.expeditionThemeId);
  EventManager.Event.emit(EventKeyEnum.expeditionThemeChange);
});
