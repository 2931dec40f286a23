/*
 * Lays out the whole battle screen: a 3D world with map, camera and play roots, and over it the
 * flat layers for effects and for amounts of HP. battle3dMain and battle3dMask both sit on the
 * root node and so share this one tree. What hangs under the camera moves along with it.
 */
import { Fill } from '@kit';
import { battle3dCamera } from '@/battle/field/battle3dCamera';
import { battle3dMain } from '@/battle/field/battle3dMain';
import { battle3dMask } from '@/battle/field/battle3dMask';
import { BlockInput, Camera, part, picture, Skeleton, Sprite, World } from '@/engine';
import numbers from './node2dFollowNode3dRoot';

/** From the units of the layout to those of the world, for what the camera carries before it: it fills the view. */
const BEFORE_CAMERA = 0.025;

/**
 * The dark sheet starts with alpha 0, so it is there but unseen. At z -16 and scale 0.025 its 1920
 * by 1200 become 48 by 30 world units, well between near 0.5 and far 200.
 */
export default (
  <node width={1280} height={720} is={[part(battle3dMain), part(battle3dMask)]}>
    <Fill />
    <BlockInput />
    <space name="_world">
      <World />
      <space name="_mapRoot" />
      <space name="_cameraHolder" is={battle3dCamera}>
        <space name="_camera">
          <Camera near={0.5} far={200} />
          <space z={-16} scaleX={BEFORE_CAMERA} scaleY={BEFORE_CAMERA}>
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
