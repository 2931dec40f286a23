/*
 * Lists the damage tiers with what they hold, along with the number of tiers reached and the
 * damage done. The popup reads all of it from bossChallengeData by the activity's id and gives the
 * tiers to the scroll view, whose rows draw one each. Nothing is claimed here.
 */
import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { DizaView } from '@/ui/screens/DizaView';
import { bossChallengeData, type DamageTier } from './bossChallengeData';

/** The chests for damage to an activity's boss, and how many the player has reached. */
@component('bossChallengeRewardsPrefab')
export class bossChallengeRewardsPrefab extends ActivityPopup<ActivityType.boosChallenge> {
  protected show(): void {
    const { _scrollview, _labReached, _labDamage } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(bossChallengeData.getRewardItems(this.activityId));
    _labReached.$i18nLabel.init('11_activity100', [bossChallengeData.getReached(this.activityId)]);
    _labDamage.$Label.string = `${bossChallengeData.getBossDamage(this.activityId)}`;
  }
}

/** A chest, the damage that it takes and what it holds. */
@component('bossChallengeRewardsItemPrefab')
export class bossChallengeRewardsItemPrefab extends DizaView<DamageTier> {
  protected show({ id, damage, reward }: DamageTier): void {
    const { _labTier, _labDamage, _rewards } = this.$ui;
    // The popup uses the same text for the number of tiers reached, so a change to its wording
    // shows in both places.
    _labTier.$i18nLabel.init('11_activity100', [id]);
    _labDamage.$i18nLabel.init('11_activity102', [damage]);
    const items = explained(reward);
    // A list inside a row of the popup's list. Its prefab is named only by a string, so the bare
    // import above is what brings in the class.
    _rewards.$ScrollViewE.initScrollview(items, 'itemIconPrefab');
  }
}
