/*
 * Registers one store for `driverMap`, which other code reaches as `Invoke.driverData`.
 */
import { UnseenStore } from '@/bag/UnseenStore';
import { provide } from '@/core/services';

declare module '@/core/services' {
  interface Services {
    driverData: UnseenStore<'driverMap'>;
  }
}

const driverData = new UnseenStore('driverMap', 'newDriverMap');
provide('driverData', () => driverData);
