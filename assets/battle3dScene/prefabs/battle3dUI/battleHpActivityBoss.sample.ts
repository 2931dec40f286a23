/*
 * Prepares the activity's boss battle with its own two arguments.
 */
import { sampleBossBattle } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, { prepare: () => sampleBossBattle('500_5001_1', 120_000) });
