import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { FullScreen } from '@/ui/screens/FullScreen';
import { pilotHelper } from '../pilot/pilotHelper';
import type { DriverRef } from './DriverRef';
import './pilotItem';

/** All drivers; a tap shows one, for the unit that the list was opened for. */
@component('pilotPrefab')
export class pilotPrefab extends FullScreen {
  private heroIdAlias: string | null = null;

  /** Nothing where the player only looks at drivers. */
  setData(driver?: Pick<DriverRef, 'heroIdAlias'> | null): void {
    this.heroIdAlias = driver?.heroIdAlias ?? null;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    for (const event of [EventKeyEnum.PILOTBAGSELECT, EventKeyEnum.PILOTBAGSMALLSELECT]) {
      Invoke.Event.on(event, this.updateUI, this);
    }
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    const rows = pilotHelper.getAllPilotDatas();
    pilotHelper.setAllPilotsDatas(rows);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(rows, this.heroIdAlias);
    const owned = Invoke.driverData.getDatas(true).length;
    this.$ui._labCount.$i18nLabel.init('6_pilot_10003', [owned, rows.length]);
  }
}
