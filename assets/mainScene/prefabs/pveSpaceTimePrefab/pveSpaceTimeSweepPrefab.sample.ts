/*
 * Previews the sweep dialog with the level that `levelOf(4, 5)` returns.
 */
import { levelOf } from '@/modes/pve/forgotten_land/chapterTables';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample((node) => giving(levelOf(4, 5))(node));
