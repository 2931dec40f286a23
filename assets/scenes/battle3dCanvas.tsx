/*
 * Opens the battle field prefab in a scene of its own, with layers for what is shown above it. The
 * wait layer blocks input, so it must start inactive.
 */
import { IconButton, Layer } from '@kit';
import { battle3dCanvas } from '@/devtools/battle/battle3dCanvas';
import { BlockInput, Canvas } from '@/engine';
import field from '../battle3dScene/prefabs/battle3dMain';

export default (
  <node>
    <node name="Canvas" is={battle3dCanvas}>
      <Canvas />
      {field}
      <Layer name="_nodeTop" />
      <Layer name="_nodeModal" />
      <Layer name="_nodeLoad" />
      <IconButton name="_btnBack" icon="iconBack" widget={{ left: 20, top: 14 }} />
      <Layer name="_nodeWait" active={false}>
        <BlockInput />
      </Layer>
    </node>
  </node>
);
