import type { ItemAmount } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { ask, askOr } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onUserData } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { askToOpen } from '@/ui/askToOpen';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import { seasonRecord, userRecord } from '../hub/modeRecord';
import type { AbyssFloorEntry, AbyssTheme } from './abyssTables';

declare module '@/net/loginData' {
  interface LoginData {
    abyssBattleData: AbyssBattleData;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    abyssBattleData: OwnAbyssData;
  }
}

interface AbyssPlayer {
  userId: number;
  nickname: Written;
  /** The head. */
  flag: number | string;
  gender?: number | string;
  level: number;
}

/** Somebody who wants to join, or could be asked to. */
export interface AbyssCandidate extends AbyssPlayer {
  combat: number;
  bust?: number;
  gameId: number;
  bRobot?: boolean;
}

export interface AbyssTeamMember extends AbyssPlayer {
  bRobot?: boolean;
  bReady: 0 | 1;
  /** The battle costs this member one of the day's rewards, and brings it. */
  bUseRewardCount?: boolean;
  battleDataArr: readonly { combat: number; heroDataArr: readonly ({ heroId?: number } | null)[] }[];
}

/** A team that fights its way into the abyss. */
export interface AbyssTeam {
  teamIncId: number;
  difficulty: number;
  leaderUserId: number;
  /** Who fights, in their order. */
  battleUserIdArr: readonly number[];
  userMap: Readonly<Record<number, AbyssTeamMember>>;
  remark: Written;
  /** Not 0 if the leader has to agree before somebody joins. */
  joinType: number;
  /** When its battle begins by itself; 0 until the leader starts it. */
  autoBattleTime: number;
}

export interface AbyssBattleData {
  teamMap?: Record<number, AbyssTeam>;
  /** Who wants to join, by the leaders of the teams. */
  applyUserMap?: Record<number, Record<number, AbyssCandidate>>;
  /** The teams that have invited somebody. */
  beInvitedMap?: Record<number, Record<number, number>>;
  /** How many of the day's rewards were used up. */
  userRewardCountMap?: Record<number, number>;
  themeId?: number;
}

/** How far the player has come. */
interface OwnAbyssData {
  /** The hardest floor that is open. */
  difficulty?: number;
  /** The one that opens with the next day. */
  nextDifficulty?: number;
  /** The team whose leader has let the player in. */
  agreeApplyTeamId?: number;
  /** Cards that wait to be turned. */
  cardNum?: number;
}

/** What a battle has left. */
export interface AbyssFlipCard {
  battleIncId: string;
  /** 1 for "B" to 5 for "SSS". */
  scoreLevel: number;
  userReardArr: readonly ItemAmount[];
  bReceive: boolean;
}

/** What happened to a team: somebody came, left or was put out, or it fought. */
export interface AbyssTeamLogEntry {
  type: 1 | 2 | 3 | 4;
  nickname?: Written;
  difficulty?: number;
  bWin?: boolean;
  battleUuid?: string;
  timeStamp: number;
}

export const SEATS = 3;
/** The feature, in table `system_open`. */
export const ABYSS = 246;
const FOLDER = 'mainScene/prefabs/pveAbyss/';
const MODE = `${FOLDER}pveAbyssPrefab`;
const HALL = `${FOLDER}pveAbyssInvitePrefab`;
const REDS = [Red.pveAbyssJoin, Red.pveAbyssBeInBvitedMap, Red.pveAbyssRewardCount, Red.pveAbyssFlipRewardCount];

const changeReds = (): void => REDS.forEach((red) => void ReminderProxy.changeValue(red));

const record = seasonRecord('abyssBattleData', 'on_abyss_battle_change', ({ applyUserMap }) => {
  pveAbyssHelper.watchTeam();
  changeReds();
  if (applyUserMap) Invoke.Event.emit(Event.ABYSS_REFRESH_APPLY);
  Invoke.Event.emit(Event.ABYSS_NEW_TEAM_REFRESH);
});
const own = userRecord('abyssBattleData', changeReds);
onUserData('abyssBattleData', (told, isChange) => {
  const { agreeApplyTeamId = 0 } = told;
  if (isChange && agreeApplyTeamId > 0) pveAbyssHelper.setAgreeApplyTeamId(agreeApplyTeamId);
});

/** Asks for something and gives the reply to whoever waits for a success. */
const request =
  <Data extends object, Result = unknown>(operation: string) =>
  (data: Data, done?: (result: Result) => void): void =>
    ask<Result>(`game.abyssHandler.${operation}`, data, done);

type Nothing = Record<string, never>;
type Left = (reply: RouteResponse) => void;

/** Leaving tells also of a failure, after which the player is still there. */
const leave =
  (operation: string) =>
  (data: Nothing, answered: Left): void =>
    askOr(`game.abyssHandler.${operation}`, data, answered, answered);

/** The abyss, where players of several servers fight together. */
@ofPlayer
export class pveAbyssHelper {
  private static isExit = false;
  private static isInTeam = false;

  static getAbyssBattleData = (): AbyssBattleData => record;

  // ---- The player and the team

  /** The team in which the player fights; a robot with the player's units doesn't count. */
  static getOwnTeam(): AbyssTeam | undefined {
    const userId = selfId();
    return teams().find((team) => team.battleUserIdArr.includes(userId) && !team.userMap[userId]?.bRobot);
  }

  /** Somebody's leader has let the player in. */
  static setAgreeApplyTeamId(teamIncId: number): void {
    if (pveAbyssHelper.getOwnTeam()?.teamIncId !== teamIncId) return;
    TooltipText.i18nShow('7_abyss49');
    Invoke.Event.emit(Event.ABYSS_NEW_TEAM);
  }

  /** While the player is leaving, the team's end is no news. */
  static setisExit(isExit: boolean): void {
    pveAbyssHelper.isExit = isExit;
  }

  /** Tells players whose team others have ended; without a free seat nobody is invited any more. */
  static watchTeam(): void {
    const wasInTeam = pveAbyssHelper.isInTeam;
    const team = pveAbyssHelper.getOwnTeam();
    pveAbyssHelper.isInTeam = team !== undefined;
    if (!team || team.battleUserIdArr.length >= SEATS) Invoke.Event.emit(Event.ABYSS_CLOSE_INVITE);
    if (wasInTeam && !pveAbyssHelper.isInTeam && !pveAbyssHelper.isExit) TooltipText.i18nShow('abyss_gone');
  }

  /** How many of the day's rewards are left. */
  static getRewardsLeft(): { left: number; total: number } {
    const total = Invoke.Config.getRowAttr('abyssBattleConfig', 'id', 'abyssBattle_reward_num', 'value')?.[0] ?? 0;
    return { left: Math.max(0, total - (record.userRewardCountMap?.[selfId()] ?? 0)), total };
  }

  // ---- Floors and themes

  /** The hardest floor that is open. */
  static getCurCycleId = (): number => own.difficulty ?? 1;

  static getNextDifficulty = (): number => own.nextDifficulty ?? 0;

  static getCurThemeSeasonId = (themeId?: number): number => themeId ?? record.themeId ?? 1;

  static getThemeConfig(themeId?: number): AbyssTheme | null {
    return Invoke.Config.getRowInfo('abyssBattleTheme', 'id', pveAbyssHelper.getCurThemeSeasonId(themeId));
  }

  static getFbConfig(selected?: number): AbyssFloorEntry[] {
    const current = pveAbyssHelper.getCurCycleId();
    return Invoke.Config.getRowInfos('abyssBattleFloor').map((floor, i) => ({
      ...floor,
      select: selected === undefined ? floor.difficulty === current : i === selected,
    }));
  }

  // ---- Red dots

  static registerReminder(): void {
    const counts = {
      [Red.pveAbyssJoin]: pveAbyssHelper.getJoinRed,
      [Red.pveAbyssBeInBvitedMap]: pveAbyssHelper.getInBvitedMapRed,
      [Red.pveAbyssRewardCount]: pveAbyssHelper.getRewardCountRed,
      [Red.pveAbyssFlipRewardCount]: pveAbyssHelper.getFlipRewardCountRed,
    };
    for (const red of REDS) {
      const count = counts[red as keyof typeof counts];
      ReminderProxy.registerCommand(red, () => (UnlockManager.getInstance().isUnlockByCfgId(ABYSS) ? count() : 0));
    }
  }

  /** Somebody waits to join the player's own team, and there is room. */
  static getJoinRed(): number {
    const team = pveAbyssHelper.getOwnTeam();
    if (!team || team.leaderUserId !== selfId() || team.battleUserIdArr.length >= SEATS) return 0;
    return Object.keys(record.applyUserMap?.[selfId()] ?? {}).length > 0 ? 1 : 0;
  }

  /** Who has a team needs no other, and nobody can join a full one. */
  static getInBvitedMapRed(): number {
    if (pveAbyssHelper.getOwnTeam()) return 0;
    return pveAbyssHelper.getInvitations().some(({ battleUserIdArr }) => battleUserIdArr.length < SEATS) ? 1 : 0;
  }

  /** Rewards can still be fought for today. */
  static getRewardCountRed(): number {
    return pveAbyssHelper.getRewardsLeft().left > 0 ? 1 : 0;
  }

  static getFlipRewardCountRed(): number {
    return own.cardNum ?? 0;
  }

  /** The teams that want the player; those that are gone don't count. */
  static getInvitations(): AbyssTeam[] {
    const ids = Object.values(record.beInvitedMap?.[selfId()] ?? {});
    return ids.flatMap((id) => record.teamMap?.[id] ?? []);
  }

  // ---- Requests

  static readonly enterChannel = request<Nothing>('enterChannel');
  static readonly enter = request<Nothing>('enter');
  static readonly createTeam = request<{ difficulty: number; joinType: 0 | 1; remark: string }>('createTeam');
  static readonly joinTeam = request<{ teamIncId: number }>('joinTeam');
  static readonly changeReady = request<{ bReady: 0 | 1 }>('changeReady');
  static readonly changeUseReward = request<{ bUseRewardCount: boolean }>('changeUseReward');
  static readonly cancelAutoBattle = request<Nothing>('cancelAutoBattle');
  static readonly exitTeam = leave('exitTeam');
  static readonly dissolveTeam = leave('dissolveTeam');
  static readonly getRecruitUserList = request<Nothing, { recruitUserMap?: Record<number, AbyssCandidate> }>(
    'getRecruitUserList',
  );
  static readonly recruitUser = request<{ recruitUserId: number }>('recruitUser');
  static readonly agreeUserApply = request<{ applyUserId: number; bAgree: 0 | 1 }>('agreeUserApply');
  static readonly getTeamLog = request<Nothing, { logMap: Record<string, AbyssTeamLogEntry> }>('getTeamLog');
  static readonly getCardList = request<Nothing, { cardDataMap?: Record<string, AbyssFlipCard> }>('getCardList');
  /** Turns one card, or with 0 all that wait. */
  static readonly openCard = request<{ battleIncId: string | 0 }, { rewardArr: ItemAmount[] }>('openCard');

  /** Back into a running battle, to the player's team, or to the choice of one. */
  static openUI(opened?: () => void): void {
    if (!UnlockManager.getInstance().isUnlockOrTip(ABYSS)) return;
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_ABYSS)) return;
    askToOpen((isWanted) => {
      const open = (): void => {
        if (!isWanted()) return;
        openWanted(pveAbyssHelper.getOwnTeam() ? HALL : MODE, 'TopFullScreen', (node) => {
          node.opacity = 255;
          opened?.();
        });
      };
      pveAbyssHelper.enterChannel({}, () => connectorHelper.freely(() => pveAbyssHelper.enter({}, open), true));
    });
  }

  static openHall(): void {
    openWanted(HALL, 'TopFullScreen');
  }
}

const selfId = (): number => Invoke.userData.getUserInfo().userId ?? 0;
const teams = (): AbyssTeam[] => Object.values(record.teamMap ?? {});

pveAbyssHelper.registerReminder();

// The server begins these battles by itself, when the team is ready.
battleModes[BATTLE_SCENE.PVE_ABYSS] = {
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    askOr<Settlement>('game.abyssHandler.battleEnd', { uuid, mapId }, ({ result }) => settled(result ?? {}), failed);
  },
  back(_place, _settlement, done) {
    openWanted(HALL, 'TopFullScreen', done);
  },
};
