import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import type { Sprite } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { UnlockManager } from '@/player/UnlockManager';
import { GUILD_UNLOCKS } from '../core/guildSettings';
import { type GuildWarTaskEntry, TaskOrder, taskEntry } from '../war/guildWarHelper';
import type { GuildWar2PairData } from './GuildMatchWar';

declare module '@/core/tables' {
  interface Tables {
    newgvgConfig: { id: string; value: unknown };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    userNewGVGData: { todayBattleCount?: number };
  }
}

interface MatchWarSettings {
  /** How often a player may fight a day. */
  battle_num_day: readonly [number];
  player_win_reward: readonly ItemAmount[];
  /** The ids of the war's tasks. */
  task_list: readonly number[];
}

/** Both sides of the player's war: the enemy's members as the guild attacks them, and its own as they are attacked. */
export interface MatchWarPairs {
  attack: GuildWar2PairData;
  defence: GuildWar2PairData;
}

/** Whatever has a banner: its colour and shape, joined by "-". */
export interface Bannered {
  guildId?: number;
  flag?: string;
  isWarFirst?: boolean;
}

const PICTURES = 'mainScene/img/guildPrefab/';

/** The rules of the war against the members of one other guild. */
export class guildWar2Helper {
  /** In milliseconds: the season's start and end, what is left of a running fighting period, the wait for the next. */
  static getSeasonTime(): Record<
    'seasonStartTimestamp' | 'seasonEndTimestamp' | 'battlingTime' | 'nextStatTime',
    number
  > {
    const ranges = Invoke.guildData.getGuildWar2Data()?.timeRangeArr ?? [];
    const now = Invoke.userData.getServerTime();
    const running = ranges.find(([start, end]) => start <= now && now < end);
    return {
      seasonStartTimestamp: ranges[0]?.[0] ?? 0,
      seasonEndTimestamp: ranges.at(-1)?.[1] ?? 0,
      battlingTime: running ? running[1] - now : 0,
      nextStatTime: running ? 0 : guildWar2Helper.getNextSeasonTime(),
    };
  }

  /** The time until the next fighting period. */
  static getNextSeasonTime(): number {
    const now = Invoke.userData.getServerTime();
    const next = Invoke.guildData.getGuildWar2Data()?.timeRangeArr?.find(([start]) => start > now);
    return next ? next[0] - now : 0;
  }

  static getRobotConfigData<K extends keyof MatchWarSettings>(id: K): MatchWarSettings[K] {
    return (Invoke.Config.getRowAttr('newgvgConfig', 'id', id, 'value') ?? []) as MatchWarSettings[K];
  }

  /** Null while the guild has no enemy. */
  static getPairs(): MatchWarPairs | null {
    const { matchDataMap = {}, pvpDataMap = {} } = Invoke.guildData.getGuildWar2Data() ?? {};
    const own = Invoke.guildData.getData()?.guildId ?? 0;
    const enemy = matchDataMap[own];
    const [attack, defence] = [pvpDataMap[`${own}_${enemy}`], pvpDataMap[`${enemy}_${own}`]];
    return attack && defence ? { attack, defence } : null;
  }

  /** Whether the player can enter the war. */
  static isOpen(): boolean {
    const { seasonStartTimestamp, seasonEndTimestamp } = guildWar2Helper.getSeasonTime();
    const now = Invoke.userData.getServerTime();
    return guildWar2Helper.getPairs() !== null && seasonStartTimestamp <= now && now <= seasonEndTimestamp;
  }

  /** The battles that the player has left today, of how many. */
  static getChallenges(): [left: number, limit: number] {
    const [limit = 0] = guildWar2Helper.getRobotConfigData('battle_num_day');
    const done = Invoke.userData.getUserInfo().userNewGVGData?.todayBattleCount ?? 0;
    const isWaiting = guildWar2Helper.getSeasonTime().nextStatTime > 0;
    return [isWaiting ? 0 : Math.max(0, limit - done), limit];
  }

  static getTaskData(): { arr: GuildWarTaskEntry[] } {
    const tasks = guildWar2Helper.getRobotConfigData('task_list').map(taskEntry);
    return { arr: tasks.sort((a, b) => a.order - b.order || a.taskId - b.taskId) };
  }

  /** A task's reward waits where the player can get it. */
  static getWar2TaskCountRed(): boolean {
    return (
      guildWar2Helper.isOpen() && guildWar2Helper.getTaskData().arr.some(({ order }) => order === TaskOrder.claimable)
    );
  }

  /** There is somebody to fight now. */
  static getWar2ChallengeRed(): boolean {
    const isFighting = guildWar2Helper.getSeasonTime().battlingTime > 0;
    return isFighting && guildWar2Helper.getPairs() !== null && guildWar2Helper.getChallenges()[0] > 0;
  }

  /** Whether the player's guild has won the last war, and has a banner with gold for it. */
  static getWarFirst(): boolean {
    return Boolean(Invoke.guildData.getData()?.isWarFirst);
  }

  /** Draws the banner of the player's own guild. */
  static setWarFirstFlag({ flag }: Bannered, back: Sprite, shape: Sprite): void {
    draw(flag, guildWar2Helper.getWarFirst(), back, shape);
  }

  /** Draws the banner of another guild. */
  static setWarFirstFlag2({ flag, isWarFirst = false }: Bannered, back: Sprite, shape: Sprite): void {
    draw(flag, isWarFirst, back, shape);
  }
}

/** The numbers of a banner's colour and shape; those that it lacks are the first. */
export const bannerNumbers = (flag = ''): [colour: number, shape: number] => {
  const [colour, shape] = flag.split('-').map(Number);
  return [colour || 1, shape || 1];
};

function draw(flag: string | undefined, isGolden: boolean, back: Sprite, shape: Sprite): void {
  const [colour, emblem] = bannerNumbers(flag);
  const plain = `${PICTURES}flagBg${colour}`;
  // Not every colour has one with gold.
  Invoke.Loader.loadSpriteFrameOr(isGolden ? `${plain}${colour}` : plain, plain, back);
  Invoke.Loader.loadSpriteFrame(`${PICTURES}flag${emblem}`, shape);
}

/** The hall doesn't lead there before it is unlocked. */
const whenOpen = (test: () => boolean) => (): number => {
  const isIn = Boolean(Invoke.userData.getUserInfo().guildId);
  return Number(isIn && UnlockManager.getInstance().isUnlockByCfgId(GUILD_UNLOCKS.match) && test());
};
ReminderProxy.registerCommand(Red.GuildNewWarReward, whenOpen(guildWar2Helper.getWar2TaskCountRed));
ReminderProxy.registerCommand(Red.GuildNewWarChallenge, whenOpen(guildWar2Helper.getWar2ChallengeRed));
recountWith('userNewGVGData', Red.GuildNewWarChallenge);
const followTimes = recountWhenDue(
  null,
  () => (Invoke.guildData.getGuildWar2Data()?.timeRangeArr ?? []).flat(),
  Red.GuildNewWarChallenge,
  Red.GuildNewWarReward,
);
for (const event of [Event.GUILD_NEW_WAR_NEW, Event.GUILD_NEW_WAR_CLOSE]) EventManager.Event.on(event, followTimes);
EventManager.Event.on(Event.notify_updateTaskProgress, () => ReminderProxy.changeValue(Red.GuildNewWarReward));
