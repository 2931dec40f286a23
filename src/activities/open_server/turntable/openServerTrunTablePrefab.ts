import { sumBy } from 'es-toolkit';
import { type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { sendMsg } from '@/timed/activityRequests';
import '@/ui/widgets/wheelRing';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { component, touchInput } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DAYS_LEFT } from '@/ui/widgets/countdown';
import { openServerTrunTableHelper } from './openServerTrunTableHelper';
import { openServerTrunTableItemPrefab } from './openServerTrunTableItemPrefab';

/** The wheel of a new server. */
@component('openServerTrunTablePrefab')
export class openServerTrunTablePrefab extends ActivityPanel<ActivityType.openServerTrunTable> {
  /** The server has drawn, and the wheel is still to show it. */
  private isBusy = false;

  protected opened({ activityId }: ActivityInfo<ActivityType.openServerTrunTable>): void {
    this.$ui._btnDraw.$Reminder.refreshReminder(Red.OpenServerTrunTable, activityId);
  }

  protected getMoney() {
    return openServerTrunTableHelper.getCosts(this.activityId).slice(0, 1);
  }

  protected show(): void {
    this.showTimeLeft(this.$ui._time, { keys: DAYS_LEFT });
    if (this.isBusy) return;
    this.showPrizes();
    this.showCost();
  }

  private showPrizes(): void {
    const { _ring, _round, _hint, _over } = this.$ui;
    const prizes = openServerTrunTableHelper.getPrizes(this.activityId);
    _round.$i18nLabel.init('7_activity140', [this.state.round ?? 1]);
    _hint.$i18nLabel.init('openServerTrunTable_hint', [sumBy(prizes, ({ left }) => left)]);
    _over.active = prizes.length === 0;
    _round.active = !_over.active;
    // It promises the grand prize, which comes first.
    _hint.active = prizes[0]?.left > 0;
    for (const [i, cell] of _ring.children.entries()) {
      cell.active = i < prizes.length;
      if (cell.active) cell.getComponent(openServerTrunTableItemPrefab)!.setData(prizes[i], i);
    }
  }

  private showCost(): void {
    const { _btnDraw, _cost, _costIcon, _free } = this.$ui;
    const cost = openServerTrunTableHelper.getCost(this.activityId);
    _btnDraw.active = cost !== undefined;
    _free.active = cost?.num === 0;
    _btnDraw.awaitsRest = _cost.active = Boolean(cost?.num);
    if (!cost?.num) return;
    showItemPicture(_costIcon.$Sprite, cost.id, true);
    _cost.$Label.string = `x${cost.num}`;
  }

  _onBtnDrawTouchEnd(): void {
    const cost = openServerTrunTableHelper.getCost(this.activityId);
    if (this.isBusy || !cost || itemInfoPrefab.checkCountShow([cost])) return;
    const prizes = openServerTrunTableHelper.getPrizes(this.activityId);
    this.isBusy = true;
    sendMsg<{ rewardId: number }>(
      ActivityType.openServerTrunTable,
      { activityId: this.activityId, mode: 1 },
      ({ result: { rewardId, rewards = [] } }) =>
        this.spin(
          prizes.findIndex(({ reward_id }) => reward_id === rewardId),
          rewards,
        ),
      () => {
        this.isBusy = false;
      },
    );
  }

  private spin(place: number, rewards: readonly ItemAmount[]): void {
    const done = (): void => {
      // Who taps on while it turns has no price in mind.
      touchInput.holdBack(this.$ui._btnDraw);
      getItems.show({ getItemList: rewards, isNoMerge: true });
      this.isBusy = false;
      this.updateUI();
    };
    if (this.node.isValid && this.node.activeInHierarchy) this.$ui._ring.$wheelRing.spin(Math.max(0, place), done);
    else done();
  }
}
