/*
 * Previews the assembling game with six parts and callbacks that do nothing.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ heroId: 20401, partCount: 6, timeout: 60, cbSucc() {}, cbFail() {} }), { settle: 2 });
