import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { produce, whenMoreGathers } from '@/economy/workshop/production';
import { workshopHelper } from '@/economy/workshop/workshopHelper';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import '@/economy/workshop/workshopRandomItem';
import '@/bag/needNum';
import { onUserChange } from '@/player/onUserChange';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { growChest } from './growChest';
import { hangupHelper } from './hangupHelper';

const TOO_EARLY = 'space_station_tips1';
const TOO_FEW = '4_wish23';
const USED_UP = 'speed_up_tips1';

/** What has gathered while the player was away: it is collected here, or speeded up. */
@component('hangupPrefab')
export class hangupPrefab extends Popup {
  private readonly treasureTimes = hangupHelper.getTreasureTimeList();

  start(): void {
    Invoke.Event.on(EventKeyEnum.HANGUP_UPDATE, this.updateUI, this);
    // The privilege also raises what has gathered already.
    onUserChange(this, ['privilegeTime'], () => hangupHelper.getList());
    whenMoreGathers(this, () => hangupHelper.getList());
    this.schedule(this.updateTime, 1);
    this.updateUI();
    hangupHelper.getList();
  }

  @isComponentValid()
  updateUI(): void {
    this.updateTime();
    const rewards = hangupHelper.hangupRewardList();
    this.$ui._items.$ScrollViewE.setScrollviewDatas(rewards);
    this.$ui._labEmpty.active = rewards.length === 0;
    const perPeriod = hangupHelper.hangupCommonRewardList();
    this.$ui._yield.$ScrollViewE.setScrollviewDatas(explained(perPeriod));
    this.updateSpeedUp();
  }

  private updateTime(): void {
    const elapsed = hangupHelper.getCappedElapsed();
    const most = hangupHelper.get_hook_max_time() * 1000;
    this.$ui._labTime.$Label.string = `${TimeTool.getStrHHmmss(elapsed)} / ${TimeTool.getStrHHmmss(most)}`;
    this.$ui._progressBar.$ProgressBar.progress = most ? elapsed / most : 0;
    growChest(this.$ui._chest, this.treasureTimes);
  }

  private updateSpeedUp(): void {
    const { _labLeft, _labFree, _needNum, _btnQuicken } = this.$ui;
    _labLeft.$i18nLabel.init('hangup_left', [hangupHelper.getLeaveNum(), hangupHelper.getSpeedUpTimes()]);
    const isUsedUp = hangupHelper.getLeaveNum() === 0;
    const cost = isUsedUp ? null : workshopHelper.getSpeedUpCost();
    _labFree.active = !isUsedUp && !cost;
    if (_labFree.active) _labFree.$i18nLabel.init('hangup_free', [hangupHelper.getLeaveFreeNum()]);
    // The price comes while the rewards of the last one cover it.
    _btnQuicken.awaitsRest = _needNum.active = cost !== null;
    if (cost) _needNum.$needNum.setData(cost);
  }

  _onBtnReceiveTouchEnd(): void {
    if (hangupHelper.isWorthOpening()) produce(hangupHelper.receive, false, hangupHelper.getList);
    else TooltipText.i18nShow(TOO_EARLY);
  }

  _onBtnQuickenTouchEnd(): void {
    const cost = workshopHelper.getSpeedUpCost();
    if (hangupHelper.getLeaveNum() === 0) TooltipText.i18nShow(USED_UP);
    else if (cost && Invoke.Bag.getPropertyCount(cost.id) < cost.num) TooltipText.i18nShow(TOO_FEW);
    else produce(hangupHelper.quicken, false, hangupHelper.getList);
  }
}
