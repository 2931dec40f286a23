import { component } from '@/engine';
import { activity_seven } from './activity_seven';
import './activity_seven_item1';
import './activity_seven_reward_item1';

/** The same in another look. */
@component('activity_seven1')
export class activity_seven1 extends activity_seven {}
