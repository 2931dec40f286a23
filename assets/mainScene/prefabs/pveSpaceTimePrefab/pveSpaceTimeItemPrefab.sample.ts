/*
 * Previews one level tile filled from the chapter tables.
 */
import { levelOf } from '@/modes/pve/forgotten_land/chapterTables';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$pveSpaceTimeItemPrefab.setData(levelOf(4, 3), 2, [], 3));
