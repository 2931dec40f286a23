/*
 * Previews the boss's bars on a prepared boss battle, without further calls.
 */
import { sampleBossBattle } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, { prepare: sampleBossBattle });
