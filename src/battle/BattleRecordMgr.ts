import { AppConst } from '@/core/AppConst';
import { BATTLE_PROCESS, type BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { readZipText } from '@/core/zip';
import { files } from '@/engine/assets/files';
import { ofPlayer } from '@/net/loginData';
import type { BattleInfo } from './BattleInfo';
import { BattleInfoMgr } from './BattleInfoMgr';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';
import { PlayBattleInfo } from './PlayBattleInfo';

/** Who has to win for a video to count as won: a player by id, one side, or anybody; without one it is the viewer. */
export type VisualAngle = number | null;
export const FIRST_SIDE = -1;
export const SECOND_SIDE = -2;
export const ANYBODY = -3;

type Fetched = (failed: boolean, report: BattleInfo | null) => void;

/** Ids may come from another player, and become part of an address. */
const ID = /^[\w-]+$/;
/** The largest report, in bytes. */
const LIMIT = 64 << 20;

/**
 * Battles that were fought earlier, to be watched again. They are stored by their ids:
 *
 *     BattleRecordMgr.playBattleVideo(battleUuid);
 */
@ofPlayer
export class BattleRecordMgr {
  private static visualAngleUserId: VisualAngle = null;
  private static showVideoEndDlg = false;

  static setVisualAngleUserId(angle: VisualAngle): void {
    BattleRecordMgr.visualAngleUserId = angle;
  }

  static getVisualAngleUserId(): VisualAngle {
    return BattleRecordMgr.visualAngleUserId;
  }

  /** Whether the video ends with a result screen. */
  static setShowVideoEndDlg(shows: unknown): void {
    BattleRecordMgr.showVideoEndDlg = Boolean(shows);
  }

  static isShowVideoEndDlg(): boolean {
    return BattleRecordMgr.showVideoEndDlg;
  }

  /** Nothing happens while another battle is on. */
  static playBattleVideo(uuid: string, log = false, endDlg = false, angle: VisualAngle = null, address = ''): void {
    if (BattleStateMgr.isPlayingBattle()) return;
    BattleRecordMgr.getBattleRecordByUuid(uuid, address, (_failed, report) => {
      if (log && report) logger.log('BattleRecordMgr', report);
      // One may have begun while this was on its way.
      if (!report || BattleStateMgr.isPlayingBattle()) return;
      BattleRecordMgr.setVisualAngleUserId(angle);
      BattleRecordMgr.setShowVideoEndDlg(endDlg);
      BattleRecordMgr.playReport(report);
    });
  }

  /** Like any other battle, only that nothing is settled at its end. */
  static playReport(report: BattleInfo): void {
    BattleStateMgr.setBattleProcess(BATTLE_PROCESS.battleVideo);
    BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(report));
    BattleStateMgr.setPlayingBattleScene(BattleInfoMgr.getCurBattleScene() ?? 0);
    BattleSceneStartMgr.setNotifyBattle(true);
    EventManager.Event.emit(EventKeyEnum.switch_main, 'load_battle3d');
  }

  /**
   * Where the video of a battle between players of several servers lies: by the server of the first one. Nothing if the
   * record doesn't name it, an empty address for the usual place.
   */
  static getCrossServerAddress(scene: BATTLE_SCENE, uuid: string, gameId?: number): string | null {
    const base = AppConst.BATTLE_ELITE_VIDEO_URL_BASE;
    if (!base) return '';
    return gameId ? `${base}${encodeURIComponent(gameId)}/${scene}/${encodeURIComponent(uuid)}.bin` : null;
  }

  /** Without an address it is the usual one. */
  static getBattleRecordByUuid(uuid: string, address: string, fetched: Fetched): void {
    if (!ID.test(uuid)) {
      logger.error('BattleRecordMgr', '---------no id of a battle', uuid);
      fetched(true, null);
      return;
    }
    const usual = `${AppConst.BATTLE_VIDEO_URL_BASE}${uuid}.bin`;
    void BattleRecordMgr.getBattleRecordByUuidUrl(uuid, address || usual, fetched);
  }

  static async getBattleRecordByUuidUrl(uuid: string, address: string, fetched: Fetched): Promise<void> {
    logger.log('BattleRecordMgr', `playVideoFromUrl:${address}`);
    const report = await fetchReport(uuid, address);
    fetched(report === null, report);
  }
}

/** Tries a step of the way from the address to the report; what goes wrong is logged. */
async function step<T>(problem: string, run: () => T | Promise<T>): Promise<T | null> {
  try {
    return await run();
  } catch (error) {
    logger.error('BattleRecordMgr', `---------${problem}`, error);
    return null;
  }
}

async function fetchReport(uuid: string, address: string): Promise<BattleInfo | null> {
  const archive = await step('获取配置失败', () => files.bytes(address));
  const text = archive && (await step('配置解析失败2', () => readZipText(archive, `${uuid}.json`, LIMIT)));
  return text === null ? null : step('配置解析失败1', () => withFights(JSON.parse(text)));
}

function withFights(report: BattleInfo): BattleInfo {
  if (!report?.result?.[0]) throw new Error('a report without fights');
  return report;
}
