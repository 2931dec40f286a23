import { uniq } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityType } from '@/timed/activityTypes';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { netHeroHelper } from '@/units/data/netHeroHelper';
import { showStarUnit } from './showStarUnit';
import './upFixStarGiftItem';
import type { upFixStarGiftAdd } from './upFixStarGiftAdd';
import { upStarGiftHelper } from './upStarGiftHelper';

const CHOOSER = 'mainScene/prefabs/ActivityPrefab/upStarGift/upFixStarGiftAdd';

/** The unit of an event, and what its stars bring. */
@component('upFixStarGiftPrefab')
export class upFixStarGiftPrefab extends ActivityPanel<ActivityType.activityUpStarGift> {
  start(): void {
    for (const event of [EventKeyEnum.UPSTARGIFTITEMOPTIONAL, EventKeyEnum.recharge_succ]) {
      Invoke.Event.on(event, this.updateUI, this);
    }
    super.start();
  }

  protected show(): void {
    const { _scrollview, _btnAdd, _labStar, _timeCoutdown } = this.$ui;
    const steps = upStarGiftHelper.getUpFixStarGiftConfig(this.activityId);
    const heroId = upStarGiftHelper.getEventHero(this.activityId, steps[0]);
    showStarUnit(this.$ui, heroId, '11_activity135');
    _labStar.active = netHeroHelper.getHeroTopStar(heroId) > 0;
    // The choice stands.
    _btnAdd.active = upStarGiftHelper.hasChoice(this.activityId) && heroId === 0;
    _scrollview.$ScrollViewE.setScrollviewDatas(steps, this.activityId);
    this.showTimeLeft(_timeCoutdown);
  }

  _onBtnAddTouchEnd(): void {
    const steps = upStarGiftHelper.getUpFixStarGiftConfig(this.activityId);
    const units = uniq(steps.flatMap(({ eventHero }) => eventHero));
    openScreen<upFixStarGiftAdd>(CHOOSER, 'Canvas', units, this.activityId, { star: steps[0]?.star ?? 0 });
  }

  /** The empty place of the unit. */
  _onHerobgTouchEnd(): void {
    this._onBtnAddTouchEnd();
  }

  _onBtnGoTouchEnd(): void {
    openWanted('mainScene/prefabs/buildPrefab/buildPrefab', 'TopFullScreen');
  }
}
