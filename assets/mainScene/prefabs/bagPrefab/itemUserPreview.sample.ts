/*
 * Shows the preview dialog for the item of id 2008.
 */
import { itemUserPreview } from '@/bag/itemUserPreview';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemUserPreview)!.setData({ id: 2008 }));
