import { sortBy } from 'es-toolkit';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { CoinTool } from '@/core/CoinTool';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { secretBattles } from '@/bag/itemLook';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ask, askOr } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { refuseJump } from '@/player/jumpRules';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { bandsOf } from '@/rankings/rankBands';
import type { RankRewardBand } from '@/rankings/rankList';
import { openWanted } from '@/ui/screens/openScreen';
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
  /** From then on the season is settled, and nobody can fight. */
  settleTime?: number;
  /** The bosses that were destroyed. */
  killed?: readonly number[];
}

/** A campaign as the list shows it. */
export interface CampaignState extends BossCampaign {
  boss_name: string;
  /** 1 when it has ended, 0 while it runs, -1 before. */
  isOpen: 1 | 0 | -1;
}

/** What the player has done to the present boss. */
export interface CampaignBattle {
  type: number;
  floor: number;
  battleNum: number;
  /** In all battles together, and the most in one of them. */
  damage: number;
  maxHurt: number;
  /** The tiers of all damage whose rewards were claimed. */
  reward: readonly number[];
  endTime: number;
}

type Rewards = { rewards?: ItemAmount[] };
const ROUTES = 'game.worldBossHandler.';
const FEATURE = 1033;
const SCENE = BATTLE_SCENE.BOSSCAMPAIGN;

const OVER = '5_pvpElite700';

/** The boss campaign: one boss after another, each for some days. */
@ofPlayer
export class pveBossCampaignHelper {
  private static data: WorldBossSeasonData = {};

  static mergeBagData(told: WorldBossSeasonData, isChange = true): void {
    takeData(pveBossCampaignHelper.data, told, isChange);
    Invoke.Event.emit(EventKeyEnum.REFRESH_PVEBATTLENUM);
    ReminderProxy.changeValue(Red.bossCampaign);
  }

  /** In the order in which they run. */
  private static get campaigns(): readonly BossCampaign[] {
    return sortBy(pveBossCampaignHelper.data.campaigns ?? [], ['startTime']);
  }

  /** The campaign that runs, else the next one; nothing when the season is over. */
  private static get current(): BossCampaign | undefined {
    const now = Invoke.userData.getServerTime();
    return pveBossCampaignHelper.campaigns.find(({ endTime }) => endTime > now);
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

  static getFreeNum = (): number =>
    Number(Invoke.Config.getRowAttr('fb_worldboss_config', 'name', 'free_time_day', 'value')?.[0] ?? 0);

  static isSettle(): boolean {
    const { settleTime = Number.POSITIVE_INFINITY } = pveBossCampaignHelper.data;
    return settleTime <= Invoke.userData.getServerTime();
  }

  static getWorldBossConfig(): CampaignState[] {
    const now = Invoke.userData.getServerTime();
    const { campaigns, current } = pveBossCampaignHelper;
    return campaigns.map((campaign) => ({
      ...campaign,
      boss_name: Invoke.Config.getRowAttr('fb_worlboss_type', 'type', campaign.type, 'boss_name') ?? '',
      isOpen: campaign.endTime <= now ? 1 : campaign === current && campaign.startTime <= now ? 0 : -1,
    }));
  }

  static getKillStatus = (type: number): 0 | 1 => (pveBossCampaignHelper.data.killed?.includes(type) ? 1 : 0);

  // ---- Requests

  static getList(done: (battle: CampaignBattle) => void): void {
    ask<CampaignBattle | undefined>(`${ROUTES}getList`, {}, (battle) => battle && done(battle));
  }

  static sweep(done: (rewards: ItemAmount[]) => void): void {
    ask<Rewards>(`${ROUTES}sweep`, {}, (result) => done(result?.rewards ?? []));
  }

  /** Claims the rewards of all tiers that all damage together has reached. */
  static getTotalReward(done: (rewards: ItemAmount[]) => void): void {
    ask<Rewards>(`${ROUTES}getTotalReward`, {}, (result) => done(result?.rewards ?? []));
  }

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

secretBattles.add(SCENE);
battleModes[SCENE] = {
  start({ pveSceneParam: { pveSubType: type = 1, pveFloor: floor = 1 } = {} }: CurEmbattleParam, failed) {
    askOr(`${ROUTES}battleStart`, { type, floor }, undefined, failed);
  },
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    const done = ({ result }: { result?: Settlement }): void => settled({ bWin: true, ...result });
    askOr<Settlement>(`${ROUTES}battleEnd`, { uuid, mapId }, done, failed);
  },
  back(_place, _settlement, done) {
    // A battle that was taken up again may end when no boss is there.
    const screen = pveBossCampaignHelper.openType() === 1 ? 'pveBossCampaignBattle' : 'pveBossCampaign';
    openWanted(`mainScene/prefabs/pveBossCampaign/${screen}`, 'TopFullScreen', done);
  },
};

modeStates[SCENE] = (): ModeState => {
  const boss = pveBossCampaignHelper;
  const emblem = EMBLEMS[boss.getFbWorldBossType() - 1] ?? EMBLEMS[0];
  switch (boss.openType()) {
    case 1:
      return { emblem, until: boss.getEndTime(), tries: { free: boss.getFreeNum(), used: boss.getBattleNum() } };
    case 2:
      return { emblem, isOpen: false, until: boss.getStarTime() };
    default:
      return { emblem, isOpen: false, note: OVER };
  }
};

/** The boss can be fought once more today. */
ReminderProxy.registerCommand(Red.bossCampaign, () => {
  const boss = pveBossCampaignHelper;
  const isOpen = UnlockManager.getInstance().isUnlockByCfgId(FEATURE) && boss.openType() === 1 && !boss.isSettle();
  return isOpen && boss.getBattleNum() < boss.getFreeNum() ? 1 : 0;
});

refuseJump([101], () => pveBossCampaignHelper.openType() !== 1 && '5_jumpFailLimitTimeActivity');
onLoginData('worldBossSeasonData', pveBossCampaignHelper.mergeBagData);
connectorHelper.on('on_worldboss_change', pveBossCampaignHelper.mergeBagData);
