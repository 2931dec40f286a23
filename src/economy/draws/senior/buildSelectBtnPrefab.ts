/*
 * Draws one place for a pick, with icon, name and colour of the unit or a hint when it is empty.
 * It doesn't change the selection itself: a tap sends the unit out as an event, and the owner of
 * the places answers by calling initUI again.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';
import type { SelectCandidate } from './selection';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.BUILD_CLICK_SELECT]: [unit: SelectCandidate];
  }
}

const ICON = 'public/prefabs/itemIconPrefab';
const EMPTY = '#B9DF1B';

/** A place for one pick; a tap gives the pick up. */
@component('buildSelectBtnPrefab')
export class buildSelectBtnPrefab extends Diza {
  private unit: SelectCandidate | null = null;

  /** Without a unit the place is empty, and with the tip it says what belongs there. */
  initUI(unit: SelectCandidate | null = null, hasTip = false): void {
    this.unit = unit;
    const { _item, _tip, _mask } = this.$ui;
    _item.active = unit !== null;
    _mask.active = Boolean(unit?.complete);
    _tip.active = hasTip || unit !== null;
    if (unit) {
      const { id } = unit;
      // The icon is loaded by name into the item node; the callback uses the id of this call, not
      // the field.
      Invoke.Loader.loadPrefabSingle(ICON, _item, 'icon', (icon) => icon.$itemIconPrefab.setData({ id }));
    }
    const name = unit && Invoke.Bag.GetNameById(unit.id);
    _tip.$Label.color = hex(name ? Invoke.Bag.GetColorValueById(unit.id) : EMPTY);
    // A complete unit shows a fixed text instead of its name, and a place without a name falls
    // back to the hint.
    _tip.$i18nLabel.init(unit?.complete ? '4_wish63' : name || '4_wish36');
  }

  _onTouchEnd(): void {
    // Empty places and complete units don't react.
    if (this.unit && !this.unit.complete) Invoke.Event.emit(EventKeyEnum.BUILD_CLICK_SELECT, this.unit);
  }
}
