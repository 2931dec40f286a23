import type { ItemAmount } from '@/bag/ItemAmount';
import { pveForgottenLandHelper } from '@/modes/pve/forgotten_land/pveForgottenLandHelper';
import { ask } from '@/net/ask';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRule } from '@/timed/activityRules';

declare module '@/modes/pve/forgotten_land/chapterTables' {
  interface PveRiftData {
    /** The tiers of the rift challenge that were claimed. */
    rewardMap?: Record<number, unknown>;
  }
}

/** What a number of stars brings, which is also its id. */
export interface StarTier {
  id: number;
  reward: readonly ItemAmount[];
}

/** Players compete for the stars of the rift. It is switched off: it has no tiers, and no container lists it. */
export class spaceChallengeHelper {
  private static readonly tiers: readonly StarTier[] = [];

  static isOpen = (): boolean => false;
  static getCrackDashBasic = (): readonly StarTier[] => spaceChallengeHelper.tiers;
  static getRewards = (_stars: number): readonly ItemAmount[] => [];

  static getchapterStar(): number {
    const { chapterStarMap = {} } = pveForgottenLandHelper.getSerData();
    return Object.values(chapterStarMap).reduce((sum, stars) => sum + stars, 0);
  }

  static isClaimed({ id }: StarTier): boolean {
    return Boolean(pveForgottenLandHelper.getSerData().rewardMap?.[id]);
  }

  static isClaimable(tier: StarTier): boolean {
    return tier.id <= spaceChallengeHelper.getchapterStar() && !spaceChallengeHelper.isClaimed(tier);
  }

  static spaceChallengeRed(): number {
    return Number(spaceChallengeHelper.getCrackDashBasic().some(spaceChallengeHelper.isClaimable));
  }

  static getRiftActivityReward(id: number, done: (rewards: ItemAmount[]) => void): void {
    ask<{ rewards: ItemAmount[] }>('game.userHandler.getRiftActivityReward', { id }, ({ rewards }) => {
      pveForgottenLandHelper.merge({ rewardMap: { [id]: 1 } });
      done(rewards);
    });
  }
}

activityRule(ActivityType.spaceChallenge, { isOpen: () => spaceChallengeHelper.isOpen() });
activityPanel(ActivityType.spaceChallenge, 'mainScene/prefabs/ActivityPrefab/spaceChallenge/spaceChallengePrefab');
countActivity(Red.spaceChallengeRed, spaceChallengeHelper.spaceChallengeRed, ActivityType.spaceChallenge);
