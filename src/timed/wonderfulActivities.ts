import { component } from '@/engine';
import { ActivityHub } from './ActivityHub';
import { ActivityTag } from './activityTypes';
import './wonderfulActivitiesItem';

/** The welfare that every player has. */
@component('wonderfulActivities')
export class wonderfulActivities extends ActivityHub {
  protected tag = ActivityTag.welfare;
}
