/*
 * Fills in the first battle day of the current month and the configured rewards once when the
 * popup starts, and nothing redraws them later. The button opens the star map and then removes
 * this popup.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import type { ItemAmount } from '@/bag/ItemAmount';
import { openWanted } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { STAR_MAP } from './pvpColstarData';

/** Announces the star-map war of the month: when it begins, and what can be won. */
@component('pvpColstarPreview')
export class pvpColstarPreview extends Popup {
  start(): void {
    const { _labStart, _rewards } = this.$ui;
    const [firstDay] = cfg.getBattleDays();
    // Counts from the first of the month, so one day less is added: a first battle day of 8 adds 7
    // days and lands on the 8th.
    const reset = Invoke.userData
      .getServerRefreshMoment()
      .startOf('month')
      .add(firstDay - 1, 'day');
    const start = Invoke.userData.getServerMomentBy(reset.valueOf());
    // Months count from 0 here, hence the + 1; days and hours are shown as they are.
    _labStart.$i18nLabel.init('5_colstar_55', [start.month() + 1, start.date(), start.hour()]);
    const rewards = Invoke.Config.getRowAttr('colstarConfig', 'id', 'colstar_reward', 'value') ?? [];
    const shown = (rewards as readonly ItemAmount[]).map(({ id }) => ({ id, isClickShowInfo: true }));
    _rewards.$ScrollViewE.initScrollview(shown, 'itemIconPrefab');
  }

  _onBtnGoTouchEnd(): void {
    openWanted(STAR_MAP, 'TopFullScreen');
    this.node.destroy();
  }
}
