/*
 * Fills a popup with the packs of one activity. setData keeps the title and hands the id on; show
 * then finds the packs and the reminder that belong to the activity's type, and gives the sorted
 * rows to the scroll view together with the id, which the rows need.
 */
import { sortBy } from 'es-toolkit';
import { DIAMOND } from '@/core/currency';
import { component } from '@/engine';
import type { ActivityInfo } from '@/timed/ActivityHelper';
import { ActivityPopup } from '@/timed/ActivityPopup';
import '@/bag/itemNum';
import { activityPacks, packsLeft } from '@/pay/activityPacks';
import { ReminderProxy } from '@/player/ReminderProxy';
import './decipherActivityGiftListItemPrefab';

const TIME_LEFT = ['11_activity184', '11_activity185', '11_activity186'] as const;

/** The packs that an activity sells; those that are sold out come last. */
@component('decipherActivityGiftListPrefab')
export class decipherActivityGiftListPrefab extends ActivityPopup {
  private title = '';

  setData(activityId: number, title: unknown = ''): void {
    this.title = String(title);
    super.setData(activityId);
  }

  onLoad(): void {
    this.$ui._itemNum.$itemNum.setData({ id: DIAMOND, bHideBtnAdd: true });
  }

  protected show({ type }: ActivityInfo): void {
    const { _lblTitle, _timeCoutdown, _scrollview } = this.$ui;
    const { packs, red } = activityPacks.get(type) ?? {};
    if (this.title) _lblTitle.$i18nLabel.init(this.title);
    this.showTimeLeft(_timeCoutdown, { keys: TIME_LEFT });
    // The key is false or true, and false sorts first. Packs with an equal key keep their order:
    // once pack 1 of 1, 2, 3, 4 is sold out, the list reads 2, 3, 4, 1.
    const rows = sortBy(packs?.(this.activityId) ?? [], [(pack) => packsLeft(this.activityId, pack) <= 0]);
    _scrollview.$ScrollViewE.setScrollviewDatas(rows, this.activityId);
    // A type without an entry in activityPacks has an empty list and no reminder to refresh.
    if (red !== undefined) ReminderProxy.changeValue(red);
  }
}
