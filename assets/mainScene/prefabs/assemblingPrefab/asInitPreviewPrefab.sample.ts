/*
 * Previews the star reset. The component is looked up by the node's name, so both must be called
 * the same.
 */
import { Invoke } from '@/core/services';
import type { ResetPreview } from '@/units/assembly/ResetPreview';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<ResetPreview>(node.name)!
    .init(Invoke.heroData.getDataByIdAlias('h_6')!, { _freeTime: 5, freeTime: 1, type: 0 }),
);
