import { sum } from 'es-toolkit';
import { HOUR } from '@/core/TimeTool';
import '@/units/data/monsterRow';
import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { buffRow } from '@/battle/battleTables';
import { leaderOf } from '@/battle/ui/effects/monsterSigns';
import { showOverBattles } from '@/battle/ui/hud/modeWidgets';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { askOr } from '@/net/ask';
import { onUserData } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/screens/openScreen';
import { seasonRecord, userRecord } from '../hub/modeRecord';

declare module '@/core/tables' {
  interface Tables {
    fantasyBattleBoss: FantasyBossRow;
    fantasyBattleStar: { star_num: number; reward: readonly ItemAmount[] };
    fantasyBattleConfig: { id: 'help_num' | 'share_hp'; value: readonly number[] };
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    fantasyBattleData: FantasyPublicData;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    fantasyBattleData: FantasyUserData;
  }
}

/** A boss at one of its star levels. */
interface FantasyBossRow {
  /** Of table `monster`. */
  bossid: number;
  star: number;
  /** What it always can, and what it may be able to do besides: ids of `skillBuff`. */
  ability: number;
  random_ability: readonly number[];
  /** The enemies, a group of table `npc`. */
  npc_group: number;
  /** How many hours it stays. */
  stay: number;
  reward: readonly ItemAmount[];
  help_reward: readonly ItemAmount[];
}

/** A boss and the player whom it haunts. */
export interface FantasyHelpEntry {
  userId: number;
  nickname: Written;
  bossId: number;
  bossStar: number;
  /** When it came. */
  bossFlushTime: number;
  randomAbility: readonly number[];
  /** 0 once it is beaten; the next one comes when its time is over. */
  hpPercent: number;
  /** The guild was asked for help. */
  bHelp: boolean;
}

/** What others change, too: the bosses of the player and the guild, by whom they haunt. */
export interface FantasyPublicData {
  bossMap?: Record<string, FantasyHelpEntry>;
}

interface FantasyUserData {
  dayHelpNum?: number;
  /** By star total: set once the reward was received. */
  starRewardMap?: Record<string, unknown>;
  /** The stars reached, by boss. */
  killBossStarMap?: Record<string, number>;
  /** Whose boss the player has fought last. */
  fightUserId?: number;
}

export const FOLDER = 'mainScene/prefabs/pveFantasy/';
/** The mode's own among all tasks, by their `sys_type`. */
const TASKS = 23;
const SCREEN = `${FOLDER}pveFantasy`;
const ROUTES = 'game.fantasyBattleHandler.';
const SCENE = BATTLE_SCENE.PVE_FANTASY;
/** The feature behind whose card of the hub the mode stands. */
export const WORLD_ADVENTURE = 251;

const own = userRecord('fantasyBattleData', (delta) => {
  if ('dayHelpNum' in delta) ReminderProxy.changeValue(Red.pveFantasyStarHelp);
  if ('starRewardMap' in delta || 'killBossStarMap' in delta) ReminderProxy.changeValue(Red.pveFantasyStarReward);
});

// Only a guild has anybody to help.
onUserData('guildId', () => ReminderProxy.changeValue(Red.pveFantasyStarHelp));

const shared = seasonRecord('fantasyBattleData', 'on_fantasy_battle_change', () => {
  ReminderProxy.changeValue(Red.pveFantasyStarHelp);
  Invoke.Event.emit(Event.pveFantasyPublicChange);
});

Invoke.Event.on(Event.notify_updateTaskProgress, (ids) => {
  if (ids.some((id) => Invoke.Config.getRowAttr('task', 'id', id, 'sys_type') === TASKS)) {
    ReminderProxy.changeValue(Red.pveFantasyStarTask);
  }
});

/** Bosses that come to each player for some hours, stronger every time. The members of a guild help each other. */
export class pveFantasyHelper {
  // ---- The bosses

  static getCurBoss = (): FantasyHelpEntry | undefined => shared.bossMap?.[selfId()];

  /** The milliseconds until it leaves; 0 or less when it is gone. */
  static getBossLeaveTime(bossId: number, bossStar: number, flushTime: number): number {
    return flushTime + (rowOf(bossId, bossStar)?.stay ?? 0) * HOUR - Invoke.userData.getServerTime();
  }

  static getBossMaxStar = (bossId: number): number => Math.max(0, ...starsOf(bossId));

  static getBossBuffId1 = (bossId: number, bossStar: number): number => rowOf(bossId, bossStar)?.ability ?? 0;

  static getBossRandomBuffIds = (bossId: number, bossStar: number): readonly number[] =>
    rowOf(bossId, bossStar)?.random_ability ?? [];

  static getBossBuffId2(bossId: number, bossStar: number, randomAbility: number | undefined): number {
    const possible = pveFantasyHelper.getBossRandomBuffIds(bossId, bossStar);
    return possible.find((id) => id === randomAbility) ?? possible[0] ?? 0;
  }

  static getBuffDesc = (buffId: number): string => buffRow(buffId)?.getValFromColName('desc') ?? '';

  static getCurBossNpcGroup = (bossId: number, bossStar: number): number => rowOf(bossId, bossStar)?.npc_group ?? 0;

  /** Of the monster that leads the group. */
  static getBossLevel(bossId: number, bossStar: number): number {
    const leader = leaderOf(pveFantasyHelper.getCurBossNpcGroup(bossId, bossStar));
    return Invoke.Config.getRowAttr('monster', 'bid', leader, 'lv') ?? 1;
  }

  static getCurBossReward = (bossId: number, bossStar: number): readonly ItemAmount[] =>
    rowOf(bossId, bossStar)?.reward ?? [];

  static getCurBossHelpReward = (bossId: number, bossStar: number): readonly ItemAmount[] =>
    rowOf(bossId, bossStar)?.help_reward ?? [];

  /** What the last battle has left of the boss that was fought there. */
  static getCurBossLastHpPercent = (): number => shared.bossMap?.[own.fightUserId ?? selfId()]?.hpPercent ?? 0;

  /** Once a boss has no more hit points than this, the guild can be asked for help. */
  static getPercentageShare = (): number => setting('share_hp');

  // ---- Stars

  static getOwnStarCount = (): number => sum(Object.values(own.killBossStarMap ?? {}));
  static getOwnStarCountByBossId = (bossId: number): number => own.killBossStarMap?.[bossId] ?? 0;

  /** The next star total with a reward, at the end the last one. */
  static getCurStarRewardInfo(): { star_num: number; reward: readonly ItemAmount[] } | undefined {
    const steps = Invoke.Config.getRowInfos('fantasyBattleStar');
    return steps.find(({ star_num }) => star_num > pveFantasyHelper.getOwnStarCount()) ?? steps.at(-1);
  }

  static isReceiveStarReward = (star: number): boolean => Boolean(own.starRewardMap?.[star]);

  // ---- Help

  static getTodayHelpTimes = (): number => own.dayHelpNum ?? 0;
  static getTodayHelpTotal = (): number => setting('help_num');

  /** The bosses against which the guild was asked for help, the player's own among them. */
  static getGuildHelpMap(): Record<string, FantasyHelpEntry> {
    if (!Invoke.userData.getUserInfo().guildId) return {};
    const bosses = Object.entries(shared.bossMap ?? {});
    return Object.fromEntries(bosses.filter(([, { bHelp, hpPercent }]) => bHelp && hpPercent > 0));
  }

  // ---- Battles

  /** Opens the line-up against a boss. */
  static goEmbattle({ userId: helpUserId, bossId, bossStar, randomAbility }: FantasyHelpEntry): void {
    const buffId2 = pveFantasyHelper.getBossBuffId2(bossId, bossStar, randomAbility[0]);
    CurEmbattleMgr.goEmbattle({
      battleScene: SCENE,
      battleMode: BATTLE_MODE.ATTACK,
      fantasyInfo: { helpUserId, bossId, bossStar, buffId2 },
      npcGroup: pveFantasyHelper.getCurBossNpcGroup(bossId, bossStar),
    });
  }

  // ---- Requests

  /** Has the server bring the boss that is due. */
  static enter(done: () => void): void {
    askOr(`${ROUTES}enter`, {}, done);
  }

  static askHelp(done: () => void): void {
    askOr(`${ROUTES}askHelp`, {}, done);
  }

  static receiveStarReward(
    request: { star: number },
    done: (reply: RouteResponse<{ rewardArr?: ItemAmount[] }>) => void,
  ): void {
    askOr(`${ROUTES}receiveStarReward`, request, done);
  }

  // ---- Red dots

  static registerReminder(): void {
    const counts = {
      [Red.pveFantasyStarHelp]: isHelpWanted,
      [Red.pveFantasyStarTask]: () => taskIds().some((id) => Invoke.taskData.isEnableReceiveByTaskId(id)),
      [Red.pveFantasyStarReward]: () =>
        Invoke.Config.getRowInfos('fantasyBattleStar').some(
          ({ star_num }) =>
            star_num <= pveFantasyHelper.getOwnStarCount() && !pveFantasyHelper.isReceiveStarReward(star_num),
        ),
    };
    for (const [red, isDue] of Object.entries(counts)) {
      ReminderProxy.registerCommand(Number(red), () =>
        UnlockManager.getInstance().isUnlockByCfgId(WORLD_ADVENTURE) && isDue() ? 1 : 0,
      );
    }
  }
}

const selfId = (): number => Invoke.userData.getUserInfo().userId ?? 0;

const rowOf = (bossId: number, star: number): FantasyBossRow | undefined =>
  Invoke.Config.getRow('fantasyBattleBoss', {
    key: 'bossid',
    value: bossId,
    key2: 'star',
    value2: star,
    isAllowRowNull: true,
  })?.getInfo();

const starsOf = (bossId: number): number[] =>
  Invoke.Config.getRowInfos('fantasyBattleBoss', 'bossid', bossId).map(({ star }) => star);

const setting = (id: 'help_num' | 'share_hp'): number =>
  Invoke.Config.getRowAttr('fantasyBattleConfig', 'id', id, 'value')?.[0] ?? 0;

/** The tasks of the mode in their order. */
export const taskIds = (): number[] => Invoke.Config.getRowInfos('task', 'sys_type', TASKS).map(({ id }) => id);

function isHelpWanted(): boolean {
  const { getTodayHelpTimes, getTodayHelpTotal, getGuildHelpMap, getBossLeaveTime } = pveFantasyHelper;
  if (getTodayHelpTimes() >= getTodayHelpTotal()) return false;
  return Object.entries(getGuildHelpMap()).some(
    ([userId, { bossId, bossStar, bossFlushTime }]) =>
      userId !== String(selfId()) && getBossLeaveTime(bossId, bossStar, bossFlushTime) > 0,
  );
}

pveFantasyHelper.registerReminder();

battleModes[SCENE] = {
  start({ fantasyInfo }: CurEmbattleParam, failed) {
    askOr(`${ROUTES}challenge`, { helpUserId: fantasyInfo?.helpUserId ?? selfId() }, undefined, failed);
  },
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    askOr<Settlement>(`${ROUTES}endChallenge`, { uuid, mapId }, ({ result }) => settled(result ?? {}), failed);
  },
  back(_place, _settlement, done) {
    openWanted(SCREEN, 'TopFullScreen', done);
  },
};

showOverBattles([SCENE], { path: `${FOLDER}pveFantasyBattleBuff` });
