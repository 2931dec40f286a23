/*
 * Shows the prizes of one abyss floor as nested lists. The popup hands each pair of grade and
 * prize group to a row, and the row loads the picture of its grade and lists the prizes that
 * prizesOf finds for the group.
 */
import { GRADES } from '@/battle/ui/results/grades';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';
import { type AbyssFloorEntry, prizesOf } from './abyssTables';
import './pveAbyssRewardsItemsPrefab';

type GradeReward = AbyssFloorEntry['challenge_reward'][number];

/** What each grade brings on a floor, the best one first. */
@component('pveAbyssRewardsPrefab')
export class pveAbyssRewardsPrefab extends PopupView<AbyssFloorEntry> {
  protected show({ challenge_reward }: AbyssFloorEntry): void {
    // toReversed makes a copy, so the floor's table entry keeps its own order; reversing in place
    // would flip it at every opening.
    this.$ui._grades.$ScrollViewE.initScrollview(challenge_reward.toReversed(), 'pveAbyssRewardsItemPrefab');
  }
}

@component('pveAbyssRewardsItemPrefab')
export class pveAbyssRewardsItemPrefab extends DizaView<GradeReward> {
  protected show([grade, group]: GradeReward): void {
    const { _imgScore, _rewards } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`battleScene/img/battleScore/score_${GRADES[grade]}`, _imgScore.$Sprite);
    _rewards.$ScrollViewE.initScrollview(prizesOf(group), 'pveAbyssRewardsItemsPrefab');
  }
}
