/*
 * Previews the star reward bar with the data of chapter 2.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ chapter_id: 2 }));
