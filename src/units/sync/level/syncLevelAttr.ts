/*
 * Lists the rows of `syncLevelCost` whose `value` is not empty; an item receives just the row's id
 * and looks up the rest itself.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './syncLevelAttrItem';

/** The shared levels that grant an attribute. */
@component('syncLevelAttr')
export class syncLevelAttr extends Popup {
  start(): void {
    const levels = Invoke.Config.getRowInfos('syncLevelCost').filter(({ value }) => value.length > 0);
    this.$ui._list.$ScrollViewE.initScrollview(
      levels.map(({ id }) => id),
      'syncLevelAttrItem',
    );
  }
}
