/*
 * Previews the filter with races 1 and 4 and job 2 chosen.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ selectRace: [1, 4], selectJob: [2], selecttHarmType: [], selectIsHave: true }));
