import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { eventOf } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import { fights } from './fights';
import '@/units/handbook/handbookData';
import { academySkillId, isSubstituteSkill } from '@/fleet/academy/academySkills';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import { friendHelpHeroData } from '@/units/data/friendHelpHeroData';
import '@/fleet/carrier/core/carrierData';
import type { OtherHero } from '@/player/battleDataHelper';
import type { EmbattleQueueData, McSkillSlot } from '@/player/EmbattleQueueData';
import { storeDrillLineUp } from './drillLineUps';
import type { EmbattleHeroInfo } from './EmbattleHeroInfo';
import { type CurEmbattleParam, type EmbattleParam, embattleParamAddDefault, type Pairs } from './EmbattleParam';
import { isExSkillFree, isTacticFree } from './freeParts';
import { lineUpModes } from './lineUpModes';
import { copySavedLineUp, isEnablePos, loadLineUp, type Offered, offeredFor } from './loadLineUp';
import { type MainEvent, mainEmbattle } from './mainEmbattle';
import { prescribed } from './prescribedUnits';
import { canAddSupport, SUPPORT_REDS } from './supportSlots';

declare global {
  /** Set by developers who want a unit in a line-up more than once. */
  var noLimitSameHero: boolean | undefined;
}

const SCREEN = 'battleScene/prefabs/embattle/embattle';
/** The places of a formation. */
const PLACES = 5;

/** How many units a queue has of each race and job. */
export interface JobRaceTotal {
  raceMap: Record<number, number>;
  jobMap: Record<number, number>;
}

/** The lists of which no entry may stand in two queues. */
type UniqueList = 'reinforceIdList' | 'exSkillList' | 'otherExSkillList';

/**
 * The one line-up that is being edited, for whatever battle. A mode opens it with what sets it apart:
 *
 *     CurEmbattleMgr.goEmbattle({ battleScene: BATTLE_SCENE.GUILD_BOSS, npcGroup, guildBossInfo: { bossId } });
 *
 * or, where nothing is to be edited, leaves it alone and starts the battle:
 *
 *     BattleSceneStartMgr.fight(loadLineUp(param).param);
 *
 * Queues count from 1.
 */
@ofPlayer
export class CurEmbattleMgr {
  private static param = embattleParamAddDefault({ battleScene: BATTLE_SCENE.MAIN });
  private static queueId = 1;
  private static heroes: Offered = new Map();
  /** Who stands in any queue, while the screen is open. */
  private static readonly fieldedIds = new Set<number>();
  private static readonly fieldedAliases = new Set<string>();

  // ---- Opening

  /**
   * Opens the screen, which loads the line-up; calls back once it is open. Whoever has left a battle of the scene goes on
   * with that one instead: a new one would cost another try.
   */
  static goEmbattle(param: EmbattleParam, queueId = 1, callback?: () => void): void {
    const isForBattle = param.battleMode !== BATTLE_MODE.DEFENSE && !param.attackOnlySave;
    if (isForBattle && fights.resume(param.battleScene)) return;
    CurEmbattleMgr.setCurEmbattleParam(param);
    CurEmbattleMgr.setCurEmbattleQueueId(queueId);
    openWanted(SCREEN, 'TopFullScreen', () => callback?.(), tellNotOpened);
  }

  static initEmbattleInfo(param: EmbattleParam, callback: () => void): void {
    const loaded = loadLineUp(param);
    CurEmbattleMgr.param = loaded.param;
    CurEmbattleMgr.heroes = loaded.offered;
    logger.log('CurEmbattleMgr', 'initEmbattleInfo', loaded.param);
    callback();
  }

  static readonly embattleParamAddDefault = embattleParamAddDefault;

  static setCurEmbattleParam(param: EmbattleParam): void {
    CurEmbattleMgr.param = embattleParamAddDefault(param);
  }

  /** The live parameters; their `battleData` is the line-up. */
  static getCurEmbattleParam(): CurEmbattleParam {
    return CurEmbattleMgr.param;
  }

  static defaultBattleDataFromScene(param: CurEmbattleParam, mode: BATTLE_MODE, scene: BATTLE_SCENE): void {
    copySavedLineUp(param, { mode, scene });
  }

  // ---- What the scene asks for

  static getCurBattleMode = (): BATTLE_MODE => CurEmbattleMgr.param.battleMode;
  static getServerBattleSceneId = (): BATTLE_SCENE => CurEmbattleMgr.param.battleScene;
  static getCurBattleQueueTotal = (): number => CurEmbattleMgr.param.queueTotal;
  static getCurBattleHeroCountLimit = (): number => CurEmbattleMgr.param.heroCount_limit ?? PLACES;
  static getCurBattleRaceLimit = (): Pairs => CurEmbattleMgr.param.race_limit;
  static getCurBattleJobLimit = (): Pairs => CurEmbattleMgr.param.job_limit;
  static getCurBattleRacePriority = (): Pairs => CurEmbattleMgr.param.race_priority;
  static getCurBattleJobPriority = (): Pairs => CurEmbattleMgr.param.job_priority;
  static getCurBattleRaceMaxPriority = (): Pairs => CurEmbattleMgr.param.race_max_priority ?? [];
  static getCurBattleJobMaxPriority = (): Pairs => CurEmbattleMgr.param.job_max_priority ?? [];
  static isCurBattleEnablePos = (slot: number): boolean => isEnablePos(CurEmbattleMgr.param, slot);

  // ---- Queues

  static getCurEmbattleQueueId(): number {
    return CurEmbattleMgr.queueId;
  }

  static setCurEmbattleQueueId(queueId: number): void {
    CurEmbattleMgr.queueId = queueId;
  }

  static getCurBattleData(): EmbattleQueueData[] {
    return CurEmbattleMgr.param.battleData;
  }

  static getCurBattleDataByQueueId(queueId: number): EmbattleQueueData | undefined {
    return CurEmbattleMgr.param.battleData[queueId - 1];
  }

  static getCurBattleData_heroIdAliasList(queueId: number): (string | null)[] {
    return CurEmbattleMgr.getCurBattleDataByQueueId(queueId)?.heroIdAliasList ?? [];
  }

  static setCurBattleData_heroIdAliasList(queueId: number, list: (string | null)[]): void {
    const queue = CurEmbattleMgr.getCurBattleDataByQueueId(queueId);
    if (queue) queue.heroIdAliasList = list;
    // Who fights from the start can't be sent for later, but teams that are out keep their reserves.
    for (const [i, one] of CurEmbattleMgr.param.battleData.entries()) {
      if (CurEmbattleMgr.isAway(i + 1)) continue;
      one.otherExSkillList = one.otherExSkillList.map(
        (skill) => skill && { ...skill, idAliasList: skill.idAliasList.filter((alias) => !list.includes(alias)) },
      );
    }
  }

  static getCurBattleData_formationId(queueId: number): number {
    return CurEmbattleMgr.getCurBattleDataByQueueId(queueId)?.formationId ?? 1;
  }

  static getCurBattleData_techId(queueId: number): number {
    return CurEmbattleMgr.getCurBattleDataByQueueId(queueId)?.techId ?? 0;
  }

  static setCurBattleData_techId(queueId: number, techId: number | null): void {
    CurEmbattleMgr.setSingle(queueId, 'techId', techId);
  }

  static getCurBattleData_tacticsType(queueId: number): number | null {
    return CurEmbattleMgr.getCurBattleDataByQueueId(queueId)?.tacticsType ?? null;
  }

  static setCurBattleData_tacticsType(queueId: number, tacticsType: number | null): void {
    CurEmbattleMgr.setSingle(queueId, 'tacticsType', tacticsType);
  }

  /** Each tech and tactic serves one queue: it leaves the one that had it. */
  private static setSingle(queueId: number, name: 'techId' | 'tacticsType', id: number | null): void {
    const queue = CurEmbattleMgr.getCurBattleDataByQueueId(queueId);
    const from = id ? CurEmbattleMgr.findQueueId((other) => other !== queue && other[name] === id) : 0;
    if (!queue || CurEmbattleMgr.isOut(from)) return;
    for (const other of CurEmbattleMgr.param.battleData) if (other[name] === id) other[name] = null;
    queue[name] = id;
  }

  static getCurBattleData_reinforceIdList(queueId: number): (number | null)[] {
    return CurEmbattleMgr.getCurBattleDataByQueueId(queueId)?.reinforceIdList ?? [];
  }

  static setCurBattleData_reinforceIdList(queueId: number, ids: (number | null)[]): void {
    CurEmbattleMgr.setUnique(queueId, 'reinforceIdList', ids);
  }

  static getCurBattleData_exSkillIdList(queueId: number): (number | null)[] {
    return CurEmbattleMgr.getCurBattleDataByQueueId(queueId)?.exSkillList ?? [];
  }

  static setCurBattleData_exSkillIdList(queueId: number, ids: (number | null)[]): void {
    CurEmbattleMgr.setUnique(queueId, 'exSkillList', ids);
  }

  static getCurBattleData_mcSkillIdList(queueId: number): (McSkillSlot | null)[] {
    return CurEmbattleMgr.getCurBattleDataByQueueId(queueId)?.otherExSkillList ?? [];
  }

  static setCurBattleData_mcSkillIdList(queueId: number, skills: (McSkillSlot | null)[]): void {
    CurEmbattleMgr.setUnique(queueId, 'otherExSkillList', skills, isSameSkill);
  }

  /** What the queue takes is taken from the others. */
  private static setUnique<K extends UniqueList, E extends EmbattleQueueData[K][number]>(
    queueId: number,
    name: K,
    list: E[],
    isSame: (a: NonNullable<E>, b: NonNullable<E>) => boolean = Object.is,
  ): void {
    const queues = CurEmbattleMgr.param.battleData as unknown as Record<K, (E | null)[]>[];
    const queue = queues[queueId - 1];
    const isTaken = (entry: E | null) => entry && list.some((taken) => taken && isSame(entry, taken));
    const from = queues.findIndex((other) => other !== queue && other[name].some(isTaken)) + 1;
    if (!queue || CurEmbattleMgr.isOut(from)) return;
    queue[name] = list;
    for (const other of queues) {
      if (other !== queue) other[name] = other[name].map((entry) => (isTaken(entry) ? null : entry));
    }
  }

  private static isAway(queueId: number): boolean {
    return queueId > 0 && Boolean(lineUpModes.isTeamOut[CurEmbattleMgr.param.battleScene]?.(queueId));
  }

  /** Whether the team is out and keeps all that it has, which the player is told then. */
  static isOut(queueId: number): boolean {
    const isOut = CurEmbattleMgr.isAway(queueId);
    if (isOut) TooltipText.i18nShow('embattle_teamOut', [queueId]);
    return isOut;
  }

  private static findQueueId(isIt: (queue: EmbattleQueueData) => boolean): number {
    return CurEmbattleMgr.param.battleData.findIndex(isIt) + 1;
  }

  /** 0 when it is in none. */
  static getQueueByIdAlias(idAlias: string): number {
    return CurEmbattleMgr.findQueueId(({ heroIdAliasList }) => heroIdAliasList.includes(idAlias));
  }

  static getQueueIdByTechId(techId: number): number {
    return CurEmbattleMgr.findQueueId((queue) => queue.techId === techId);
  }

  static getQueueIdByTacticsType(tacticsType: number): number {
    return CurEmbattleMgr.findQueueId((queue) => queue.tacticsType === tacticsType);
  }

  static getQueueIdByReinforceId(robotId: number): number {
    return CurEmbattleMgr.findQueueId(({ reinforceIdList }) => reinforceIdList.includes(robotId));
  }

  static getQueueIdByExId(exId: number): number {
    return CurEmbattleMgr.findQueueId(({ exSkillList }) => exSkillList.includes(exId));
  }

  static getQueueIdByMcId(skillId: number): number {
    return CurEmbattleMgr.findQueueId((queue) => academySkillIds(queue).includes(skillId));
  }

  /** Whether one of the queue's academy skills brings a unit in for one that falls. */
  static chkQueueMilitaryPreWarByQueueId(queueId: number): boolean {
    const queue = CurEmbattleMgr.getCurBattleDataByQueueId(queueId);
    return queue !== undefined && academySkillIds(queue).some(isSubstituteSkill);
  }

  static getCombatByEmbattleQueue(queueId: number): number {
    return CurEmbattleMgr.heroesOf(queueId).reduce((sum, { combat }) => sum + combat, 0);
  }

  /** The first queue without a unit; 0 when all have some. */
  static getNullQueueId(): number {
    return CurEmbattleMgr.findQueueId(({ heroIdAliasList }) => !heroIdAliasList.some(Boolean));
  }

  static isExistNullQueue(): boolean {
    return CurEmbattleMgr.getNullQueueId() > 0;
  }

  // ---- The enemy's queues, when a player has set them up

  static getCurBattleDataEnemy_formationId(queueId: number): number {
    return CurEmbattleMgr.param.battleDataEnemy?.[queueId - 1]?.formationId ?? 1;
  }

  static getCurBattleDataEnemy_heroList(queueId: number): readonly (OtherHero | null)[] {
    return CurEmbattleMgr.param.battleDataEnemy?.[queueId - 1]?.heroList ?? [];
  }

  static getCurBattleDataEnemy_techId(queueId: number): number {
    return CurEmbattleMgr.param.battleDataEnemy?.[queueId - 1]?.techId ?? 0;
  }

  // ---- Units

  /** Offers the units as they are now; whoever is gone leaves the line-up. */
  static initEmbattleHeroList(): void {
    CurEmbattleMgr.heroes = offeredFor(CurEmbattleMgr.param);
    for (const queue of CurEmbattleMgr.param.battleData) {
      queue.heroIdAliasList = queue.heroIdAliasList.map((alias) =>
        alias && CurEmbattleMgr.heroes.has(alias) ? alias : null,
      );
    }
  }

  /** Everybody who is offered, or only those who can be placed. */
  static getEmbattleHeroList(onlyUsable: boolean): EmbattleHeroInfo[] {
    const heroes = [...CurEmbattleMgr.heroes.values()];
    if (!onlyUsable) return heroes;
    return heroes.filter(({ id, hpRate }) => hpRate > 0 && !CurEmbattleMgr.isEmbattleLockHeroId(id));
  }

  static getEmbattleHeroInfoByIdAlias(idAlias: string | null): EmbattleHeroInfo | null {
    return (idAlias && CurEmbattleMgr.heroes.get(idAlias)) || null;
  }

  private static heroesOf(queueId: number): EmbattleHeroInfo[] {
    const aliases = CurEmbattleMgr.getCurBattleData_heroIdAliasList(queueId);
    return aliases.flatMap((alias) => CurEmbattleMgr.getEmbattleHeroInfoByIdAlias(alias) ?? []);
  }

  static clearEmbattleHeroIdMap(): void {
    CurEmbattleMgr.fieldedIds.clear();
    CurEmbattleMgr.fieldedAliases.clear();
  }

  static addHeroEmbattleHeroIdMap = (id: number): unknown => CurEmbattleMgr.fieldedIds.add(id);
  static delHeroEmbattleHeroIdMap = (id: number): unknown => CurEmbattleMgr.fieldedIds.delete(id);
  static isExistHeroEmbattleHeroIdMap = (id: number): boolean =>
    !globalThis.noLimitSameHero && CurEmbattleMgr.fieldedIds.has(id);
  static addHeroEmbattleIdAliasMap = (alias: string): unknown => CurEmbattleMgr.fieldedAliases.add(alias);
  static delHeroEmbattleIdAliasMap = (alias: string): unknown => CurEmbattleMgr.fieldedAliases.delete(alias);
  static isExistHeroEmbattleIdAliasMap = (alias: string): boolean => CurEmbattleMgr.fieldedAliases.has(alias);

  /** Whether the stage insists on the unit. */
  static isEmbattleMustHeroId(heroId: number): boolean {
    return prescribed(CurEmbattleMgr.param, 'must_id')?.includes(heroId) ?? false;
  }

  /** Whether the stage keeps the unit for players who have had one. */
  static isEmbattleLockHeroId(heroId: number): boolean {
    const isLocked = prescribed(CurEmbattleMgr.param, 'unlock_id')?.includes(heroId) ?? false;
    return isLocked && Invoke.handbookData.getHandBookState(heroId) === 0;
  }

  /** Only one unit of a friend fights in a queue. */
  static isLimitFriendHelpCountByCurQueue(
    { isFriendHelp }: EmbattleHeroInfo,
    queueId: number = CurEmbattleMgr.queueId,
  ): boolean {
    return Boolean(isFriendHelp) && CurEmbattleMgr.heroesOf(queueId).some((unit) => unit.isFriendHelp);
  }

  /** Friends' units fight in some scenes only, and only so often a day. */
  static isLimitFriendHelpCountByScene({ isFriendHelp }: EmbattleHeroInfo): boolean {
    const { battleScene, pveSceneParam } = CurEmbattleMgr.param;
    return Boolean(isFriendHelp) && friendHelpHeroData.isLimitBattleCount(battleScene, pveSceneParam?.pveSubType);
  }

  /** Only one unit that is being tried fights in a line-up. */
  static isLimitOneTry({ c_isTry }: EmbattleHeroInfo): boolean {
    if (!c_isTry) return false;
    return CurEmbattleMgr.param.battleData.some((_, i) => CurEmbattleMgr.heroesOf(i + 1).some((unit) => unit.c_isTry));
  }

  /** Whether the queue has room, and somebody is free to fill it. */
  static isEnableAddHero(queueId: number): boolean {
    if (CurEmbattleMgr.heroesOf(queueId).length >= CurEmbattleMgr.getCurBattleHeroCountLimit()) return false;
    const fielded = CurEmbattleMgr.param.battleData.flatMap((_, i) => CurEmbattleMgr.heroesOf(i + 1));
    const kinds = new Set(fielded.map(({ id }) => id));
    return CurEmbattleMgr.getEmbattleHeroList(true).some(
      (unit) =>
        !kinds.has(unit.id) &&
        !CurEmbattleMgr.isLimitFriendHelpCountByCurQueue(unit, queueId) &&
        !CurEmbattleMgr.isLimitFriendHelpCountByScene(unit) &&
        !CurEmbattleMgr.isLimitOneTry(unit),
    );
  }

  // ---- Races and jobs that are asked for

  static getJobRaceTotalByQueueId(queueId: number): JobRaceTotal {
    const total: JobRaceTotal = { raceMap: {}, jobMap: {} };
    for (const { race, job } of CurEmbattleMgr.heroesOf(queueId)) {
      total.raceMap[race] = (total.raceMap[race] ?? 0) + 1;
      total.jobMap[job] = (total.jobMap[job] ?? 0) + 1;
    }
    return total;
  }

  static isHasEmbattleLimit(): boolean {
    const { race_limit, job_limit } = CurEmbattleMgr.param;
    return race_limit.length + job_limit.length > 0;
  }

  /** Whether the queue lacks somebody whom the scene asks for. */
  static isEmbattleLimitByQueueId(queueId: number): boolean {
    const { raceMap, jobMap } = CurEmbattleMgr.getJobRaceTotalByQueueId(queueId);
    const { race_limit, job_limit } = CurEmbattleMgr.param;
    return isShort(race_limit, raceMap) || isShort(job_limit, jobMap);
  }

  static isEmbattleLimitByAllQueue(): boolean {
    return CurEmbattleMgr.param.battleData.some((_, i) => CurEmbattleMgr.isEmbattleLimitByQueueId(i + 1));
  }

  // ---- Red dots

  /** 1 when a robot waits for the slot (1 to 4). */
  static getEmbattleSupportRedByQueue(slot: number, queueId: number): number {
    return canAddSupport(CurEmbattleMgr.param, queueId, slot) ? 1 : 0;
  }

  /** 1 when the queue has no tactic, and one is free. */
  static getEmbattleTacticsRedByQueue(queueId: number): number {
    const { battleData } = CurEmbattleMgr.param;
    if (battleData[queueId - 1]?.tacticsType) return 0;
    return isTacticFree(battleData) ? 1 : 0;
  }

  /** 1 when the queue's slot (0 or 1) is empty, and a skill is free. */
  static getEmbattleExSkillRedByQueue(index: number, queueId: number): number {
    const { battleData } = CurEmbattleMgr.param;
    const queue = battleData[queueId - 1];
    return queue && !queue.exSkillList[index] && isExSkillFree(battleData) ? 1 : 0;
  }

  private static queueRed(queueId?: number): number {
    if (!queueId || queueId > CurEmbattleMgr.getCurBattleQueueTotal()) return 0;
    if (SUPPORT_REDS.some((_, i) => CurEmbattleMgr.getEmbattleSupportRedByQueue(i + 1, queueId))) return 1;
    const isEmpty = !CurEmbattleMgr.getCurBattleData_heroIdAliasList(queueId).some(Boolean);
    return isEmpty || CurEmbattleMgr.isEnableAddHero(queueId) ? 1 : 0;
  }

  static registerReminder(): void {
    ReminderProxy.registerCommand(Red.EmbattleShip, () => 0);
    ReminderProxy.registerCommand(Red.EmbattleTactics, () =>
      CurEmbattleMgr.getEmbattleTacticsRedByQueue(CurEmbattleMgr.queueId),
    );
    ReminderProxy.registerCommand(Red.EmbattleExSkill, (index: number) =>
      CurEmbattleMgr.getEmbattleExSkillRedByQueue(index, CurEmbattleMgr.queueId),
    );
    SUPPORT_REDS.forEach((type, i) => {
      ReminderProxy.registerCommand(type, () =>
        CurEmbattleMgr.getEmbattleSupportRedByQueue(i + 1, CurEmbattleMgr.queueId),
      );
    });
    ReminderProxy.registerCommand(Red.EmbattleQueue, CurEmbattleMgr.queueRed);
  }

  // ---- Modes

  /** The server keeps one line-up for all virtual drills; the device keeps that of each type. */
  static readonly setStoragePveVirEmbattle = storeDrillLineUp;

  /** Opens the line-up for an event of the main line. */
  static goMainEmbattle(event: MainEvent, callback?: () => void): void {
    mainEmbattle(
      event,
      (param, isWon) => {
        if (isWon) CurEmbattleMgr.mainBackBattleSkip(param);
        else CurEmbattleMgr.goEmbattle(param, 1, callback);
      },
      tellNotOpened,
    );
  }

  /** Wins the battle of a chapter that is played again, without fighting it once more. */
  static mainBackBattleSkip(param: EmbattleParam): void {
    lineUpModes.winReplay(param);
  }
}

CurEmbattleMgr.registerReminder();

/** Whoever waits for the end of the line-up has it now. */
const tellNotOpened = (): void => EventManager.Event.emit(eventOf.closeUI('embattle'));

const academySkillIds = ({ otherExSkillList }: EmbattleQueueData): number[] =>
  otherExSkillList.map((skill) => (skill ? academySkillId(skill.type, skill.positionLevel) : 0));

const isSameSkill = (a: McSkillSlot, b: McSkillSlot): boolean =>
  a.type === b.type && a.positionLevel === b.positionLevel;

/** The pairs of a flat list. */
export function pairsOf(list: Pairs): [id: number, count: number][] {
  return Array.from({ length: list.length >> 1 }, (_, i) => [list[2 * i], list[2 * i + 1]]);
}

const isShort = (needed: Pairs, counts: Record<number, number>): boolean =>
  pairsOf(needed).some(([id, count]) => (counts[id] ?? 0) < count);
