import { component } from '@/engine';
import { rechargeGiftItem } from './rechargeGiftItem';

/** An offer for new roles. */
@component('rechargeOpenItem')
export class rechargeOpenItem extends rechargeGiftItem {}
