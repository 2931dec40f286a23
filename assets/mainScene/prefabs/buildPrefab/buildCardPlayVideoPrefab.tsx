/*
 * Builds a full-screen video player in layers: a dark ground, the video, the skip hint and the
 * poster. The poster comes last and has a background of its own, so it covers the video and the
 * hint for as long as it is active.
 */
import { Background, color, Fill, font, Image, Text } from '@kit';
import { buildCardPlayVideoPrefab } from '@/economy/draws/reveal/buildCardPlayVideoPrefab';
import { BlockInput, VideoPlayer } from '@/engine';

export default (
  <node width={1280} height={720} is={buildCardPlayVideoPrefab}>
    <Fill />
    <BlockInput />
    <Image path="kit/white" tint={color.deep} width={1280} height={720}>
      <Fill />
    </Image>
    <node name="_video" width={1280} height={720}>
      <VideoPlayer />
    </node>
    <node name="_skip" width={1280} height={720}>
      <Fill />
      <Text lan="draws_skip" size={font.small} tint={color.soft} y={-320} />
    </node>
    <node name="_poster" width={1280} height={720}>
      <Fill />
      <Background path="mainScene/img/buildPrefab/bg/limit_bg" />
      <Text name="_tip" lan="draws_play" size={font.head} bold y={-300} />
    </node>
  </node>
);
