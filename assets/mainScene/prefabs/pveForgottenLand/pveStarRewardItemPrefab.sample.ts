/*
 * Previews a reward box at 20 stars in the claimable state.
 */
import { BandState } from '@/modes/pve/forgotten_land/pveForgottenLandHelper';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ star_num: 20, state: BandState.claimable }));
