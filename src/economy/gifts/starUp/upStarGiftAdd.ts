import { sortBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { inFront } from '@/ui/screens/inFront';
import { UnitChooser } from './UnitChooser';
import './upStarGiftAddItem';
import { isKnown, upStarGiftHelper } from './upStarGiftHelper';

/** Lets the player choose the unit whose stars bring gifts: for good, or for an activity. */
@component('upStarGiftAdd')
export class upStarGiftAdd extends UnitChooser {
  private isForActivity = false;

  setData(mode?: boolean | number, units: readonly number[] = [], activityId = 0): void {
    this.isForActivity = Boolean(mode);
    this.units = units;
    this.activityId = activityId;
  }

  start(): void {
    if (!this.isForActivity) this.units = Invoke.Config.getRowInfos('acHeroStarUpConfig')[0]?.apply ?? [];
    Invoke.Event.on(EventKeyEnum.upStarGiftItem_update, inFront(this, this.toggle), this);
    super.start();
  }

  protected getCells(units: readonly number[]) {
    const cells = units.map((id) => ({ id, isGet: Number(isKnown(id)) }));
    return sortBy(cells, [({ isGet }) => -isGet]);
  }

  private toggle(heroId: number): void {
    this.selected = heroId === this.selected ? 0 : heroId;
    this.draw();
  }

  _onBtnOkTouchEnd(): void {
    if (this.selected) this.confirm();
    else TooltipText.i18nShow('4_wish73');
  }

  protected choose(heroId: number): void {
    const { activityId } = this;
    const chosen = (red: Red) => () => {
      ReminderProxy.changeValue(red);
      this.close();
    };
    if (!this.isForActivity) upStarGiftHelper.setUpStarHero(heroId, chosen(Red.upStarGiftRed));
    else {
      const args = { activityId, heroId, star: 0 };
      ActivityHelper.ActivityHelper_sendMsg(ActivityType.upStarGift2, args, chosen(Red.upStarGift2Red));
    }
  }
}
