import { AppConst } from '@/core/AppConst';
import { pageQuery } from '@/core/pageQuery';
import { device } from '@/engine/platform/device';

const FOLDERS = ['effectSpine', 'heroSpine', 'shipSpine'];

const wantsLowResolution = (): boolean =>
  AppConst.isWxGame() || (AppConst.isWebTest() && device.isBrowser && pageQuery('testwxpath') !== null);

/** On devices with little memory battle skeletons and videos come from the smaller bundle. */
export function lowResolution(path: string): string {
  if (!wantsLowResolution()) return path;
  const folder = FOLDERS.find((name) => path.includes(`$bundleBattle/spine/${name}`));
  return folder ? path.replace(`$bundleBattle/spine/${folder}`, `$bundleBattleLow/spine/${folder}`) : path;
}
