import { provide } from '@/core/services';
import { UnseenStore } from '@/player/bag/UnseenStore';

declare module '@/core/services' {
  interface Services {
    driverData: UnseenStore<'driverMap'>;
  }
}

const driverData = new UnseenStore('driverMap', 'newDriverMap');
provide('driverData', () => driverData);
