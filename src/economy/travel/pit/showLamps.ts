import type { Node } from '@/engine';
import { nodes } from '@/ui/screens/nodes';
import { type TravelPitInfo, travelData } from '../travelData';

export const LAMPS = 5;

/** How near the next pit is, and how many are open. */
export function showLamps($ui: Record<string, Node>): TravelPitInfo {
  const info = travelData.getPitInfo();
  for (const [i, lamp] of nodes($ui, '_imgIcon', LAMPS, 1).entries()) lamp.active = i + 1 <= info.lightNum;
  $ui._txtNum.$Label.string = `${info.pitNum}`;
  return info;
}
