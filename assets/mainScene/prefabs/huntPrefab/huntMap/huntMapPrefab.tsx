/*
 * Lays out the hunt map: a draggable node with the ground, the fog over it and the events on top.
 */
import { Fill, Image } from '@kit';
import { BlockInput, nodesOf, part, Sprite } from '@/engine';
import { huntMapPrefab } from '@/modes/challenge/hunt/huntMapPrefab';
import { HUNT_MAP } from '@/modes/challenge/hunt/huntUnlockHelper';
import { SpriteFog } from '@/ui/effects/SpriteFog';
import { MapDrag } from '@/ui/map/MapDrag';
import huntMapItemPrefab from './huntMapItemPrefab';

/** Points count from the map's lower left corner. */
const CORNER = { x: -HUNT_MAP.width / 2, y: -HUNT_MAP.height / 2, anchorX: 0, anchorY: 0 };

/**
 * Ground and fog cover the same area although only the fog is anchored at its corner. _events has
 * no size; its origin is that corner, so an event at (0, 0) lands at the map's lower left.
 */
export default (
  <node width={1280} height={720} is={part(huntMapPrefab, { itemPrefab: nodesOf(huntMapItemPrefab)[0] })}>
    <Fill />
    <BlockInput />
    <node name="_map" {...HUNT_MAP} is={part(MapDrag)}>
      <node name="_ground" {...HUNT_MAP}>
        <Sprite />
      </node>
      <Image
        name="_fog"
        path="mainScene/img/huntPrefab/huntMapPrefab/fog"
        {...HUNT_MAP}
        {...CORNER}
        is={part(SpriteFog)}
      />
      <node name="_events" width={0} height={0} {...CORNER} />
    </node>
  </node>
);
