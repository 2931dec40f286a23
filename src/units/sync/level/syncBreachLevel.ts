/*
 * Lists the units whose levels make the shared one, shows that level with a hint, and offers the
 * breach when the store allows it. A tap opens a dialog that is given `breach` as its callback;
 * this sends the request, and the reply emits two events. The view itself redraws on changes of
 * `heroSyncData`.
 */
import { tipsPrefab } from '@/bag/tipsPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { Diza } from '@/ui/screens/Diza';
import '@/units/data/heroData';
import { netSyncDataHelper } from '../netSyncDataHelper';

/** Before the breach: the units whose levels make the shared one. */
@component('syncBreachLevel')
export class syncBreachLevel extends Diza {
  start(): void {
    onUserChange(this, ['heroSyncData'], this.updateUI);
    this.updateUI();
  }

  private updateUI(): void {
    const { syncData, heroData } = Invoke;
    const leaders = syncData.getSyncMaxHeroList().flatMap((hero) => {
      // Entries without an alias and units that are not found are both dropped, so the list can be
      // shorter than the store's.
      const unit = hero?.idAlias ? heroData.getDataByIdAlias(hero.idAlias, true) : null;
      return unit ? [{ id: unit.id, idAlias: unit.idAlias, heroLevel: hero!.level }] : [];
    });
    this.$ui._heroes.$ScrollViewE.setScrollviewDatas(leaders);
    this.$ui._labLevel.$Label.string = `${syncData.getSyncMinLevel()}`;
    this.$ui._labHint.$i18nLabel.init('sync_breachHint', [syncData.getBreachLevel() ?? '']);
    this.$ui._btnBreach.active = syncData.isBreachEnable();
  }

  _onBtnBreachTouchEnd(): void {
    tipsPrefab.show({ strTip: 'sync_limit_break_notice', cbClickR: breach });
  }
}

/**
 * It uses nothing of the component, so the reply may come after the view is gone. `syncUpgrade`
 * redraws on the second event.
 */
const breach = (): void =>
  netSyncDataHelper.breach(() => {
    Invoke.Event.emit(EventKeyEnum.sync_breach_level);
    Invoke.Event.emit(EventKeyEnum.syncTarget_updateUI);
  });
