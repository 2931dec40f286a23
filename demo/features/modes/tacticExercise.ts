import type { BattleInfo } from '@/battle/BattleInfo';
import { RankType } from '@/rankings/rankTypes';
import { between, listOf, oneOf, takes, text } from '../../args';
import { closeBattle, foughtBattle, runBattle, runningBattles } from '../../battle/battles';
import { fieldAt } from '../../battle/fields';
import type { Team } from '../../battle/fight';
import { climb, npcGroup } from '../../battle/monsters';
import { battlesCountFor } from '../../battle/openBattles';
import { npcTeam, playerTeams } from '../../battle/teams';
import { keepVideo } from '../../battle/videos';
import { feature, refuse } from '../../feature';
import { into, merge } from '../../merge';
import { OTHERS } from '../../others';
import { hasTurned, season } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { byPlace, prizes } from '../../prizes';
import { players, profileOf, ranking } from '../../rankings';
import { mailUnclaimed } from '../../unclaimed';
import { combatNow } from '../app/account';
import { mentionedIn } from '../social/mentions';

/*
 * The tactic exercise: a season's ladder of floors for three queues, whose units wear the gear of the main line's first
 * team. The more players have passed a floor, the weaker are its enemies.
 */

declare module '../../player' {
  interface PlayerData {
    tacticExerciseData: Season;
  }
}

const NOT_THERE = 26_221;
const OVER = 26_222;
const NOTHING = 26_223;

const SCENE = 36;
const FLOORS = 40;
/** From here on units fight alone. */
const HARD = 21;
const PLACES = 5;

const LEVELS = Array.from({ length: FLOORS }, (_, i) => {
  const lev = i + 1;
  const [npc_group1, npc_group2, npc_group3] = [0, 1, 2].map((line) => npcGroup(climb(lev, FLOORS, [20, 160]), line));
  return {
    lev,
    type: lev < HARD ? 1 : 2,
    npc_group1: npc_group1,
    npc_group2: npc_group2,
    npc_group3: npc_group3,
    reward: [
      { id: GOLD, num: 2_000 * lev },
      { id: 1102, num: 1 + Math.floor(lev / 10) },
    ],
    mapid: fieldAt(SCENE, lev),
  };
});
const levelOf = (lev: number) => LEVELS[lev - 1] ?? refuse(NOT_THERE);

const BOXES = Array.from({ length: 10 }, (_, i) => ({
  id: i + 1,
  floor: 4 * (i + 1),
  reward: [{ id: DIAMOND, num: 60 + 20 * i }],
}));

const THRESHOLDS = [50, 200, 500];
const WEAKER = [5, 10, 15];

interface Season {
  settlementTime: number;
  endTime: number;
  floor: number;
  boxList: number[];
  firstPassMap: Record<number, object>;
  passCountMap: Record<number, number>;
  equipOrderArr: number[][];
}

function change(player: Player, delta: Partial<Season>): void {
  player.push('on_tactic_exercise_change', merge(player.data.tacticExerciseData, delta));
}

mentionedIn(({ data }) => data.tacticExerciseData, change);

/** How far the others come, the strongest first. */
const reachedBy = (place: number): number => Math.max(0, 38 - 2 * place);
ranking(
  RankType.tacticExercise,
  players(({ data }) => data.tacticExerciseData.floor, reachedBy),
);

/** Floors are climbed anew in each; on its last day the results stand. */
const SEASON = season({ since: 1, lasts: 6, pause: 1 });
battlesCountFor(SEASON.ended, SCENE, 'game.tacticExerciseHandler.battleEnd');
mailUnclaimed(SEASON, 'game.tacticExerciseHandler.receiveLevReward');

const BANDS = byPlace([1, 2, 3, 4, 11], 100, (i) => ({
  reward: [{ id: DIAMOND, num: 600 - 110 * i }],
}));
prizes(RankType.tacticExercise, '5_pveTactic_19', SEASON.ended, BANDS);

function seasonOf(player: Player, floor: number): Season {
  const now = Date.now();
  const { startTime, endTime: settlementTime, nextTime: endTime } = SEASON.now(player);
  const first = LEVELS.slice(0, reachedBy(0)).map(({ lev }) => {
    const able = OTHERS.filter((_, place) => reachedBy(place) >= lev);
    const { userId, nickname, flag, headFrame, level, combat: comabt } = able[lev % able.length];
    const passTimestamp = Math.min(now, startTime + lev * 1_200_000);
    return [lev, { userId, nickname, flag, headFrame, level, comabt, passTimestamp }];
  });
  return {
    settlementTime,
    endTime,
    floor,
    boxList: floor > 4 ? [4] : [],
    firstPassMap: Object.fromEntries(first),
    passCountMap: Object.fromEntries(LEVELS.map(({ lev }) => [lev, Math.max(0, 900 - 40 * lev)])),
    equipOrderArr: [0, 1, 2].map(() => Array.from({ length: PLACES }, (_, place) => place)),
  };
}

/** The player as he fights here: what the units wear comes from the main line's first team. */
function inBorrowedGear(player: Player, isAlone: boolean): Player {
  const { bagData, userData, tacticExerciseData } = player.data;
  const saved = userData.commonCountData?.atkAndDefMap ?? {};
  const lenders = saved['1-1']?.[0]?.heroIdAliasList ?? [];
  const heroMap = { ...bagData.heroMap };
  for (const [q, queue] of (saved[`${SCENE}-1`] ?? []).entries()) {
    for (const [place, alias] of (queue?.heroIdAliasList ?? []).entries()) {
      const unit = alias ? bagData.heroMap[alias] : undefined;
      if (!unit) continue;
      const lender = bagData.heroMap[lenders[tacticExerciseData.equipOrderArr[q]?.[place] ?? place] ?? ''];
      const { wearEquipMap = {}, wearChipMap = {}, driverIdAlias = '', pibroIdAlias = '' } = lender ?? {};
      heroMap[alias!] = {
        ...unit,
        wearEquipMap,
        wearChipMap,
        driverIdAlias: isAlone ? '' : driverIdAlias,
        pibroIdAlias: isAlone ? '' : pibroIdAlias,
      };
    }
  }
  return Object.create(player, { data: { value: { ...player.data, bagData: { ...bagData, heroMap } } } });
}

/** As many as the player may send. */
const three = (team: Team): Team => ({ ...team, heroes: team.heroes.slice(0, 3) });

function weakened(team: Team, percent: number): Team {
  const share = 1 - percent / 100;
  const heroes = team.heroes.map((unit) => {
    const hp = Math.round(unit.data.hp * share);
    return { ...unit, atk: unit.atk * share, data: { ...unit.data, hp, hpMax: hp } };
  });
  return { ...team, heroes };
}

const withoutRobots = (team: Team): Team => {
  return { ...team, supports: [], helpers: team.helpers.filter(({ kind }) => kind !== 'reinforceSkill') };
};

function fight(player: Player, mapId: string, lev: number): BattleInfo {
  const { npc_group1, npc_group2, npc_group3, type } = levelOf(lev);
  const passes = player.data.tacticExerciseData.passCountMap[lev] ?? 0;
  const weaker = type === 1 ? (WEAKER[THRESHOLDS.findLastIndex((least) => passes >= least)] ?? 0) : 0;
  const isAlone = type === 2;
  const teams = playerTeams(inBorrowedGear(player, isAlone), SCENE).map((team) => {
    return isAlone ? withoutRobots(team) : team;
  });
  const pairs = [npc_group1, npc_group2, npc_group3].map((group, i) => {
    return [teams[i % teams.length], weakened(three(npcTeam(group)), weaker)] as const;
  });
  return foughtBattle(mapId, pairs, `${player.userId}/${mapId}/${Date.now()}`);
}

function settle(player: Player, lev: number, report: BattleInfo) {
  if (report.winTeamId !== 1) return { bWin: false, rewards: [] };
  const { passCountMap, firstPassMap } = player.data.tacticExerciseData;
  const first = { ...profileOf(player), comabt: combatNow(player), passTimestamp: Date.now() };
  change(player, {
    floor: lev,
    passCountMap: { [lev]: (passCountMap[lev] ?? 0) + 1 },
    firstPassMap: { [lev]: firstPassMap[lev] ?? first },
  });
  return { bWin: true, rewards: player.gain(levelOf(lev).reward) };
}

export default feature({
  sample: (player) => ({ tacticExerciseData: seasonOf(player, 11) }),
  begin: (player) => ({ tacticExerciseData: seasonOf(player, 0) }),

  newDay(player) {
    if (hasTurned(player, SEASON)) change(player, into(player.data.tacticExerciseData, seasonOf(player, 0)));
  },

  routes: {
    'game.tacticExerciseHandler.challenge': takes({ mapId: text, bSkip: oneOf(0, 1) }, (player, { mapId, bSkip }) => {
      const { floor, settlementTime } = player.data.tacticExerciseData;
      const lev = floor + 1;
      if (Date.now() >= settlementTime) refuse(OVER);
      if (mapId !== `${SCENE}_${lev}_${bSkip}` || (bSkip && floor < 1)) refuse(NOT_THERE);
      const report = fight(player, mapId, lev);
      if (!bSkip) {
        runBattle(player, report);
        return {};
      }
      // One of the same floor that was left would pass it once more.
      runningBattles(player).delete(SCENE);
      player.push('on_battle', report);
      const { bWin, rewards } = settle(player, lev, report);
      return { bWin, rewardArr: rewards, uuid: keepVideo(report) };
    }),

    'game.tacticExerciseHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_THERE);
      return settle(player, Number(mapId.split('_')[1]), report);
    }),

    'game.tacticExerciseHandler.receiveLevReward': (player) => {
      const { floor: passed, boxList } = player.data.tacticExerciseData;
      const waiting = BOXES.filter(({ floor }) => floor <= passed && !boxList.includes(floor));
      if (waiting.length === 0) refuse(NOTHING);
      change(player, { boxList: [...boxList, ...waiting.map(({ floor }) => floor)] });
      return { rewardArr: player.gain(waiting.flatMap(({ reward }) => reward)) };
    },

    'game.tacticExerciseHandler.setEquipOrderArr': takes(
      { equipOrderArr: listOf(listOf(between(0, PLACES - 1))) },
      (player, { equipOrderArr }) => change(player, { equipOrderArr }),
    ),
  },

  tables: {
    system_open: [{ id: 1110, condition: 'level=48', icon: '', text: 'unlock_tip_level' }],
    tactic_lev: LEVELS,
    tactic_lev_reward: BOXES,
    tactic_rank: BANDS,
    tactic_weaken: LEVELS.filter(({ type }) => type === 1).map(({ lev }) => ({
      id: lev,
      num: THRESHOLDS,
      weaken: WEAKER,
    })),
  },

  codes: {
    [NOT_THERE]: ['无法挑战这一层', 'This floor can’t be fought'],
    [OVER]: ['赛季结算中', 'The season is being settled'],
    [NOTHING]: ['没有可领取的奖励', 'There is nothing to claim'],
  },

  texts: {
    '5_pveTactic_3': ['第{0}层', 'Floor {0}'],
    '5_pveTactic_4': ['敌方第{0}队', 'Enemy team {0}'],
    '5_pveTactic_11': ['距结算 {0}', 'Settled in {0}'],
    '5_pveTactic_13': ['{0}层', 'Floor {0}'],
    '5_pveTactic_19': ['战术演习', 'Tactical exercise'],
    '5_pveTactic_20': ['请先编组三支队伍', 'Set up three teams first'],
    '5_pveTactic_21': ['通过第{0}层后可跳过战斗', 'Battles can be skipped after floor {0}'],
    '5_pveTactic_22': ['赛季结束倒计时 {0}', 'The season ends in {0}'],
    '5_pveTactic_24': [
      '第{0}层已有{1}名玩家通过。达到{2}人时，敌方依次削弱{3}%。当前削弱{4}%，最高{5}%。',
      'Players who have passed floor {0}: {1}. At {2} of them its enemies are {3}% weaker: now {4}%, {5}% at most.',
    ],
    '5_pveTactic_25': ['距结算 {0}天 {1}', 'Settled in {0}d {1}'],
    '5_pveTactic_28': ['第{0}队', 'Team {0}'],
    '5_pveTactic_38': [
      '三支队伍依次迎战三组敌人，获胜两场即可通过。队伍中的机体使用主线一队对应位置的装备。',
      'Three teams meet three groups of enemies; two victories pass the floor. Units wear the gear of your main team.',
    ],
    '5_pveTactic_39': ['赛季结算中，无法挑战', 'The season is being settled'],
    '5_pveTactic_41': ['已通过全部楼层', 'You have passed all floors'],
    '5_pveTactic_42': ['下一层', 'Next floor'],
    '5_pveTactic_43': ['全部通过', 'All passed'],
  },
});
