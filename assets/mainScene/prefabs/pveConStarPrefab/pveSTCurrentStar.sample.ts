/*
 * Sets up a sample battle beforehand instead of filling the node.
 */
import { sampleBattle } from '../../../../tools/preview/battle';
import type { Sample } from '../../../../tools/preview/sample';

export default { prepare: sampleBattle } satisfies Sample;
