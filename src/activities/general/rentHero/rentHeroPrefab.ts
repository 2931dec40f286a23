/*
 * Offers a unit on trial and, once it is lent, counts down to the end of the trial. Everything
 * turns on `timeOut` in the activity's state: without it the dialog shows the claim button and the
 * time left of the activity, with it the trial's own countdown. The button only sends the claim; a
 * change of the lent units or the end of the countdown calls updateUI to redraw.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ActivityPopup } from '@/timed/ActivityPopup';
import { claim } from '@/timed/claim';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import '@/units/cells/heroRaceAndName';
import { showUnitArt } from '@/units/cells/showUnitArt';
import { rentHeroData, type TryHero } from '@/units/data/rentHeroData';
import type { rentHeroPilotPrefab } from './rentHeroPilotPrefab';

/** Lends the player the unit of an activity, and says how long it stays. */
@component('rentHeroPrefab')
export class rentHeroPrefab extends ActivityPopup<ActivityType.rentHero> {
  private unit: TryHero | undefined;

  start(): void {
    // The unit may join the lent ones after the dialog is drawn; without this the pilot button
    // could stay hidden.
    onUserChange(this, ['rentHeroData'], this.updateUI);
    super.start();
  }

  protected show({ dataList: { sum: id = 0 } }: ActivityInfo<ActivityType.rentHero>): void {
    const { _heroRaceAndName, _labState, _time, _btnTry, _btnPilot } = this.$ui;
    const { timeOut } = this.state;
    // Undefined while the unit is not among the lent ones, which hides the pilot button and makes
    // its handler do nothing.
    this.unit = rentHeroData.getRentHeros().find((unit) => unit.id === id);
    _heroRaceAndName.$heroRaceAndName.setData({ id });
    showUnitArt(this.$ui, id);
    _labState.$i18nLabel.init(timeOut ? 'rentHero_lent' : 'rentHero_offer');
    // With a `timeOut` of 5000 the label shows at a server time of 4999 and is hidden at 5000. An
    // offer not yet taken shows it regardless of the time.
    _labState.active = !timeOut || timeOut > Invoke.userData.getServerTime();
    if (timeOut) countdown(_time, timeOut, { keys: DAYS_LEFT, over: 'varkon_tryOver', ended: () => this.updateUI() });
    else this.showTimeLeft(_time);
    _btnTry.active = !timeOut;
    _btnPilot.active = Boolean(this.unit?.pilotIdAlias);
  }

  _onBtnTryTouchEnd(): void {
    claim(this.activityId, {});
  }

  _onBtnPilotTouchEnd(): void {
    if (!this.unit) return;
    openScreen<rentHeroPilotPrefab>(
      'mainScene/prefabs/ActivityPrefab/rentHero/rentHeroPilotPrefab',
      'Canvas',
      this.unit,
    );
  }
}
