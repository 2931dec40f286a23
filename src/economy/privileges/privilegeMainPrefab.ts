import { component } from '@/engine';
import { TwoCards } from './TwoCards';

const FOLDER = 'mainScene/prefabs/rechargePrefab/';

/** The privileges that are sold: a list of them, and the grand one. */
@component('privilegeMainPrefab')
export class privilegeMainPrefab extends TwoCards {
  protected readonly cards = [
    `${FOLDER}exclusivePrivilegePrefab/exclusivePrivilegePrefab`,
    `${FOLDER}chargePrivilegePrefab/grandPrivilegePrefab`,
  ] as const;
}
