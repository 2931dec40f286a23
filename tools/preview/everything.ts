import { TOP_LEVEL } from '@demo/experience';
import { reachStar } from '@demo/features/units/cloudSync';
import { levelCap, stepsTo } from '@demo/features/units/unitGrowth';
import { topStar, UNITS } from '@demo/features/units/units';
import { merge } from '@demo/merge';
import type { Player } from '@demo/player';
import { exhaust, own, RAISES, rowsOf, sentBy, untilRefused } from '@demo/raises';
import { winStage } from '@demo/testing';
import { settle } from '@demo/world';
import { groupBy, mapValues } from 'es-toolkit';
import type { TableName } from '@/core/tables';

/*
 * A player who has reached everything that there is. It follows from the tables and from what the stand-in server still
 * grants, so that it stays true when they grow.
 */

/** What the player pays on the way, and has left of each item. */
const [RICHES, LEFT] = [1e9, 1e4];

/** The highest number in a column, for each value of another one. */
function tops(table: TableName, by: string, column: string, beyond = 0): Record<string, number> {
  const groups = groupBy(rowsOf(table), (row) => row[by]);
  return mapValues(groups, (rows) => Math.max(...rows.map((row) => Number(row[column]))) + beyond);
}
const top = (table: TableName, column: string): number => Math.max(...Object.values(tops(table, '', column)));

/** Where all fights lead in the end, whatever they take each day. */
function cleared() {
  const [arena, rift] = [rowsOf('rank_arena').at(-1)!, rowsOf('fb_cracks_lev')];
  const hall = rowsOf('fb_ownboss_lev').filter(({ boss_type }) => Number(boss_type) === 1);
  const champion = { danLevel: Number(arena.id), exp: 2 * Number(arena.all_exp) };
  const wave = (table: TableName) => ({ lastFinishFbId: top(table, 'fb_id'), finishFbId: top(table, 'fb_id') });
  return {
    userData: {
      userArenaData: champion,
      userArena3TeamData: champion,
      virtualDrillData: { progressMap: tops('Virtual_drill_floor', 'type', 'floor', 1) },
      wizardTrialBattleData: { floorMap: tops('fb_battle_lev', 'type', 'floor') },
      thunderSpaceData: {
        floorDataMap: mapValues(tops('thunderSpaceFloor', 'cycle_id', 'floor', 1), (curFloor) => ({
          curFloor,
          minRound: 1,
        })),
      },
      annihilationData: {
        battleInfo: mapValues(tops('fb_madestroy_lev', 'type', 'floor'), (floors) => Array(floors).fill(1)),
      },
      pveFortData: { progressMap: { 1: wave('fb_fort_floor') } },
      pveFortSoloData: { ...wave('fb_fort_floor_solo'), offers: [] },
      treasureData: {
        visionBattleData: {
          floor: hall.length,
          curFloor: hall.length,
          battleStarMap: Object.fromEntries(hall.map(({ floor }) => [floor, 3])),
          battleMap: Object.fromEntries(hall.map(({ dun_id, cond_info }) => [dun_id, cond_info])),
        },
      },
      pvpMineData: { layer: top('fb_mine_lev', 'lev') },
      pveRiftData: {
        chapterId: top('fb_cracks_lev', 'chapter_id'),
        lev: top('fb_cracks_lev', 'lev'),
        dunStarMap: Object.fromEntries(rift.map(({ dun_id }) => [dun_id, 3])),
        dunMap: Object.fromEntries(rift.map(({ dun_id, cond_info }) => [dun_id, cond_info])),
        chapterStarMap: mapValues(
          groupBy(rift, ({ chapter_id }) => chapter_id),
          (levels) => 3 * levels.length,
        ),
      },
    },
    snowSecretSeasonData: { passMap: tops('fb_secret_lev', 'type', 'floor') },
    tacticExerciseData: { floor: top('tactic_lev', 'lev') },
  };
}

/** All kinds of units, at the end of their way. */
function gainUnits(player: Player): void {
  player.gain(UNITS.map(([id]) => ({ id, num: 1 })));
  const rarities = new Map<number, number>(UNITS.map(([id, , , rarity]) => [id, rarity]));
  for (const [key, { id }] of Object.entries(player.data.bagData.heroMap)) {
    const star = topStar(rarities.get(id)!);
    const level = levelCap(star);
    player.changeBag({ heroMap: { [key]: { star, level, steps: stepsTo(level) } } });
    reachStar(player, id, star);
  }
  // The last levels also take a high shared one.
  exhaust(player, 'bagHandler.breachUpgrade', { heroIdAliasArr: [] });
}

function winCampaign(player: Player): void {
  const win = (branch: number) => untilRefused(() => winStage(player, branch));
  win(0);
  for (const branch of Object.keys(player.data.userData.threadData.branchMap!)) win(Number(branch));
}

/** The player finds all that with the next login. */
export function reachEverything(player: Player): void {
  own(player, RICHES);
  gainUnits(player);
  merge(player.data, cleared());
  player.changeUser({ level: TOP_LEVEL, levelExp: 0 });
  winCampaign(player);
  for (const [names, args = {}] of RAISES) {
    for (const route of names.split(' ')) for (const body of sentBy(player, args)) exhaust(player, route, body);
  }
  own(player, LEFT);
  settle(player);
}
