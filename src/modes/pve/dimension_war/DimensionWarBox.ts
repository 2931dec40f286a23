/*
 * Draws a star box on the progress bar and, in a second component, the contents of one. The box
 * compares its star count with the player's stars and with the counts already claimed, and from
 * that shows one of two tap targets. Tapping a reached box claims through the helper; tapping one
 * still ahead emits an event with its index and node, so that a listener can show the contents
 * there.
 */
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex, type Node } from '@/engine';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { DimensionWarHelper, type StarBox } from './DimensionWarHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.DimensionWarShowStarReward]: [box: { index: number; obj: Node }];
  }
}

const REACHED = hex('#FF456A');
const AHEAD = hex('#FFFFFF');

/** A box on the bar of stars: one tap claims what is reached, or shows what there will be. */
@component('DimensionWarBox')
export class DimensionWarBox extends Diza {
  private box: StarBox = { star: 0, reward: [] };
  private stars = 0;
  private claimed: readonly number[] = [];
  private index = 0;

  setData(box: StarBox, stars: number, claimed: readonly number[], index: number): void {
    this.box = box;
    this.stars = stars;
    this.claimed = claimed;
    this.index = index;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private get isClaimed(): boolean {
    // Claimed boxes are listed by their star count, not by index: a box for 30 stars is claimed
    // once 30 is in the list.
    return this.claimed.includes(this.box.star);
  }

  private updateUI(): void {
    const { _num, _img2, _btn, _gou, _red } = this.$ui;
    // Having exactly the needed number is enough: with 20 stars a box for 20 shows _img2, plus
    // _red until it is claimed.
    const isReached = this.stars >= this.box.star;
    _num.$Label.string = `${this.box.star}`;
    _num.$Label.color = isReached ? REACHED : AHEAD;
    _img2.active = isReached;
    _btn.active = !isReached;
    _gou.active = this.isClaimed;
    _red.active = isReached && !this.isClaimed;
  }

  /**
   * Needs no check of the stars, since _img2 is active only on a reached box.
   */
  _onImg2TouchEnd(): void {
    if (this.isClaimed) return;
    DimensionWarHelper.getStarReward((getItemList) => {
      getItems.show({ getItemList, i18nTitleString: '3_pvpPointsRace15' });
      // Goes out before the helper's own map update event, which follows when this callback
      // returns.
      Invoke.Event.emit(EventKeyEnum.DimensionWarBox);
    });
  }

  _onBtnTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.DimensionWarShowStarReward, { index: this.index, obj: this.node });
  }
}

/** What a box holds. */
@component('DimensionWarBoxRreward')
export class DimensionWarBoxRreward extends DizaView<StarBox> {
  protected show({ reward }: StarBox): void {
    this.$ui._items.$ScrollViewE.initScrollview(explained(reward), 'itemIconPrefab');
  }
}
