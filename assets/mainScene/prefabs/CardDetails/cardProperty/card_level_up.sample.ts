/*
 * Feeds the level-up result a rise in three attributes and an unchanged `def` of 400, so the
 * preview also covers an attribute that doesn't grow.
 */
import { card_level_up } from '@/units/results/card_level_up';
import { sample } from '../../../../../tools/preview/sample';

const property_old = { hp_max: 12_400, atk: 1_320, def: 400, atk_per: 500 };
const property_new = { hp_max: 13_900, atk: 1_450, def: 400, atk_per: 750 };

export default sample((node) =>
  node
    .getComponent(card_level_up)!
    .setData({ level: 8, add: 2, property_old, property_new }, ['hp_max', 'atk', 'def', 'atk_per']),
);
