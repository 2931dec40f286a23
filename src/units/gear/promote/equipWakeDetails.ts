import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/player/attrLine';
import { PopupView } from '@/ui/screens/Popup';
import { bonusLine } from '@/units/awake/bonusText';
import '@/units/awake/HeroAwakeManager';

const ART = 'mainScene/img/varkonAwakePrefab/';
const LINES = [1, 2, 3, 4, 5];
const EFFECTS = [
  ['6_varkon_10103', 'star1_des'],
  ['6_varkon_10104', 'star2_des'],
  ['6_varkon_10105', 'star3_des'],
] as const;

/** What the exclusive equipment of a unit will be, before it is awakened. */
@component('equipWakeDetails')
export class equipWakeDetails extends PopupView<{ idAlias: string }> {
  protected show({ idAlias }: { idAlias: string }): void {
    const { Card, HeroAwakeManager, Loader, heroData, i18n } = Invoke;
    const unit = heroData.getDataByIdAlias(idAlias, true);
    const row = unit && HeroAwakeManager.exclusiveOf(unit.id);
    if (!unit || !row) return;
    const { _img_equip, _img_quality, _txt_power, _txt_name, _txt_owner, _txt_effects } = this.$ui;
    Loader.loadSpriteFrame(`${ART}awakeEquip/${row.icon || 'exclusive_0'}`, _img_equip.$Sprite);
    const star = HeroAwakeManager.getHeroAwakeStrongStar(idAlias);
    Loader.loadSpriteFrame(`${ART}img_awakeQuaEq${star}`, _img_quality.$Sprite);
    _txt_power.$Label.string = `${HeroAwakeManager.GetHeroAwakeEquipPower(idAlias, true)}`;
    _txt_name.$i18nLabel.init(row.name);
    _txt_name.$Label.color = hex(HeroAwakeManager.GetColorValueById(star));
    _txt_owner.$i18nLabel.init('6_varkon_10064', [`<LAN>${Card.GetNameById(unit.id)}</LAN>`]);
    this.showAttributes(idAlias);
    _txt_effects.$i18nLabel.init(() =>
      EFFECTS.map(([title, text]) => i18n._getLabel(title) + i18n._getLabel(row[text])).join('\r\n'),
    );
  }

  private showAttributes(idAlias: string): void {
    const attributes = Object.entries(Invoke.HeroAwakeManager.getDataByBaseAttrAdd(idAlias, true));
    for (const [i, line] of LINES.entries()) {
      const node = this.$ui[`_attr${line}`];
      const entry = attributes[i];
      node.active = entry !== undefined;
      if (entry) node.$attrLine.setData(bonusLine(...entry));
    }
  }
}
