import { Invoke } from '@/core/services';
import { OfferPanel } from '@/economy/recharge/OfferPanel';
import { component } from '@/engine';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import { showStarUnit } from './showStarUnit';
import { upStarGiftHelper } from './upStarGiftHelper';
import './upStarGiftItem';
import type { upStarGiftAdd } from './upStarGiftAdd';

const CHOOSER = 'mainScene/prefabs/ActivityPrefab/upStarGift/upStarGiftAdd';

/** The unit that the player has chosen, and what its stars bring. */
@component('upStarGiftPrefab')
export class upStarGiftPrefab extends OfferPanel {
  start(): void {
    super.start();
    const steps = Invoke.Config.getRowInfos('activity_heroStarUp');
    scrollToDot(this.$ui._scrollview, steps, ({ id }) => upStarGiftHelper.isDue(id));
  }

  protected show(): void {
    const { _scrollview, _timeCoutdown } = this.$ui;
    showStarUnit(this.$ui, upStarGiftHelper.getHeroId(), '8_upStarGift_11');
    _scrollview.$ScrollViewE.setScrollviewDatas(Invoke.Config.getRowInfos('activity_heroStarUp'));
    const end = Invoke.userData.getUserInfo().upStarGiftMap?.lastsTime ?? 0;
    _timeCoutdown.active = end > 0;
    countdown(_timeCoutdown, end, { keys: ['7_activity14', '7_activity15', '7_activity16'], over: '8_upStarGift_15' });
  }

  _onBtnAddTouchEnd(): void {
    openScreen<upStarGiftAdd>(CHOOSER, 'Canvas', 0);
  }

  /** The empty place of the unit. */
  _onHerobgTouchEnd(): void {
    this._onBtnAddTouchEnd();
  }

  _onBtnGoTouchEnd(): void {
    openWanted('mainScene/prefabs/buildPrefab/buildPrefab', 'TopFullScreen');
  }
}
