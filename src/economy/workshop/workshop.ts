import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { MINUTE, TimeTool } from '@/core/TimeTool';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { onUserChange } from '@/player/onUserChange';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { stationSetting } from './facilitySpeeds';
import { produce, speedUp, whenMoreGathers } from './production';
import { activityItem, getRandomRewards } from './randomRewards';
import './workshopRandomItem';
import { workshopHelper } from './workshopHelper';
import type { WorkshopItem } from './workshopRandomItem';

const FOLDER = 'mainScene/prefabs/workshop/';
const EXPERIENCE = 1;
const ENOUGH = hex('#ffffff');
const SHORT = hex('#ff3131');
/** Where the words of the speed-up stand beside a price. */
const BESIDE_PRICE = 42.183;

/** What the workshop has produced and may bring: it is collected here, or speeded up. */
@component('workshop')
export class workshop extends Popup {
  private hook_reward_time = 0;

  start(): void {
    const { _lab_work_shop_time, _lab_work_shop_max_time, _imgUseBg, _progressBar } = this.$ui;
    Invoke.Event.on(EventKeyEnum.workshopSpeedUp_update, this.updateAddSpeedUse, this);
    // Levels, units and the privilege also raise what has gathered already.
    onUserChange(this, ['workShopData', 'privilegeTime'], this.updateUI);
    whenMoreGathers(this, () => this.updateUI());
    _lab_work_shop_time.$Label.string = _lab_work_shop_max_time.$Label.string = '';
    _imgUseBg.active = false;
    _progressBar.$ProgressBar.progress = 0;
    this.hook_reward_time = stationSetting('hook_reward_time');
    this.showReds();
    this.initScrollview();
    this.initScrollviewRand();
    this.updateScrollviewRand();
    this.updateUI();
  }

  private showReds(): void {
    const { _btnFacilities, _btnUpgrade, _btnSpeedUp } = this.$ui;
    _btnFacilities.$Reminder.refreshReminder(Red.WorkshopFacilitiesUpgrade);
    _btnUpgrade.$Reminder.refreshReminder(Red.WorkshopUpgrade);
    _btnSpeedUp.$Reminder.refreshReminder(Red.WorkshopFreeSpeedUp);
  }

  private initScrollview(): void {
    this.$ui._scrollview.$ScrollViewE.initScrollview([], 'itemIconPrefab');
  }

  private initScrollviewRand(): void {
    this.$ui._scrollviewRand.$ScrollViewE.initScrollview([], 'workshopRandomItem');
  }

  protected updateUI(): void {
    workshopHelper.getList(() => this.onWorkShopList());
  }

  @isComponentValid()
  private onWorkShopList(): void {
    this.updateResourcesList();
    this.updateAddSpeedUse();
    this.updateTime();
    this.schedule(this.updateTime, 1);
  }

  // ---- What has gathered

  private updateTime(): void {
    const { _lab_work_shop_time, _lab_work_shop_max_time, _progressBar } = this.$ui;
    const accrued = workshopHelper.getCumulativeResourcesTime();
    const most = workshopHelper.get_hook_max_time() * 1000;
    _lab_work_shop_time.$Label.string = TimeTool.getStrHHmmss(accrued);
    _lab_work_shop_max_time.$Label.string = `/ ${TimeTool.getStrHHmmss(most)}`;
    _progressBar.$ProgressBar.progress = most ? accrued / most : 0;
    this.updateLvUpTime(accrued);
  }

  /** How long production takes until it is worth a level of the player's. */
  updateLvUpTime(accrued: number): void {
    const { _lab_lv_up_enable, _lab_lv_up_time } = this.$ui;
    const speed = workshopHelper.getResourcesSpeedList().find(({ id }) => id === EXPERIENCE)?.num ?? 0;
    const time = speed > 0 ? (Invoke.userData.getUpLevelNeedExp() / speed) * MINUTE : Number.POSITIVE_INFINITY;
    // Collecting brings whole periods only.
    const period = this.hook_reward_time * 1000;
    const isEnough = Math.floor(accrued / period) * period >= time;
    _lab_lv_up_enable.active = isEnough;
    _lab_lv_up_time.active = !isEnough && Number.isFinite(time);
    if (_lab_lv_up_time.active) _lab_lv_up_time.$i18nLabel.init('workshop_levelIn', [TimeTool.getStrHHmmss(time)]);
  }

  updateResourcesList(): void {
    const items = workshopHelper.getPreview();
    const icon = ({ id, num }: ItemAmount) => ({ id, num, isClickShowInfo: true });
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(items.map(icon));
    this.$ui._labEmpty.active = items.length === 0;
  }

  updateScrollviewRand(): void {
    const rewards = getRandomRewards().rewards.filter(({ isOpen }) => isOpen);
    const extra = activityItem();
    const list: WorkshopItem[] = rewards.map(({ id }) => ({ id }));
    if (extra) list.push({ id: extra, isHangUpActivity: true });
    this.$ui._scrollviewRand.$ScrollViewE.setScrollviewDatas(list);
  }

  updateAddSpeedUse(): void {
    const { _imgUseBg, _imgUse, _labUseCount, _speedUpLabRoot, _btnQuicken } = this.$ui;
    const cost = workshopHelper.getSpeedUpCost();
    // What leads back here from the rewards lies under the same finger.
    _btnQuicken.awaitsRest = _imgUseBg.active = cost !== null;
    _speedUpLabRoot.x = cost ? BESIDE_PRICE : 0;
    if (!cost) return;
    showItemPicture(_imgUse.$Sprite, cost.id, true);
    _labUseCount.$Label.string = `${cost.num}`;
    _labUseCount.$Label.color = Invoke.Bag.getPropertyCount(cost.id) < cost.num ? SHORT : ENOUGH;
  }

  // ---- Buttons

  receive(): void {
    const { receiveTime } = workshopHelper.getWorkShopInfo();
    const elapsed = receiveTime ? Invoke.userData.getServerTime() - receiveTime : 0;
    if (!receiveTime || elapsed < this.hook_reward_time * 1000) TooltipText.i18nShow('5_workShopGetTime');
    else produce(workshopHelper.receive, true, () => this.close());
  }

  quicken(): void {
    speedUp(true, () => this.close());
  }

  @isComponentValid()
  private close(): void {
    this.node.destroy();
  }

  _onBtnReceiveTouchEnd(): void {
    this.receive();
  }

  _onBtnQuickenTouchEnd(): void {
    this.quicken();
  }

  _onBtnSpeedUpTouchEnd(): void {
    openScreen(`${FOLDER}workshopSpeedUp`, 'Canvas');
  }

  _onBtnFacilitiesTouchEnd(): void {
    openScreen(`${FOLDER}workshopFacilities`, 'Canvas');
  }

  _onBtnUpgradeTouchEnd(): void {
    openScreen(`${FOLDER}workshopUpgrade`, 'Canvas');
  }

  _onBtnRewardViewTouchEnd(): void {
    openScreen(`${FOLDER}workshopRewardView`, 'Canvas');
  }
}
