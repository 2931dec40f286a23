/*
 * Reads the first skill when the preview runs, not on import.
 */
import { Invoke } from '@/core/services';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample((node) => giving(Invoke.varkonExData.getVarkonExSkillList()[0])(node));
