import type { chipPreview } from '@/units/chips/chipPreview';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent<chipPreview>('chipPreview')!.setData({ id: 6004 }));
