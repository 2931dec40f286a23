/*
 * Previews the breakthrough dialog with the hero `h_7`, which has to exist in the data.
 */
import { Invoke } from '@/core/services';
import { card_step_up } from '@/units/results/card_step_up';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(card_step_up)!.setData({ heroInfo: Invoke.heroData.getDataByIdAlias('h_7')! }),
);
