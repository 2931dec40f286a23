/*
 * Previews a chapter, giving the screen its data from the callback of getList.
 */
import { pveMemoryCorridorHelper } from '@/modes/pve/memory_corridor/pveMemoryCorridorHelper';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample((node) => pveMemoryCorridorHelper.getList({}, () => giving({ big_chapter: 2, type: 1 })(node)));
