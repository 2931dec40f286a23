import { Layer } from '@kit';
import { GameRoot } from '@/app/GameRoot';
import { AudioSource, BlockInput, Canvas, part } from '@/engine';
import { mainViews } from '@/mainline/city/mainViews';

/** Outlives the scene; one source for each kind of sound. */
const Sounds = () => (
  <node name="GameRoot" is={GameRoot}>
    {[
      '_audioSourceMusic',
      '_audioSourceSound',
      '_audioDubberSourceSound',
      '_audioStroyVoiceSound',
      '_audioHeroVoiceSound',
    ].map((name) => (
      <node name={name}>
        <AudioSource />
      </node>
    ))}
  </node>
);

/** The scene of everything but battles: its layers, from the city at the back to the wait indicator in front. */
export default (
  <node>
    <Sounds />
    <node name="Canvas">
      <Canvas />
      <Layer name="_baseRoot">{part(mainViews)}</Layer>
      <Layer name="_nodeLoginLoad" />
      <Layer name="_nodeTop" />
      <Layer name="_nodeModal" />
      <Layer name="_nodeGuide" />
      <Layer name="_nodeBattle3dLoad" />
      <Layer name="_nodeWait" active={false}>
        <BlockInput />
      </Layer>
    </node>
  </node>
);
