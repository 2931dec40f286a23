/*
 * Shows the wish list of an activity and lets the player pick one entry and confirm it. The
 * activity id is the popup's data, and the picked index lives in `chosen`, which the list, the
 * preview and the confirmation share. Nothing is saved before the confirmation, so cancelling
 * simply drops the pick.
 */
import { buildWishHelper } from '@/economy/draws/wish/buildWishHelper';
import { saveWish } from '@/economy/draws/wish/buildWishSelect';
import { component } from '@/engine';
import { pibroInfoPreview } from '@/fleet/pibro/pibroInfoPreview';
import { ActivityHelper } from '@/timed/ActivityHelper';
import '@/bag/itemIconSelect';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';

/** Lets the player choose the companion robot to wish for in a pool; beside the choice it tells of the robot. */
@component('buildActivitySelItemPrefab')
export class buildActivitySelItemPrefab extends PopupView<number> {
  private chosen = 0;

  setActivityId(activityId: number): void {
    this.setData(activityId);
  }

  protected preselect(activityId: number): void {
    // Without a wish the index is below 0, so entry 0 is preselected; confirming it still saves,
    // because 0 differs from that index.
    this.chosen = Math.max(0, buildWishHelper.getWishIndex(activityId));
  }

  private get wishes() {
    return buildWishHelper.getWishes(ActivityHelper.getActivitySum(this.data!) ?? 0);
  }

  protected show(): void {
    const { chosen, wishes } = this;
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(
      wishes.map(({ heroId }) => ({ id: heroId })),
      { selectMap: { [chosen]: true }, cb: (_: unknown, touched: number) => this.choose(touched) },
    );
    const wish = wishes[chosen];
    if (wish) this.$ui._pibroInfoPreview.getComponent(pibroInfoPreview)!.setData({ id: wish.heroId, hideMask: true });
  }

  private choose(index: number): void {
    this.chosen = index;
    this.updateUI();
  }

  _onQureTouchEnd(): void {
    const { chosen, data: activityId } = this;
    if (!this.wishes[chosen]) TooltipText.i18nShow('11_activity188');
    else if (chosen === buildWishHelper.getWishIndex(activityId!)) this.node.destroy();
    else saveWish(activityId!, chosen, () => this.isValid && this.node.destroy());
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}
