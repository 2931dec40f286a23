import { Fill, Image } from '@kit';
import { BlockInput, Skeleton } from '@/engine';
import { reinforceCallAni } from '@/fleet/reinforce/build/reinforceCallAni';

export default (
  <node width={1280} height={720} is={reinforceCallAni}>
    <Fill />
    <BlockInput />
    <Image path="public/img/bg/space_recruit" width={1560} height={720} />
    <node name="_spineCallAni">
      <Skeleton />
    </node>
  </node>
);
