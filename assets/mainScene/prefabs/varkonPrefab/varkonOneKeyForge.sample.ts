/*
 * Previews the forge dialog by finding its component by name; the node must carry it.
 */
import type { varkonOneKeyForge } from '@/units/equipment/varkonOneKeyForge';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent<varkonOneKeyForge>('varkonOneKeyForge')!.setData({ idAlias: 'h_1' }));
