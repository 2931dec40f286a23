/*
 * Lets the player type a new name and sends it once it is affordable and allowed. The price row
 * and the save check both ask isFree, which compares the player's rename count with the configured
 * number of free changes. Saving closes the popup without waiting for the answer, so the rest of
 * the game learns of the new name through an event.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { reportRole } from '@/net/bridges/bridge';
import { refusalOfName } from '@/player/nameRules';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { personalHelper } from '../personalHelper';

declare module '@/core/tables' {
  interface Tables {
    /** Settings of the player's profile; each value is the first of its list. */
    setupConfig: { id: string; resource_name: readonly unknown[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** How often the player has changed the name. */
    renameCount?: number;
  }
}

const setting = (id: string): unknown => Invoke.Config.getRowAttr('setupConfig', 'id', id, 'resource_name')?.[0];

/** Changes the player's name; the first times are free. */
@component('personalNamePrefab')
export class personalNamePrefab extends Popup {
  private readonly cost = setting('rename_cost') as ItemAmount;

  start(): void {
    const { _price, _icon, _count, _editName, _saveLabel } = this.$ui;
    showItemPicture(_icon.$Sprite, this.cost.id, true);
    _count.$Label.string = String(this.cost.num);
    _price.active = !this.isFree;
    if (this.isFree) _saveLabel.x = 0;
    _editName.$EditBox.focus();
  }

  get isFree(): boolean {
    // A missing count or setting is taken as 0. With a setting of 1, a count of 0 is free (0 < 1)
    // and a count of 1 has to be paid.
    return (Invoke.userData.getUserInfo().renameCount ?? 0) < Number(setting('rename_free_num') ?? 0);
  }

  _onBtnSaveTouchEnd(): void {
    const nickname = this.$ui._editName.$EditBox.string;
    // Nobody pays for the name that is there already.
    if (nickname && nickname === Invoke.userData.getUserInfo().nickname) {
      this.node.destroy();
      return;
    }
    // The price is checked before the name, so a player who can't pay gets that message even for
    // an empty or forbidden name.
    const refusal = this.isPayable ? refusalOfName(nickname) : '1_reversi_10040';
    if (refusal) {
      TooltipText.i18nShow(refusal);
      return;
    }
    // The callback uses nothing of this popup, which may be destroyed by the time it runs.
    personalHelper.modifyUserData({ nickname }, () => {
      Invoke.Event.emit(EventKeyEnum.CHANGE_USERINFO);
      reportRole('rename');
    });
    this.node.destroy();
  }

  private get isPayable(): boolean {
    return this.isFree || Invoke.Bag.getPropertyCount(this.cost.id) >= this.cost.num;
  }
}
