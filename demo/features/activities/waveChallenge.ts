import { type AssistanceData, RewardStatus } from '@/modes/challenge/activity/waveRecord';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { flag, int, oneOf, optional, takes, text } from '../../args';
import { closeBattle, fightBattle, runningBattles } from '../../battle/battles';
import { added, type Effect } from '../../battle/effects';
import { fieldOf } from '../../battle/fields';
import { npcGroup } from '../../battle/monsters';
import { ruledBy } from '../../battle/rules';
import { playerTeams } from '../../battle/teams';
import { feature, refuse } from '../../feature';
import { into } from '../../merge';
import { OTHERS } from '../../others';
import { personBy } from '../../people';
import { daily, hasTurned } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { byPlace } from '../../prizes';
import { refreshDay } from '../../refreshDay';
import { mailUnclaimed } from '../../unclaimed';
import { MISSIONS } from '../economy/taskScreen';
import { areTasksReceived } from '../economy/tasks';
import { suitEffect } from '../units/equipment';
import { activity, battlesOf, runsOf, todayIn } from './activities';

/*
 * The wave assistance: runs through waves of enemies, easier with the help of others. Whoever is helped helps back.
 */

const NOT_NOW = 28_123;
const NOTHING_DUE = 21_082;
const NO_HELP_LEFT = 21_083;
const WRONG_RACES = 21_084;

const SCENE = 517;
const [BATTLE, END] = [1, 2] as const;
const CONFIG = 1;
const WAVES = 30;
const BEFORE_BEST = 10;
/** Tries that each day adds. */
const DAILY_TRIES = 2;
const HELP_NEEDED = 3;
const HELP_LIMIT = 3;
const EXTRA_HELP = 2;
/** Activity points, of which each mission brings 20. */
const BUSY = 60;
const HELP: Effect = { what: 'atk', by: 10 };
/** Besides, a skill of equipment. */
const HELP_SKILL = 8901;
/** Each day asks for units of another race. */
const RACES = [1, 2, 3, 4];
const OF_RACE = 1;

const helpReward = [
  { id: DIAMOND, num: 150 },
  { id: 1102, num: 2 },
];
const dailyReward = [
  { id: GOLD, num: 50_000 },
  { id: 1002, num: 5 },
];
const waveRewards = [10, 20, 35, 50, 70, 90, 120, 150].map((wave, i) => ({
  id: CONFIG,
  wave,
  reward: [
    { id: i % 2 ? 1102 : DIAMOND, num: i % 2 ? i : 40 * (i + 1) },
    { id: GOLD, num: 20_000 * (i + 1) },
  ],
}));

const recordOf = ({ data }: Player): AssistanceData => data.userData.activityAssistanceData as AssistanceData;
const change = (player: Player, activityAssistanceData: AssistanceData): void =>
  player.changeUser({ activityAssistanceData });

/** What the card of another player says: whether this one has helped. */
export const helpersOf = (player: Player, userId: number): Record<string, number> =>
  recordOf(player)?.helpOtherUserMap?.[userId] ? { [player.userId]: 1 } : {};

/** Counts the wave that was fought last; true if it was won. */
function finishWave(player: Player): boolean {
  const fought = runningBattles(player).get(SCENE)?.mapId;
  if (!fought || closeBattle(player, SCENE, fought)?.winTeamId !== 1) return false;
  const wave = waveOf(fought);
  const { maxWave = 0, curTotalWave = 0 } = recordOf(player);
  change(player, {
    curWave: Math.min(WAVES, wave + 1),
    maxWave: Math.max(maxWave, wave),
    curTotalWave: curTotalWave + 1,
  });
  return true;
}

const waveOf = (mapId: string): number => Number(mapId.split('_')[3]);

function beginRun(player: Player, wave: number): void {
  const { battleCount = 0, canBattleCount = 0, curWave = 1, maxWave = 0, bFirstBattle } = recordOf(player);
  const first = bFirstBattle && maxWave > 1 ? Math.max(1, maxWave - BEFORE_BEST) : curWave;
  if (battleCount >= canBattleCount || wave !== first) refuse(NOT_NOW);
  const race = RACES[(todayIn(player, activityId) - 1) % RACES.length];
  const [team] = playerTeams(player, SCENE);
  if (team.heroes.filter((unit) => unit.race === race).length < OF_RACE) refuse(WRONG_RACES);
  const { dayRewardStatus } = recordOf(player);
  change(player, {
    battleCount: battleCount + 1,
    bFirstBattle: false,
    dayRewardStatus: dayRewardStatus || RewardStatus.due,
  });
}

ruledBy(SCENE, (player) => (recordOf(player).helpRewardStatus ? { own: [HELP, suitEffect(HELP_SKILL)] } : {}));

const enemiesOf = (wave: number): number => npcGroup(20 + 5 * wave, wave % 5 === 0 ? 2 : 0);

const BANDS = byPlace([1, 2, 4, 11], 50, (i) => ({
  id: CONFIG,
  reward: [
    { id: DIAMOND, num: 800 - 180 * i },
    { id: 1102, num: 4 - i },
  ],
}));

const activityId: number = activity(
  {
    type: ActivityType.waveChallenge,
    tag: ActivityTag.limitTimeActivity,
    name: '波次助力',
    dataList: { sum: CONFIG },
    daily(_state, player) {
      const { canBattleCount = 0 } = recordOf(player);
      change(player, {
        canBattleCount: canBattleCount + DAILY_TRIES * (refreshDay() - player.day),
        bFirstBattle: true,
        dayRewardStatus: RewardStatus.ahead,
      });
      return {};
    },
    score: (_state, player) => recordOf(player).curTotalWave ?? 0,
    best: 110,
    prizes: BANDS,
  },
  takes(
    { mode: oneOf(BATTLE, END), mapId: optional(text), bGiveUp: optional(flag) },
    (player, { mode, mapId = '', bGiveUp }) => {
      const running = runningBattles(player).get(SCENE);
      if (mode === END) {
        if (bGiveUp) runningBattles(player).delete(SCENE);
        else if (!running) refuse(NOT_NOW);
        return { bWin: !bGiveUp && finishWave(player), rewards: [] };
      }
      const wave = waveOf(mapId);
      if (mapId !== [SCENE, activityId, CONFIG, wave].join('_') || !(wave >= 1 && wave <= WAVES)) refuse(NOT_NOW);
      if (running && waveOf(running.mapId) === wave - 1) {
        if (!finishWave(player)) refuse(NOT_NOW);
      } else beginRun(player, wave);
      fightBattle(player, mapId, enemiesOf(waveOf(mapId)));
      return {};
    },
  ),
);
// Those of the waves follow each other, also over night.
battlesOf(ActivityType.waveChallenge, SCENE, END, runsOf(activityId));

const ofActivity = { activityId: oneOf(activityId) };
const CLAIMS = [{ activityId }];
mailUnclaimed(daily, 'game.activityHandler.receiveAssistanceBattleReward', CLAIMS);
for (const what of ['Help', 'Wave']) {
  mailUnclaimed(runsOf(activityId), `game.activityHandler.receiveAssistance${what}Reward`, CLAIMS);
}

const unbegun: AssistanceData = { canBattleCount: DAILY_TRIES, curWave: 1, bFirstBattle: true };

export default feature({
  begin: () => ({ userData: { activityAssistanceData: unbegun } }),
  sample: () => ({
    userData: {
      activityAssistanceData: {
        battleCount: 1,
        canBattleCount: 3,
        curWave: 17,
        maxWave: 16,
        bFirstBattle: false,
        curTotalWave: 24,
        waveRewardMap: { 10: 1 },
        dayRewardStatus: RewardStatus.due,
        helpRewardStatus: RewardStatus.ahead,
        helpUserMap: { [OTHERS[2].userId]: 1, [OTHERS[3].userId]: 1 },
        helpOtherUserMap: { [OTHERS[3].userId]: 1 },
      } satisfies AssistanceData,
    },
  }),
  newDay(player) {
    if (!hasTurned(player, runsOf(activityId))) return;
    const canBattleCount = DAILY_TRIES * todayIn(player, activityId);
    change(player, into(recordOf(player), { ...unbegun, canBattleCount }));
  },

  routes: {
    'game.activityHandler.receiveAssistanceBattleReward': takes(ofActivity, (player) => {
      if (recordOf(player).dayRewardStatus !== RewardStatus.due) refuse(NOTHING_DUE);
      change(player, { dayRewardStatus: RewardStatus.claimed });
      return { rewardArr: player.gain(dailyReward) };
    }),

    'game.activityHandler.receiveAssistanceHelpReward': takes(ofActivity, (player) => {
      if (recordOf(player).helpRewardStatus !== RewardStatus.due) refuse(NOTHING_DUE);
      change(player, { helpRewardStatus: RewardStatus.claimed });
      return { rewardArr: player.gain(helpReward) };
    }),

    'game.activityHandler.receiveAssistanceWaveReward': takes(ofActivity, (player) => {
      const { curTotalWave = 0, waveRewardMap = {} } = recordOf(player);
      const due = waveRewards.filter(({ wave }) => wave <= curTotalWave && !waveRewardMap[wave]);
      if (due.length === 0) refuse(NOTHING_DUE);
      change(player, { waveRewardMap: Object.fromEntries(due.map(({ wave }) => [wave, 1])) });
      return { rewardArr: player.gain(due.flatMap(({ reward }) => reward)) };
    }),

    'game.activityHandler.assistanceHelp': takes({ ...ofActivity, toUserId: int }, (player, { toUserId }) => {
      const { helpOtherUserMap = {}, helpUserMap = {}, helpRewardStatus } = recordOf(player);
      const points = 20 * MISSIONS.filter((id) => areTasksReceived(player, [id])).length;
      const limit = HELP_LIMIT + (points >= BUSY ? EXTRA_HELP : 0);
      const isUsedUp = Object.keys(helpOtherUserMap).length >= limit;
      // Others are somebody; the player isn't.
      if (!personBy(player, toUserId) || helpOtherUserMap[toUserId] || isUsedUp) refuse(NO_HELP_LEFT);
      const helpers = Object.keys(helpUserMap).length;
      const helpsBack = !helpUserMap[toUserId] && helpers < HELP_NEEDED;
      change(player, {
        helpOtherUserMap: { [toUserId]: 1 },
        ...(helpsBack && { helpUserMap: { [toUserId]: 1 } }),
        ...(helpsBack && helpers + 1 >= HELP_NEEDED && { helpRewardStatus: helpRewardStatus || RewardStatus.due }),
      });
    }),
  },

  tables: {
    wave_challenge: [
      {
        id: CONFIG,
        help_needed: HELP_NEEDED,
        help_reward: helpReward,
        daily_reward: dailyReward,
        daily_camp_change: RACES.flatMap((race) => [race, OF_RACE]),
        help_stats_buff: [added([HELP])],
        help_skill_buff: HELP_SKILL,
        stage_group: 1,
      },
    ],
    wave_challenge_stage: Array.from({ length: WAVES }, (_, i) => ({
      id: 1,
      wave: i + 1,
      unit_id: enemiesOf(i + 1),
      mapid: fieldOf(SCENE),
    })),
    wave_challenge_bonus: waveRewards,
    wave_challenge_rank: BANDS,
    wave_challenge_config: Object.entries({
      help_limit: HELP_LIMIT,
      extra_help_needed: BUSY,
      extra_help_limit: EXTRA_HELP,
    }).map(([id, value]) => ({ id, value: [value] })),
  },

  codes: {
    [NOT_NOW]: ['现在无法挑战', 'You cannot fight this now'],
    [NOTHING_DUE]: ['没有可领取的奖励', 'There is nothing to claim'],
    [NO_HELP_LEFT]: ['无法为该玩家助力', 'You cannot help this player'],
    [WRONG_RACES]: ['上阵机体不符合今日阵营要求', 'The line-up lacks today’s race'],
  },

  texts: {
    wave_challenge: ['挑战', 'Fight'],
    '7_adventure16': ['波次', 'Waves'],
    '9_wavechallenge_9': ['{0}波', 'Waves: {0}'],
    '9_wavechallenge_10': ['已获助力 {0}/{1}', 'Helpers {0}/{1}'],
    '9_wavechallenge_11': ['可为他人助力 {0}次', 'You can help {0} more'],
    '9_wavechallenge_22': ['集齐{0}人助力，可领取奖励', 'Helpers for this reward: {0}'],
    '9_wavechallenge_24': ['累计{0}波', 'Waves in all: {0}'],
    '9_wavechallenge_28': ['集齐助力后：{0}+{1}，<LAN>{2}</LAN>', 'With enough help: {0} +{1}, <LAN>{2}</LAN>'],
  },
});
