import type { ItemAmount } from '@/bag/ItemAmount';
import { BattleSceneEndMgr } from '@/battle/BattleSceneEndMgr';
import { EventKeyEnum, eventOf } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer } from '@/net/loginData';
import { onLogin } from '@/net/loginSteps';
import { NO_REPLY, type RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { PopupManager } from '@/ui/screens/PopupManager';
import { eventIn, MainLineManager } from './MainLineManager';
import { eventOfId } from './MainLineRules';
import { type RandomEvents, recordKey, type ThreadData, type Torture } from './mainLineData';
import { registerMainLineReds } from './mainLineReds';
import { PLACEHOLDER_EVENT, type Slot } from './mainLineTables';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.MAINLINERECALLTREE]: [what: 'updateChapterPass'];
    [EventKeyEnum.NEW_WORLD_TITLE]: [chapter: number];
  }
}

/** An event of the present stage that the player has done. */
export interface FinishedEvent {
  /** Its slot from 1 to 3, or the placeholder event. */
  id: number;
  /** The stage if it is a branch, else 0. */
  branch?: number;
  /** Set in a chapter that is played again. */
  back?: boolean;
  /** Of the battle that was fought for it. */
  mapId?: string;
  /** 1 for the placeholder event, which is jumped over. */
  jump?: 1;
}

interface FinishReply {
  /** The stage that the player has come to. */
  threadId: number;
  winTeam: number;
  campMap?: Record<number, number>;
  waveValue?: number;
  randomEvent?: RandomEvents;
  rewards?: ItemAmount[];
  levelUpRewards?: ItemAmount[];
  unknownId?: number;
}

type Stage = [chapter: number, lev: number];

/** What finishing an event has brought. */
export interface FinishEventInfo {
  bWin: boolean;
  /** The player has come to another stage, or to the end of the main line. */
  bFinishEvent: boolean;
  /** That stage lies in another chapter. */
  chapterNext: boolean;
  /** There is nothing behind the present stage. */
  chapterNextMax: boolean;
  /** Where the event belongs. */
  oThreadId: number;
  oThreadPro: Stage;
  event_id: number;
  event_type: number;
  rewards?: ItemAmount[];
  levelUpRewards?: ItemAmount[];
  unknownId?: number;
  /** The player's before the event. */
  oldLevel: number;
  oldExp: number;
}

type Reply<T = object> = RouteResponse<T>;
type Callback<T = object> = (reply: Reply<T>) => void;

export const CHAPTER_MAP = 'mainScene/prefabs/mainLinePrefab/mainLinePrefab';
const RECALL_TREE = 'mainScene/prefabs/mainLinePrefab/mainLineRecallTreePrefab';
const LINE_UP = 'embattle';
/** The server is still busy with the last event. */
const BUSY = 2206;

/** Calls back after a success; the player has been told of everything else. */
function send<T extends object>(
  name: string,
  data: object,
  callback: (reply: Reply<T>, result: T) => void,
  failed?: (reply: Reply<T>) => void,
): void {
  askOr<T>(`game.threadHandler.${name}`, data, (reply) => callback(reply, reply.result ?? ({} as T)), failed);
}

/** A request whose screen knows what it sends and gets. */
const passOn =
  (name: string) =>
  <T extends object>(data: object, callback?: Callback<T>): void =>
    send<T>(name, data, (reply) => callback?.(reply));

/** The requests of the main line, and what its screens tell each other. */
@ofPlayer
export class mainLineHelper {
  private static progress = false;
  private static shop = false;
  private static action = false;
  private static branch = false;

  /** While an event is being started, no pop-up of the queue comes in between. */
  static isProgress = (): boolean => mainLineHelper.progress;
  static setProgress(isStarting: boolean): void {
    mainLineHelper.progress = isStarting;
  }

  /** Silences the shop's red dot. */
  static getShop = (): boolean => mainLineHelper.shop;
  static setShop(isSilent: boolean): void {
    mainLineHelper.shop = isSilent;
  }

  /** The list of events lies over the map, which then keeps new branches for later. */
  static getAction = (): boolean => mainLineHelper.action;
  static setAction(isListOpen: boolean): void {
    mainLineHelper.action = isListOpen;
  }

  static getBranch = (): boolean => mainLineHelper.branch;
  static setBranch(branch: boolean): void {
    mainLineHelper.branch = branch;
  }

  /** The next event may start. */
  static release(): void {
    Invoke.mainLineData.setStartWayAllowState(true);
    mainLineHelper.setProgress(false);
  }

  // ---- Finishing an event

  static finishEvent(
    event: FinishedEvent,
    callback: (info: FinishEventInfo, reply: Reply) => void,
    target?: unknown,
    onFail?: (reply: Reply) => void,
  ): void {
    if (!Invoke.mainLineData.getThreadId()) {
      // What the event leads to can't be told without the state before it.
      const finish = () => mainLineHelper.finishEvent(event, callback, target, onFail);
      mainLineHelper.fetchState(finish, (reply) => {
        mainLineHelper.release();
        onFail?.call(target, reply);
      });
      return;
    }
    if (event.back) Invoke.mainLineData.setBackChapterState(true);
    const back = Invoke.mainLineData.getBackChapterState();
    const data = back ? { ...event, back } : event;
    const before = situation(event);
    const known = stages();
    logger.log('mainLineHelper', 'oldExp:', before.oldExp, 'oldLevel:', before.oldLevel);
    const route = `game.threadHandler.${event.jump ? 'jump' : 'finishEvent'}`;
    connectorHelper.request<FinishReply>(route, data, (reply) => {
      mainLineHelper.release();
      if (reply.code === BUSY) return;
      if (reply.code !== 200 || !reply.result) {
        if (reply.code === NO_REPLY) catchUp(known, event, before.stage);
        else giveUp();
        onFail?.call(target, reply);
        return;
      }
      const info = settle(event, before, reply.result);
      callback.call(target, info, reply);
      for (const red of [Red.PRINCIPALBACKCHAPTER, Red.MAINLINECHAPTEREVENTS, Red.PRINCIPALBACKCHAPTERSPACETIME]) {
        ReminderProxy.changeValue(red);
      }
      if (back && !Invoke.Loader.isOpenPrefab(CHAPTER_MAP)) {
        EventManager.Event.emit(EventKeyEnum.MAINLINERECALLTREE, 'updateChapterPass');
      }
    });
  }

  /** Whether the present stage has been won: then there is nothing behind it. */
  static getMainLineChapterMaxInfos(): boolean {
    const { threadId, backRecodeMap = {} } = Invoke.mainLineData.getMainLineInfo();
    const lastBack = Object.keys(backRecodeMap).at(-1);
    const isElsewhere = lastBack !== undefined && lastBack.split('-')[0] !== String(threadId);
    return Invoke.mainLineData.isAtEnd() && !(isElsewhere && Invoke.mainLineData.getBackChapterState());
  }

  // ---- Other requests

  static getList(callback: (model: ThreadData) => void, target?: unknown, failed?: Callback): void {
    send<{ model: ThreadData }>('getList', {}, (_, { model }) => callback.call(target, model), failed);
  }

  /** Takes over how far the player is for the server. */
  static fetchState(done?: () => void, failed?: Callback): void {
    const take = (model: ThreadData) => {
      Invoke.mainLineData.setMainLineInfo(model);
      done?.();
    };
    mainLineHelper.getList(take, undefined, failed);
  }

  /** Answers in an inquiry. */
  static eventGatherHandle(data: object, callback: (reply: Reply, torture?: Torture) => void): void {
    const back = Invoke.mainLineData.getBackChapterState() && { back: true };
    send<{ torture?: Torture }>('tortureEvent', { ...data, ...back }, (reply, { torture }) => callback(reply, torture));
  }

  /** Begins a chapter once more. */
  static threadBack(data: object, callback?: Callback): void {
    send<ThreadData>('backChapter', data, (reply, result) => {
      const [backChapterId] = MainLineManager.getInstance().GetChapterLev(result.backThreadId);
      Invoke.mainLineData.setMainLineInfo({ ...result, backChapterId });
      callback?.(reply);
    });
  }

  static buyItem(data: object, callback: (reply: Reply, rewards?: ItemAmount[]) => void): void {
    send<{ rewards?: ItemAmount[] }>('buyItem', data, (reply, { rewards }) => callback(reply, rewards));
  }

  static addCamp(data: { id: number }, callback?: Callback): void {
    send<{ campMap: Record<number, number> }>('addCamp', data, (reply, { campMap }) => {
      Invoke.mainLineData.setMainLineInfo({ campMap: { [data.id]: campMap[data.id] ?? 0 } });
      callback?.(reply);
    });
  }

  static addWave(data: object, callback?: Callback): void {
    send<{ waveValue: number }>('addWave', data, (reply, { waveValue }) => {
      Invoke.mainLineData.setMainLineInfo({ waveValue });
      callback?.(reply);
      ReminderProxy.changeValue(Red.PRINCIPALBACKCHAPTERSPACETIME);
    });
  }

  static backSweep(data: object, callback?: Callback): void {
    send('backSweep', data, (reply) => {
      callback?.(reply);
      ReminderProxy.changeValue(Red.MAINLINEBACKCOUNT);
    });
  }

  /** Calls back whatever the reply. */
  static getRandomEvent(data: object, callback: Callback): void {
    connectorHelper.request('game.threadHandler.getRandomEvent', data, callback);
  }

  static readonly finishDecipher = passOn('finishDecipher');
  static readonly finishGame = passOn('finishGame');
  static readonly getFeignRateIsWin = passOn('getFeignRateIsWin');
  static readonly choiceFeign = passOn('choiceFeign');
  static readonly give = passOn('give');
  static readonly repair = passOn('repair');
  static readonly bribery = passOn('bribery');

  static registerReminder(): void {
    registerMainLineReds(mainLineHelper.getShop);
  }
}

/** How things stand when an event is reported: the server may push the new state before its reply. */
function situation({ id, branch }: FinishedEvent) {
  const { level: oldLevel = 0, levelExp: oldExp = 0 } = Invoke.userData.getUserInfo();
  const { threadId = 0, backThreadId = 0, randomEvent, backRandomEvent } = Invoke.mainLineData.getMainLineInfo();
  const back = Invoke.mainLineData.getBackChapterState();
  const oThreadId = back ? backThreadId : threadId;
  const random = { ...(back ? backRandomEvent : randomEvent) };
  // What is done on a side road leaves the present stage as it was.
  const stage = branch || oThreadId;
  return { oldLevel, oldExp, back, oThreadId, stage, random, event_id: random[id] || eventOfSlot(stage, id) };
}

function eventOfSlot(threadId: number, id: number): number {
  if (id === PLACEHOLDER_EVENT) return id;
  const stage = Invoke.Config.getRowInfo('principal_chapter', 'id', threadId, true);
  return stage ? eventIn(stage, id as Slot) : 0;
}

/** Takes over what the server has made of the event. */
function settle(event: FinishedEvent, before: ReturnType<typeof situation>, reply: FinishReply): FinishEventInfo {
  const { back, oThreadId, stage, random, event_id, oldLevel, oldExp } = before;
  const { threadId, winTeam, rewards, levelUpRewards, unknownId } = reply;
  const { mainLineData } = Invoke;
  const rules = MainLineManager.getInstance();
  const [oThreadPro, threadPro] = [rules.GetChapterLev(oThreadId), rules.GetChapterLev(threadId)];
  const bWin = winTeam === 1;
  const isMoving = threadId !== oThreadId;

  if (bWin) mainLineData.setTorture({});
  const info = mainLineData.getMainLineInfo();
  // Replacements belong to a stage: those of the old one must not turn up on the new one.
  if (isMoving) info[back ? 'backRandomEvent' : 'randomEvent'] = {};
  const branchChange = branches(event, oThreadId, winTeam);
  const record = { [recordKey(stage, event.id)]: [event_id, winTeam] as const };
  const { waveValue = info.waveValue, randomEvent = {} } = reply;
  const place = back
    ? { backThreadId: threadId, backThreadPro: threadPro, backRecodeMap: record, backRandomEvent: randomEvent }
    : { threadId, threadPro, randomEvent };
  mainLineData.setMainLineInfo({
    ...place,
    recodeMap: record,
    ...(waveValue !== undefined && { waveValue }),
    // An empty map would take away what is there.
    ...(Object.keys(reply.campMap ?? {}).length > 0 && { campMap: reply.campMap }),
    ...(random[event.id] && { randomEventExt: { [oThreadId]: random } }),
    branchMap: { ...info.branchMap, ...branchChange },
  });
  if (event.branch && branchChange[event.branch]) {
    EventManager.Event.emit(EventKeyEnum.NEW_WORLD_TITLE, rules.GetChapterLev(event.branch)[0]);
  }
  EventManager.Event.emit(EventKeyEnum.progress_principal_line_level);

  const chapterNextMax = mainLineHelper.getMainLineChapterMaxInfos();
  return {
    bWin,
    bFinishEvent: isMoving || chapterNextMax,
    chapterNext: !back && oThreadPro[0] !== threadPro[0],
    chapterNextMax,
    oThreadId,
    oThreadPro,
    event_id,
    event_type: eventOfId(event_id)?.event_type ?? 0,
    rewards,
    levelUpRewards,
    unknownId,
    oldLevel,
    oldExp,
  };
}

/** The branch that the event has opened, or the open one that it has won; a lost one can be tried again. */
function branches({ branch = 0 }: FinishedEvent, threadId: number, winTeam: number): Record<number, number> {
  const { branchMap = {} } = Invoke.mainLineData.getMainLineInfo();
  if (branch) return branchMap[branch] === 0 && winTeam === 1 ? { [branch]: winTeam } : {};
  const opened = Invoke.Config.getRowAttr('principal_chapter', 'id', threadId, 'branch', true, true);
  return opened && !branchMap[opened] ? { [opened]: 0 } : {};
}

/** The state is in doubt until the server has told it again. */
function giveUp(): void {
  closeMaps();
  Invoke.mainLineData.setMainLineInfo({});
  mainLineHelper.fetchState();
}

/** The event may be finished or not: the map stays if nothing has changed since what was `known`. */
function catchUp(known: string, { id, mapId }: FinishedEvent, stage: number): void {
  mainLineHelper.fetchState(() => {
    if (known === stages()) return;
    closeMaps();
    EventManager.Event.emit(EventKeyEnum.progress_principal_line_level);
    const rules = MainLineManager.getInstance();
    const [event_id = 0, winTeam] = rules.isChkFinishLayer(...rules.GetChapterLev(stage), id) ?? [];
    if (!mapId || winTeam !== 1) return;
    // No result will show, but its story is told, and tutorials go on.
    BattleSceneEndMgr.closeEndWinToPrincipalLine({ event_id });
    BattleSceneEndMgr.announceWin(mapId);
  });
}

function stages(): string {
  const { threadId, backThreadId, recodeMap, backRecodeMap } = Invoke.mainLineData.getMainLineInfo();
  return JSON.stringify([threadId, backThreadId, recodeMap, backRecodeMap]);
}

function closeMaps(): void {
  const { Loader } = Invoke;
  for (const screen of [CHAPTER_MAP, RECALL_TREE]) Loader.closeWithDialogs(Loader.findPrefabNode(screen));
}

mainLineHelper.registerReminder();
PopupManager.getInstance().holdWhile(mainLineHelper.isProgress);
// Whoever leaves the line-up without a battle may start the event again.
EventManager.Event.on(eventOf.closeUI(LINE_UP), mainLineHelper.release);

onLogin('MAINLINE', 3, (done) => mainLineHelper.fetchState(done, done));
