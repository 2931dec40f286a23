/*
 * Previews one camp's column through `setData(1)`, without a fetch.
 */
import { commanderStudyAttrItem } from '@/fleet/commander/study/commanderStudyAttrItem';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(commanderStudyAttrItem)!.setData(1));
