import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { piecesOf } from './BagCard';
import { type Contents, itemUserPreview } from './itemUserPreview';

/** The same for fragments, which make one of several things. */
@component('itemFragmentUsePreview')
export class itemFragmentUsePreview extends itemUserPreview {
  protected contentsOf(id: number): Contents {
    const group = Invoke.Config.getRowAttr('itemPiece', 'id', id, 'drop') ?? 0;
    const rewards = Invoke.Bag.getRewardsByDropGroupId(group);
    return { title: 'itemPiece_preview', titleParams: [piecesOf(id)], rewards };
  }
}
