import { component } from '@/engine';
import { FloorPage } from './FloorPage';

/** The skills of one floor, opened from the tech page. */
@component('carrierTeamDetailSkillPrefab')
export class carrierTeamDetailSkillPrefab extends FloorPage {}
