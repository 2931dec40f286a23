import { component } from '@/engine';
import { showAttribute } from '@/player/attrLine';
import { DizaView } from '@/ui/screens/DizaView';

/** An attribute and its value in words. */
export interface InheritedAttr {
  key: string;
  value: string;
}

/** An attribute that comes with an inherited skill. */
@component('militaryCollegeSkillInheritAttrItem')
export class militaryCollegeSkillInheritAttrItem extends DizaView<InheritedAttr> {
  protected show({ key, value }: InheritedAttr): void {
    const { _attrIcon, _attrName, _attrValue } = this.$ui;
    showAttribute(key, _attrIcon, _attrName);
    _attrValue.$Label.string = `+${value}`;
  }
}
