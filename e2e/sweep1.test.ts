/*
 * Takes the screens at places 1, 4, 7 and so on.
 */
import { sweep } from './sweep';

sweep(1);
