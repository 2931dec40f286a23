import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { MailRecord } from './mailHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $mailGoodsItem: mailGoodsItem;
  }
}

export interface MailGoods extends ItemAmount {
  isReceive: boolean;
}

export const getDatasByMailGoods = ({ reward = [], receive }: MailRecord): MailGoods[] =>
  reward.map(({ id, num }) => ({ id, num, isReceive: receive }));

/** Something that came with a mail, ticked once it is claimed. */
@component('mailGoodsItem')
export class mailGoodsItem extends DizaView<MailGoods> {
  protected show({ id, num, isReceive }: MailGoods): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id, num, isClickShowInfo: true });
    this.$ui._img_common_mask.active = isReceive;
  }
}
