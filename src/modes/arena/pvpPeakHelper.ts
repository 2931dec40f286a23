import { BATTLE_SCENE } from '@/core/BattleGNS';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { RankType } from '@/rankings/rankTypes';
import { Arena, type ArenaSeasonData } from './Arena';
import { attend } from './attend';
import { showDans } from './danValue';

declare module '@/net/loginData' {
  interface LoginData {
    arena3TeamData: ArenaSeasonData;
  }
}

/** The peak arena, for three teams at once. */
export const pvpPeakHelper = ofPlayer(
  new Arena({
    scene: BATTLE_SCENE.PVP_PEAK,
    handler: 'arena3TeamHandler',
    record: 'userArena3TeamData',
    table: 'rank_3team',
    folder: 'mainScene/prefabs/pvpPeak/',
    areaRank: RankType.peakArena,
    localRank: RankType.peakArenaLocal,
    teams: 3,
    unlock: 1116,
    reds: [Red.pvpPeakMatch, Red.pvpPeakReward, Red.pvpPeakChallengeReward],
  }),
);

showDans(pvpPeakHelper, 'pvpPeakRankValue');
onLoginData('arena3TeamData', pvpPeakHelper.mergeBagData);
attend(pvpPeakHelper, 'pvpPeakUpgrade', false);
