import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/gear/equipData';
import type { itemInfoOtherPrefab } from '@/bag/itemInfoOtherPrefab';
import { showItemBanner, showItemPicture } from '@/bag/itemPicture';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { suitSkills } from '../suits';
import { pairAttributes, showAttrPairs } from './attrPairs';

interface EquipPreview {
  id: number;
  /** For panels that hold the preview. */
  hideMask?: boolean;
}

/** What a kind of equipment gives. */
@component('equipPreview')
export class equipPreview extends DizaView<EquipPreview> {
  protected show({ id, hideMask }: EquipPreview): void {
    const { _img_mask, _icon, _color, _labName, _suits } = this.$ui;
    const { Config, equipData } = Invoke;
    _img_mask.active = !hideMask;
    showItemPicture(_icon.$Sprite, id);
    showItemBanner(_color.$Sprite, id);
    _labName.$i18nLabel.init(Config.getRowAttr('itemEquip', 'id', id, 'name') ?? '');
    showAttrPairs(
      this.$ui,
      pairAttributes(equipData.getEquipBaseProperty({ id }), equipData.getEquipSecProperty({ id })),
    );
    const nobody = { toHeroIdAlias: '', equipId: id, wearEquipMap: {} };
    _suits.$ScrollViewE.initScrollview(
      suitSkills(id).map((skill) => ({ ...skill, ...nobody })),
      'equip_detailsItem',
    );
  }

  _onBtnJumpPathsTouchEnd(): void {
    openScreen<itemInfoOtherPrefab>('public/prefabs/itemInfo/itemInfoOtherPrefab', 'Canvas', { id: this.data!.id });
  }

  _onImg_maskTouchEnd(): void {
    this.node.destroy();
  }
}
