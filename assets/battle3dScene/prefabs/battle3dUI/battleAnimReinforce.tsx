/*
 * Holds the cut-in for reinforcements on both sides, a spine with a name drawn over it, each side
 * hidden at first.
 */
import { color, Fill, font, Text } from '@kit';
import { battleAnimReinforce } from '@/battle/ui/effects/battleAnimReinforce';
import { nodesOf, type Piece, part, Widget } from '@/engine';
import spine from './battleSpine';

/**
 * The mirroring stays on the spine root, since on the outer node it would turn the name round too.
 * The spine is also flattened, 0.7 wide to 0.4 high.
 */
const Side = ({ letter }: { letter: 'L' | 'R' }): Piece => {
  const isRight = letter === 'R';
  return (
    <node name={`_nodeReinforce${letter}`} active={false} y={-150}>
      <Widget left={isRight ? undefined : 190} right={isRight ? 190 : undefined} />
      <node name={`_rootSpineReinforce${letter}`} scaleX={isRight ? -0.7 : 0.7} scaleY={0.4} />
      <Text name={`_labReinforce${letter}`} lan="" size={font.head} bold outline={color.deep} width={300} />
    </node>
  );
};

export default (
  <node width={1280} height={720} is={part(battleAnimReinforce, { pfbSpine: nodesOf(spine)[0] })}>
    <Fill />
    <Side letter="L" />
    <Side letter="R" />
  </node>
);
