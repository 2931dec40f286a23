/*
 * Draws the daily present and the bubble that lists what it can hold. The popup reads the
 * activity's state to offer the present or say why it can't be opened, and its rewards button
 * opens the bubble with the activity's id and the button itself. The bubble places itself by that
 * button and hands the id on to its items, which need it to look up how often each gift was drawn.
 */
import '@/bag/itemIconPrefab';
import { aprilFoolsDayHelper } from '@/activities/general/aprilFoolsDayHelper';
import type { RowOf } from '@/core/tables';
import { component, type Node } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import { activityRows } from '@/timed/activityRows';
import type { ActivityType } from '@/timed/activityTypes';
import { claim } from '@/timed/claim';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/christmas';
const ABOVE = 105;

type Present = ActivityType.christmasGift;

/** The present of the day, which is drawn as it is opened. */
@component('christmasEverydayGiftPrefab')
export class christmasEverydayGiftPrefab extends ActivityPopup<Present> {
  protected show(): void {
    const isTaken = Boolean(this.state.status);
    const isOver = !aprilFoolsDayHelper.getChristmasEverdayGift();
    const { _btnOpen, _labDone, _imgGift } = this.$ui;
    // Label and button exclude each other. If the present is both taken and over, the label says
    // that it is over.
    _btnOpen.active = !isTaken && !isOver;
    _labDone.active = !_btnOpen.active;
    _labDone.$i18nLabel.init(isOver ? 'christmas_gift_over' : 'christmas_gift_taken');
    _imgGift.$UIOpacity.opacity = _btnOpen.active ? 255 : 110;
  }

  _onBtnOpenTouchEnd(): void {
    claim(this.activityId, {});
  }

  _onBtnRewardsTouchEnd(): void {
    openScreen<christmasRewardPrefab>(
      `${FOLDER}/christmasRewardPrefab`,
      'Canvas',
      { activityId: this.activityId },
      this.$ui._btnRewards,
    );
  }
}

/** What such presents hold, in a bubble over a button. */
@component('christmasRewardPrefab')
export class christmasRewardPrefab extends Diza {
  private activityId = 0;
  private button: Node | null = null;

  /**
   * Data may come before or after `start`. Before it they are only stored and `start` draws them;
   * after it they are drawn at once.
   */
  setData({ activityId }: { activityId: number }, button: Node): void {
    [this.activityId, this.button] = [activityId, button];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    // Without a button, or once it was destroyed, there is no place to point at, so nothing is
    // drawn.
    if (!this.button?.isValid) return;
    const { _scrollview, _layer } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(activityRows(this.activityId, 'event_random_gift'), this.activityId);
    const { x, y } = this.node.toLocal(this.button.worldPosition);
    // The bubble is kept from running out on the right: in a node 1000 wide, a layer of 400 gets
    // an x of at most 300. There is no such limit on the left.
    _layer.setPosition(Math.min(x, (this.node.width - _layer.width) / 2), y + ABOVE);
  }

  _onBgTouchEnd(): void {
    this.node.destroy();
  }
}

/** One of them, covered once it can't come again. */
@component('christmasRewardItemPrefab')
export class christmasRewardItemPrefab extends DizaView<RowOf<'event_random_gift'>, number> {
  protected show({ reward, gift_id, limit }: RowOf<'event_random_gift'>): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ ...reward[0], isClickShowInfo: true });
    // A gift with a limit of 2 is covered from the second draw on.
    this.$ui._item_mask.active = aprilFoolsDayHelper.getCount(this.other!, gift_id) >= limit;
  }
}
