/*
 * Previews the equipment preview window with item id 5004.
 */
import type { equipPreview } from '@/units/equipment/equipPreview';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent<equipPreview>('equipPreview')!.setData({ id: 5004 }));
