import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { openServerTimes } from '@/net/openServer';
import { sample } from './sample';

/** The preview that comes once a day would lie over the screens. */
function rememberPreview(): void {
  const { userData } = Invoke;
  StorageEx.set(`${userData.getUserInfo().userId}${userData.getCreateUserDays()}guildwarpreview`, '1');
}

const AGE = 80 * 86_400_000;

/** For screens of the guild war: no season runs on servers of which nobody knows how old they are. */
export const inSeason = (show: (node: Node) => void = () => {}) =>
  sample((node) => {
    openServerTimes.set(Invoke.userData.getGameId(), Date.now() - AGE);
    rememberPreview();
    show(node);
  });
