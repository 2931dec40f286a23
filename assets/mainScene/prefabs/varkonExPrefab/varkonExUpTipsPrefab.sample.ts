/*
 * Previews the first skill rising from level 6 to 7.
 */
import { Invoke } from '@/core/services';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  giving({ ex_data: Invoke.varkonExData.getVarkonExSkillList()[0], ex_level: 6, new_ex_level: 7 })(node),
);
