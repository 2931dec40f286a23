import './BagManager';
import { Invoke } from '@/core/services';
import { DizaView } from '@/ui/screens/DizaView';
import type { ItemAmount } from './ItemAmount';
import './itemIconPrefab';

/** The base of the bag's cells: an item on a card of its quality, with its count or how far its pieces go. */
export abstract class BagCard<T extends ItemAmount & { idAlias?: string }, Info = unknown> extends DizaView<T, Info> {
  protected show({ id, idAlias, num }: T): void {
    const { _itemIconPrefab, _imgColor } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setItemId(id, idAlias);
    const frame = `$bundleRes/public/preload/common_frame/item_big_${Invoke.Bag.GetColorById(id)}`;
    Invoke.Loader.loadSpriteFrame(frame, _imgColor.$Sprite);
    this.showCount(id, num);
  }

  protected showCount(_id: number, num: number): void {
    this.$ui._labCount.$Label.string = `${num}`;
    this.$ui._progress.active = false;
  }

  /** So many pieces of those that one whole takes; the bar may be told to stand elsewhere. */
  protected showPieces(id: number, num: number, progress?: number): void {
    const { _labCount, _progress, _labProgress } = this.$ui;
    const needed = piecesOf(id);
    _labCount.$Label.string = '';
    _progress.active = true;
    _progress.$ProgressBar.progress = progress ?? (needed ? num / needed : 0);
    _labProgress.$Label.string = `${num}/${needed}`;
  }
}

/** How many pieces make one whole; 0 for items that are none. */
export const piecesOf = (id: number): number =>
  Invoke.Config.getRowAttr('itemPiece', 'id', id, 'heroCostNum', true) ?? 0;
