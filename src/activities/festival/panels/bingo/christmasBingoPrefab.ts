import { ActivityPanel } from '@/timed/ActivityPanel';
import { activityRows } from '@/timed/activityRows';
import { ActivityType } from '@/timed/activityTypes';
import { claim } from '@/timed/claim';
import '@/activities/general/bingoTaskHelper';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openActivityPanel } from '@/timed/openActivityPanel';
import { nodes } from '@/ui/screens/nodes';

/** Fields in a row. */
export const SIDE = 4;
const TASKS = 'mainScene/prefabs/ActivityPrefab/limitTask/limitTaskPrefab';

const fieldsOf = (line: number): number[] =>
  Array.from({ length: SIDE }, (_, k) => (line < SIDE ? line * SIDE + k : k * SIDE + line - SIDE));

/** A board of closed fields that hold something; full rows and columns bring more. */
@component('christmasBingoPrefab')
export class christmasBingoPrefab extends ActivityPanel<ActivityType.bingo> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.CHRISTMAS_OPEN_SHOP, this.onShop, this);
    super.start();
  }

  private get row() {
    return activityRows(this.activityId, 'eventBingoPuzzle')[0];
  }

  protected show(): void {
    const { row } = this;
    if (!row) return;
    const { fields = [] } = this.state;
    const { _labFields, _imgCost, _labCost, _btnOpen, _labDone, _btnTask, _timeCoutdown } = this.$ui;
    this.showFields(fields);
    this.showLines(fields, row.line_reward);
    _labFields.$i18nLabel.init('bingo_fields', [`${fields.length}/${SIDE * SIDE}`]);
    showOwnedCost(_imgCost, _labCost, row.cost[0]);
    _labDone.active = fields.length >= SIDE * SIDE;
    _btnOpen.active = _imgCost.active = _labCost.active = !_labDone.active;
    _btnTask.$Reminder.refreshReminder(Red.ChristmasBingo, this.activityId);
    this.showTimeLeft(_timeCoutdown);
  }

  private showFields(open: readonly number[]): void {
    for (const [k, picture] of nodes(this.$ui, '_picture', SIDE * SIDE).entries()) {
      picture.active = open.includes(k);
      const path = `mainScene/img/activity/christmas/bingo/1_${Math.floor(k / SIDE) + 1}_${(k % SIDE) + 1}`;
      if (picture.active) Invoke.Loader.loadSpriteFrame(path, picture.$Sprite);
    }
  }

  private showLines(open: readonly number[], rewards: readonly { id: number; num: number }[]): void {
    const ticks = nodes(this.$ui, '_full', 2 * SIDE);
    for (const [line, prize] of nodes(this.$ui, '_prize', 2 * SIDE).entries()) {
      prize.$itemIconPrefab.setData({ ...rewards[line], isClickShowInfo: true });
      ticks[line].active = fieldsOf(line).every((field) => open.includes(field));
    }
  }

  /** The tasks bring what the fields cost. */
  private onShop(type: ActivityType): void {
    if (type === ActivityType.bingo && this.node.activeInHierarchy) this._onBtnTaskTouchEnd();
  }

  _onBtnOpenTouchEnd(): void {
    if (!itemInfoPrefab.checkCountShow(this.row.cost)) claim(this.activityId, { mode: 1 });
  }

  _onBtnTaskTouchEnd(): void {
    openActivityPanel(TASKS, this.activityId);
  }
}
