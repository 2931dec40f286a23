import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/units/cells/heroItemPrefab';
import { GrayTool } from '@/ui/effects/GrayTool';
import { showLevel } from '@/units/cells/showLevel';

interface Unit {
  id: number;
  level: number;
  syncLevel?: number;
  star?: number;
  skin?: number;
}

/** From this star on the frame moves, in three ways. */
const SHINING = 13;
const WAYS = 3;

type Nodes = Readonly<Record<'_heroItemPrefab' | '_labLv' | '_img_hero' | '_spine_node', Node>>;

/** A unit's card in the dimension war, grey when the unit is destroyed; on a `WarUnit` of the kit. */
export function showUnitCard(ui: Record<string, Node>, unit: Unit, isDestroyed = false): void {
  const { _heroItemPrefab, _labLv, _img_hero, _spine_node } = ui as Nodes;
  const { id, level, syncLevel = 0, skin } = unit;
  const star = unit.star || Invoke.Card.GetStarById(id);
  _heroItemPrefab.$heroItemPrefab.setData({ id, skin, star, lv: syncLevel || level, isShowName: true });
  showLevel(_labLv, { level, syncLevel });
  GrayTool.grayNode(_img_hero, isDestroyed);
  _spine_node.active = star >= SHINING;
  if (_spine_node.active) {
    _spine_node.$Skeleton.setAnimation(0, `skill${Math.min(star - SHINING, WAYS - 1)}`, true);
  }
}
