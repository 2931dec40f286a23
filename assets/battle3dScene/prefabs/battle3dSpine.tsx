/*
 * One effect skeleton with its own opacity, used as a template by other prefabs.
 */
import { battle3dSpine } from '@/battle/views/battle3dSpine';
import { Skeleton, UIOpacity } from '@/engine';

export default (
  <space is={battle3dSpine}>
    <space name="_spine">
      <Skeleton />
      <UIOpacity />
    </space>
  </space>
);
