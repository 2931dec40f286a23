/*
 * Opens the decipher game for one event at position 1, branch 0, with the storage entry set
 * beforehand that keeps the help closed.
 */
import { StorageName } from '@/core/Constants';
import { StorageEx } from '@/core/StorageEx';
import { decipherPrefab } from '@/mainline/events/decipherPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(decipherPrefab)!.init({ id: 110_061, pos: 1, branch: 0 }), {
  // The help would lie over it.
  prepare: () => StorageEx.set(StorageName.PRINCIPALLINE_DP, 1),
});
