import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { offerOf } from '@/pay/GiftBuy';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityInfo } from '@/timed/activityTypes';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { openScreen } from '@/ui/screens/openScreen';
import { pilotgiftHelper, type Track } from './pilotgiftHelper';
import './pilotgiftItem';
import type { pilotgiftBuy } from './pilotgiftBuy';

const BUY = 'mainScene/prefabs/ActivityPrefab/pilotgiftPrefab/pilotgiftBuy';

/** What the purchase dialog is told. */
export interface LevelFundOffer {
  title: string;
  /** The product. */
  pay: number;
  /** The diamonds that the player's level has already earned, and all that there are. */
  zs1: number;
  zs2: number;
}

/** A track of the level fund: what levels bring to everybody, and below that to those who have bought it. */
@component('pilotgiftPrefab')
export class pilotgiftPrefab extends ActivityPanel {
  private get track(): Track {
    return pilotgiftHelper.getTypeByActivityId(this.activityId);
  }

  private get config() {
    return Invoke.Config.getRowInfo('activityLevelConfig', 'type', this.track);
  }

  protected opened(): void {
    whenOutdated(this, this.fetch);
    Invoke.Event.on(EventKeyEnum.recharge_succ, this.fetch, this);
    for (const event of [EventKeyEnum.recharge_succ, EventKeyEnum.progress_user_level])
      Invoke.Event.on(event, this.updateUI, this);
    this.fetch();
  }

  private fetch(): void {
    askUntilKnown(this, (answered) => pilotgiftHelper.getLevelFundData(() => answered() && this.showWaiting()));
  }

  /** Brings the first level with something to claim into sight. */
  private showWaiting(): void {
    this.updateUI();
    const waiting = pilotgiftHelper.getWaiting(this.track);
    if (waiting >= 0) this.$ui._scrollview.$ScrollViewE.scrollToIndex(waiting);
  }

  protected show({ name }: ActivityInfo): void {
    const { _labTitle, _level, _price, _zs, _scrollview, _btnBuy, _cover, _bought } = this.$ui;
    const { pay = 0, zs = 0 } = this.config ?? {};
    const rows = pilotgiftHelper.getMilestones(this.track);
    _labTitle.$i18nLabel.init(name);
    _level.$i18nLabel.init('pilotgift_level', [Invoke.userData.getLevel()]);
    _price.$i18nLabel.init('8_pilotgift_2', [offerOf(pay).price / 100]);
    _zs.$Label.string = `${zs}`;
    _scrollview.$ScrollViewE.setScrollviewDatas(rows, () => this.updateUI());
    _bought.active = pilotgiftHelper.isBought(this.track);
    // Nobody buys twice what is only not known to be his.
    _btnBuy.active = _cover.active = pilotgiftHelper.getData() !== null && !_bought.active;
  }

  _onBtnBuyTouchEnd(): void {
    const { pay = 0, zs = 0 } = this.config ?? {};
    const reached = pilotgiftHelper
      .getMilestones(this.track)
      .filter(({ level }) => level <= Invoke.userData.getLevel());
    const zs1 = reached.reduce((sum, { zs2 }) => sum + zs2, 0);
    const offer: LevelFundOffer = { title: this.activity!.name, pay, zs1, zs2: zs };
    openScreen<pilotgiftBuy>(BUY, 'Canvas', offer);
  }
}
