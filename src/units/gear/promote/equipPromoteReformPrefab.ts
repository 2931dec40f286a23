import { isComponentValid } from '@/core/GameDecorator';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { EquipRecord } from '@/units/gear/equipData';
import { equipPromoteHelper } from './equipPromoteHelper';
import './equipPromoteReformItem';
import { PromotePanel } from './PromotePanel';
import { lightStars } from './refineStars';
import { countFree, reformRow, starForReform } from './reformRules';

/** Ten-thousandths as a percentage; the division of such a whole number by 100 is exact in writing. */
const percent = (attrUp = 0): string => `+${attrUp / 100}%`;

/** Raises all that a piece gives, for other pieces. */
@component('equipPromoteReformPrefab')
export class equipPromoteReformPrefab extends PromotePanel {
  protected show(piece: EquipRecord): void {
    const { _txt_count, _txt_currAttr, _txt_nextAttr, _img_arrow2, _img_max_tip } = this.$ui;
    const { _txt_costLock, _reformItem, _txt_unlock, _btn_all } = this.$ui;
    const { id, star, soulLev = 0 } = piece;
    this.showName(id);
    lightStars(this.$ui, '_img_star', star);
    _txt_count.$i18nLabel.init('equip_48', [String(soulLev)]);

    const now = percent(reformRow(piece, soulLev)?.attrUp);
    const next = reformRow(piece, soulLev + 1);
    const hasNext = Boolean(next?.attrUp);
    _txt_currAttr.$Label.string = now;
    _txt_nextAttr.$Label.string = hasNext ? percent(next!.attrUp) : now;
    for (const node of [_txt_currAttr, _img_arrow2, _txt_costLock, _reformItem, _btn_all]) node.active = hasNext;
    _img_max_tip.active = !hasNext;
    _txt_nextAttr.x = hasNext ? -_txt_currAttr.x : 0;
    const needed = starForReform(soulLev + 1);
    _txt_unlock.active = hasNext && star < needed;
    _txt_unlock.$i18nLabel.init('equip_47', [needed]);
    if (hasNext) _reformItem.$equipPromoteReformItem.setData(next!.expend[0]);
  }

  _onBtn_allTouchEnd(): void {
    const { idAlias, star, soulLev = 0 } = this.data!;
    const cost = reformRow(this.data!, soulLev + 1)?.expend[0];
    const needed = starForReform(soulLev + 1);
    if (cost && countFree(cost.id) < cost.num) TooltipText.i18nShow('10_equipPromote_10013');
    else if (star < needed) TooltipText.i18nShow('equip_47', [needed]);
    else equipPromoteHelper.equipPromoteForgeSoul({ idAlias }, () => this.settle());
  }

  @isComponentValid()
  private settle(): void {
    this.announce();
    this.renew();
  }
}
