/*
 * Takes places 0, 3, 6 and so on, as 3 % 3 is 0.
 */
import { sweep } from './sweep';

sweep(3);
