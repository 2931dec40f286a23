import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { ItemAmount } from './ItemAmount';
import './itemIconPrefab';

interface Reward extends ItemAmount {
  isClickShowInfo?: boolean;
  /** It has been claimed. */
  complete?: boolean;
  /** It waits to be claimed. */
  red?: boolean;
}

interface Claim {
  cb(reward: Reward, index: number, rewards: readonly Reward[], claim: Claim): void;
}

/** A reward in a list that is claimed by a tap on its mark. */
@component('itemIconRedPrefab')
export class itemIconRedPrefab extends DizaView<Reward, Claim> {
  protected show(reward: Reward): void {
    const { _itemIconPrefab, _complete, _img_gou } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData(reward);
    _complete.active = Boolean(reward.complete);
    _img_gou.active = Boolean(reward.red && !reward.complete);
  }

  _onImg_gouTouchEnd(): void {
    this.other?.cb(this.data!, this.index, this.datas, this.other);
  }
}
