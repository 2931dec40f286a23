import { sortBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onUserData } from '@/net/loginData';
import { afterLogin } from '@/net/loginSteps';
import { mergeData } from '@/net/mergeData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { openScreen } from '@/ui/screens/openScreen';
import '@/tasks/taskData';
import { TASK_TABS, TaskKind } from '@/tasks/taskKinds';
import {
  DAILY,
  FAMILIES,
  familyOf,
  PASS_REDS,
  SCREEN_REDS,
  SHARED_TABS,
  TASK_PASSES,
  WARORDERTYPE,
} from './passFamilies';
import { isFinished, makePass, measure, type PassModel, type PassRecord, SlotState, slotsOf } from './passModel';
import type { warOrderPrefab } from './warOrderPrefab';

export { WARORDERTYPE };

declare module '@/player/userInfo' {
  interface UserInfo {
    /** What has changed of the passes. */
    passData: PassRecords;
  }
}

type PassRecords = Record<string, PassRecord>;
type Reply<T> = (reply: RouteResponse<T>) => void;

const PASSES_UNLOCK = 77;
const DAILY_UNLOCK = 1107;

function ask<T>(name: string, data: object, done: Reply<T>): void {
  askOr<T>(`game.warMakesHandler.${name}`, data, done);
}

/**
 * The battle passes: their levels and rewards, the tabs of their screen, and every request that they know. Passes of
 * one family share a tab, which stands for the member that is still worth playing.
 *
 *     warOrderHelper.openUI(warOrderHelper.getCurFortPassKey());
 */
@ofPlayer
export class warOrderHelper {
  /** What the server has sent; null before the first list. */
  private static serverData: PassRecords | null = null;
  private static index = 0;
  /** By their ids, in the order of the table. */
  static warOrderDatas: Record<string, PassModel> = {};
  /** The passes that the tabs show; the screen puts the chosen member of a family in its place. */
  static warOrderTagArr: PassModel[] = [];

  // ---- Requests

  /** The passes of the player; the tab of `openType` is the one to begin with. */
  static warMakesList(data: { openType?: string | null }, done: () => void = () => {}): void {
    ask<{ warMakesInfo: PassRecords }>('warMakesList', data, ({ result }) => {
      warOrderHelper.serverData = result?.warMakesInfo ?? {};
      warOrderHelper.setWarOrderData(warOrderHelper.serverData, data.openType);
      done();
    });
  }

  /** Claims the base reward of a level (0), or its advanced ones (1). */
  static receive(
    data: { warMakesId: string; rewardType: 0 | 1; level: number },
    done: Reply<{ rewards?: ItemAmount[] }>,
  ): void {
    ask<{ rewards?: ItemAmount[] }>('receive', data, (reply) => {
      done(reply);
      recount();
    });
  }

  static unLockWarMakes(data: { warMakesId: string; groupIndex: number }, done: () => void): void {
    ask('unLockWarMakes', data, done);
  }

  static getExpProp(data: object, done: Reply<unknown>): void {
    ask('getExpProp', data, done);
  }

  static receiveWeekExp(data: { warMakesId: string }, done: () => void): void {
    ask('receiveWeekExp', data, () => {
      warOrderHelper.setChangeWarOrderData(data.warMakesId, { weekExpTime: 1 });
      done();
    });
  }

  static buyPassLevel(data: { warMakesId: string; buyNum: number }, done: () => void): void {
    ask('buyPassLevel', data, done);
  }

  // ---- The passes

  static setWarOrderData(info: PassRecords, openType?: string | null): void {
    const rows = Invoke.Config.getRowInfos('passConfig').filter(({ id }) => id in info);
    const passes = rows.map((row) => makePass(row, info[row.id]));
    const tabbed = passes.filter(({ id }) => familyOf(id) !== DAILY);
    const first = Math.min(...tabbed.map(({ sort }) => sort));
    for (const pass of passes) if (openType ? pass.id === openType : pass.sort === first) pass.select = true;

    const isShared = ({ id }: PassModel): boolean => SHARED_TABS.some((family) => family === familyOf(id));
    const shared = SHARED_TABS.map((family) => tabbed.filter(({ id }) => familyOf(id) === family));
    const tabs = [...tabbed.filter((pass) => !isShared(pass)), ...shared.flatMap(representative)];
    warOrderHelper.warOrderTagArr = sortBy(tabs, ['sort']);
    warOrderHelper.warOrderDatas = Object.fromEntries(passes.map((pass) => [pass.id, pass]));
    recount();
  }

  /** Takes over a change of the passes; without a list there is nothing to change yet. */
  static setChangeData(delta: PassRecords): void {
    if (!warOrderHelper.serverData) return;
    mergeData(warOrderHelper.serverData, delta);
    warOrderHelper.setWarOrderData(warOrderHelper.serverData);
    Invoke.Event.emit(EventKeyEnum.UPDATE_WARORDER);
  }

  /** Changes a pass until the server says more of it. */
  static setChangeWarOrderData(id: string, change: Partial<PassModel>, isRebuilt = false): void {
    const pass = warOrderHelper.warOrderDatas[id];
    if (!pass) return;
    Object.assign(pass, change);
    if (isRebuilt) measure(pass);
    recount();
  }

  static setTaskExp(amount: number): void {
    const pass = warOrderHelper.getWarOrderTag();
    if (pass) warOrderHelper.setChangeWarOrderData(pass.id, { exp: pass.exp + amount }, true);
  }

  /** The week's experience of the pass on show may be taken again. */
  static setWeekExpTime(): void {
    const pass = warOrderHelper.getWarOrderTag();
    if (pass) warOrderHelper.setChangeWarOrderData(pass.id, { weekExpTime: 0 });
  }

  /** The last pass whose id has the key in it. */
  static getWarOrderData(key: string): PassModel | undefined {
    return Object.values(warOrderHelper.warOrderDatas).findLast(({ id }) => id.includes(key));
  }

  // ---- The tabs

  static getWarOrderTagArr(): PassModel[] {
    return warOrderHelper.warOrderTagArr;
  }

  static getWarOrderTag(): PassModel | undefined {
    return warOrderHelper.warOrderTagArr[warOrderHelper.index];
  }

  static getId(): string | undefined {
    return warOrderHelper.getWarOrderTag()?.id;
  }

  static getIndex(): number {
    return warOrderHelper.index;
  }

  static setIndex(index: number): void {
    warOrderHelper.index = index;
  }

  static setSelect(isSelected: boolean): void {
    const pass = warOrderHelper.getWarOrderTag();
    if (pass) pass.select = isSelected;
  }

  /** The first tab with rewards left, or the last one; empty without a tab. */
  static getCurPassKey(family = ''): string {
    const tabs = warOrderHelper.warOrderTagArr.filter(({ id }) => id.includes(family));
    return (tabs.find((pass) => !isFinished(pass)) ?? tabs.at(-1))?.id ?? '';
  }

  static getCurFortPassKey = (): string => warOrderHelper.getCurPassKey('FortPass');
  static getCurVirtualPassKey = (): string => warOrderHelper.getCurPassKey('VirtualPass');
  static getCurCracksPassKey = (): string => warOrderHelper.getCurPassKey('CracksPass');

  static readonly changePathKey = familyOf;

  /** The screen of the passes on the given one; without an id on the first. */
  static openUI(id = ''): void {
    if (!UnlockManager.getInstance().isUnlockOrTip(PASSES_UNLOCK)) return;
    openScreen<warOrderPrefab>('mainScene/prefabs/warOrderPrefab/warOrderPrefab', 'TopFullScreen', id);
  }

  // ---- Red dots

  static getWarOrderRed(id: string): number {
    const pass = warOrderHelper.warOrderDatas[id];
    if (!pass) return 0;
    const calls = id.includes(DAILY)
      ? isUnlockDue(pass)
      : warOrderHelper.getDataRed(id) || (id in TASK_PASSES && warOrderHelper.getTaskRed(pass));
    const isClaimable = (state: SlotState): boolean => state === SlotState.claimable;
    return Number(calls || slotsOf(pass).some((slot) => isClaimable(slot.itemType) || isClaimable(slot.itemType1)));
  }

  /** The week's experience waits. */
  static getDataRed(id: string): boolean {
    const pass = warOrderHelper.warOrderDatas[id];
    return pass?.weekExpTime === 0 && pass.unLock2 && pass.weekly_exp.length > 0 && !isFinished(pass);
  }

  static getTaskRed(pass: PassModel | undefined): boolean {
    if (!pass || isFinished(pass)) return false;
    return pass.task.some((id) => Invoke.taskData.isEnableReceiveByTaskId(id));
  }

  static registerReminder(): void {
    const { getWarOrderRed } = warOrderHelper;
    const some = (family: string, test: (pass: PassModel) => unknown): number =>
      Number(Object.values(warOrderHelper.warOrderDatas).some((pass) => familyOf(pass.id) === family && test(pass)));
    // A pass whose screen is still closed doesn't call.
    const register = (red: Red, feature: number, count: (id: string) => number): void =>
      ReminderProxy.registerCommand(red, (id: string) =>
        UnlockManager.getInstance().isUnlockByCfgId(feature) ? count(id) : 0,
      );
    for (const [family, { red, ownRed }] of Object.entries(FAMILIES)) {
      const feature = family === DAILY ? DAILY_UNLOCK : PASSES_UNLOCK;
      register(red, feature, () => some(family, ({ id }) => getWarOrderRed(id)));
      if (ownRed !== undefined) register(ownRed, feature, getWarOrderRed);
    }
    for (const [id, red] of Object.entries(TASK_PASSES)) register(red, PASSES_UNLOCK, () => getWarOrderRed(id));
    ReminderProxy.registerCommand(Red.WarOrderDailyLocal, () => some(DAILY, isUnlockDue));
  }
}

/** The member that stands for its family: the last one with rewards left. */
function representative(family: readonly PassModel[]): PassModel[] {
  if (family.length === 0) return [];
  for (const member of family) member.tab = family;
  return [family.findLast((member) => !member.is_oneself && !isFinished(member)) ?? family[0]];
}

/** Once a day the player is told that the base line could be opened. */
function isUnlockDue({ unLock, unlockParam: [cost] }: PassModel): boolean {
  return !unLock && cost !== undefined && Invoke.Bag.isHaveNeed([cost]) && ActivityHelper.isTodayNotOpen(DAILY);
}

function recount(): void {
  for (const red of PASS_REDS) ReminderProxy.changeValue(red);
}

TASK_TABS.set(TaskKind.pass, {
  cfgId: DAILY_UNLOCK,
  red: Red.WarOrderDaily,
  further: SCREEN_REDS,
  panel: 'mainScene/prefabs/warOrderPrefab/warOrderTaskPrefab',
});
warOrderHelper.registerReminder();
onUserData('passData', warOrderHelper.setChangeData);
connectorHelper.on('on_pass_change', warOrderHelper.setChangeData);
// Stages bring the passes of the main line on without the server saying so.
EventManager.Event.on(EventKeyEnum.notify_updateThreadProgress, () => warOrderHelper.setChangeData({}));
afterLogin(10, () => warOrderHelper.warMakesList({}));
