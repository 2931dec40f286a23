/*
 * Covers the whole screen with a dark sheet that also blocks touches to what lies beneath.
 */
import { color, Fill, Image } from '@kit';
import { BlockInput } from '@/engine';
import { mapTransition } from '@/mainline/screens/mapTransition';

export default (
  <Image path="kit/white" tint={color.deep} width={1280} height={720} is={mapTransition}>
    <Fill />
    <BlockInput />
  </Image>
);
