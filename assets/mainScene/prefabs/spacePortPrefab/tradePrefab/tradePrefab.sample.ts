import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { sample } from '../../../../../tools/preview/sample';

/** Of a player who has read the help. */
export default sample(() => {}, {
  prepare: () => void StorageEx.set(`${Invoke.userData.getUserInfo().userId}_tradeFirst`, 1),
  mode: 'TopFullScreen',
  settle: 2,
});
