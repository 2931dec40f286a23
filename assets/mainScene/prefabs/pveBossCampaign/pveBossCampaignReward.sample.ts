/*
 * Previews the damage rewards with clearly different values for `maxHurt` and `damage`, so the
 * tabs can be told apart.
 */
import { pveMobileFortressHelper } from '@/modes/pve/mobile_fortress/pveMobileFortressHelper';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  giving({ line: pveMobileFortressHelper.getLevel(1, 1), maxHurt: 26_000, damage: 70_000 })?.(node),
);
