import { chunk, sortBy } from 'es-toolkit';
import { ofPlayer } from '@/net/loginData';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { getOpenServerDay } from '@/net/openServer';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { RankEntry } from '@/rankings/rankList';
import { ActivityHelper, type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';

declare module '@/core/tables' {
  interface Tables {
    event_boss_dmg: BossRow;
    /** The rewards for damage to the boss of that type, `id`. */
    event_boss_dmg_quest: { id: number; damage: number; reward: ItemAmount[] };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.boosChallenge]: {
      data: { bossType?: number; damageReward?: DamageTier[]; rankReward?: RankBand[] };
      /** All damage done, and that up to which tasks were claimed. */
      state: { damage: number; receiveDamage: number };
    };
  }
}

export interface BossRow {
  type: number;
  /** Days since the server opened, each followed by the monster that stands there until then. */
  monster: readonly number[];
  bossid: number;
  mapid: string;
  /** The monster whose head the battle shows. */
  picture: number;
}

export interface DamageTier {
  id: number;
  damage: number;
  reward: ItemAmount[];
}

interface RankBand {
  above: number;
  below: number;
  reward: ItemAmount[];
}

export interface BossRanking {
  rankList: RankEntry[];
  myRank: Pick<RankEntry, 'rank' | 'integral' | 'integral2'>;
}

type BossActivity = ActivityInfo<ActivityType.boosChallenge>;

const { boosChallenge } = ActivityType;

/** What is known about the bosses of challenge activities. */
@ofPlayer
export class bossChallengeData {
  /** By activity: several may run at once. */
  private static bossChallengeRankData: Record<number, BossRanking> = {};

  private static getData(activityId: number): Partial<BossActivity['dataList']> {
    return ActivityHelper.getActivityInfoById<ActivityType.boosChallenge>(activityId)?.dataList ?? {};
  }

  static getBossType(activityId: number): number {
    return bossChallengeData.getData(activityId).bossType ?? 0;
  }

  // ---- The boss

  /** Of the activity's boss; of the first one if its own isn't known. */
  static getConfig<C extends keyof RowOf<'event_boss_dmg'>>(activityId: number, column: C): BossRow[C] | undefined {
    const type = bossChallengeData.getBossType(activityId);
    const rows = Invoke.Config.getRowInfos('event_boss_dmg');
    return rows.find((row) => row.type === type)?.[column] || rows[0]?.[column];
  }

  /** It changes with the days that the player's server is open. */
  static getCurrentIDMonster(activityId: number): number | undefined {
    const type = bossChallengeData.getBossType(activityId);
    const stands = chunk([...(Invoke.Config.getRowAttr('event_boss_dmg', 'type', type, 'monster') ?? [])], 2);
    if (stands.length === 0) return Invoke.Config.getRowInfos('event_boss_dmg')[0]?.monster[1];
    const day = getOpenServerDay(Invoke.userData.getGameId());
    return (stands.find(([until]) => until >= day) ?? stands.at(-1)!)[1];
  }

  static getCurrentIDBoss(activityId: number): number | undefined {
    return bossChallengeData.getConfig(activityId, 'bossid');
  }

  // ---- Damage and its rewards

  static getBossDamage(activityId: number): number {
    return ActivityHelper.getActivityData(boosChallenge, activityId)?.damage ?? 0;
  }

  static getRewardItems(activityId: number): readonly DamageTier[] {
    return bossChallengeData.getData(activityId).damageReward ?? [];
  }

  /** How many of them the player's damage reaches. */
  static getReached(activityId: number): number {
    const damage = bossChallengeData.getBossDamage(activityId);
    const tiers = bossChallengeData.getRewardItems(activityId);
    const next = tiers.findIndex((tier) => tier.damage > damage);
    return next < 0 ? tiers.length : next;
  }

  static getTaskConfig(activityId: number): RowOf<'event_boss_dmg_quest'>[] {
    return Invoke.Config.getRowInfos('event_boss_dmg_quest', 'id', bossChallengeData.getBossType(activityId));
  }

  // ---- The ranking

  static getRankRewards(activityId: number): readonly RankBand[] {
    return bossChallengeData.getData(activityId).rankReward ?? [];
  }

  static getRankRewardItems(activityId: number, rank: number): readonly ItemAmount[] {
    const bands = bossChallengeData.getRankRewards(activityId);
    return bands.find(({ above, below }) => above <= rank && rank <= below)?.reward ?? [];
  }

  static requestRank(activityId: number, callback?: () => void): void {
    ActivityHelper.getActivityRank(boosChallenge, activityId, ({ result }) => {
      bossChallengeData.setBossChallengeRankData(activityId, result);
      callback?.();
    });
  }

  static setBossChallengeRankData(activityId: number, ranking?: BossRanking): void {
    if (!ranking) return;
    const rankList = sortBy(ranking.rankList, ['rank']);
    bossChallengeData.bossChallengeRankData[activityId] = { ...ranking, rankList };
  }

  static getBossChallengeRankData(activityId: number): BossRanking {
    const nobody = { rankList: [], myRank: { rank: 0, integral: 0, integral2: 0 } };
    return bossChallengeData.bossChallengeRankData[activityId] ?? nobody;
  }

  // ---- Whether the player has fought today

  static saveLastBattleTime(activityId: number): void {
    StorageEx.set(battleKey(activityId), Invoke.userData.getServerTime());
    ReminderProxy.changeValue(Red.bossChallenge);
  }

  static getLastBattleTime(activityId: number): number {
    return StorageEx.getInt(battleKey(activityId), 0) || 0;
  }
}

const battleKey = (activityId: number): string =>
  `${Invoke.userData.getUserInfo().userId}_bossChallengeLastBattleTime_${activityId}`;
