import { component } from '@/engine';
import { limitTimeGiftItem } from './limitTimeGiftItem';

/** The same on a wider card. */
@component('limitTimeGiftItem1')
export class limitTimeGiftItem1 extends limitTimeGiftItem {}
