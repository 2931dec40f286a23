/*
 * Previews the driver dialog from nothing but an id.
 */
import { itemPilot } from '@/fleet/driver/itemPilot';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemPilot)!.setData({ id: 7003 }));
