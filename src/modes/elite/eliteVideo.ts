import { BATTLE_SCENE } from '@/battle/BattleGNS';
import { BattleRecordMgr, type VisualAngle } from '@/battle/BattleRecordMgr';
import { openScreen } from '@/ui/screens/openScreen';

const STATISTICS = 'battleScene/prefabs/battleStatistics';

/** Where the video of a match lies. */
export interface EliteVideo {
  battleUuid?: string;
  gameId?: number;
  scene?: number;
}

const addressOf = ({ battleUuid = '', gameId, scene = BATTLE_SCENE.PVP_ELITE }: EliteVideo): string | null =>
  BattleRecordMgr.getCrossServerAddress(scene, battleUuid, gameId);

export function playEliteVideo(video: EliteVideo, angle: VisualAngle = null): void {
  const address = addressOf(video);
  if (!video.battleUuid || address === null) return;
  BattleRecordMgr.playBattleVideo(video.battleUuid, false, false, angle, address);
}

/** Only the servers between which the championship is played have them. */
export function showEliteStatistics(video: EliteVideo): void {
  const address = addressOf(video);
  if (!video.battleUuid || !address) return;
  BattleRecordMgr.getBattleRecordByUuid(video.battleUuid, address, (_failed, report) => {
    if (report) openScreen(STATISTICS, 'Canvas', report);
  });
}
