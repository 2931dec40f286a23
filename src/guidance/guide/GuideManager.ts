import { AppConst } from '@/core/AppConst';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { deployment } from '@/core/deployment';
import { EventKeyEnum, eventOf } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { pageQuery } from '@/core/pageQuery';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import { engine, type Node, timers } from '@/engine';
import { onPlayerSwitch } from '@/net/loginData';
import { PlayerEvent } from '@/net/PlayerEvent';
import { TASDKManager } from '@/player/analytics/TASDKManager';
import { battleDataHelper } from '@/player/battleDataHelper';
import { ACTING_STEP, ANY_STEP, CHECK_STEP, guideUnlockCmd, runCommand } from './guideCommands';
import type { guidePrefab } from './guidePrefab';
import {
  type GuideProgress,
  getLocalStorageGuideProgress,
  getSaveGuideProgress,
  getSaveGuideProgressFromServer,
  saveGuideProgress,
} from './guideProgress';
import { GUIDE_END, type GuideRow, StepType, stepsOf, textOf } from './guideTables';

declare module '@/core/publicValue' {
  interface PublicValues {
    /** From this level on, players need no first-time tutorial. */
    guideColseLv: readonly [level: number];
  }
}

/** The first-time tutorial. */
const SERVER_GUIDE = 1;
const GOTO = 'goto:';
const OVERLAY = 'mainScene/prefabs/guidePrefab';
/** Seconds until an overlay that hasn't come is asked for again. */
const RETRY = 5;

/** What starts the event guides that are still to come. */
const triggers = new Map<string, () => void>();
/** Guides of features that have opened while another guide ran: a feature opens only once. */
const waiting: (() => void)[] = [];

/**
 * Leads the player through the steps of a guide, one at a time, and keeps how far they have come. The first-time
 * tutorial starts after the login; every other guide when its event comes, such as the first unlock of a feature.
 * Steps are rows of table `guide`.
 */
export class GuideManager {
  /** Once per login: a reconnect doesn't start it anew. */
  static is_startServerGuide = false;
  private static curGuide: GuideManager | null = null;

  guideRows: readonly GuideRow[] = [];
  curGuideRowIndex = 0;
  /** While a half-done group is replayed: where the guide then goes on. */
  reGuideSaveIdInfo: { group: number; saveid: number } | null = null;
  /** What has happened in the running step, which may have to be shown again in another scene. */
  stepState = { isCommandDone: false, isTargetUsed: false };
  private isEnd = false;
  private overlay: Node | null = null;

  private constructor(private readonly guideId: number) {}

  // ---- Which guide runs

  static startServerGuide(): void {
    if (GuideManager.isGuideColse()) return;
    const progress = getSaveGuideProgress(SERVER_GUIDE);
    if (!isForBeginner() || !(progress || isAtFirstStage())) GuideManager.startEventGuide();
    else if (!GuideManager.is_startServerGuide) {
      GuideManager.is_startServerGuide = true;
      if (!progress?.bEnd) GuideManager.run(SERVER_GUIDE, progress, null);
      GuideManager.startEventGuide();
    }
  }

  /** Goes on with a guide that was left unfinished, and lets the others wait for their events. */
  static startEventGuide(): void {
    Invoke.Config.forEachTable('event_guide', (row) => {
      const { id, systeam_open_id, event, guide_id } = row.getInfo();
      if (id === SERVER_GUIDE) return;
      const progress = getSaveGuideProgress(id);
      if (!progress) {
        const start = () => GuideManager.run(id, null, guide_id);
        if (textOf(event)) arm(textOf(event), start);
        else arm(eventOf.guideUnlock(systeam_open_id), () => (GuideManager.curGuide ? waiting.push(start) : start()));
      } else if (!progress.bEnd) GuideManager.run(id, progress, null);
    });
  }

  private static run(guideId: number, progress: GuideProgress | null, startId: number | null): void {
    if (GuideManager.curGuide) return;
    const rows = stepsOf(guideId);
    if (rows.length > 0) GuideManager.create(guideId).startGuide(rows, progress, startId);
    else logger.error('guide', `guide ${guideId} has no steps`);
  }

  static create(guideId: number): GuideManager {
    GuideManager.curGuide = new GuideManager(guideId);
    return GuideManager.curGuide;
  }

  static getCurGuide(): GuideManager | null {
    return GuideManager.curGuide;
  }

  /** Whether the first-time tutorial runs. Until it is over nothing offers a way past it. */
  static isTeaching = (): boolean => GuideManager.curGuide?.isEventGuide() === false;

  static readonly getSaveGuideProgress = getSaveGuideProgress;
  static readonly getSaveGuideProgressFromServer = getSaveGuideProgressFromServer;
  static readonly getLocalStorageGuideProgress = getLocalStorageGuideProgress;
  static readonly guideUnlockCmd = guideUnlockCmd;

  /** Whether there are no guides at all, as test pages may ask for. */
  static isGuideColse(): boolean {
    if (!AppConst.isWebTest()) return false;
    const marker = deployment.testAccounts;
    return Boolean(pageQuery('closeGuide')) || (marker !== '' && Invoke.userData.getUid().includes(marker));
  }

  /** Shows the running step again: what it showed went with the last scene. */
  static allGuideSwitchScene(): void {
    GuideManager.curGuide?.showAgain();
  }

  /** Goes on as after a login if the running step waits for a screen that a lost answer was to open. */
  static passLostAnswer(done: readonly number[]): void {
    const guide = GuideManager.curGuide;
    const isLost = done.length > 0 && guide?.row?.type === StepType.wait;
    if (!isLost || !textOf(guide.row?.nextCondition).startsWith(eventOf.openUIComplete(''))) return;
    EventManager.Event.removeAll(guide);
    guide.startGuide(guide.guideRows, getSaveGuideProgress(guide.guideId), null);
  }

  /** Another device may have led the player on meanwhile: what this one points at is done, and can't be done again. */
  static catchUp(): void {
    const guide = GuideManager.curGuide;
    const progress = guide && getSaveGuideProgressFromServer(guide.guideId);
    if (!guide || !progress) return;
    if (progress.bEnd) guide.guideEnd();
    else if (guide.indexAfter(progress) > guide.indexReached()) {
      EventManager.Event.removeAll(guide);
      guide.closeGuideUI();
      guide.startGuide(guide.guideRows, progress, null);
    }
  }

  /** The next player has guides of their own. */
  static forgetPlayer(): void {
    GuideManager.is_startServerGuide = false;
    for (const [event, start] of triggers) EventManager.Event.off(event, start);
    triggers.clear();
    waiting.length = 0;
    GuideManager.curGuide?.quit();
  }

  // ---- The steps

  isEventGuide(): boolean {
    return this.guideId !== SERVER_GUIDE;
  }

  startGuide(rows: readonly GuideRow[], progress: GuideProgress | null, startId: number | null): void {
    this.guideRows = rows;
    if (progress) this.toGuideProgress(progress);
    else if (startId) this.toGuideId(startId);
    this.guideRow(this.reGuideSaveIdInfo !== null);
  }

  guideRow(isReplay: boolean): void {
    if (this.isEnd) return;
    const row = this.row;
    if (!row || isLast(row)) {
      this.guideEnd();
      return;
    }
    this.stepState = { isCommandDone: false, isTargetUsed: false };
    TASDKManager.Ta_track_guide_completed({ guide_step: row.id });
    if (row.condition === 'embattle_main_support' && hasMainSupport()) {
      this.guideEnd();
      return;
    }
    this.setActiveGuideUIRoot(row.type !== StepType.actHidden);
    const isCheck = row.checking === 1;
    const cmd = textOf(row.cmd);
    if (cmd.startsWith(GOTO) && (isReplay || isCheck) && this.toGuideId(Number(cmd.slice(GOTO.length)))) {
      // From there it goes on as usual, or it would come back here.
      this.reGuideSaveIdInfo = null;
      this.guideRow(false);
      return;
    }
    runCommand(ANY_STEP, row);
    this.runStep(row);
    if (isCheck) runCommand(CHECK_STEP, row);
  }

  private runStep(row: GuideRow): void {
    switch (row.type) {
      case StepType.act:
        this.cmdEmitEvent(row);
        this.nextRow();
        break;
      case StepType.actHidden:
        this.cmdEmitEvent(row);
        if (!this.awaitNext()) this.nextRow();
        break;
      case StepType.wait:
        if (!this.awaitNext()) this.nextRow();
        break;
      default:
        this.openGuideUI();
    }
  }

  cmdEmitEvent(row: GuideRow): void {
    runCommand(ACTING_STEP, row);
  }

  /** Goes on when the event that ends the step comes; false if the step waits for none. */
  awaitNext(): boolean {
    const event = textOf(this.row?.nextCondition);
    if (!event) return false;
    EventManager.Event.removeAll(this);
    EventManager.Event.once(event, this.nextRow, this);
    return true;
  }

  nextRow(): void {
    if (this.isEnd) return;
    this.closeGuideUI();
    this.saveToServer(this.row!);
    this.curGuideRowIndex++;
    if (!isLast(this.row)) this.nextReGuideSaveId();
    this.guideRow(this.reGuideSaveIdInfo !== null);
  }

  guideEnd(): void {
    if (this.isEnd) return;
    const group = this.row?.group ?? this.guideRows.at(-1)?.group ?? 0;
    saveGuideProgress(this.guideId, { group, saveid: 0, bEnd: true });
    this.quit();
    waiting.shift()?.();
    GuideManager.startEventGuide();
  }

  private quit(): void {
    this.isEnd = true;
    this.closeGuideUI();
    EventManager.Event.removeAll(this);
    if (GuideManager.curGuide === this) GuideManager.curGuide = null;
    EventManager.Event.emit(EventKeyEnum.QUICKENTRYPREFAB);
  }

  // ---- Where it stands

  private get row(): GuideRow | undefined {
    return this.guideRows[this.curGuideRowIndex];
  }

  private indexReached(): number {
    return this.reGuideSaveIdInfo ? this.indexAfter(this.reGuideSaveIdInfo) : this.curGuideRowIndex;
  }

  private indexAfter({ group, saveid }: Pick<GuideProgress, 'group' | 'saveid'>): number {
    if (saveid) return this.guideRows.findIndex(({ id }) => id === saveid);
    return this.guideRows.findLastIndex((row) => row.group === group) + 1;
  }

  /** False if there is no such step. */
  toGuideId(id: number): boolean {
    const index = this.guideRows.findIndex((row) => row.id === id);
    if (index >= 0) this.curGuideRowIndex = index;
    else logger.error('guide', `guide ${this.guideId} has no step ${id}`);
    return index >= 0;
  }

  /** A completed group is followed by the next; of a half-done one the essential steps run again first. */
  toGuideProgress({ group = 0, saveid = 0 }: Partial<GuideProgress>): void {
    const rows = this.guideRows;
    this.reGuideSaveIdInfo = saveid ? { group, saveid } : null;
    if (!saveid) {
      const next = rows.findIndex((row, i) => row.group !== group && (rows[i - 1]?.group ?? -1) === group);
      if (next < 0) this.guideEnd();
      else this.curGuideRowIndex = next;
      return;
    }
    const essential = rows.findIndex((row) => row.group === group && row.Essential === 1);
    if (essential < 0) this.nextReGuideSaveId();
    else this.curGuideRowIndex = essential;
  }

  /** Ends a replay once it comes to a step that needn't run again. */
  nextReGuideSaveId(): void {
    const { row, reGuideSaveIdInfo: saved } = this;
    if (!saved || (row?.group === saved.group && row.Essential)) return;
    if (this.toGuideId(saved.saveid)) this.reGuideSaveIdInfo = null;
  }

  saveToServer(row: GuideRow): void {
    const replay = this.reGuideSaveIdInfo;
    const next = this.guideRows[this.guideRows.indexOf(row) + 1];
    let saveid = next?.group === row.group ? next.id : 0;
    // What is only replayed is no progress.
    if (replay?.group === row.group) saveid = replay.saveid;
    saveGuideProgress(this.guideId, { group: row.group, saveid, bEnd: false });
  }

  // ---- What it shows

  openGuideUI(): void {
    const root = guideUIRoot();
    const { row } = this;
    if (!root || !row) return;
    const show = (node: Node): void => {
      if (this.isEnd || this.row !== row || this.overlay?.isValid) {
        node.destroy();
        return;
      }
      this.overlay = node;
      node.getComponent<guidePrefab>('guidePrefab')!.setData(this, row);
    };
    // Without it nobody leads the player on.
    const again = () => !this.isEnd && this.row === row && this.showAgain();
    Invoke.Loader.loadPrefab(OVERLAY, root, show, () => timers.schedule(null, again, RETRY, 1));
  }

  closeGuideUI(): void {
    this.overlay?.destroy();
    this.overlay = null;
  }

  setActiveGuideUIRoot(isVisible: boolean): void {
    const root = guideUIRoot();
    if (root) root.active = isVisible;
  }

  private showAgain(): void {
    const type = this.row?.type;
    this.setActiveGuideUIRoot(type !== StepType.actHidden);
    const isShown = type !== StepType.act && type !== StepType.actHidden && type !== StepType.wait;
    if (isShown && !this.stepState.isTargetUsed && !this.overlay?.isValid) this.openGuideUI();
  }
}

const isLast = (row: GuideRow | undefined): boolean => textOf(row?.cmd) === GUIDE_END;

const guideUIRoot = (): Node | null => engine.scene.getChildByName('Canvas')?.getChildByName('_nodeGuide') ?? null;

/** Only one guide waits for an event. */
function arm(event: string, start: () => void): void {
  const before = triggers.get(event);
  if (before) EventManager.Event.off(event, before);
  triggers.set(event, start);
  EventManager.Event.once(event, start);
}

function isForBeginner(): boolean {
  if (AppConst.isWebTest() && pageQuery('guideTest')) return true;
  return Invoke.userData.getLevel() < (publicValue('guideColseLv')?.[0] ?? 0);
}

function isAtFirstStage(): boolean {
  const { threadData } = Invoke.userData.getUserInfo();
  return threadData !== undefined && (threadData.threadId ?? 0) <= Invoke.mainLineData.getFirstThreadId();
}

/** Whether the main line-up has a robot in one of its first two support slots. */
function hasMainSupport(): boolean {
  const [queue] = battleDataHelper.getBattleData({ mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.MAIN });
  const [first, second] = queue?.reinforceIdList ?? [];
  return Boolean(first || second);
}

EventManager.Event.on(EventKeyEnum.login_succ, GuideManager.startServerGuide);
EventManager.Event.on(PlayerEvent.missed, GuideManager.catchUp);
EventManager.Event.on(PlayerEvent.missed, GuideManager.passLostAnswer);
engine.events.on('scene', GuideManager.allGuideSwitchScene);
onPlayerSwitch(GuideManager.forgetPlayer);
