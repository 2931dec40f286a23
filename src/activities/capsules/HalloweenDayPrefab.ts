import { Invoke } from '@/core/services';
import { timesProgress } from '@/economy/draws/rewards/timesRewards';
import { component } from '@/engine';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { activityRows } from '@/timed/activityRows';
import { claim } from '@/timed/claim';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import { CapsulePage } from './CapsulePage';
import type { christmasCapsuleToysShopPrefab, HalloweenRewardsPrefab, HalloweenShopPrefab } from './capsuleShops';
import { type CapsuleStep, HalloweenHelper, ToyMode } from './HalloweenHelper';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/Halloween/';
const CLAIMED_IN_SIGHT = 3;

/** A festival's capsule machine, with rewards for all draws together. */
@component('HalloweenDayPrefab')
export class HalloweenDayPrefab extends CapsulePage {
  refresh(): void {
    super.refresh();
    const { endTime } = ActivityHelper.getActivityInfoById(this.activityId) ?? {};
    if (endTime) countdown(this.$ui._timeCoutdown, Invoke.userData.getActivityTime(endTime), { keys: DAYS_LEFT });
    this.showSteps(true);
  }

  protected updateInfo(): void {
    super.updateInfo();
    const { activityId } = this;
    if (!activityId) return;
    const { _labTimes, _drawcardNum, _drawLabel, _btnGift } = this.$ui;
    const { totalCount = 0 } = HalloweenHelper.getState(activityId);
    const prize = activityRows(activityId, 'event_gacha_pool')[0]?.reward[0];
    _labTimes.$i18nLabel.init('5_build3', [totalCount]);
    if (!this.isBusy) _drawcardNum.$Label.string = `${HalloweenHelper.getDrawsLeft(activityId)}`;
    if (prize) _drawLabel.$i18nLabel.init('11_activity33', [`<LAN>${Invoke.Bag.GetNameById(prize.id)}</LAN>`]);
    _btnGift.$Reminder.setRedCount(Number(HalloweenHelper.hasFreePack(activityId)));
    this.showSteps();
  }

  /** The rewards for all draws together, from the last claimed one on. */
  protected showSteps(scrolls = false): void {
    const { $ScrollViewE: list } = this.$ui._scrollview;
    const steps = HalloweenHelper.getSteps(this.activityId);
    const { totalCount = 0 } = HalloweenHelper.getState(this.activityId);
    const needs = steps.map(({ need }) => need);
    list.setScrollviewDatas(steps, this.activityId);
    this.$ui._progressBar.$ProgressBar.progress = timesProgress(needs, totalCount, list.itemSpace);
    const claimed = steps.filter(({ isReceived }) => isReceived).length;
    if (scrolls && claimed > CLAIMED_IN_SIGHT) list.scrollToIndex(claimed - 1, 0.1, false);
  }

  // ---- Beside it

  _onBtnShopTouchEnd(): void {
    openScreen<HalloweenShopPrefab>(`${FOLDER}HalloweenShopPrefab`, 'Canvas', this.activityId);
  }

  _onBtnPoolTouchEnd(): void {
    openScreen<HalloweenRewardsPrefab>(`${FOLDER}HalloweenRewardsPrefab`, 'Canvas', this.activityId);
  }

  _onBtnGiftTouchEnd(): void {
    openScreen<christmasCapsuleToysShopPrefab>(
      'mainScene/prefabs/ActivityPrefab/christmas/christmasCapsuleToysShopPrefab',
      'Canvas',
      this.activityId,
    );
  }
}

/** So many draws, and what they bring. */
@component('HalloweenRewardsItemPrefab')
export class HalloweenRewardsItemPrefab extends DizaView<CapsuleStep, number> {
  protected show({ need, reward, isAchieve, isReceived }: CapsuleStep): void {
    const { _itemIconPrefab, _times, _img_red, _btnGet, _imgMask } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ ...reward[0], isClickShowInfo: true });
    _times.$i18nLabel.init('5_build3', [need]);
    _img_red.active = _btnGet.active = isAchieve;
    _imgMask.active = isReceived;
  }

  _onBtnGetTouchEnd(): void {
    claim(this.other!, { mode: ToyMode.claim, order: this.data!.order });
  }
}
