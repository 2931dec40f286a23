/*
 * Previews the awakened equipment's details for the hero `h_2`.
 */
import { giving, sample } from '../../../../../tools/preview/sample';
import awakened from '../../varkonPrefab/varkonAwakeEqpActInfoPrefab.sample';

/**
 * Borrows `prepare` from another sample, so both previews start from the same state.
 */
export default sample(giving({ idAlias: 'h_2' }), { prepare: awakened.prepare });
