import { sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/attrLine';
import { Popup } from '@/ui/screens/Popup';
import { collectHelper } from './collectHelper';

/** All that the collection gives to every unit. */
@component('collectAddAttr')
export class collectAddAttr extends Popup {
  start(): void {
    const lines = Object.entries(collectHelper.getAllAttr()).map(([name, value]) => ({ name, value, sign: '+' }));
    const sorted = sortBy(lines, [({ name }) => Invoke.PropertyMgr.getAttrShowSort(name)]);
    this.$ui._list.$ScrollViewE.initScrollview(sorted, 'attrLine');
    this.$ui._labEmpty.active = lines.length === 0;
  }
}
