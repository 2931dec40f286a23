import { Fill } from '@kit';
import { battleScene } from '@/battle/battleScene';
import { Canvas, Skeleton } from '@/engine';

const Layer = ({ name }: { name: string }) => (
  <node name={name}>
    <Fill />
  </node>
);

/** Battles without the main scene beneath them; it has the same layers. */
export default (
  <node>
    <node name="Canvas" is={battleScene}>
      <Canvas />
      <Layer name="_nodeTop" />
      <Layer name="_nodeModal" />
      <Layer name="_nodeGuide" />
      <Layer name="_nodeBattle3dLoad" />
      <Layer name="_nodeWait" />
      <node name="_nodeClickEffect">
        <Fill />
        <node name="_sp_clickEffect">
          <Skeleton path="spine/uiSpine/UI_click" />
        </node>
      </node>
    </node>
  </node>
);
