/*
 * Draws one benefit of the grand privilege from its row in `chargePrivilegeC2`. The ids come from
 * `client_right` in `grandPrivilegePrefab`, and each must have a row.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** What the grand privilege gives, by the row that tells it. */
@component('grandPrivilegeItem')
export class grandPrivilegeItem extends DizaView<number> {
  protected show(id: number): void {
    const { name, text, lab_text } = Invoke.Config.getRowInfo('chargePrivilegeC2', 'id', id)!;
    const { _labName, _labText, _icon, _best } = this.$ui;
    _labName.$i18nLabel.string = name;
    _labText.$i18nLabel.string = text;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/rechargePrefab/privilege/ico_${id}`, _icon.$Sprite);
    // An empty `lab_text` hides the mark.
    _best.active = Boolean(lab_text);
  }
}
