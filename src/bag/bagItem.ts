import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { BagCard, piecesOf } from './BagCard';
import type { BagItem } from './BagManager';
import { countOwned } from './countOwned';
import { itemInfoPrefab } from './itemInfoPrefab';
import { UseType } from './itemKinds';

/** Kinds of items of which several make a whole. */
const PIECES: readonly (number | null)[] = [
  UseType.heroPiece,
  UseType.choicePiece,
  UseType.relicPiece,
  UseType.robotPiece,
];

/** Nobody has a companion twice: further parts of it are for its stars. */
function isBuilt(part: number): boolean {
  const { Bag, Config } = Invoke;
  const made = Config.getRowAttr('itemPiece', 'id', part, 'drop', true) ?? 0;
  return (
    Bag.GetUseTypeById(part) === UseType.robotPiece &&
    Bag.getRewardsByDropGroupId(made).some(({ id }) => countOwned(id) > 0)
  );
}

/** A record of the bag; a tap lets the player use it, or explains it. */
@component('bagItem')
export class bagItem extends BagCard<BagItem> {
  protected readonly showsOnlyData = true;

  protected showCount(id: number, num: number): void {
    if (PIECES.includes(Invoke.Bag.GetUseTypeById(id))) this.showPieces(id, num);
    else super.showCount(id, num);
    this.$ui._imgUse.active = Invoke.Bag.isEnableUseById(id);
  }

  _onImgColorTouchEnd(): void {
    const { id } = this.data!;
    const useType = Invoke.Bag.GetUseTypeById(id);
    if (useType === UseType.use) {
      const isChoice = Invoke.Config.getRowAttr('itemUse', 'id', id, 'type') === 2;
      this.open(isChoice ? 'itemUseSelect' : 'itemUse');
    } else if (useType === UseType.choicePiece) this.open('itemFragmentUseSelect');
    else if (!PIECES.includes(useType) || isBuilt(id)) itemInfoPrefab.show({ ...this.data!, isInBag: true });
    else if (piecesOf(id)) this.open('itemPiece');
  }

  private open(popup: string): void {
    openScreen<DizaView<BagItem>>(`mainScene/prefabs/bagPrefab/${popup}`, 'Canvas', this.data);
  }
}
