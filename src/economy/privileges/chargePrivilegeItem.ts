/*
 * Fills one line of the list in `chargePrivilegePrefab` from the row of `chargePrivilegeC` whose
 * id it is given.
 */
import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** What the charge privilege gives, by the row that tells it. */
@component('chargePrivilegeItem')
export class chargePrivilegeItem extends DizaView<number> {
  protected show(id: number): void {
    // The id must exist in the table; the panel takes its ids from there.
    const { name, text, num, isPer, item } = Invoke.Config.getRowInfo('chargePrivilegeC', 'id', id)!;
    const { _bg, _labName, _labText, _labNum, _icon } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/rechargePrefab/privilege/privilegeItem${id}`, _bg.$Sprite);
    _labName.$i18nLabel.string = name;
    _labText.$i18nLabel.string = text;
    // 20 becomes "+20%" if `isPer` is set, otherwise "+20".
    _labNum.$Label.string = `+${num}${isPer ? '%' : ''}`;
    _icon.active = Boolean(item);
    if (item) showItemPicture(_icon.$Sprite, item);
  }
}
