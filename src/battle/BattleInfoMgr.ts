/*
 * Keeps the battle that is played and answers from it what the scene needs: its fight, place,
 * races, halos and the resources to load. The getters start from the one static field that
 * `setCurPlayBattleInfo` fills, so that call has to come first. Without a battle they give null or
 * an empty list, and the preloads that take a callback report that they are done. Places are
 * derived by parsing the map id.
 */
import '@/units/data/monsterRow';
import '@/units/data/CardManager';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { getHalosByRaceArr } from '@/formation/halos';
import { ofPlayer } from '@/net/loginData';
import type { BattleResultData } from './BattleInfo';
import { battleMap } from './battleMaps';
import { setBattleNameByMapId } from './battleTitle';
import type { PlayBattleData } from './PlayBattleData';
import type { PlayBattleInfo } from './PlayBattleInfo';
import { parseMapId } from './parseMapId';
import type { Done } from './play/flow';
import {
  type BattlePreloadEntry,
  battlePreloadList,
  preloadBattleRes,
  preloadExSkillBeforeAni,
  preloadReserveHero,
  preloadSummon,
} from './preload';

/** The battle being played, or the last one that was: a pushed report, a resumed one or a video. */
@ofPlayer
export class BattleInfoMgr {
  private static curPlayBattleInfo: PlayBattleInfo | null = null;

  static setCurPlayBattleInfo(info: PlayBattleInfo): void {
    BattleInfoMgr.curPlayBattleInfo = info;
  }

  static getCurPlayBattleInfo(): PlayBattleInfo | null {
    return BattleInfoMgr.curPlayBattleInfo;
  }

  /**
   * The play state of the present fight; `getCurBattleData` gives the server's data for it
   * instead.
   */
  static getCurPlayBattleData(): PlayBattleData | null {
    return BattleInfoMgr.curPlayBattleInfo?.getCurPlayBattleData() ?? null;
  }

  static getCurBattleData(): BattleResultData | null {
    return BattleInfoMgr.curPlayBattleInfo?.getCurBattleData() ?? null;
  }

  static getCurBattleSceneMapId(): string | null {
    return BattleInfoMgr.curPlayBattleInfo?.getMapId() ?? null;
  }

  static getCurBattleScene(): BATTLE_SCENE | null {
    return BattleInfoMgr.getSceneByMapId(BattleInfoMgr.getCurBattleSceneMapId());
  }

  /**
   * Null stands both for no map id and for one that can't be parsed.
   */
  static getSceneByMapId(mapId: string | null): BATTLE_SCENE | null {
    return parseMapId(mapId)?.battleScene ?? null;
  }

  /** The races of a side's units, one for each unit. */
  static getRacesByCurBattleDataTeamId(teamId: number): number[] {
    const fight = BattleInfoMgr.getCurBattleData();
    // Any side other than 1 is read as side 2; a missing list counts as empty.
    const units = (teamId === 1 ? fight?.heroDataArr1 : fight?.heroDataArr2) ?? [];
    // An empty list from the callback drops the entry, so null slots and units of other types
    // leave no gaps. Equal races are kept: two units of race 2 give [2, 2].
    return units.flatMap((unit) => {
      if (unit?.type === 0) return Invoke.Card.GetRaceById(unit.heroId);
      // For monsters `heroId` holds the `bid`, not a row's id. Without such a row the unit adds
      // nothing, which keeps undefined out of the list.
      if (unit?.type === 3) return Invoke.Config.getRowAttr('monster', 'bid', unit.heroId, 'race') ?? [];
      return [];
    });
  }

  static getHalosByCurBattleDataTeamId(teamId: number): number[] {
    return getHalosByRaceArr(BattleInfoMgr.getRacesByCurBattleDataTeamId(teamId));
  }

  // ---- Where it is fought, and what it is called

  static getMapIdByBattleData(): string {
    // Falls back to the test scene, so there is a map even without a battle or with an id that
    // can't be parsed.
    return battleMap(parseMapId(BattleInfoMgr.getCurBattleSceneMapId()) ?? { battleScene: BATTLE_SCENE.TEST });
  }

  static readonly setBattleNameByMapId = setBattleNameByMapId;

  // ---- What must be loaded for its fight; all of it stays as long as the node given

  static getBattlePreloadList(): BattlePreloadEntry[] {
    const fight = BattleInfoMgr.getCurPlayBattleData();
    const place = parseMapId(BattleInfoMgr.getCurBattleSceneMapId());
    // The list depends on the fight and on its place; if either is missing there is nothing to
    // load.
    return fight && place ? battlePreloadList(fight, place) : [];
  }

  static readonly preloadBattleRes = preloadBattleRes;

  static preloadSummon(done: Done, keeper?: Node): void {
    preloadFor(preloadSummon, done, keeper);
  }

  static preloadReserveHero(done: Done, keeper?: Node): void {
    preloadFor(preloadReserveHero, done, keeper);
  }

  static preloadExSkillBeforeAni(done: Done, keeper?: Node): void {
    preloadFor(preloadExSkillBeforeAni, done, keeper);
  }
}

/**
 * Shared by the three preloads above, whose loaders have the same signature. The fight is looked
 * up at the time of the call, so a battle set later doesn't change what is loaded.
 */
function preloadFor(load: typeof preloadSummon, done: Done, keeper?: Node): void {
  const fight = BattleInfoMgr.getCurPlayBattleData();
  if (fight) load(fight, done, keeper);
  else done();
}
