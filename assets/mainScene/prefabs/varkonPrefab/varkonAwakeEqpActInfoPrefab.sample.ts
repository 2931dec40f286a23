/*
 * Previews the core dialog for `h_2`, after preparing user data and the unit itself.
 */
import { Invoke } from '@/core/services';
import { giving, sample } from '../../../../tools/preview/sample';
import { become } from '../../../../tools/preview/units';

const core = (type: number) => ({ type, exclusiveId: 2 });
/**
 * Keyed by core type; type 3 has no entry, though the unit holds that core.
 */
const levels = { 1: { strongLevel: 12 }, 2: { strongLevel: 5 } };
export default sample(giving('h_2'), {
  prepare() {
    const heroAwokeMap = { 20405: { exclusiveMap: levels, exclusiveData: { starLevel: 1, starExp: 7 } } };
    Invoke.userData.setUserInfo({ heroAwokeMap } as never);
    become('h_2', { star: 16, exclusiveMap: { 1: core(1), 2: core(2), 3: core(3) } });
  },
});
