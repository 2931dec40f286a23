/*
 * Gives buildCardVideoPrefab a dark ground that fills the window and blocks input to whatever lies
 * below.
 */
import { color, Fill, Image } from '@kit';
import { buildCardVideoPrefab } from '@/economy/draws/reveal/buildCardVideoPrefab';
import { BlockInput } from '@/engine';

export default (
  <node width={1280} height={720} is={buildCardVideoPrefab}>
    <Fill />
    <BlockInput />
    <Image path="kit/white" tint={color.deep} width={1280} height={720}>
      <Fill />
    </Image>
  </node>
);
