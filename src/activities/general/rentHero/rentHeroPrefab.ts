import { ActivityHelper, ActivityType } from '@/activities/framework/ActivityHelper';
import { claim } from '@/activities/framework/claim';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import '@/units/cells/heroRaceAndName';
import { showUnitArt } from '@/units/cells/showUnitArt';
import { rentHeroData, type TryHero } from '@/units/data/rentHeroData';

/** Lends the player the unit of an activity, and says how long it stays. */
@component('rentHeroPrefab')
export class rentHeroPrefab extends PopupView<number> {
  private unit: TryHero | undefined;

  start(): void {
    onUserChange(this, ['activityData', 'rentHeroData'], this.updateUI);
    super.start();
  }

  protected show(activityId: number): void {
    const { dataList, endTime } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    const { timeOut } = ActivityHelper.getActivityData(ActivityType.rentHero, activityId) ?? {};
    const id = dataList?.sum;
    if (!id) return;
    const { _heroRaceAndName, _labState, _time, _btnTry, _btnPilot } = this.$ui;
    this.unit = rentHeroData.getRentHeros().find((unit) => unit.id === id);
    _heroRaceAndName.$heroRaceAndName.setData({ id });
    showUnitArt(this.$ui, id);
    _labState.$i18nLabel.init(timeOut ? 'rentHero_lent' : 'rentHero_offer');
    const end = timeOut ?? (endTime ? Invoke.userData.getActivityTime(endTime) : 0);
    countdown(_time, end, { keys: DAYS_LEFT, over: 'varkon_tryOver' });
    _btnTry.active = !timeOut;
    _btnPilot.active = Boolean(this.unit?.pilotIdAlias);
  }

  _onBtnTryTouchEnd(): void {
    claim(this.data!, {});
  }

  _onBtnPilotTouchEnd(): void {
    openScreen('mainScene/prefabs/ActivityPrefab/rentHero/rentHeroPilotPrefab', 'Canvas', this.unit);
  }
}
