/*
 * Previews the dialog with a hero followed by 5260, the number that hero was looked up with.
 */
import { simulateHelper } from '@/modes/challenge/simulate/simulateHelper';
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample((node) => giving(simulateHelper.getHero(5260, 20405), 5260)(node));
