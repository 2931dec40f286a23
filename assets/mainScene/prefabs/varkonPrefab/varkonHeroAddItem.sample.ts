/*
 * Previews a place needing two units of star 3, with nothing picked yet.
 */
import type { varkonHeroAddItem } from '@/units/star/varkonHeroAddItem';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<varkonHeroAddItem>('varkonHeroAddItem')!
    .setData({ camp: 2, star: 3, num: 2 }, 0, [], { screen: { picks: {} }, idAlias: 'h_1' }),
);
