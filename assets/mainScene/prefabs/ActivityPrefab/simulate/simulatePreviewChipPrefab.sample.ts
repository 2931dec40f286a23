/*
 * Passes the same two values as the hero details preview, in reverse order.
 */
import { simulateHelper } from '@/modes/challenge/simulate/simulateHelper';
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample((node) => giving(5260, simulateHelper.getHero(5260, 20405))(node));
