/*
 * Shows what the ship has gained between two levels. Both sets of attributes are calculated here,
 * so the caller passes only the levels.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { ResultView } from '@/ui/screens/ResultView';
import { SHIP_ATTRS } from '../captain/shipAttrs';

interface ShipLevels {
  level: number;
  nextLevel: number;
}

/** The ship has reached a higher level. */
@component('carrierPageSuccPrefab')
export class carrierPageSuccPrefab extends ResultView<ShipLevels> {
  protected show({ level, nextLevel }: ShipLevels): void {
    // Only the level is replaced, and it goes in as text: 66 becomes '66'.
    const at = (ship: number) => Invoke.Carrier.getPlayerShipAttr({ monthershipLv: String(ship) });
    const lines = SHIP_ATTRS.map((_, i) => this.$ui[`_carrier_pro${i}`]);
    showAttrs(lines, SHIP_ATTRS, at(level), { next: at(nextLevel), sign: '+' });
  }
}
