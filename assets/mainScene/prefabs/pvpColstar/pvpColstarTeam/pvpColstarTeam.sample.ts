/*
 * Previews the team dialog with the shared star map setup, unchanged.
 */
import { onStarMap } from '../../../../../tools/preview/starMap';

export default onStarMap;
