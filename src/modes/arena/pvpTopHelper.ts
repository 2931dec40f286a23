import { BATTLE_SCENE } from '@/core/BattleGNS';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { RankType } from '@/rankings/rankTypes';
import { Arena, type ArenaSeasonData } from './Arena';
import { attend } from './attend';
import { showDans } from './danValue';

declare module '@/net/loginData' {
  interface LoginData {
    arenaData: ArenaSeasonData;
  }
}

/** The top arena, for one team. */
export const pvpTopHelper = ofPlayer(
  new Arena({
    scene: BATTLE_SCENE.PVP_TOP,
    handler: 'arenaHandler',
    record: 'userArenaData',
    table: 'rank_arena',
    folder: 'mainScene/prefabs/pvpTop/',
    areaRank: RankType.topArena,
    localRank: RankType.topArenaLocal,
    teams: 1,
    unlock: 18,
    reds: [Red.pvpTopMatch, Red.pvpTopReward, Red.pvpTopChallengeReward],
  }),
);

showDans(pvpTopHelper, 'pvpTopRankValue');
onLoginData('arenaData', pvpTopHelper.mergeBagData);
attend(pvpTopHelper, 'pvpTopUpgrade', true);
