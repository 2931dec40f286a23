/*
 * Shows a story as a list of orders and starts the battle of the one chosen. The helper supplies
 * the rows with their locks, the panel scrolls to the furthest open one, and the cells pass their
 * order back to the helper. When a story battle ends, an event redraws the panel, so new wins and
 * locks appear.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityTag, type ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityInfo } from '@/timed/activityTypes';
import { StageView } from '@/timed/StageView';
import { PopupView } from '@/ui/screens/Popup';
import { plotChallengeHelper, type StoryOrder } from './plotChallengeHelper';

const SCROLL_SECONDS = 0.2;
/** So many rows stay in sight above the one to fight. */
const ABOVE = 2;

/** The story challenge: a chain of orders, which open day by day. */
@component('plotChallenge')
export class plotChallenge extends ActivityPanel<ActivityType.plotChallenge> {
  onLoad(): void {
    // `this` is passed along so that `updateUI` runs on the panel.
    Invoke.Event.on(EventKeyEnum.endBattle_ActivityStory, this.updateUI, this);
  }

  /**
   * An activity without a style takes picture 1. The one tagged for Labour Day hides the
   * background, and no picture is loaded for it.
   */
  protected opened({ tag, styleType = 1 }: ActivityInfo): void {
    const { _bg } = this.$ui;
    _bg.active = tag !== ActivityTag.labourDay;
    if (_bg.active) {
      Invoke.Loader.loadSpriteFrame(`$bundleRes/public/bg/img_plotChallenge_bg${styleType}`, _bg.$Sprite);
    }
  }

  protected show(): void {
    const { _scrollview, _timeCoutdown } = this.$ui;
    const orders = plotChallengeHelper.getOrders(this.activityId);
    // The last order without a lock, or -1 if all are locked; the `Math.max` below then keeps the
    // list at its top.
    const furthest = orders.findLastIndex(({ lock }) => lock === undefined);
    // The cells get a redraw of the whole panel as their second value.
    _scrollview.$ScrollViewE.setScrollviewDatas(orders, () => this.updateUI());
    // With the furthest at index 5 the list scrolls to 3, and with index 1 it stays at 0.
    _scrollview.$ScrollViewE.scrollToIndex(Math.max(0, furthest - ABOVE), SCROLL_SECONDS);
    this.showTimeLeft(_timeCoutdown);
  }
}

@component('plotChallengeItem')
export class plotChallengeItem extends StageView<StoryOrder> {
  protected fight(order: StoryOrder): void {
    plotChallengeHelper.goEmbattle(order);
  }
}

/** What the line-up of an order is advised to mind. */
@component('plotChallengeEmbattleTips')
export class plotChallengeEmbattleTips extends PopupView<string> {
  protected show(hint: string): void {
    this.$ui._labTip.$i18nLabel.init(hint);
  }
}
