/*
 * Supplies the purchase dialog's preview with a title key, a pay id and two amounts.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ title: 'activity_pilotgift', pay: 5001, zs1: 1_200, zs2: 6_800 }));
