import { chunk } from 'es-toolkit';
import { publicValue } from '@/core/publicValue';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { explained } from './ItemAmount';
import './itemIconPrefab';

/** The items that a player is given for naming the role for the first time. */
@component('getCreateRoleGift')
export class getCreateRoleGift extends Popup {
  start(): void {
    const gifts = chunk(publicValue('initial_item_discount') ?? [], 2).map(([id, num]) => ({ id: id, num: num }));
    this.$ui._items.$ScrollViewE.initScrollview(explained(gifts), 'itemIconPrefab');
  }
}
