import { isEqual } from 'es-toolkit';
import { AppConst } from '@/core/AppConst';
import { deployment } from '@/core/deployment';
import { EventKeyEnum as Event, eventOf } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { pageQuery } from '@/core/pageQuery';
import { Invoke } from '@/core/services';
import { timers } from '@/engine';
import { ofPlayer } from '@/net/loginData';
import '@/core/loader/LoaderManager';
import { onLoginEnd } from '@/net/loginSteps';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import { ReminderProxy } from './ReminderProxy';
import './userData';
import { type Alternative, isReached, type Progress, parseCondition, type UnlockCondition } from './unlockConditions';
import { unlockPrefab } from './unlockPrefab';
import { noProgress, PROGRESS_EVENTS, sourcesOf } from './unlockProgress';
import type { UserInfo } from './userInfo';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.progress_cfgids_change]: [ids: readonly number[]];
    [Event.unlock_cfgids]: [opened: readonly number[]];
  }
}

declare module '@/core/tables' {
  interface Tables {
    system_open: {
      id: number;
      condition: string;
      /** The first unlock of a feature with an icon shows a pop-up. */
      icon: string;
      /** Tells what is missing. */
      text: string;
      sys_name: string;
      sys_desc: string;
    };
  }
}

declare module './userInfo' {
  interface ClientData {
    mainLineSwitchChapter?: number;
  }
}

/** Seconds after which a new day may have begun. */
const LOOK = 60;
const UNLOCK_PREFAB = 'mainScene/prefabs/unlockPrefab/unlockPrefab';

/**
 * Says which features are open to the player, by their ids in table `system_open`, and announces those that open:
 *
 *     if (UnlockManager.getInstance().isUnlockOrTip(11)) openActivities();
 *
 * What is open stays open. The event "guide_unlock_<id>" starts the tutorial of a feature.
 */
export class UnlockManager {
  private static instance: UnlockManager | undefined;
  private progress = noProgress();
  private readonly conditions = new Map<number, UnlockCondition>();
  /** The ids whose condition mentions a kind of progress. */
  private idsByKey: Map<string, number[]> | undefined;
  private readonly announced = new Set<number>();
  /** What was found open. */
  private readonly unlocked = new Set<number>();

  constructor() {
    this.listen();
  }

  static getInstance(): UnlockManager {
    UnlockManager.instance ??= ofPlayer(new UnlockManager());
    return UnlockManager.instance;
  }

  /** Runs after every login: what is open by then is not announced. */
  init(): void {
    this.progress = noProgress();
    this.idsByKey ??= this.readTable();
    for (const event of PROGRESS_EVENTS) EventManager.Event.emit(event, true);
    timers.schedule(null, lookAtCalendar, LOOK);
  }

  isUnlockByCfgId(id: number): boolean {
    if (this.unlocked.has(id) || isAllOpen()) return true;
    const { clientData } = Invoke.userData.getUserInfo();
    const isOpen = openedByGuide(clientData).includes(id) || this.checkConditions(this.parseCondition(id).conditions);
    if (isOpen) this.unlocked.add(id);
    return isOpen;
  }

  /** Announces those that have opened since; `silent` keeps the player from hearing of it. */
  checkUnlockByIds(ids: readonly number[], silent = false): void {
    EventManager.Event.emit(Event.progress_cfgids_change, ids);
    const opened = ids.filter((id) => !this.announced.has(id) && this.isUnlockByCfgId(id));
    for (const id of opened) this.announced.add(id);
    if (silent || opened.length === 0) return;
    for (const id of opened) announce(id);
    EventManager.Event.emit(Event.unlock_cfgids, opened);
    // There may be something to do at once.
    ReminderProxy.changeAllReminder();
  }

  parseCondition(id: number): UnlockCondition {
    let condition = this.conditions.get(id);
    if (!condition) {
      const text = id ? Invoke.Config.getRowAttr('system_open', 'id', id, 'condition', false, true) : '';
      condition = parseCondition(text ?? '', this.progress, id);
      this.conditions.set(id, condition);
    }
    return condition;
  }

  checkConditions(conditions: readonly Alternative[]): boolean {
    return isReached(conditions, this.progress);
  }

  /** For buttons: if the feature isn't open, the player is told what is missing. */
  isUnlockOrTip(id: number): boolean {
    const isOpen = this.isUnlockByCfgId(id);
    if (!isOpen) this.showUnlockTips(id);
    return isOpen;
  }

  /** Tells the player what is missing. */
  showUnlockTips(id: number): void {
    const tips = this.getI18nUnlockTips(id);
    if (tips) TooltipText.i18nShow(tips.string, tips.params);
  }

  getI18nUnlockTips(id: number): { string: string; params: string[] } | null {
    const string = id && Invoke.Config.getRowAttr('system_open', 'id', id, 'text');
    return string ? { string, params: this.parseCondition(id).strConditionParams } : null;
  }

  updateMainLineSwitchChapter(silent = false): void {
    const chapter = Invoke.userData.getUserInfo().clientData?.mainLineSwitchChapter ?? 1;
    this.advance({ change_chapters: [chapter] }, silent);
  }

  private advance(progress: Progress, silent: boolean): void {
    // What comes during a login is looked at when it is over.
    if (!this.idsByKey) return;
    // Most changes of units change no count; at login everything is looked through.
    const isNews = Object.entries(progress).some(([key, reached]) => !isEqual(reached, this.progress[key]));
    if (!silent && !isNews) return;
    Object.assign(this.progress, progress);
    const ids = Object.keys(progress).flatMap((key) => this.idsByKey!.get(key) ?? []);
    this.checkUnlockByIds([...new Set(ids)], silent);
  }

  private readTable(): Map<string, number[]> {
    const idsByKey = new Map<string, number[]>();
    Invoke.Config.forEachTable('system_open', (row) => {
      const id = row.getValFromColName('id');
      const keys = this.parseCondition(id).conditions.flatMap(Object.keys);
      for (const key of new Set(keys)) idsByKey.set(key, [...(idsByKey.get(key) ?? []), id]);
    });
    return idsByKey;
  }

  private listen(): void {
    for (const event of PROGRESS_EVENTS) {
      EventManager.Event.on(event, (silent = false) => {
        for (const read of sourcesOf(event)) this.advance(read(), silent);
      });
    }
    EventManager.Event.on(Event.progress_principal_line_level, (silent) => this.updateMainLineSwitchChapter(silent));
    EventManager.Event.on(Event.progress_guide_unlock, (silent) => {
      if (!this.idsByKey) return;
      this.checkUnlockByIds(openedByGuide(Invoke.userData.getUserInfo().clientData), silent);
    });
    EventManager.Event.on(Event.change_userData, ({ clientData }) => {
      if (clientData?.mainLineSwitchChapter) this.updateMainLineSwitchChapter();
    });
  }
}

/** Nobody tells of a new day, and players stay over night. */
function lookAtCalendar(): void {
  EventManager.Event.emit(Event.progress_register_day);
  EventManager.Event.emit(Event.progress_open_server_day);
}

/** Test pages and test accounts find everything open. */
function isAllOpen(): boolean {
  if (!AppConst.isWebTest()) return false;
  const marker = deployment.testAccounts;
  return pageQuery('unlock') === '1' || (marker !== '' && Invoke.userData.getUid().includes(marker));
}

const openedByGuide = (clientData: UserInfo['clientData'] | undefined): number[] =>
  Object.values(clientData?.guideUnlockData ?? {}).map(Number);

/** The tutorial of a feature with a pop-up starts when that opens. */
function announce(id: number): void {
  const startGuide = () => EventManager.Event.emit(eventOf.guideUnlock(id));
  if (!Invoke.Config.getRowAttr('system_open', 'id', id, 'icon', false, true)) {
    startGuide();
    return;
  }
  PopupManager.getInstance().addScreen(PopupType.unlockPopup, UNLOCK_PREFAB, {
    opened: (node) => {
      startGuide();
      node.getComponent(unlockPrefab)!.setData(id);
    },
  });
}

onLoginEnd(() => UnlockManager.getInstance().init());

Object.assign(globalThis, { UnlockManager: (id = 2) => UnlockManager.getInstance().isUnlockByCfgId(id) });
