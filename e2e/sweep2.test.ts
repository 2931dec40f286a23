/*
 * Takes the screens at places 2, 5, 8 and so on.
 */
import { sweep } from './sweep';

sweep(2);
