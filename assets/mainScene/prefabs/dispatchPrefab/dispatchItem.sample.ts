/*
 * Gives the row an event of type 2 with the id 402 as its data, so that the preview has something
 * to show.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ type: 2, eventID: 402 }));
