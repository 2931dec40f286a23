import { showItemPicture } from '@/bag/itemPicture';
import { CoinTool } from '@/core/CoinTool';
import type { Node } from '@/engine';
import type { HeroRecord } from '../data/HeroRecord';
import { freeChances, freeLimit, isFree, rebirthCost } from './rebirth';

/** Shows what it costs to take a unit back to level 1, or how often that is still free. */
export function showRebirthPrice($ui: Record<string, Node>, unit: HeroRecord | null, used: number): void {
  const { _labTip, _costLayer, _imgCost, _labCost } = $ui;
  _labTip.active = unit !== null && unit.level < freeLimit();
  const left = Math.max(0, freeChances() - used);
  _labTip.$i18nLabel.init('4_wish83', [freeLimit(), `${left} / ${freeChances()}`]);
  const cost = unit && !isFree(unit, used) ? rebirthCost() : null;
  _costLayer.active = cost !== null;
  if (!cost) return;
  showItemPicture(_imgCost.$Sprite, cost.id, true);
  _labCost.$Label.string = CoinTool.overLength(cost.num);
}
