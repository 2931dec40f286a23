import { provide } from '@/core/services';
import { BagStore } from './BagStore';

declare module '@/core/services' {
  interface Services {
    /** Stackable items. */
    propertyData: BagStore<'propMap'>;
  }
}

provide('propertyData', () => new BagStore('propMap'));
