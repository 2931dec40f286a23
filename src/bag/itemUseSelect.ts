import { component } from '@/engine';
import { itemUse } from './itemUse';

/** The bag opens it for items that let the player choose. */
@component('itemUseSelect')
export class itemUseSelect extends itemUse {}
