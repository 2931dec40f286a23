import { component } from '@/engine';
import { limitTimeGift } from './limitTimeGift';
import './limitTimeGiftItem1';

/** The same packs on wider cards. */
@component('limitTimeGift1')
export class limitTimeGift1 extends limitTimeGift {}
