/*
 * Opens the refit preview for `h_1`, first turned into a twelve-star unit with some refits done.
 */
import { Invoke } from '@/core/services';
import { giving, sample } from '../../../../tools/preview/sample';
import { become } from '../../../../tools/preview/units';
/**
 * The lookup sits inside the callback so that it does not run when the module loads.
 */
export default sample((node) => giving(Invoke.heroData.getDataByIdAlias('h_1'), 1)(node), {
  prepare: () => become('h_1', { star: 12, repackMap: { 1: { 1: 4, 2: 3, 3: 1, 4: 1 } } }),
});
