import { BATTLE_SCENE } from '@/battle/BattleGNS';
import { CoinTool } from '@/core/CoinTool';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { bandsOf } from '@/modes/rank/rankBands';
import type { RankRewardBand } from '@/modes/rank/rankList';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { mergeData } from '@/net/mergeData';
import { refuseJump } from '@/player/jumpRules';
import { type ModeState, modeStates } from '../hub/timedModes';

declare module '@/core/tables' {
  interface Tables {
    fb_worldboss_config: { name: string; value: readonly number[] };
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    worldBossSeasonData: WorldBossSeasonData;
  }
}

/** A boss and when it can be fought, in milliseconds. */
export interface BossCampaign {
  type: number;
  startTime: number;
  endTime: number;
}

/** The season; the mode adds what it reads. */
export interface WorldBossSeasonData {
  campaigns?: readonly BossCampaign[];
  /** The battles of the day. */
  battleNum?: number;
  /** Several servers fight for the same places. */
  isCross?: boolean;
}

const OVER = '5_pvpElite700';

/** The boss campaign: one boss after another, each for some days. */
@ofPlayer
export class pveBossCampaignHelper {
  private static data: WorldBossSeasonData = {};

  static mergeBagData(delta: WorldBossSeasonData): void {
    mergeData(pveBossCampaignHelper.data, delta);
  }

  /** The campaign that runs, else the next one; nothing when the season is over. */
  private static get current(): BossCampaign | undefined {
    const now = Invoke.userData.getServerTime();
    return pveBossCampaignHelper.data.campaigns?.find(({ endTime }) => endTime > now);
  }

  /** 1 while a boss can be fought, 2 before the next one, 0 when the season is over. */
  static openType(): 0 | 1 | 2 {
    const { current } = pveBossCampaignHelper;
    if (!current) return 0;
    return current.startTime <= Invoke.userData.getServerTime() ? 1 : 2;
  }

  static getStarTime = (): number => pveBossCampaignHelper.current?.startTime ?? 0;
  static getEndTime = (): number => pveBossCampaignHelper.current?.endTime ?? 0;
  static getFbWorldBossType = (): number => pveBossCampaignHelper.current?.type ?? 1;
  static getBattleNum = (): number => pveBossCampaignHelper.data.battleNum ?? 0;

  // ---- Who does most

  static isCross = (): boolean => pveBossCampaignHelper.data.isCross ?? false;
  static getHurtStr = (damage: number): string => CoinTool.damage(Math.trunc(damage));

  /** What places bring on the player's server, and on all. */
  static getRankRewardArr = (): [self: RankRewardBand[], cross: RankRewardBand[]] => [
    bandsOf('worldboss_rank_reward'),
    bandsOf('worldboss_rank_reward', 'cross_reward'),
  ];
}

/** The pictures of the four bosses. */
const EMBLEMS = ['a', 'b', 'c', 'd'];

modeStates[BATTLE_SCENE.BOSSCAMPAIGN] = (): ModeState => {
  const boss = pveBossCampaignHelper;
  const emblem = EMBLEMS[boss.getFbWorldBossType() - 1] ?? EMBLEMS[0];
  const [free = 0] = Invoke.Config.getRowAttr('fb_worldboss_config', 'name', 'free_time_day', 'value') ?? [];
  switch (boss.openType()) {
    case 1:
      return { emblem, until: boss.getEndTime(), tries: { free, used: boss.getBattleNum() } };
    case 2:
      return { emblem, isOpen: false, until: boss.getStarTime() };
    default:
      return { emblem, isOpen: false, note: OVER };
  }
};

refuseJump([101], () => pveBossCampaignHelper.openType() !== 1);
onLoginData('worldBossSeasonData', pveBossCampaignHelper.mergeBagData);
connectorHelper.on('on_worldboss_change', pveBossCampaignHelper.mergeBagData);
