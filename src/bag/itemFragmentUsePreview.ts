import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { itemUserPreview } from './itemUserPreview';

/** The same for fragments, which make one of several things. */
@component('itemFragmentUsePreview')
export class itemFragmentUsePreview extends itemUserPreview {
  protected contentsOf(id: number) {
    const group = Invoke.Config.getRowAttr('itemPiece', 'id', id, 'drop') ?? 0;
    return { isChoice: true, rewards: Invoke.Bag.getRewardsByDropGroupId(group) };
  }
}
