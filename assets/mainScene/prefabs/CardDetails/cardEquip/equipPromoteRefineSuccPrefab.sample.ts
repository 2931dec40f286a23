/*
 * Shows the refine success screen with the piece `e_5012`; a missing component or piece would fail
 * here, since `!` checks nothing.
 */
import { Invoke } from '@/core/services';
import type { equipPromoteRefineSuccPrefab } from '@/units/gear/promote/equipPromoteRefineSuccPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<equipPromoteRefineSuccPrefab>('equipPromoteRefineSuccPrefab')!
    .setData(Invoke.equipData.getDataByIdAlias('e_5012')!),
);
