import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { DIAMOND } from '@/core/currency';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component, hex, type Node } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { sendMsg } from '@/timed/activityRequests';
import '@/bag/itemIconGouPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import '@/player/Reminder';
import { asToastPrefab } from '@/player/asToastPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { whenSeen } from '@/ui/motion/whenSeen';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import type { decipherActivityGiftListPrefab } from '../general/packs/decipherActivityGiftListPrefab';
import { DECIPHER, decipherActivityHelper } from './decipherActivityHelper';
import type { decipherActivityTaskListPrefab } from './decipherActivityTaskListPrefab';
import { angleOf, INNER, LINK, OUTER, type Ring, stepsOf } from './rings';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/decipherActivity/';
/** The pointer reaches the inner ring, or further out. */
const SHORT = { height: 20, y: 45.5 };
const LONG = { height: 120, y: 145.5 };
const DIMMED = 110;
const BLINKS = 7;

/** A wheel of two rings: one place of the inner ring sends the pointer on to the outer one. */
@component('decipherActivityPrefab')
export class decipherActivityPrefab extends ActivityPanel<ActivityType.decipherActivity> {
  /** From the tap until the reward was seen: nobody pays twice. */
  private isBusy = false;
  /** What the pointer is at. */
  private inner = LINK;
  private outer = 0;

  protected opened({ activityId }: ActivityInfo<ActivityType.decipherActivity>): void {
    const { _btnOpen, _btnMore, _btnGift, _toggle } = this.$ui;
    _btnOpen.$Reminder.refreshReminder(Red.DECIPHEROPEN, activityId);
    _btnMore.$Reminder.refreshReminder(Red.DECIPHERTASK, activityId);
    _btnGift.$Reminder.refreshReminder(Red.DECIPHERGIFT, activityId);
    _toggle.$Toggle.isChecked = this.skips;
    this.rest();
  }

  protected getMoney() {
    return [{ id: DIAMOND }, decipherActivityHelper.getRewardConfig(this.activityId)?.draw_cost[0]];
  }

  protected show(): void {
    const cost = decipherActivityHelper.getRewardConfig(this.activityId)?.draw_cost[0];
    const { _costIcon, _costNum, _time } = this.$ui;
    this.showTimeLeft(_time);
    if (cost) showItemPicture(_costIcon.$Sprite, cost.id, true);
    _costNum.$Label.string = `x${cost?.num ?? 0}`;
    if (!this.isBusy) this.showRewards();
  }

  private showRewards(): void {
    const { inner_reward = [], outer_reward = [] } = decipherActivityHelper.getRewardConfig(this.activityId) ?? {};
    const { innerRewardMap = {}, outerRewardMap = {} } = this.state;
    const { _inner, _outer, _btnResetSp, _btnResetLb } = this.$ui;
    for (const [node, rewards, won] of [
      [_inner, inner_reward, innerRewardMap],
      [_outer, outer_reward, outerRewardMap],
    ] as const) {
      for (const [i, [, id, num]] of rewards.entries())
        node.getChildByName(`${i}`)!.$itemIconGouPrefab.setData({ id, num, gou: Boolean(won[i]) });
    }
    const tint = hex(decipherActivityHelper.hasGrandPrize(this.activityId) ? '#FFFFFF' : '#7B7B7B');
    _btnResetSp.$Sprite.color = tint;
    _btnResetLb.$Label.color = tint;
  }

  // ---- The pointer and the rings

  /** As the wheel stands when nothing moves. */
  private pose(isLong: boolean, inner: number, outer: number): void {
    const { _inner, _outer, _connector, _pointer, _outerLight } = this.$ui;
    for (const node of [_inner, _outer, _connector, _pointer]) stopTweens(node);
    [this.inner, this.outer] = [inner, outer];
    const { height, y } = isLong ? LONG : SHORT;
    _connector.height = height;
    _pointer.y = y;
    _outerLight.active = isLong;
    _inner.angle = angleOf(INNER, inner);
    _outer.angle = angleOf(OUTER, outer);
    this.dim(isLong ? _inner : null);
  }

  private dim(ring: Node | null): void {
    const { _inner, _outer } = this.$ui;
    for (const node of [_inner, _outer]) node.opacity = node === ring ? DIMMED : 255;
  }

  /** After a grand prize the pointer is still at it. */
  private rest(): void {
    const { drawType, rewardIndex, outerRewardMap = {} } = this.state;
    this.pose(drawType === 1 && rewardIndex === 0 && Object.keys(outerRewardMap).length > 0, LINK, 0);
  }

  private turn(ring: Ring, from: number, to: number, seconds: number, rounds: number, then: () => void): void {
    const node = ring === INNER ? this.$ui._inner : this.$ui._outer;
    const angle = node.angle - 360 * rounds - (360 / ring.places) * stepsOf(ring, from, to);
    tween(node).to(seconds, { angle }, 'sineInOut').call(then).start();
  }

  // ---- Draws

  _onBtnOpenTouchEnd(): void {
    this.draw();
  }

  _onAxleBtnTouchEnd(): void {
    this.draw();
  }

  private draw(): void {
    const { activityId } = this;
    const cost = decipherActivityHelper.getRewardConfig(activityId)?.draw_cost[0];
    if (this.isBusy || !cost || itemInfoPrefab.checkCountShow([cost])) return;
    const saveKey = `${Invoke.userData.getUserInfo().userId}saveKey_decipherActivityPrefab`;
    if (!decipherActivityHelper.hasGrandPrize(activityId) || asToastPrefab.isSilent(saveKey)) this.pull();
    else asToastPrefab.show('decipher_goOn', [], { saveKey }, () => this.pull());
  }

  private pull(): void {
    if (this.isBusy) return;
    this.isBusy = true;
    const { _connector, _pointer, _outerLight } = this.$ui;
    _outerLight.active = false;
    this.dim(null);
    const seconds = this.skips ? 0 : 0.1;
    tween(_connector).to(seconds, { height: SHORT.height }).start();
    tween(_pointer)
      .to(seconds, { y: SHORT.y })
      .call(() => this.send())
      .start();
  }

  private send(): void {
    const { activityId } = this;
    const failed = (): void => {
      this.isBusy = false;
    };
    const drawn = ({ result }: { result: { rewardArr?: ItemAmount[] } }): void => {
      this.reveal(result.rewardArr ?? []);
      for (const red of [Red.DECIPHER, Red.DECIPHEROPEN, Red.DECIPHERTASK]) ReminderProxy.changeValue(red);
    };
    sendMsg(ActivityType.decipherActivity, { activityId, mode: DECIPHER.draw, num: 1 }, drawn, failed);
  }

  private reveal(getItemList: readonly ItemAmount[]): void {
    const { drawType, rewardIndex = 0 } = this.state;
    const isOuter = drawType === 1;
    const isTold = this.skips || isOuter;
    const end = whenSeen(this, () => {
      if (this.node.isValid) this.pose(isOuter, isOuter ? LINK : rewardIndex, isOuter ? rewardIndex : this.outer);
      this.isBusy = false;
      this.updateUI();
      getItems.show({ getItemList, cbClick: () => isTold && this.tellReset() });
    });
    if (this.skips || !this.node.isValid || !this.node.activeInHierarchy) end();
    else if (isOuter) this.turn(INNER, this.inner, LINK, 1, 1, () => this.reachOut(rewardIndex, end));
    else {
      this.dim(this.$ui._outer);
      this.turn(INNER, this.inner, rewardIndex, 1.4, 2, end);
    }
  }

  private reachOut(slot: number, end: () => void): void {
    const { _connector, _pointer, _outerLight, _inner, _outer } = this.$ui;
    const blinks = tween(_pointer).to(0.2, { y: LONG.y });
    tween(_connector).to(0.2, { height: LONG.height }).start();
    for (let i = 0; i < BLINKS; i++) blinks.call(() => this.dim(i % 2 ? _outer : _inner)).delay(0.1);
    blinks
      .call(() => {
        _outerLight.active = true;
        this.turn(OUTER, this.outer, slot, 2, 8, end);
      })
      .start();
  }

  /** With its last reward the wheel begins anew. */
  private tellReset(): void {
    const { innerRewardMap = {}, outerRewardMap = {}, rewardIndex } = this.state;
    const isEmpty = Object.keys({ ...innerRewardMap, ...outerRewardMap }).length === 0;
    if (this.node.isValid && isEmpty && rewardIndex !== -1)
      asToastPrefab.show('event_575_help_tip_1', [], { noCancel: true }, () => this.beginAnew());
  }

  private beginAnew(): void {
    if (!this.node.isValid || this.isBusy) return;
    this.rest();
    this.updateUI();
  }

  // ---- Beside the wheel

  _onBtnResetTouchEnd(): void {
    const { activityId } = this;
    if (this.isBusy) return;
    if (!decipherActivityHelper.hasGrandPrize(activityId)) {
      TooltipText.i18nShow('11_activity215');
      return;
    }
    asToastPrefab.show('11_activity219', [], { left: true }, () =>
      sendMsg(ActivityType.decipherActivity, { activityId, mode: DECIPHER.reset }, () => this.beginAnew()),
    );
  }

  private get key(): string {
    return `${Invoke.userData.getUserInfo().userId}decipherActivityPrefab${this.activityId}`;
  }

  private get skips(): boolean {
    return Boolean(StorageEx.getString(this.key));
  }

  _onToggleTouchEnd(): void {
    StorageEx.set(this.key, this.skips ? '' : '1');
  }

  _onBtnMoreTouchEnd(): void {
    openScreen<decipherActivityTaskListPrefab>(`${FOLDER}decipherActivityTaskListPrefab`, 'Canvas', this.activityId);
  }

  _onBtnGiftTouchEnd(): void {
    openScreen<decipherActivityGiftListPrefab>(
      `${FOLDER}decipherActivityGiftListPrefab`,
      'Canvas',
      this.activityId,
      'decipher_packs',
    );
  }
}
