/*
 * Previews the tip with heroAssemble_done as its text.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ strText: 'heroAssemble_done' }));
