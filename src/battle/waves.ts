import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { BattleInfoMgr } from './BattleInfoMgr';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';
import { BattlingDataMgr } from './BattlingDataMgr';
import { battleModes } from './battleModes';
import { type MapIdInfo, parseMapId } from './parseMapId';

// Battles that go on wave after wave, each with a report of its own.

const placeNow = (): MapIdInfo | null => parseMapId(BattleInfoMgr.getCurBattleSceneMapId());

/** The wave that the present report shows; 1 where there are none. */
export function currentWave(): number {
  const place = placeNow();
  const floors = place && battleModes[place.battleScene]?.fort?.floors;
  if (!floors) return place?.activityAssistance?.wave ?? 1;
  const floor = Invoke.Config.getRow(floors, { key: 'fb_id', value: place.fortInfo?.fbId });
  return Number(floor?.getValFromColName('wave') ?? 1);
}

/** Whether the fight goes on after this report. A video shows what has been, and asks for nothing. */
function isNextWave(place: MapIdInfo): boolean {
  const info = BattleInfoMgr.getCurPlayBattleInfo();
  const maxWave = battleModes[place.battleScene]?.getMaxWave;
  if (!info || !maxWave || !BattleStateMgr.isPlayingBattleScene(place.battleScene) || BattleStateMgr.isPlayVideo()) {
    return false;
  }
  if (info.getBattleInfo().c_fortBeforeBattle) return true;
  return info.getWinTeamId() === 1 && currentWave() < maxWave(place);
}

export function isExistFortNextWave(): boolean {
  const place = placeNow();
  return !!place?.fortInfo && isNextWave(place);
}

/** Asks for the next wave, if there is one; its report comes as a push. */
function checkAssistanceNextWave(): boolean {
  const place = placeNow();
  if (!place?.activityAssistance || !isNextWave(place)) return false;
  BattleSceneStartMgr.setNotifyBattle(false, true);
  BattleSceneStartMgr.setNotifyBattleByScene(BATTLE_SCENE.ACTIVITY_ASSISTANCE, false);
  BattleSceneStartMgr.nextWave(place);
  return true;
}

/** At the end of a report: whether there is more to come. */
export function continueWithNextWave(): boolean {
  if (!isExistFortNextWave()) return checkAssistanceNextWave();
  BattlingDataMgr.setCurPlayBattleProgress();
  BattleSceneStartMgr.fortChallenge();
  return true;
}
