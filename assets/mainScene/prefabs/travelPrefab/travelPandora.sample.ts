/*
 * Previews the event with a reward of 40 of item 3.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(
  giving({ eventData: { eventId: 5, eventType: 6 }, rewards: [{ id: 3, num: 40 }], extraData: { pandoraRowId: 3 } }),
);
