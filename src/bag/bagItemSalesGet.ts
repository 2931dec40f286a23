import { component } from '@/engine';
import { BagCard } from './BagCard';
import type { ItemAmount } from './ItemAmount';

/** How much of an item the sale will bring. */
@component('bagItemSalesGet')
export class bagItemSalesGet extends BagCard<ItemAmount> {}
