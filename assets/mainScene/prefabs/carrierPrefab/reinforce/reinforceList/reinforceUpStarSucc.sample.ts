/*
 * Previews the star result for one robot at star 3.
 */
import { reinforceUpStarSucc } from '@/fleet/reinforce/list/reinforceUpStarSucc';
import { sample } from '../../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(reinforceUpStarSucc)!.setData({ reinforceId: 7101, star: 3 }));
