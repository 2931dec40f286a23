import { logger } from '@/core/Logger';
import { TimeTool } from '@/core/TimeTool';
import { component, TOGGLED } from '@/engine';
import { netPayHelper } from '@/pay/netPayHelper';
import { getRechargeGiftListByTableName, type OfferTable } from '@/pay/rechargeOffers';
import '@/player/Reminder';
import { countdown } from '@/ui/widgets/countdown';
import { OfferPanel } from './OfferPanel';
import './rechargeGiftItem';
import { GIFT_REDS, getGiftKinds } from './rechargeTabs';

/** The tables that may stand here, and when each begins anew. */
const RENEWALS: Partial<Record<OfferTable, (() => number) | null>> = {
  rechargeDaily: TimeTool.getNextDayServerRefreshTime,
  rechargeWeekly: TimeTool.getNextWeekServerRefreshTime,
  rechargeMonthly: TimeTool.getNextMonthServerRefreshTime,
  rechargeShop: null,
};
const KINDS = [1, 2, 3, 4];
/** The list with the tabs' room. */
const WHOLE = { height: 596, y: 0 };

/** The packs of the day, the week and the month, and those that are always sold. */
@component('rechargeGift')
export class rechargeGift extends OfferPanel {
  private kind = 0;

  onLoad(): void {
    for (const kind of KINDS) {
      this.toggleOf(kind).on(TOGGLED, () => {
        if (this.isStarted && kind !== this.kind) this.switchGift(kind);
      });
    }
  }

  start(): void {
    const { menu_2, labels, tables } = getGiftKinds();
    for (const kind of KINDS) {
      const place = menu_2.indexOf(kind);
      this.toggleOf(kind).active = place >= 0;
      this.toggleOf(kind).getChildByName('label')!.$i18nLabel.string = labels[place] ?? '';
      this.toggleOf(kind).$Reminder.refreshReminder(GIFT_REDS[kind - 1] ?? []);
    }
    if (menu_2.length === 1) this.dropTabs(tables[0] as OfferTable);
    if (!this.kind) this.switchGift(menu_2[0]);
    super.start();
  }

  /** The recharge screen's way to one of the tabs. */
  selectGiftId(sub: number): void {
    this.switchGift(sub || 1);
  }

  switchGift(kind: number): void {
    if (!getGiftKinds().menu_2.includes(kind)) {
      logger.error(this, `there are no packs ${kind}`);
      return;
    }
    this.kind = kind;
    this.toggleOf(kind).$Toggle.isChecked = true;
    this.show();
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  protected show(): void {
    const { menu_2, tables } = getGiftKinds();
    const table = tables[menu_2.indexOf(this.kind)] as OfferTable;
    const renewal = RENEWALS[table];
    if (renewal === undefined) return;
    const { _time, _timeCoutdown, _scrollview } = this.$ui;
    _time.active = renewal !== null;
    if (renewal) {
      countdown(_timeCoutdown, renewal(), {
        keys: ['3_rechargeGift9', '3_rechargeGift10', '3_rechargeGift11'],
        ended: () => this.updateUI(),
      });
    }
    _scrollview.$ScrollViewE.setScrollviewDatas(getRechargeGiftListByTableName(table));
  }

  private toggleOf = (kind: number) => this.$ui[`_toggle${kind}`];

  /** A single kind needs no tabs. The time until it begins anew stays above the list. */
  private dropTabs(table: OfferTable): void {
    const { _tabs, _scrollview } = this.$ui;
    _tabs.active = false;
    if (!RENEWALS[table]) Object.assign(_scrollview, WHOLE);
  }

  onDestroy(): void {
    netPayHelper.saveShowIds();
  }
}
