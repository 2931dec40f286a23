/*
 * Previews the toast with two made-up gains, 40 and 50, so nothing has to be fetched first.
 */
import { commanderToastPrefab } from '@/fleet/commander/wheel/commanderToastPrefab';
import { sample } from '../../../../../tools/preview/sample';

const gains = [
  { atr: 'atk_per', num: 40 },
  { atr: 'hp_max_per', num: 50 },
];

export default sample((node) => node.getComponent(commanderToastPrefab)!.setData(gains));
