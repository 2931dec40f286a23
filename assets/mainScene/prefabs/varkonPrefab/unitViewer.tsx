/*
 * Sets a flat picture of the stand, a 3D space for the unit and a touch area in one full-screen
 * node. `_unit` starts empty. `is` follows the spread, so a caller can't replace `unitViewer`.
 */
import { Image, UnitStudio } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { unitViewer } from '@/units/hub/unitViewer';

/** A unit on its stand; fill it with `$unitViewer.switch3DHero`. */
export const UnitViewer = ({ name = 'unitViewer', ...props }: NodeProps): Piece => (
  <node name={name} width={1280} height={720} {...props} is={unitViewer}>
    <Image name="_stand" path="mainScene/img/varkon/stand" width={520} height={148} y={-214} />
    <space name="_world">
      <UnitStudio y={0.96} z={4.4} />
      <space name="_unit" />
    </space>
    <node name="_touch" width={380} height={500} />
  </node>
);

export default <UnitViewer />;
