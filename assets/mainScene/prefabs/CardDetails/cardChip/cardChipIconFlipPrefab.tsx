/*
 * Lays out a chip icon whose frame and picture each have their own `SpriteFlip`. Both sit under
 * `_slide`, so moving that node moves them together.
 */
import { part } from '@/engine';
import { SpriteFlip } from '@/ui/effects/SpriteFlip';
import { cardChipIconFlipPrefab } from '@/units/chips/cardChipIconFlipPrefab';

export default (
  <node width={100} height={100} is={cardChipIconFlipPrefab}>
    <node name="_slide" width={100} height={100}>
      <node name="_frame" width={100} height={100}>
        {part(SpriteFlip)}
      </node>
      <node name="_picture" width={78} height={78}>
        {part(SpriteFlip)}
      </node>
    </node>
  </node>
);
