import { component } from '@/engine';
import './exchangeItemPrefab';
import { limitTimeExchange } from './limitTimeExchange';

/** The same exchange in another look. */
@component('exchangePrefab')
export class exchangePrefab extends limitTimeExchange {}
