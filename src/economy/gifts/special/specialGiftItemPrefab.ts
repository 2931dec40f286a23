import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { PushedGift } from './specialGiftHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.GIFT_PUSH]: [index: number];
  }
}

/** The tab of a gift pack. */
@component('specialGiftItemPrefab')
export class specialGiftItemPrefab extends DizaView<{ select: boolean; data: PushedGift }> {
  protected show({ select, data: { giftid } }: { select: boolean; data: PushedGift }): void {
    const { _imgSelect0, _imgSelect1, _title } = this.$ui;
    const name = Invoke.Config.getRowAttr('giftpush', 'giftid', giftid, 'giftName', true, true);
    if (name) _title.$i18nLabel.init(name);
    else _title.$i18nLabel.string = `Gift${this.index}`;
    _imgSelect1.active = select;
    _imgSelect0.active = !select;
    _title.$Label.color = hex(select ? '#FFFFFF' : '#60686f');
    _title.$LabelOutline.enabled = select;
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.GIFT_PUSH, this.index);
  }
}
