import { ActivityTag } from '@/timed/activityTypes';
import { feature } from '../../../feature';
import { wheel } from '../festival/wheels';

/*
 * The wheel that isn't part of a festival.
 */

wheel(ActivityTag.limitTimeActivity, 'turntable_title', [1, 2, 3]);

export default feature({
  texts: {
    event_roulette_1_1: ['奖励概率', 'Chances'],
    event_roulette_1_2: ['抽取{0}次内必得头等大奖', 'The grand prize is certain within {0} draws'],
    event_roulette_1_3: ['概率公示', 'How likely each reward is'],
    event_roulette_1_4: ['头等大奖', 'Grand prizes'],
    event_roulette_1_5: ['二等大奖', 'Second prizes'],
    event_roulette_1_6: ['三等大奖', 'Third prizes'],
    event_roulette_1_7: ['普通奖励', 'All others'],
  },
});
