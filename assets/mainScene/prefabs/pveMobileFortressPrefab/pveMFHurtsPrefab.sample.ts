/*
 * Previews the tier bar on top of a sample boss battle.
 */
import { sampleBossBattle } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

/**
 * The node gets no set-up call; prepare supplies the state instead.
 */
export default sample(undefined, { prepare: () => sampleBossBattle('15_1_4', 26_000) });
