import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/PropertyMgr';
import { DizaView } from '@/ui/screens/DizaView';

/** An attribute, as the tables name it. */
export interface ShownAttr {
  name: string;
  value: number;
}

/** One of all attributes of a unit. */
@component('varkonHeroAttrItem')
export class varkonHeroAttrItem extends DizaView<ShownAttr> {
  protected show({ name, value }: ShownAttr): void {
    const { Loader, PropertyMgr } = Invoke;
    const { _img_icon, _txt_name, _txt_value } = this.$ui;
    Loader.loadSpriteFrame(PropertyMgr.getPropertyIcon(name), _img_icon.$Sprite);
    _txt_name.$i18nLabel.init(PropertyMgr.getPropertyText(name));
    _txt_value.$Label.string = PropertyMgr.getDatasByAttrRate_pro(name, value);
  }
}
