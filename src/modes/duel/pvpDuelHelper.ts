/*
 * Holds two records from the server, the match that is watched and the palace data, and sends the
 * duel's requests. The match record is null until requestGussInfo has answered; from then on each
 * match push merges its fields into it and emits pvpDuelInteract_update with the push's name, on
 * which the pages redraw. Palace data comes with login, with user data and by a push of its own.
 * Loading the module also registers the pushes, the reminders and the login handlers, one of which
 * starts a timer.
 */
import { pick } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { drawBonuses } from '@/economy/draws/drawBonuses';
import { memoFacts } from '@/guidance/memo/matters';
import { ask } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { battleDataHelper } from '@/player/battleDataHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import { pvpTopHelper } from '../arena/pvpTopHelper';
import { isFirstToday } from '../elite/eliteMarks';
import type { ChatLine } from '../live/LiveChat';
import { filled, NO_RESULT } from '../live/liveRecords';
import { DuelTimes } from './DuelTimes';
import type {
  ArenaLevelData,
  BetRecord,
  CheeredPlayer,
  DuelBracket,
  DuelMatch,
  DuelRank123,
  DuelRecord,
  DuelStage,
  GussInfo,
  PalaceMember,
  PalaceReply,
  PalaceRewards,
  TippedPlayer,
} from './records';

/**
 * Adds the field to the shared type, so that onLoginData below accepts its name and knows the type
 * of its data.
 */
declare module '@/net/loginData' {
  interface LoginData {
    arenaLevelData: ArenaLevelData;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    arenaLevelData?: ArenaLevelData;
  }
}

const DUEL_FOLDER = 'mainScene/prefabs/pvpDuel/';
export const DUEL_SCREEN = `${DUEL_FOLDER}pvpDuel`;
const HANDLER = 'game.arenaLevelHandler.';
/**
 * These lists name the fields that a push may change. A new field in a push has no effect on the
 * record until it is added to its list.
 */
const STAGE = ['status', 'round', 'wave', 'endTime'] as const;
const RESULT = ['battleUuid', 'winTeamId', 'gameId', 'scene'] as const;
const COINS = ['coin1', 'betCoin1', 'coin2', 'betCoin2', 'buyCoin2Count'] as const;
const SUPPORT = ['supportANum', 'supportBNum', 'supportUserId', 'supportScoreUserId', 'oddsA', 'oddsB'] as const;
const CHEERS = ['bExistEncourageUser', 'encourageCount', 'userAEncourageLayer', 'userBEncourageLayer'] as const;

/** The items that stand for both coins; what the player has of them is in the record of the match. */
const COIN1 = 10_061;
const COIN2 = 10_062;

/** How many teams a duellist leads. */
const TEAMS = 1;
/** The last place in the top arena that takes part. */
const LAST_RANK = 256;

/** The status in which bets are taken. */
export const BETTING = 1;
/** The status after the last match, until the next duel opens. */
export const OVER = 3;

/**
 * An unknown rank becomes 0 and doesn't qualify: 1 and 256 do, 0 and 257 don't.
 */
export const isQualified = (rank = 0): boolean => 0 < rank && rank <= LAST_RANK;

/** The weekly duel between servers, a knockout of 256 players, as the server tells of it. */
@ofPlayer
export class pvpDuelHelper extends DuelTimes {
  private static gussInfo: GussInfo | null = null;
  private static arenaLevelData: ArenaLevelData = {};

  /**
   * Login data, user data and the palace push all end here, so the palace reminder is told of each
   * change, whichever way it came.
   */
  static mergeBagData(told: ArenaLevelData, isChange = true): void {
    takeData(pvpDuelHelper.arenaLevelData, told, isChange);
    ReminderProxy.changeValue(Red.pvpDuelPalace);
  }

  /** The match that everybody watches, once it was asked for. */
  static getGussInfo(): GussInfo | null {
    return pvpDuelHelper.gussInfo;
  }

  static getGussCoin1(): number {
    return pvpDuelHelper.gussInfo?.coin1 ?? 0;
  }

  static getGussCoin2(): number {
    return pvpDuelHelper.gussInfo?.coin2 ?? 0;
  }

  static getGussBetCoin1(): number {
    return pvpDuelHelper.gussInfo?.betCoin1 ?? 0;
  }

  static getGussBetCoin2(): number {
    return pvpDuelHelper.gussInfo?.betCoin2 ?? 0;
  }

  static getCoin1Id(): number {
    return COIN1;
  }

  static getCoin2Id(): number {
    return COIN2;
  }

  static getTeamCount(): number {
    return TEAMS;
  }

  // ---- The palace

  /** The best of the player's own server, the first one first. */
  static getPalaceMembers(): PalaceMember[] {
    // Without an entry for this server the list is empty.
    const members = pvpDuelHelper.arenaLevelData.palaceUserMap?.[Invoke.userData.getGameId()] ?? {};
    // Object.values makes a new array, so sorting it leaves the record alone.
    return Object.values(members).sort((a, b) => a.rank - b.rank);
  }

  /** How often the player may still fire a salvo, or admire somebody else. */
  static getPalaceCount({ userId, enableSalvoCount = 0, salvoCount = 0 }: PalaceMember): number {
    const { userId: own, arenaLevelData } = Invoke.userData.getUserInfo();
    // For the player's own entry the server sends what is left, so nothing is subtracted.
    if (userId === own) return enableSalvoCount;
    // With 3 salvos by a member and 1 admired already, 2 are left. The floor of 0 keeps the count
    // from going negative.
    return Math.max(0, salvoCount - (arenaLevelData?.admireCountMap?.[userId] ?? 0));
  }

  static getPalaceRed(): 0 | 1 {
    return pvpDuelHelper.getPalaceMembers().some((member) => pvpDuelHelper.getPalaceCount(member) > 0) ? 1 : 0;
  }

  /** Until when the palace brings luck with the senior draws. */
  static getLuckyEnd(): number {
    const { bLucky, luckyTime = 0 } = pvpDuelHelper.arenaLevelData;
    // One day after luckyTime, or 0 without luck, which any comparison with the present time takes
    // as long over.
    return bLucky ? luckyTime + DAY : 0;
  }

  static requestSalvo(done: (result: PalaceReply) => void): void {
    ask(`${HANDLER}salvo`, {}, done);
  }

  static requestAdmire(sent: { admireUserId: number }, done: (result: PalaceReply) => void): void {
    ask(`${HANDLER}admire`, sent, done);
  }

  static adminUserRewardRecord(
    sent: { admireUserId: number },
    done: (result: { rewardUserArr?: PalaceRewards[] }) => void,
  ): void {
    ask(`${HANDLER}rewardRecord`, sent, done);
  }

  // ---- The knockout

  static requestGussInfo(done: () => void): void {
    ask<GussInfo>(`${HANDLER}getGussInfo`, {}, (info) => {
      // Replaces the whole object, and does so before done runs, so callbacks read the new match.
      // Pushes then go into the new object; ask getGussInfo again instead of keeping what it
      // returned earlier.
      pvpDuelHelper.gussInfo = info;
      done();
    });
  }

  /** Has all that shows the match draw it anew. */
  static announceAll(): void {
    // 'all' is not the name of a push; listeners take it as a call to redraw everything.
    Invoke.Event.emit(EventKeyEnum.pvpDuelInteract_update, 'all');
  }

  static gussUserInfo(done: (result: DuelStage & { userA?: TippedPlayer; userB?: TippedPlayer }) => void): void {
    ask(`${HANDLER}getGussUsers`, {}, done);
  }

  static requestRank123(done: (result: DuelRank123) => void): void {
    ask(`${HANDLER}getRank123`, {}, done);
  }

  static requestMatchGroupList(
    sent: { areaIndex: number; round: number; group: number },
    done: (result: { matchDataMap?: DuelBracket; selftMatchDataArr?: DuelMatch[] }) => void,
  ): void {
    ask(`${HANDLER}getMatchGroupList`, sent, done);
  }

  static requestMatchList(done: (result: { matchDataArr?: DuelRecord[] }) => void): void {
    ask(`${HANDLER}getMatchList`, {}, done);
  }

  // ---- What spectators do

  static guss(sent: { gussUserId: number; bet: number; gussType: number }, done: () => void): void {
    // Nothing is written to the record here: this class takes coins and odds from
    // on_arena_level_guss_change or from a new requestGussInfo.
    ask(`${HANDLER}guss`, sent, done);
  }

  static buyCoin(sent: { count: number }, done: () => void): void {
    ask(`${HANDLER}buyCoin`, sent, done);
  }

  static gussBattleRecord(done: (result: { gussRecordArr?: BetRecord[] }) => void): void {
    ask(`${HANDLER}getGussRecord`, {}, done);
  }

  static encourageList(done: (result: { encourageUserMap?: Record<string, CheeredPlayer> }) => void): void {
    ask(`${HANDLER}getEncourageList`, {}, done);
  }

  static requestEncourage(
    sent: { encourageUserId: number; type: number },
    done: (result: { rewardArr?: ItemAmount[] }) => void,
  ): void {
    ask(`${HANDLER}encourage`, sent, done);
  }

  static requestChat(content: string, done: () => void): void {
    ask(`${HANDLER}chat`, { content }, done);
  }

  // ---- Notices that come by themselves, once a day

  /** Tells at login of the match that goes on. */
  static loginCheckOpenTip(): void {
    const { match256Time0, match4Time1 } = pvpDuelHelper.getMatchTimeInfo();
    const isDue = () => pvpDuelHelper.isBetween(match256Time0, match4Time1);
    if (!pvpDuelHelper.isUnlock() || !isDue()) return;
    // The day's mark is asked for last, once the notice is due, and the two checks below keep the
    // same order.
    if (isFirstToday('pvpDuelTip')) queue(PopupType.duelTips, 'pvpDuelTip', { inCity: true, isDue });
  }

  /** Tells once more of the last matches. */
  static checkMatch4OpenTip(): void {
    if (!pvpDuelHelper.isUnlock() || isWatching()) return;
    const { match4Time0, match4Time1 } = pvpDuelHelper.getMatchTimeInfo();
    const isDue = () => pvpDuelHelper.isBetween(match4Time0, match4Time1);
    // Has a mark of its own, so the notice at login doesn't use up this one on the same day,
    // though both open the same prefab. It isn't bound to the city either.
    if (isDue() && isFirstToday('pvpDuelTip1')) queue(PopupType.duelTips, 'pvpDuelTip', { isDue });
  }

  /** Reminds those who take part of a line-up that isn't complete. */
  static loginCheckEmbattle(): void {
    const { startTime, match4Time1 } = pvpDuelHelper.getMatchTimeInfo();
    const isDue = () => pvpDuelHelper.isBetween(startTime, match4Time1) && pvpDuelHelper.lacksTeam();
    if (!pvpDuelHelper.isUnlock() || isWatching() || !isDue()) return;
    // The rank comes through a callback, so the conditions known at once are checked first and
    // spare the request. isDue goes along to the queue, as the line-up may be completed in the
    // meantime.
    pvpTopHelper.getRank((rank) => {
      if (!isQualified(rank) || !isFirstToday('pvpDuelTipsEmbattle')) return;
      queue(PopupType.duelTipsEmbattle, 'pvpDuelTipsEmbattle', { inCity: true, isDue });
    });
  }

  static lacksTeam(): boolean {
    // True if one of the TEAMS queues for the duel's attack line-up is empty.
    return battleDataHelper.isExistNullQueue({ mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.PVP_DUEL }, TEAMS);
  }

  // ---- Pushes

  static on_arena_level_battle_change(data: GussInfo): void {
    // A new pair begins: NO_RESULT goes in with it so that the last winner and video don't stay,
    // and missing line-ups become empty lists instead of leaving those of the pair before.
    const { userA, userB, userABattleDataArr = [], userBBattleDataArr = [] } = data;
    const pair = { userA: filled(userA), userB: filled(userB), userABattleDataArr, userBBattleDataArr };
    change('on_arena_level_battle_change', { ...NO_RESULT, ...pair });
  }

  static on_arena_level_battle_result_change(data: GussInfo): void {
    // pick copies just the listed fields that data has, so one that the push leaves out isn't
    // passed on as undefined.
    change('on_arena_level_battle_result_change', pick(data, [...RESULT]));
  }

  static on_arena_level_status_change(data: GussInfo): void {
    change('on_arena_level_status_change', pick(data, [...STAGE]));
  }

  static on_arena_level_guss_change(data: GussInfo): void {
    change('on_arena_level_guss_change', pick(data, [...COINS, ...SUPPORT]));
  }

  static on_arena_level_encourage_change(data: GussInfo): void {
    change('on_arena_level_encourage_change', pick(data, [...CHEERS]));
  }

  static on_arena_level_chat_change(lines: readonly ChatLine[]): void {
    // Chat isn't kept in the record. The lines travel as the event's second argument, and are
    // dropped while there is no record.
    change('on_arena_level_chat_change', {}, lines);
  }

  static on_arena_level_palace_change(data: ArenaLevelData): void {
    // Doesn't go through change, since the palace has its own record and must be updated even if
    // no match was asked for.
    pvpDuelHelper.mergeBagData(data);
    Invoke.Event.emit(EventKeyEnum.pvpDuelInteract_update, 'on_arena_level_palace_change');
  }
}

const isWatching = (): boolean => Invoke.Loader.isOpenPrefab(DUEL_SCREEN);

/** What has waited is dropped if it makes no sense any more. */
const queue = (type: PopupType, name: string, when: { inCity?: boolean; isDue(): boolean }): void =>
  PopupManager.getInstance().addScreen(type, `${DUEL_FOLDER}${name}`, when);

/** Nobody watches before the match was asked for, and that brings all of it. */
function change(push: string, changed: Partial<GussInfo>, lines?: readonly ChatLine[]): void {
  const info = pvpDuelHelper.getGussInfo();
  if (!info) return;
  // Merges first and emits after, as the listeners read the record and not the push. The object
  // stays the same.
  takeData(info, changed, false);
  Invoke.Event.emit(EventKeyEnum.pvpDuelInteract_update, push, lines);
}

// Data at login is the starting state, so it is merged with isChange false.
onLoginData('arenaLevelData', (data) => pvpDuelHelper.mergeBagData(data, false));
onUserData('arenaLevelData', (told, isChange) => pvpDuelHelper.mergeBagData(told ?? {}, isChange));
// Each name is both the push and the static method that takes it, so a new push needs an entry
// here and a method of that name.
for (const push of [
  'on_arena_level_battle_change',
  'on_arena_level_battle_result_change',
  'on_arena_level_status_change',
  'on_arena_level_guss_change',
  'on_arena_level_chat_change',
  'on_arena_level_encourage_change',
  'on_arena_level_palace_change',
] as const) {
  // The method is handed over without its class, so the handlers must write pvpDuelHelper and not
  // this. The cast is needed because their parameters differ.
  connectorHelper.on(push, pvpDuelHelper[push] as (data: never) => void);
}

memoFacts.duelRound = pvpDuelHelper.getMatchProgressI18nByCfg;
// Stored as a bare function too: inside it, this would be drawBonuses and not the class.
drawBonuses.getLuckyEnd = pvpDuelHelper.getLuckyEnd;

const isSupportOpen = (): boolean =>
  pvpDuelHelper.isUnlock() && pvpDuelHelper.isInteractByMatchTimeInfo(pvpDuelHelper.getMatchTimeInfo());
ReminderProxy.registerCommand(Red.pvpDuelInteract, () => Number(isSupportOpen()));
// Each week the palace has other members, and what they could fire or be admired for is gone.
ReminderProxy.registerCommand(Red.pvpDuelPalace, () => (pvpDuelHelper.isUnlock() ? pvpDuelHelper.getPalaceRed() : 0));

/** The clock alone opens and closes the bets. */
const support = ofPlayer({ isOpen: false });
/**
 * Runs each second but tells the reminder just when the answer flips. Being logged out counts as
 * closed, so a login while bets are open flips it again.
 */
function watchSupport(): void {
  const isOpen = Invoke.Net.isLogin() && isSupportOpen();
  if (isOpen !== support.isOpen) ReminderProxy.changeValue(Red.pvpDuelInteract);
  support.isOpen = isOpen;
}

// Once, so that a second login doesn't start a second timer; the notices below are checked at each
// login.
Invoke.Event.once(EventKeyEnum.login_succ, () => setInterval(watchSupport, 1_000));
Invoke.Event.on(EventKeyEnum.login_succ, () => {
  pvpDuelHelper.loginCheckOpenTip();
  pvpDuelHelper.loginCheckEmbattle();
});
// Players who stay logged in until the last matches are reached here, whenever a full screen
// opens.
Invoke.Event.on(EventKeyEnum.open_FullScreen, pvpDuelHelper.checkMatch4OpenTip);
