import { BattleRecordMgr, type VisualAngle } from '@/battle/BattleRecordMgr';
import type { battleStatistics } from '@/battle/ui/config/battleStatistics';
import type { BATTLE_SCENE } from '@/core/BattleGNS';
import { openScreen } from '@/ui/screens/openScreen';

const STATISTICS = 'battleScene/prefabs/battleStatistics';

/** Where the video of a match between servers lies. */
export interface MatchVideo {
  battleUuid?: string;
  /** The server that keeps it. */
  gameId?: number;
}

const addressOf = (scene: BATTLE_SCENE, { battleUuid = '', gameId }: MatchVideo): string | null =>
  BattleRecordMgr.getCrossServerAddress(scene, battleUuid, gameId);

export function playMatchVideo(scene: BATTLE_SCENE, video: MatchVideo, angle: VisualAngle = null): void {
  const address = addressOf(scene, video);
  if (!video.battleUuid || address === null) return;
  BattleRecordMgr.playBattleVideo(video.battleUuid, false, false, angle, address);
}

export function showMatchStatistics(scene: BATTLE_SCENE, video: MatchVideo): void {
  const address = addressOf(scene, video);
  if (!video.battleUuid || address === null) return;
  BattleRecordMgr.getBattleRecordByUuid(video.battleUuid, address, (_failed, report) => {
    if (report) openScreen<battleStatistics>(STATISTICS, 'Canvas', report);
  });
}
