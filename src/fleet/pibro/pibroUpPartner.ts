/*
 * Lists the player's units and sends the chosen one to the robot as its partner. A touch on an
 * item comes back through `choose`, which stores the alias and redraws; the button then passes it
 * to `entryHero`.
 */
import { orderBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/heroData';
import { whenUnitsChange } from '@/units/unitNews';
import { recordOf } from './pibroData';
import { pibroHelper } from './pibroHelper';
import './pibroUpPartnerItem';
import { RobotTab } from './RobotTab';

/** Chooses the unit that a companion robot goes with. */
@component('pibroUpPartner')
export class pibroUpPartner extends RobotTab {
  private chosen = '';

  start(): void {
    Invoke.Event.on(EventKeyEnum.pibroInOrOut, this.updateUI, this);
    whenUnitsChange(this, this.updateUI);
    super.start();
  }

  protected show(): void {
    const partner = recordOf(this.robot)?.heroIdAlias ?? '';
    // A choice that names no present unit, as on the first draw, falls back to the current
    // partner.
    if (!Invoke.heroData.getDataByIdAlias(this.chosen, true)) this.chosen = partner;
    const isPartner = ({ idAlias }: { idAlias: string }) => idAlias === partner;
    // Descending order puts true before false, so the partner leads and the others follow by
    // combat.
    const units = orderBy(Invoke.heroData.getDatas(true), [isPartner, 'combat'], ['desc', 'desc']);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(units, {
      chosen: [this.chosen],
      choose: (idAlias: string) => this.choose(idAlias),
    });
    this.$ui._btnUp.active = this.chosen !== '' && this.chosen !== partner;
  }

  private choose(idAlias: string): void {
    this.chosen = idAlias;
    this.updateUI();
  }

  _onBtnUpTouchEnd(): void {
    // Partnering has no price, hence the empty cost.
    this.develop([], (robot, done) => pibroHelper.entryHero({ ...robot, heroIdAlias: this.chosen }, done));
  }
}
