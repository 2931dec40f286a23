import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { openScreen } from '@/ui/screens/openScreen';
import { WAR_FOLDER } from './warScreens';

const PREVIEW = `${WAR_FOLDER}guildWarPreviewPrefab`;

/** Tells what the season's war has to offer, once a day. */
export function previewOnce(): void {
  const key = `${Invoke.userData.getUserInfo().userId}${Invoke.userData.getCreateUserDays()}guildwarpreview`;
  if (StorageEx.contains(key)) return;
  StorageEx.set(key, '1');
  // Yesterday's may still lie there.
  Invoke.Loader.findPrefabNode(PREVIEW)?.destroy();
  openScreen(PREVIEW, 'Canvas');
}
