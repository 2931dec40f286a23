import { Background, Fill } from '@kit';
import { BlockInput, Skeleton } from '@/engine';
import { reinforceCallAni } from '@/fleet/reinforce/build/reinforceCallAni';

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
