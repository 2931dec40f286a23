import type { equipWakeDetails } from '@/units/equipment/equipWakeDetails';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent<equipWakeDetails>('equipWakeDetails')!.setData({ idAlias: 'h_1' }));
