/*
 * Opens the buff list for id 10 on a prepared sample battle.
 */
import { sampleBattle } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battle3dBuffList.setId(10), { prepare: sampleBattle });
