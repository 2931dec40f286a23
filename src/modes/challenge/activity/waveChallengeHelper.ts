import { chunk, sumBy } from 'es-toolkit';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { getActivityOpenDay } from '@/core/Util';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { RankRewardBand } from '@/rankings/rankList';
import { TaskKind } from '@/tasks/taskKinds';
import { activityOf } from '@/tasks/taskLists';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { waveChallengeNet } from './waveChallengeNet';
import { type AssistanceData, RewardStatus } from './waveRecord';

declare module '@/core/tables' {
  interface Tables {
    wave_challenge: {
      id: number;
      help_needed: number;
      help_reward: readonly ItemAmount[];
      daily_reward: readonly ItemAmount[];
      /** A race and how many units of it the line-up needs, for one day after the other. */
      daily_camp_change: readonly number[];
      help_stats_buff: readonly Readonly<Record<string, number>>[];
      help_skill_buff: number;
      stage_group: number;
    };
    wave_challenge_stage: { id: number; wave: number; unit_id: number; mapid: string };
    wave_challenge_bonus: { id: number; wave: number; reward: readonly ItemAmount[] };
    wave_challenge_rank: RankRewardBand & { id: number };
    wave_challenge_config: { id: WaveSetting; value: readonly number[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    activityAssistanceData?: AssistanceData;
  }
}

type WaveSetting = 'help_limit' | 'extra_help_needed' | 'extra_help_limit';

/** A player who may want help. */
export interface HelpWanted {
  userId: number;
  level: number;
  /** By player: how often each has helped already. */
  helpUserMap?: Record<string, number>;
}

export type WaveReward = ReturnType<typeof waveChallengeHelper.getWaveRewards>[number];

/** How many levels may lie between two players who help each other. */
const LEVELS = 15;
/** So long before its end the activity is only settled. */
export const SETTLEMENT = 7_200_000;

const setting = (id: WaveSetting): number =>
  Invoke.Config.getRowAttr('wave_challenge_config', 'id', id, 'value', true)?.[0] ?? 0;

const countHelpers = ({ helpUserMap = {} }: Pick<HelpWanted, 'helpUserMap'>): number => Object.keys(helpUserMap).length;

/** The wave assistance, in which players help each other against ever stronger waves. */
export class waveChallengeHelper {
  /** 0 while there is none. */
  static getActivityId(): number {
    return ActivityHelper.getActivityInfoByType(ActivityType.waveChallenge)?.activityId ?? 0;
  }

  static getConfigId(activityId: number): number {
    return ActivityHelper.getActivitySum(activityId) ?? 0;
  }

  private static getConfig(activityId: number): RowOf<'wave_challenge'> | undefined {
    const id = waveChallengeHelper.getConfigId(activityId);
    return Invoke.Config.getRowInfos('wave_challenge', 'id', id)[0];
  }

  static getWaveChallengeData(): AssistanceData | undefined {
    return Invoke.userData.getUserInfo().activityAssistanceData;
  }

  // ---- Battles

  /** Tries that are left. */
  static getChallengeNum(activityId: number): number {
    const { battleCount = 0, canBattleCount = 0 } = waveChallengeHelper.getWaveChallengeData() ?? {};
    return ActivityHelper.getActivityInfoById(activityId) ? Math.max(0, canBattleCount - battleCount) : 0;
  }

  /** Today's race, and how many units of it the line-up needs. */
  static getRaceLimit(activityId: number): readonly number[] {
    const { startTime = [] } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    const days = chunk([...(waveChallengeHelper.getConfig(activityId)?.daily_camp_change ?? [])], 2);
    return days[(getActivityOpenDay(startTime) - 1) % days.length] ?? [];
  }

  static getStages(activityId: number): RowOf<'wave_challenge_stage'>[] {
    const group = waveChallengeHelper.getConfig(activityId)?.stage_group;
    return group === undefined ? [] : Invoke.Config.getRowInfos('wave_challenge_stage', 'id', group);
  }

  static getMaxWave(activityId: number): number {
    return Math.max(1, ...waveChallengeHelper.getStages(activityId).map(({ wave }) => wave));
  }

  // ---- Help

  /** How many helpers a player needs. */
  static getHelpNeeded(activityId: number): number {
    return waveChallengeHelper.getConfig(activityId)?.help_needed ?? 0;
  }

  static getHelpedNum(): number {
    return countHelpers(waveChallengeHelper.getWaveChallengeData() ?? {});
  }

  /** How many others the player may still help; a busy day allows more. */
  static getLeftHelpNum(): number {
    const record = waveChallengeHelper.getWaveChallengeData();
    if (!record) return 0;
    const more = activityOf(TaskKind.daily) >= setting('extra_help_needed') ? setting('extra_help_limit') : 0;
    return Math.max(0, setting('help_limit') + more - Object.keys(record.helpOtherUserMap ?? {}).length);
  }

  static helpChallenge(player: HelpWanted, done: () => void): void {
    const activityId = waveChallengeHelper.getActivityId();
    if (!activityId) return;
    const distance = Math.abs(player.level - Invoke.userData.getLevel());
    if (!waveChallengeHelper.getLeftHelpNum()) TooltipText.i18nShow('9_wavechallenge_32');
    else if (countHelpers(player) >= waveChallengeHelper.getHelpNeeded(activityId)) {
      TooltipText.i18nShow('9_wavechallenge_33');
    } else if (distance > LEVELS) TooltipText.i18nShow('9_wavechallenge_34', [`${LEVELS}`]);
    else waveChallengeNet.sendMsg_WaveChallengeHelp(activityId, player.userId, done);
  }

  /** What enough helpers bring to the battles: an attribute, its value and a skill. */
  static getHelpSuccessBuffDes(activityId: number): string[] {
    const { help_stats_buff = [], help_skill_buff = 0 } = waveChallengeHelper.getConfig(activityId) ?? {};
    const [key = '', value = 0] = Object.entries(help_stats_buff[0] ?? {}).at(-1) ?? [];
    const skill = Invoke.Config.getRowAttr('equip_skill_desc', 'id', help_skill_buff, 'name', true) ?? '';
    const { PropertyMgr } = Invoke;
    return [`<LAN>${PropertyMgr.getPropertyText(key)}</LAN>`, PropertyMgr.getDatasByAttrRate(key, value), skill];
  }

  // ---- Rewards

  static getHelpReward(activityId: number): readonly ItemAmount[] {
    return waveChallengeHelper.getConfig(activityId)?.help_reward ?? [];
  }

  static getDailyReward(activityId: number): readonly ItemAmount[] {
    return waveChallengeHelper.getConfig(activityId)?.daily_reward ?? [];
  }

  static getEnableGetDailyReward(): boolean {
    return waveChallengeHelper.getWaveChallengeData()?.dayRewardStatus === RewardStatus.due;
  }

  static getEnableGetHelpReward(): boolean {
    return waveChallengeHelper.getWaveChallengeData()?.helpRewardStatus === RewardStatus.due;
  }

  static getTotalWaveNum(): number {
    return waveChallengeHelper.getWaveChallengeData()?.curTotalWave ?? 0;
  }

  static getWaveRewards(activityId: number) {
    const { waveRewardMap = {} } = waveChallengeHelper.getWaveChallengeData() ?? {};
    const total = waveChallengeHelper.getTotalWaveNum();
    const rows = Invoke.Config.getRowInfos('wave_challenge_bonus', 'id', waveChallengeHelper.getConfigId(activityId));
    return rows.map(({ wave, reward }) => {
      const isGet = waveRewardMap[wave] === 1;
      return { activityId, wave, reward, isGet, bEnableGet: total >= wave && !isGet };
    });
  }

  /** The rewards, how much of the way through the middles of their cells is done, and the one to look at first. */
  static getWaveChallengeTimesRewardsInfo(activityId: number) {
    const rewardList = waveChallengeHelper.getWaveRewards(activityId);
    const total = waveChallengeHelper.getTotalWaveNum();
    const reached = rewardList.filter(({ wave }) => wave <= total).length;
    const due = sumBy(rewardList, ({ bEnableGet }) => Number(bEnableGet));
    const toIndex = due > 0 ? reached - due : reached >= 2 ? reached : 0;
    const next = rewardList[reached];
    if (!next) return { rewardList, toIndex, progress: Number(rewardList.length > 0) };
    const last = rewardList[reached - 1]?.wave ?? 0;
    const from = Math.max(0, reached - 0.5);
    const way = from + ((reached + 0.5 - from) * (total - last)) / (next.wave - last);
    return { rewardList, toIndex, progress: way / (rewardList.length - 0.5) };
  }

  static getRankRewards(activityId: number): readonly RankRewardBand[] {
    return Invoke.Config.getRowInfos('wave_challenge_rank', 'id', waveChallengeHelper.getConfigId(activityId));
  }

  // ---- Red dots

  static waveChallengeRed(activityId: number): number {
    const isOpen = !ActivityHelper.isEnded(activityId, SETTLEMENT);
    return Number(isOpen && waveChallengeHelper.getChallengeNum(activityId) > 0);
  }

  static WaveChallengeWaveRewardRed(activityId: number): number {
    return Number(waveChallengeHelper.getWaveRewards(activityId).some(({ bEnableGet }) => bEnableGet));
  }
}

const DOTS: readonly (readonly [Red, (activityId: number) => number | boolean])[] = [
  [Red.WaveChallenge, waveChallengeHelper.waveChallengeRed],
  [Red.WaveChallengeDailyReward, waveChallengeHelper.getEnableGetDailyReward],
  [Red.WaveChallengeWaveReward, waveChallengeHelper.WaveChallengeWaveRewardRed],
  [Red.WaveChallengeHelpSuccessReward, waveChallengeHelper.getEnableGetHelpReward],
];
for (const [red, count] of DOTS) countActivity(red, (activityId) => Number(count(activityId)));
countActivity(
  Red.WaveChallengeAll,
  (activityId) => Number(DOTS.some(([, count]) => count(activityId))),
  ActivityType.waveChallenge,
);

EventManager.Event.on(EventKeyEnum.change_userData, ({ activityAssistanceData }) => {
  if (!activityAssistanceData) return;
  for (const [red] of DOTS) ReminderProxy.changeValue(red);
  ReminderProxy.changeValue(Red.WaveChallengeAll);
  EventManager.Event.emit(EventKeyEnum.WAVECHALLENGE_UPDATE);
});

activityPanel(ActivityType.waveChallenge, 'mainScene/prefabs/ActivityPrefab/waveChallenge/waveChallengePrefab');
