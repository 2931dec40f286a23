/*
 * Previews a line with a value of 240 and a gain of 40.
 */
import { commanderDetail } from '@/fleet/commander/wheel/commanderDetail';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(commanderDetail)!.setData({ atr: 'atk_per', num: 240, gain: 40 }));
