/*
 * Paints one cell of a reel from its table row. A row with a multiplier shows a coloured frame and
 * the matching picture; otherwise the first reward is shown as an item, and a row with neither
 * shows neither.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { TRAVEL_PICTURES } from '../travelHelper';
import type { TravelLuckRow } from '../travelTables';

declare module '@/engine/core/node' {
  interface Node {
    readonly $travelLucky3Item: travelLucky3Item;
  }
}

const FRAMES = '$bundleRes/public/preload/common_frame/item_';
/**
 * From multiplier to the number of the frame: 3 gives item_4, and one not listed, such as 4, falls
 * back to item_2.
 */
const QUALITIES: Record<number, number> = { 2: 3, 3: 4, 5: 5 };
const OTHER = 2;

/** A cell of a reel: something to win, or what multiplies it. */
@component('travelLucky3Item')
export class travelLucky3Item extends DizaView<TravelLuckRow> {
  protected show({ multiple, reward }: TravelLuckRow): void {
    const { _luckyX, _itemIconPrefab, _imgColor, _icon } = this.$ui;
    // A missing or empty reward leaves item undefined.
    const [item] = reward || [];
    _luckyX.active = Boolean(multiple);
    _itemIconPrefab.active = !multiple && item !== undefined;
    if (multiple) {
      Invoke.Loader.loadSpriteFrame(FRAMES + (QUALITIES[multiple] ?? OTHER), _imgColor.$Sprite);
      Invoke.Loader.loadSpriteFrame(`${TRAVEL_PICTURES}lucky_x${multiple}`, _icon.$Sprite);
    } else if (item) _itemIconPrefab.$itemIconPrefab.setData({ ...item });
  }
}
