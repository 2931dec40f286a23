/*
 * Reuses StarPoint at size 170 with the same component as the normal point.
 */
import { part } from '@/engine';
import { pvpColstarPointBig } from '@/modes/pvp_cross/star_map/pvpColstarPointBig';
import { StarPoint } from './pvpColstarPoint';

export default <StarPoint size={170} is={part(pvpColstarPointBig)} />;
