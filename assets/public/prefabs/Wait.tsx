/*
 * Covers the screen area with a spinner that starts hidden.
 */
import { Fill, Image } from '@kit';
import { Wait } from '@/ui/overlays/Wait';

export default (
  <node is={Wait}>
    <Fill />
    <Image name="_nodes" path="kit/spinner" width={88} height={88} active={false} />
  </node>
);
