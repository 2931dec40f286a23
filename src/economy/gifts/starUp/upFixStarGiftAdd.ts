import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { inFront } from '@/ui/screens/inFront';
import { RACE_TABS, UnitChooser } from './UnitChooser';
import './upFixStarGiftAddItem';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.UPSTARGIFTITEMOPTIONAL]: [what: 'updateSelectHero' | 'activityUpStarGift', heroId: number];
  }
}

/** Lets the player choose the unit of an event. */
@component('upFixStarGiftAdd')
export class upFixStarGiftAdd extends UnitChooser {
  private star = 0;
  private isAlternate = false;

  setData(units: readonly number[], activityId: number, { star }: { star: number }, mode = false): void {
    this.units = units;
    this.activityId = activityId;
    this.star = star;
    this.isAlternate = mode;
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.UPSTARGIFTITEMOPTIONAL, inFront(this, this.onChoice), this);
    const races = this.units.map((id) => Invoke.Card.GetRaceById(id));
    for (const race of RACE_TABS) this.$ui[`_toggle_${race}`].active = race === 0 || races.includes(race);
    super.start();
  }

  protected get isFinal(): boolean {
    return !this.isAlternate;
  }

  protected getCells(units: readonly number[]) {
    return units;
  }

  private onChoice(what: string, heroId: number): void {
    if (what !== 'updateSelectHero') return;
    this.selected = heroId;
    ReminderProxy.changeValue(Red.UpStarGift);
    this.draw();
  }

  _onBtnOkTouchEnd(): void {
    if (this.selected) this.confirm();
  }

  protected choose(heroId: number): void {
    const { activityId, star } = this;
    if (this.isAlternate) {
      ActivityHelper.ActivityHelper_sendMsg(ActivityType.upStarGift2, { activityId, heroId, star: 0 }, () => {
        ReminderProxy.changeValue(Red.upStarGift2Red);
        this.close();
      });
      return;
    }
    ActivityHelper.ActivityHelper_sendMsg(ActivityType.activityUpStarGift, { activityId, star, heroId }, () => {
      Invoke.Event.emit(EventKeyEnum.UPSTARGIFTITEMOPTIONAL, 'activityUpStarGift', heroId);
      this.close();
    });
  }
}
