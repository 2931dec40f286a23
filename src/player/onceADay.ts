import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';

/**
 * What comes once a day for each player, as an offer or a hint does. The day turns with the daily refresh.
 *
 *     const offer = onceADay('funPopUp');
 *     if (!offer.isDone) show(() => offer.done());
 */
export const onceADay = (name: string) => ({
  get isDone(): boolean {
    return TimeTool.isSameDayByRefresh(StorageEx.getInt(keyOf(name), 0));
  },
  done(): void {
    StorageEx.set(keyOf(name), Invoke.userData.getServerTime());
  },
});

const keyOf = (name: string): string => `user_${Invoke.userData.getUserInfo().userId}_${name}`;
