/*
 * Covers the screen with a backdrop and an animation node, while BlockInput keeps touches from the
 * views beneath.
 */
import { Background, Fill } from '@kit';
import { reinforceCallAni } from '@/economy/draws/reinforce/reinforceCallAni';
import { BlockInput, Skeleton } from '@/engine';

export default (
  <node width={1280} height={720} is={reinforceCallAni}>
    <Fill />
    <BlockInput />
    <Background path="public/img/bg/space_recruit" />
    <node name="_spineCallAni">
      <Skeleton />
    </node>
  </node>
);
