/*
 * Supplies preview data for the recordings dialog: one record and the player it belongs to.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

const units = [20405, 21401, 23401].map((heroId) => ({ heroId, level: 60, star: 6 }));
/**
 * userId 1 matches the key 1 of the player map below, which links the record to its nickname.
 */
const record = { userId: 1, order: 2, combatArr: [284_000], heroDataArr: [units], battleUuid: 'x' };

export default sample(giving([record], { 1: { nickname: 'Kestrel', flag: '20405', headFrame: 1 } }));
