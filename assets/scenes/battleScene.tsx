import { Fill, Layer } from '@kit';
import { battleScene } from '@/battle/battleScene';
import { BlockInput, Canvas, Skeleton } from '@/engine';

/** Battles without the main scene beneath them; it has the same layers. */
export default (
  <node>
    <node name="Canvas" is={battleScene}>
      <Canvas />
      <Layer name="_nodeTop" />
      <Layer name="_nodeModal" />
      <Layer name="_nodeGuide" />
      <Layer name="_nodeBattle3dLoad" />
      <Layer name="_nodeWait" active={false}>
        <BlockInput />
      </Layer>
      <node name="_nodeClickEffect">
        <Fill />
        <node name="_sp_clickEffect">
          <Skeleton path="spine/uiSpine/UI_click" />
        </node>
      </node>
    </node>
  </node>
);
