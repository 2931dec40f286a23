/*
 * Shows one row of the first-payment list: its text, its rewards and whether it was claimed. The
 * text goes into the plain or the rich label, and the other one is hidden.
 */
import { explained } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

export interface FirstPayGift {
  /** Set when it was claimed. */
  type?: boolean | number;
  text: readonly [key: string, param?: string | number];
  richText?: boolean;
  drop: number;
}

/** One gift for the first payments, or one day of it. */
@component('firstPayItem')
export class firstPayItem extends DizaView<FirstPayGift> {
  protected show({ type, text: [key, param], richText, drop }: FirstPayGift): void {
    const { _cover, _claimed, _labText, _richText, _items } = this.$ui;
    _cover.active = _claimed.active = Boolean(type);
    _labText.active = !richText;
    _richText.active = Boolean(richText);
    // Only undefined means no parameter, so a 0 is still shown, as '0'; numbers become strings
    // first.
    (richText ? _richText : _labText).$i18nLabel.init(key, param === undefined ? [] : [`${param}`]);
    const items = Invoke.Bag.getRewardsByDropGroupId(drop);
    _items.$ScrollViewE.setScrollviewDatas(explained(items));
  }
}
