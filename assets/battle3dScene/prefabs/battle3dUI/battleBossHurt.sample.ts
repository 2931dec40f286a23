/*
 * Prepares a boss battle with arguments of its own, hence the arrow.
 */
import { sampleBossBattle } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, { prepare: () => sampleBossBattle('105_1_1', 25_000) });
