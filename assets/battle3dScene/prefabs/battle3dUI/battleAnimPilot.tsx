/*
 * Holds the pilot's cut-in for both sides, with a background spine at 0.8 behind a figure at 0.6.
 */
import { Fill } from '@kit';
import { battleAnimPilot } from '@/battle/ui/effects/battleAnimPilot';
import { nodesOf, type Piece, part, Widget } from '@/engine';
import spine from './battleSpine';

/**
 * The side holds no text, so the whole node can be mirrored at once. Only one edge gets a number;
 * the other stays undefined and unpinned.
 */
const Side = ({ letter }: { letter: 'L' | 'R' }): Piece => {
  const isRight = letter === 'R';
  return (
    <node name={`_node${letter}`} active={false} y={-110} scaleX={isRight ? -1 : 1}>
      <Widget left={isRight ? undefined : 170} right={isRight ? 170 : undefined} />
      <node name={`_rootSpineBg${letter}`} scaleX={0.8} scaleY={0.8} />
      <node name={`_rootSpine${letter}`} scaleX={0.6} scaleY={0.6} />
    </node>
  );
};

export default (
  <node width={1280} height={720} is={part(battleAnimPilot, { pfbSpine: nodesOf(spine)[0] })}>
    <Fill />
    <Side letter="L" />
    <Side letter="R" />
  </node>
);
