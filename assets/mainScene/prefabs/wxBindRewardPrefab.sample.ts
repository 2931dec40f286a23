/*
 * Previews the dialog by setting the user's paid total beforehand; the node itself is given
 * nothing.
 */
import { Invoke } from '@/core/services';
import { sample } from '../../../tools/preview/sample';

export default sample(() => {}, {
  prepare() {
    Invoke.userData.getUserInfo().payTotalAmount = 20_000;
  },
});
