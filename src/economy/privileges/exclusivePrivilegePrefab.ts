/*
 * Builds the list of separately sold privileges from `chargePrivilege2` and the player's records,
 * and hands it to the scroll view, whose items draw themselves. The list is built anew on every
 * `show`, so a purchase moves its entry once the panel is redrawn. A button leads on to the charge
 * privilege.
 */
import { sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { newPrivilegeHelper } from '@/pay/newPrivilegeHelper';
import { UnlockManager } from '@/player/UnlockManager';
import { openScreen } from '@/ui/screens/openScreen';
import { OfferPanel } from '../recharge/OfferPanel';
import './exclusivePrivilegeItem';

/**
 * The first number in `group` that puts a row on this list; the second is its place there.
 */
const LISTED = 1;
const TOP_UP = 'mainScene/prefabs/rechargePrefab/chargePrivilegePrefab/chargePrivilegePrefab';

export interface ExclusivePrivilege {
  id: number;
  client_right: readonly number[];
  sort: number;
  isBuy: 0 | 1;
}

export function getExclusivePrivileges(): ExclusivePrivilege[] {
  // An `unlock_system` of 0 means that nothing has to be unlocked.
  const isOpen = (id: number) => !id || UnlockManager.getInstance().isUnlockByCfgId(id);
  const rows = Invoke.Config.getRowInfos('chargePrivilege2');
  const listed = rows.filter(({ group, unlock_system }) => group[0] === LISTED && isOpen(unlock_system));
  const privileges = listed.map(({ id, client_right, group }): ExclusivePrivilege => {
    return { id, client_right, sort: group[1], isBuy: newPrivilegeHelper.isInForce(id) ? 1 : 0 };
  });
  // `isBuy` is a number so that it can be sorted: 0 comes before 1, and `sort` decides among
  // equals.
  return sortBy(privileges, ['isBuy', 'sort']);
}

/** The privileges that are sold one by one; those that the player has come last. */
@component('exclusivePrivilegePrefab')
export class exclusivePrivilegePrefab extends OfferPanel {
  protected show(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(getExclusivePrivileges());
  }

  _onBtnTopUpTouchEnd(): void {
    openScreen(TOP_UP, 'Canvas');
  }
}
