import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { militaryCollegeHelper } from '@/fleet/academy/militaryCollegeHelper';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { BAG_TYPE_NAMES } from './BagManager';
import { showItemCount, showItemHead } from './itemHead';
import { itemInfoOtherPrefab } from './itemInfoOtherPrefab';
import type { ItemInfoRequest } from './itemInfoPrefab';
import { UseType } from './itemKinds';

/** A record of the bag, with how it is used. */
interface RealItem extends ItemInfoRequest {
  num?: number;
  useType: number;
}

const USES: Record<number, (id: number) => void> = {
  [UseType.posted]: (id) => openScreen('mainScene/prefabs/bagPrefab/itemRealAddress', 'Canvas', id),
  [UseType.collegeCard]() {
    militaryCollegeHelper.setUseMilitaryCard(true);
    openWanted('mainScene/prefabs/militaryCollege/militaryCollegeSelectPrefab', 'Canvas');
  },
};

/** Explains an owned item that stands for something outside the bag, and leads to it. */
@component('itemReal')
export class itemReal extends DizaView<RealItem> {
  protected show({ id, idAlias, num = 0 }: RealItem): void {
    const { bagType = 0, text = '' } = Invoke.Config.getRowInfo('item', 'id', id) ?? {};
    showItemHead(this.$ui, { id, idAlias }, BAG_TYPE_NAMES[bagType]);
    showItemCount(this.$ui, id, num);
    this.$ui._labDesc.$i18nLabel.init(text);
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnUseTouchEnd(): void {
    const { id, useType } = this.data!;
    const use = USES[useType];
    if (!use) return;
    use(id);
    this.node.destroy();
  }

  _onBtnGetTouchEnd(): void {
    const { id, idAlias } = this.data!;
    itemInfoOtherPrefab.show({ id, idAlias });
  }
}
