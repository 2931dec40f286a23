import { provide } from '@/core/services';
import { BagStore } from '@/player/bag/BagStore';

declare module '@/core/services' {
  interface Services {
    heroData: BagStore<'heroMap'>;
  }
}

provide('heroData', () => new BagStore('heroMap'));
