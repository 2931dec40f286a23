import { component } from '@/engine';
import { limitTimeGift } from './limitTimeGift';

/** The packs of the spring outings. */
@component('limitTimeGift2')
export class limitTimeGift2 extends limitTimeGift {}
