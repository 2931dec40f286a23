/*
 * Opens the chooser for two units of star 3, with a callback that does nothing.
 */
import type { varkonAddHeroPrefab } from '@/units/star/varkonAddHeroPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<varkonAddHeroPrefab>('varkonAddHeroPrefab')!
    .setData({ star: 3, num: 2 }, 'h_1', ['h_9'], ['h_1'], () => {}),
);
