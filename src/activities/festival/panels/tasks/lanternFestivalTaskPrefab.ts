import { component } from '@/engine';
import { qingmingTaskPrefab } from './qingmingTaskPrefab';

/** The same for the festival of lanterns. */
@component('lanternFestivalTaskPrefab')
export class lanternFestivalTaskPrefab extends qingmingTaskPrefab {}
