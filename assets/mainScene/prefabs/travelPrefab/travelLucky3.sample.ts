/*
 * Previews the reels with one reward and a number for each reel.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(
  giving({
    eventData: { eventId: 8, eventType: 8 },
    rewards: [{ id: 3, num: 45 }],
    extraData: { fisrt: 11, second: 21, third: 32 },
  }),
);
