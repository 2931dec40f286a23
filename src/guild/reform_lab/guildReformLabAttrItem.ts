import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { cardHelper } from '@/units/data/cardHelper';
import './guildReformLabSkillItem';
import type { ReformType } from './reformRules';

export const REFORM_ART = 'mainScene/img/heroReform/';
const SLOTS = 5;
const CATEGORIES = [
  ['img_reformAtk', '6_reform_10031'],
  ['img_reformDef', '6_reform_10032'],
  ['img_reformSup', '6_reform_10033'],
] as const;

/** A category of reforms: its place in the list says which. */
@component('guildReformLabAttrItem')
export class guildReformLabAttrItem extends DizaView<ReformType> {
  protected show(type: ReformType): void {
    const [picture, title] = CATEGORIES[this.index];
    Invoke.Loader.loadSpriteFrame(REFORM_ART + picture, this.$ui._picture.$Sprite);
    this.$ui._title.$i18nLabel.init(title);
    const rows = cardHelper.GetHeroReformSkill(this.index + 1, type);
    for (let slot = 0; slot < SLOTS; slot++) {
      const item = this.$ui[`_skill${slot}`];
      item.active = slot < rows.length;
      if (rows[slot]) item.$guildReformLabSkillItem.setData(rows[slot], slot, rows);
    }
  }
}
