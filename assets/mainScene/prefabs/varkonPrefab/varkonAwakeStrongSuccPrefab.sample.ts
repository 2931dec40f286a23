/*
 * Previews a core going from level 4 to 5.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(
  giving({ strongLevel: 4, gradeAtt: { atkGrow: 600 } }, { strongLevel: 5, gradeAtt: { atkGrow: 650 } }),
);
