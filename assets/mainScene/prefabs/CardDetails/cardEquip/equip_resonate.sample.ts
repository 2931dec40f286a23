/*
 * Shows the resonance dialog for the hero `h_1`; `setData` gets an object with the hero as `info`.
 */
import { Invoke } from '@/core/services';
import type { equip_resonate } from '@/units/gear/promote/equip_resonate';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent<equip_resonate>('equip_resonate')!.setData({ info: Invoke.heroData.getDataByIdAlias('h_1')! }),
);
