import { component } from '@/engine';
import './monthlyCard1';
import './monthlyCard2';
import { TwoCards } from './TwoCards';

const FOLDER = 'mainScene/prefabs/rechargePrefab/monthlyCardPrefab/';

/** The two monthly cards. */
@component('monthlyCardPrefab')
export class monthlyCardPrefab extends TwoCards {
  protected readonly cards = [`${FOLDER}monthlyCard1`, `${FOLDER}monthlyCard2`] as const;
}
