import { clamp } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { inFront } from '@/ui/screens/inFront';
import { specialGift1 } from './specialGift1';
import { type PushedGift, specialGiftHelper } from './specialGiftHelper';
import './specialGiftItemPrefab';

/** The entrance whose gifts have a name of their own. */
const STARLIGHT = 3;

/** The gift packs that one button of the main city leads to. */
@component('specialGift')
export class specialGift extends Diza {
  private gifts: PushedGift[] = [];
  private selected = 0;
  private entrance = 0;

  setData(giftid: number | undefined, entrance: number): void {
    this.entrance = entrance;
    this.gifts = specialGiftHelper.getGiftMapListByEntrance(entrance);
    this.selected = Math.max(
      0,
      this.gifts.findLastIndex((gift) => gift.giftid === giftid),
    );
    if (this.isStarted) this.draw();
  }

  start(): void {
    this.playOpenAnim(this.$ui._main);
    Invoke.Event.on(EventKeyEnum.GIFT_PUSH, inFront(this, this.select), this);
    Invoke.Event.on(EventKeyEnum.SPECIALGIFT_CLOSE, this.close, this);
    Invoke.Event.on(EventKeyEnum.recharge_succ, this.onBought, this);
    this.draw();
  }

  private draw(): void {
    const { gifts, selected } = this;
    const { _lblTitle, _scrollview, _gift, _btnLeft, _btnRight } = this.$ui;
    _lblTitle.$i18nLabel.init(this.entrance === STARLIGHT ? 'specialGift_starlight' : 'specialGift_title');
    _scrollview.$ScrollViewE.setScrollviewDatas(gifts.map((data, i) => ({ select: i === selected, data })));
    _gift.active = gifts.length > 0;
    _gift.getComponent(specialGift1)!.setData(gifts[selected]);
    _btnLeft.active = selected > 0;
    _btnRight.active = selected < gifts.length - 1;
  }

  private select(index: number): void {
    this.selected = clamp(index, 0, Math.max(0, this.gifts.length - 1));
    this.draw();
  }

  _onBtnLeftTouchEnd(): void {
    this.select(this.selected - 1);
  }

  _onBtnRightTouchEnd(): void {
    this.select(this.selected + 1);
  }

  private onBought(): void {
    specialGiftHelper.updatePopupSpecialGiftRecordMap();
    this.close();
  }

  private close(): void {
    Invoke.Event.removeAll(this);
    const nodeDest = Diza.getOpenDlgBtn(`specialGift,${this.entrance || 1}`);
    this.playCloseAnim(this.$ui._main, { nodeDest, destAnimScale: 1.3 });
  }

  _onMaskTouchEnd(): void {
    this.close();
  }

  _onBtnCloseTouchEnd(): void {
    this.close();
  }
}
