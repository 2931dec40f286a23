/*
 * Fills the abyss rewards preview with the first `getFbConfig()` entry, read when the callback
 * runs.
 */
import { pveAbyssHelper } from '@/modes/pve/abyss/pveAbyssHelper';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample((node) => giving(pveAbyssHelper.getFbConfig()[0])(node));
