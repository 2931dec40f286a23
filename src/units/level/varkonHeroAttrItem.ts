import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttribute } from '@/player/attrLine';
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
    const { _img_icon, _txt_name, _txt_value } = this.$ui;
    showAttribute(name, _img_icon, _txt_name);
    _txt_value.$Label.string = Invoke.PropertyMgr.getDatasByAttrRate_pro(name, value);
  }
}
