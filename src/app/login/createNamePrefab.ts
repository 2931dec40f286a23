import { EnumLanguage } from '@/core/EnumLanguage';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { reportRole } from '@/net/bridges/bridge';
import { refusalOfName } from '@/player/nameRules';
import type { UserInfo } from '@/player/userInfo';
import { personalHelper } from '@/social/personalHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import './texts';

declare module '@/core/tables' {
  interface Tables {
    /** The first and second parts of random names. */
    name1: { CN: string; EN: string };
    name2: { CN: string; EN: string };
  }
}

/** Lets a new player name the role; it closes only with a name that the server has accepted. */
@component('createNamePrefab')
export class createNamePrefab extends Diza {
  onLoad(): void {
    // The reply to an accepted name may get lost, and the role may have got its name elsewhere.
    EventManager.Event.on(EventKeyEnum.change_userData, this.onChange, this);
  }

  private onChange({ bCreateRole }: Partial<UserInfo>): void {
    if (bCreateRole) this.node.destroy();
  }

  randNickFromCfg(): string {
    const column = i18nMgr.getLanguage() === EnumLanguage.CN ? 'CN' : 'EN';
    return randomPart('name1', column) + randomPart('name2', column);
  }

  _onBtnRandNickTouchEnd(): void {
    this.$ui._editBox.$EditBox.string = this.randNickFromCfg();
  }

  _onBtnConfirmTouchEnd(): void {
    const nickname = this.$ui._editBox.$EditBox.string;
    const fault = faultOf(nickname);
    if (fault) TooltipText.i18nShow(fault);
    else personalHelper.modifyUserData({ nickname }, this.accepted, this);
  }

  private accepted(): void {
    Invoke.userData.getUserInfo().bCreateRole = 1;
    EventManager.Event.emit(EventKeyEnum.CHANGE_USERINFO);
    if (this.node.isValid) {
      this.$ui._btnConfirm.$Button.interactable = false;
      this.node.destroy();
    }
    this.runAppPlatformSdk();
  }

  /** Tells the publisher of the new role. */
  runAppPlatformSdk(): void {
    reportRole('createRole');
  }
}

/** The text that says what is wrong with a name. */
const faultOf = (name: string): string | null => (name ? refusalOfName(name) : '1_createName_2');

function randomPart(table: 'name1' | 'name2', column: 'CN' | 'EN'): string {
  const rows = Invoke.Config.get(table);
  if (!rows) return '';
  return rows.getRow(Math.floor(Math.random() * rows.size()))?.getValFromColName(column) ?? '';
}
