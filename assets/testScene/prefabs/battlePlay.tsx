/*
 * Builds the flat battle: a 3D world for the units, between a dark backing and the 2D effects and
 * numbers drawn over it. Two components share the root node, battlePlay and battle3dMask.
 */
import { color, Fill, Image } from '@kit';
import { battle3dCamera } from '@/battle/field/battle3dCamera';
import { battle3dMask } from '@/battle/field/battle3dMask';
import { battlePlay, DISTANCE, HEIGHT } from '@/battle/flat/battlePlay';
import { BlockInput, Camera, part, picture, Skeleton, Sprite, World } from '@/engine';
import numbers from '../../battle3dScene/prefabs/node2dFollowNode3dRoot';

/** The field is so deep, from the nearest to the farthest. */
const DEPTH = 40;
/** From the units of the layout to those of the world. */
const SCALE = HEIGHT / 720;

/**
 * The veil and the effects behind the units hang under the camera, so they move with it. They lie
 * DISTANCE + 20 ahead of it, within its range of DISTANCE - 40 to DISTANCE + 40. As 720 layout
 * units make HEIGHT in the world, the veil's 1200 come to 5/3 of HEIGHT. It starts with alpha 0,
 * so it darkens nothing yet.
 */
export default (
  <node width={1280} height={720} is={[part(battlePlay), part(battle3dMask)]}>
    <Fill />
    <BlockInput />
    <Image path="kit/white" tint={color.deep} width={1280} height={720}>
      <Fill />
    </Image>
    <space name="_world">
      <World />
      <space name="_cameraHolder" is={battle3dCamera}>
        <space name="_camera">
          <Camera near={DISTANCE - DEPTH} far={DISTANCE + DEPTH} />
          <space z={-DISTANCE - DEPTH / 2} scaleX={SCALE} scaleY={SCALE}>
            <node name="_dark" width={1920} height={1200}>
              <Sprite spriteFrame={picture('kit/white')} color={{ r: 4, g: 8, b: 16, a: 0 }} />
            </node>
            <space name="_effectsBehind" active={false}>
              <Skeleton />
            </space>
          </space>
        </space>
      </space>
      <space name="_playRoot" />
    </space>
    <node name="_shipEffects" />
    <node name="_effectsOver" active={false}>
      <Skeleton />
    </node>
    <node name="_overlay" width={1280} height={720}>
      <Fill />
      {numbers}
    </node>
  </node>
);
