/*
 * Shows the details pop-up for the hero `h_1`, with `pos` 1 and `type` 0.
 */
import { Invoke } from '@/core/services';
import type { equip_details } from '@/units/gear/promote/equip_details';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<equip_details>('equip_details')!
    .setData({ info: Invoke.heroData.getDataByIdAlias('h_1')!, pos: 1, type: 0 }),
);
