/*
 * Previews one attribute row through `setData(4, 0)`, without fetching anything.
 */
import { commanderAttrItem } from '@/fleet/commander/study/commanderAttrItem';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(commanderAttrItem)!.setData(4, 0));
