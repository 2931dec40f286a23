import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { rankBands } from './rankBands';
import type { RankTab } from './rankToggleContainer';
import { RankType } from './rankTypes';

/** A ranking in the hub, or several of a kind. */
export interface HubRanking {
  /** Rewards by places are found under the same name in `rankBands`. */
  id: string;
  /** The text key of its tab. */
  lan: string;
  /** What the server calls it; the ranking of camps in the star-map war has no number. */
  type?: RankType;
  /** The feature that has to be open. */
  feature?: number;
  /** Announces milestones that can be claimed. */
  red?: Red;
  subs?: readonly HubRanking[];
}

/**
 * The rankings by the occasion on which the hub is opened; without one it shows those of the whole game.
 */
export const hubRankings: Record<string, readonly HubRanking[]> = {
  '': [
    { id: 'totalCombat', lan: 'rank_combat', type: RankType.combat, red: Red.RANK_REWARD_COMBAT },
    {
      id: 'pvpIng',
      lan: 'rank_pvpIng',
      subs: [
        { id: 'pvpIngLocal', lan: 'rank_local', type: RankType.pointsRace, red: Red.RANK_REWARD_ING_LOCAL },
        { id: 'pvpIngCross', lan: 'rank_cross', type: RankType.pointsRaceCross, red: Red.RANK_REWARD_ING_CROSS },
      ],
    },
    { id: 'spaceChallenge', lan: 'rank_space', type: RankType.spaceChallenge, feature: 47, red: Red.RANKSPACE },
    { id: 'phantomHall', lan: 'rank_phantomHall', type: RankType.phantomHall, red: Red.RANK_REWARD_VIR },
    {
      id: 'race',
      lan: 'rank_race',
      subs: [
        { id: 'race1', lan: '3_embattleHeroSelect4', type: RankType.race1, red: Red.RANK_REWARD_RACE1 },
        { id: 'race2', lan: '3_embattleHeroSelect5', type: RankType.race2, red: Red.RANK_REWARD_RACE2 },
        { id: 'race3', lan: '3_embattleHeroSelect6', type: RankType.race3, red: Red.RANK_REWARD_RACE3 },
        { id: 'race4', lan: '3_embattleHeroSelect8', type: RankType.race4, red: Red.RANK_REWARD_RACE4 },
        { id: 'race5', lan: '3_embattleHeroSelect9', type: RankType.race5, red: Red.RANK_REWARD_RACE5 },
      ],
    },
    { id: 'trade', lan: 'rank_trade', type: RankType.trade },
    { id: 'pveMine', lan: 'rank_mine', type: RankType.mine },
  ],
  pvpElite: [
    { id: 'pvpEliteRankLocal', lan: 'rank_local', type: RankType.championship },
    { id: 'pvpEliteRank', lan: 'rank_cross', type: RankType.championshipCross },
  ],
  pvpDuel: [{ id: 'pvpDuelRank', lan: 'rank_cross', type: RankType.duel }],
  pvpColstar: [
    { id: 'pvpColstar_800', lan: 'rank_camps' },
    { id: 'pvpColstar_801', lan: 'rank_warScore', type: RankType.starMapScore },
    { id: 'pvpColstar_802', lan: 'rank_defeated', type: RankType.starMapDefeated },
    { id: 'pvpColstar_803', lan: 'rank_taken', type: RankType.starMapPoints },
  ],
  guildwar: [
    { id: 'guildwar_1', lan: 'rank_guilds', type: RankType.matchedWarGuilds },
    { id: 'guildwar_2', lan: 'rank_players', type: RankType.matchedWar },
  ],
  puzzle: [RankType.jigsaw1, RankType.jigsaw2, RankType.jigsaw3].map((type, i) => ({
    id: `puzzle_${type}`,
    lan: `rank_puzzle${i + 1}`,
    type,
  })),
};

type Checked = (checked: boolean, id: string, type?: RankType) => void;

const hasRewards = ({ id, red, subs = [] }: HubRanking): boolean =>
  red !== undefined || id in rankBands || subs.some(hasRewards);

function tabOf(ranking: HubRanking, type: RankTab['type'], checked?: Checked): RankTab {
  const { id, lan, type: rankListId, feature, red, subs } = ranking;
  return {
    id,
    type,
    i18nString: lan,
    rankListId,
    rewardRedType: red ?? [],
    isLock: feature !== undefined && !UnlockManager.getInstance().isUnlockByCfgId(feature),
    bNotShowReward: !hasRewards(ranking),
    subList: subs?.map((sub) => tabOf(sub, 'sub', checked)),
    // Tabs with others below them have no page of their own.
    cbChecked: subs ? undefined : (isChecked) => checked?.(isChecked, id, rankListId),
  };
}

/** Which tabs the hub of the rankings has. */
export class rankTabHelper {
  /** An occasion that nobody knows shows the rankings of the whole game. */
  static getRankTabList(rankType: string, checked?: Checked): RankTab[] {
    return (hubRankings[rankType] ?? hubRankings['']).map((ranking) => tabOf(ranking, 'main', checked));
  }

  /** The same without those that bring nothing. */
  static getRankRewardTabList(rankType: string): RankTab[] {
    return withRewards(rankTabHelper.getRankTabList(rankType));
  }
}

const withRewards = (tabs: readonly RankTab[]): RankTab[] =>
  tabs
    .filter(({ bNotShowReward }) => !bNotShowReward)
    .map((tab) => ({ ...tab, subList: tab.subList && withRewards(tab.subList) }));
