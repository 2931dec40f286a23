/*
 * Sets up a bare 3D battle world with a camera, a root for the map and 18 skeletons ready for
 * units, under a flat back button and layers.
 */
import { IconButton, Layer } from '@kit';
import { battle3dScene } from '@/devtools/battle/battle3dScene';
import { BlockInput, Camera, Canvas, Skeleton, World } from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';

const { SCALE_TO_3D } = FormationCfg;

/**
 * The 18 unit spaces are alike and have no names, so they can be told apart just by their order
 * under _units. SCALE_TO_3D brings skeletons from layout size to world size.
 */
export default (
  <node>
    <node name="Canvas" is={battle3dScene}>
      <Canvas />
      <space name="_world">
        <World />
        <space name="_mapRoot" />
        <space name="_MainCamera">
          <Camera near={0.5} far={200} />
        </space>
        <space name="_units">
          {Array.from({ length: 18 }, () => (
            <space scaleX={SCALE_TO_3D} scaleY={SCALE_TO_3D}>
              <Skeleton />
            </space>
          ))}
        </space>
      </space>
      <IconButton name="_btnBack" icon="iconBack" widget={{ left: 20, top: 14 }} />
      <Layer name="_nodeTop" />
      <Layer name="_nodeModal" />
      <Layer name="_nodeWait" active={false}>
        <BlockInput />
      </Layer>
    </node>
  </node>
);
