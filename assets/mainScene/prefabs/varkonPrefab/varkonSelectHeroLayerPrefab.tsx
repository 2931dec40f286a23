import type { NodeProps, Piece } from '@/engine';
import { Widget } from '@/engine';
import { varkonSelectHeroLayerPrefab } from '@/units/hub/varkonSelectHeroLayerPrefab';

/** Holds the list of units; it is as large as the hub. */
export const UnitLayer = ({ name = 'varkonSelectHeroLayerPrefab' }: NodeProps): Piece => (
  <node name={name} width={1280} height={720} is={varkonSelectHeroLayerPrefab}>
    <Widget left={0} right={0} top={0} bottom={0} />
  </node>
);

export default <UnitLayer />;
