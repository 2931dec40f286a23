import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import type { Written } from '@/core/written';
import '@/tasks/taskData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { seasonRecord } from '@/modes/pve/hub/modeRecord';
import { getRedTypesByBattleScenes } from '@/modes/sceneReds';
import { ask } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onBagData } from '@/net/loginData';
import { getOpenServerDay } from '@/net/openServer';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { chatData } from '@/social/chat/chatData';
import { openWanted } from '@/ui/screens/openScreen';

declare module '@/core/tables' {
  interface Tables {
    /** The steps that lead to the expedition, in order; each is a task. */
    knight_expedition: { id: number; task: number };
    knight_expedition_config: { id: string; value: readonly number[] };
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    knightExpeditionData: KnightExpeditionData;
  }
}

export interface KnightChat {
  chatTime: number;
  content: Written;
  userId: number;
  flag?: string | number;
  headFrame?: string | number;
}

export interface KnightExpeditionData {
  seasonId?: number;
  seasonDataMap?: Record<string, unknown>;
  /** By the time of each message. */
  chatRecordMap?: Record<string, KnightChat>;
}

export type ExpeditionStep = RowOf<'knight_expedition'>;

const FEATURE = 1111;
const DONATION = 6;
const SCREENS = 'mainScene/prefabs/knightExpedition/';
const HUB = 'knightExp';
/** What no other way leads to: the city tells of the arenas behind it, too. */
const INSIDE = [
  Red.expeditionTheme,
  Red.collectRed,
  Red.collectBuild,
  ...getRedTypesByBattleScenes([BATTLE_SCENE.PVE_TACTIC]),
];

const recount = (): void => {
  ReminderProxy.changeValue(Red.knightExp);
  ReminderProxy.changeValue(Red.knightExpById);
  ReminderProxy.changeValue(Red.knightExpInside);
};

const record = seasonRecord('knightExpeditionData', 'on_knight_expedition_change', ({ chatRecordMap = {} }) => {
  for (const time of Object.keys(chatRecordMap)) knightExpHelper.requeue(time);
});

/** The knight expedition: the tasks before it, its seasons, and what players say while they wait for it. */
@ofPlayer
export class knightExpHelper {
  /** What the barrage has yet to show. */
  private static playList: KnightChat[] = [];

  static get knightExpeditionData(): KnightExpeditionData {
    return record;
  }

  // ---- The way in

  static openKnightExp(opened?: () => void): void {
    openWanted(SCREENS + knightExpHelper.firstScreen(), 'TopFullScreen', opened);
  }

  private static firstScreen(): string {
    if (!knightExpHelper.receiveAllTask()) return 'knightExpTask';
    return knightExpHelper.needEnterWait() ? 'knightExpWait' : HUB;
  }

  /** What waits in the expedition, once the way in leads there. */
  static countInside(): number {
    return knightExpHelper.firstScreen() === HUB ? ReminderProxy.getReminderCount(INSIDE) : 0;
  }

  /** 0 before the first season. */
  static getSeasonId(): number {
    const days = getOpenServerDay(Invoke.userData.getGameId()) - setting('open_day');
    return days < 0 ? 0 : Math.floor(days / setting('knight_resetting')) + 1;
  }

  static saveEnterSeasonId(): void {
    StorageEx.set(seasonKey(), knightExpHelper.getSeasonId());
    ReminderProxy.changeValue(Red.knightExpInside);
  }

  static getSaveEnterSeasonId(): number {
    return StorageEx.getInt(seasonKey(), 0);
  }

  /** Once a season, and as long as there is none. */
  static needEnterWait(): boolean {
    const season = knightExpHelper.getSeasonId();
    return season === 0 || knightExpHelper.getSaveEnterSeasonId() !== season;
  }

  // ---- The tasks before it

  static receiveAllTask(): boolean {
    return steps().every(({ task }) => Invoke.taskData.isReceiveByTaskId(task));
  }

  /** Whether all steps before it are done. */
  static isStepOpen(id: number): boolean {
    return steps().every((step) => step.id >= id || Invoke.taskData.isReachByTaskId(step.task));
  }

  static canDonate = ({ id, task }: ExpeditionStep): boolean =>
    id === DONATION && knightExpHelper.isStepOpen(id) && !Invoke.taskData.isReachByTaskId(task);

  static getDonateItemId(): number {
    const task = steps().find(({ id }) => id === DONATION)?.task ?? 0;
    return Invoke.Config.getRowAttr('task', 'id', task, 'params')?.[0] ?? 0;
  }

  static getRedDonate(): 0 | 1 {
    const step = steps().find(({ id }) => id === DONATION);
    if (!step || Invoke.taskData.isReachByTaskId(step.task)) return 0;
    return Invoke.Bag.getPropertyCount(knightExpHelper.getDonateItemId()) > 0 ? 1 : 0;
  }

  static donate(done: (result: { rewardArr?: ItemAmount[] }) => void): void {
    ask('game.knightExpeditionHandler.donate', {}, done);
  }

  // ---- What players say

  static getChatRecordMap = (): Readonly<Record<string, KnightChat>> => record.chatRecordMap ?? {};

  static chat(data: { content: string }, done: () => void): void {
    ask('game.knightExpeditionHandler.chat', data, done);
  }

  /** The newest first. */
  static resetChatPlayList(): void {
    const all = Object.values(knightExpHelper.getChatRecordMap());
    knightExpHelper.playList = all.sort((a, b) => b.chatTime - a.chatTime);
  }

  static isEmptyChatPlayList = (): boolean => !knightExpHelper.playList.some(isHeard);

  /** Passes over whom the player has blocked. */
  static readChatInfo(): KnightChat | null {
    knightExpHelper.playList = knightExpHelper.playList.filter(isHeard);
    return knightExpHelper.playList.shift() ?? null;
  }

  /** A new message comes next; one that was deleted comes no more. */
  static requeue(time: string): void {
    const chat = knightExpHelper.getChatRecordMap()[time];
    const others = knightExpHelper.playList.filter(({ chatTime }) => `${chatTime}` !== time);
    knightExpHelper.playList = chat ? [chat, ...others] : others;
  }
}

const isHeard = ({ userId }: KnightChat): boolean => !chatData.getBlackUserIdList().includes(userId);

export const setting = (id: string): number =>
  Invoke.Config.getRowAttr('knight_expedition_config', 'id', id, 'value')?.[0] ?? 0;

export const steps = (): readonly ExpeditionStep[] => Invoke.Config.getRowInfos('knight_expedition');

const seasonKey = (): string => `knightExpEnterSeasonId_${Invoke.userData.getUserInfo().userId}`;

/** What the player can do now in the chain of tasks, up to the given step. */
function countSteps(upTo: number, isWanted: (id: number) => boolean): 0 | 1 {
  if (!UnlockManager.getInstance().isUnlockByCfgId(FEATURE)) return 0;
  for (const { id, task } of steps()) {
    if (id > upTo) return 0;
    if (isWanted(id) && id === DONATION && knightExpHelper.getRedDonate()) return 1;
    if (!Invoke.taskData.isReachByTaskId(task)) return 0;
    if (isWanted(id) && Invoke.taskData.isEnableReceiveByTaskId(task)) return 1;
  }
  return 0;
}

ReminderProxy.registerCommand(Red.knightExp, () => countSteps(Number.POSITIVE_INFINITY, () => true));
ReminderProxy.registerCommand(Red.knightExpInside, () => knightExpHelper.countInside(), INSIDE);
ReminderProxy.registerCommand(Red.knightExpById, (step: number) => countSteps(step, (id) => id === step));

// Claimed tasks are not among those that are told of.
EventManager.Event.on(EventKeyEnum.notify_updateTaskProgress, recount);
connectorHelper.on('task_data', recount);
onBagData('propMap', recount);
