import { StorageEx } from '@/core/StorageEx';
import { sample } from '../../../tools/preview/sample';

/** Without the notice board, which opens for unseen notices. */
export default sample(undefined, {
  prepare: () => StorageEx.set('notice_time', { notice_1: 9e9, notice_2: 9e9, notice_3: 9e9 }),
});
