/*
 * Holds the captain's cut-in for both sides, each hidden until it is wanted. A portrait and the
 * name of the ship's skill stand between two spine roots, one drawn behind them and one in front.
 */
import { color, Fill, font, Image, Text } from '@kit';
import { battleAnimCaptain } from '@/battle/ui/effects/battleAnimCaptain';
import { nodesOf, type Piece, part, Widget } from '@/engine';
import spine from './battleSpine';

/**
 * The portrait is mirrored by its scale, but the text only changes its x, so that its letters stay
 * readable. On the left the portrait is at -80 and the name at 110, on the right at 80 and -110.
 */
const Side = ({ letter }: { letter: 'L' | 'R' }): Piece => {
  const isRight = letter === 'R';
  const inwards = isRight ? -1 : 1;
  return (
    <node name={`_nodeCaptain${letter}`} active={false} y={70}>
      <Widget left={isRight ? undefined : 250} right={isRight ? 250 : undefined} />
      <node name={`_rootSpineShipCaptain${letter}`} scaleX={inwards} />
      <Image
        name={`_imgUserImage${letter}`}
        path="battle3dScene/img/userImagePortrait1"
        width={190}
        height={222}
        x={-80 * inwards}
        y={38}
        scaleX={inwards}
      />
      <Text
        name={`_labShipSkillName${letter}`}
        lan=""
        size={font.title}
        bold
        outline={color.deep}
        width={240}
        x={110 * inwards}
        y={-20}
      />
      <node name={`_rootSpineShipCaptain1${letter}`} scaleX={inwards} />
    </node>
  );
};

export default (
  <node width={1280} height={720} is={part(battleAnimCaptain, { pfbSpine: nodesOf(spine)[0] })}>
    <Fill />
    <Side letter="L" />
    <Side letter="R" />
  </node>
);
