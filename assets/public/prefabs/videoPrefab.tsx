/*
 * Plays a video over the whole screen on a dark backing and blocks input to what lies beneath; the
 * jump button comes last, above the video, and starts hidden.
 */
import { color, Fill, IconButton, Image } from '@kit';
import { BlockInput, VideoPlayer } from '@/engine';
import { videoPrefab } from '@/ui/overlays/videoPrefab';

export default (
  <node width={1280} height={720} is={videoPrefab}>
    <Fill />
    <BlockInput />
    <Image name="back" path="kit/white" tint={color.deep} width={1280} height={720}>
      <Fill />
    </Image>
    <node name="_video" width={1280} height={720}>
      <VideoPlayer />
    </node>
    <IconButton name="_img_jump_btn" icon="iconNext" widget={{ right: 24, top: 24 }} active={false} />
  </node>
);
