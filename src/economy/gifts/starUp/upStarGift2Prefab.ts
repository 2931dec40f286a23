import { component } from '@/engine';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityType } from '@/timed/activityTypes';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { showStarUnit } from './showStarUnit';
import { StepType, upStarGift2Helper } from './upStarGift2Helper';
import './upStarGift2Item';
import type { upStarGiftAdd } from './upStarGiftAdd';

const CHOOSER = 'mainScene/prefabs/ActivityPrefab/upStarGift/upStarGiftAdd';

/** The unit that the player has chosen for an activity, and what its stars bring. */
@component('upStarGift2Prefab')
export class upStarGift2Prefab extends ActivityPanel<ActivityType.upStarGift2> {
  protected opened(): void {
    const steps = upStarGift2Helper.getSteps(this.activityId);
    scrollToDot(this.$ui._scrollview, steps, ({ type }) => type === StepType.claimable);
  }

  protected show(): void {
    const { activityId } = this;
    showStarUnit(this.$ui, this.state.heroId ?? 0, '8_upStarGift_11');
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(upStarGift2Helper.getSteps(activityId), activityId);
    this.showTimeLeft(this.$ui._timeCoutdown);
  }

  _onBtnAddTouchEnd(): void {
    openScreen<upStarGiftAdd>(CHOOSER, 'Canvas', 1, upStarGift2Helper.getUnits(this.activityId), this.activityId);
  }

  /** The empty place of the unit. */
  _onHerobgTouchEnd(): void {
    this._onBtnAddTouchEnd();
  }

  _onBtnGoTouchEnd(): void {
    openWanted('mainScene/prefabs/buildPrefab/buildPrefab', 'TopFullScreen');
  }
}
