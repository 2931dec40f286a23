import { Image } from '@kit';
import { AmbientLight, Camera, DirectionalLight, hex, type NodeProps, type Piece, World } from '@/engine';
import { unitViewer } from '@/units/hub/unitViewer';

/** A unit on its stand; fill it with `$unitViewer.switch3DHero`. */
export const UnitViewer = ({ name = 'unitViewer', ...props }: NodeProps): Piece => (
  <node name={name} width={1280} height={720} {...props} is={unitViewer}>
    <Image name="_stand" path="mainScene/img/varkon/stand" width={520} height={148} y={-214} />
    <space name="_world">
      <World />
      <space name="_camera" y={0.96} z={4.4}>
        <Camera fov={40} near={0.5} far={20} />
      </space>
      <AmbientLight color={hex('#7fa8d0')} intensity={0.4} />
      <space rotationX={-38} rotationY={46}>
        <DirectionalLight color={hex('#ffffff')} intensity={1.9} />
      </space>
      <space rotationX={-12} rotationY={-150}>
        <DirectionalLight color={hex('#59dcff')} intensity={2.2} />
      </space>
      <space name="_unit" />
    </space>
    <node name="_touch" width={380} height={500} />
  </node>
);

export default <UnitViewer />;
