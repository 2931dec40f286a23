import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { UserInfo } from './userInfo';

/**
 * Calls back, as long as the screen is open, when a push has changed one of these parts of the player's record.
 *
 *     onUserChange(this, ['level', 'travelData'], this.updateUI);
 */
export function onUserChange<T extends object>(
  screen: T,
  keys: readonly (keyof UserInfo)[],
  changed: (this: T, delta: Partial<UserInfo>) => void,
): void {
  const heard = (delta: Partial<UserInfo>): void => {
    if (keys.some((key) => key in delta)) changed.call(screen, delta);
  };
  EventManager.Event.on(EventKeyEnum.change_userData, heard, screen);
}
