import { Fill } from '@kit';

export default (
  <node width={1280} height={720}>
    <Fill />
  </node>
);
