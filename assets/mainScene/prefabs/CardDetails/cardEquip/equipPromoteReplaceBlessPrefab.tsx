/*
 * Builds the dialog that compares two blessing skills before one replaces the other, with an arrow
 * from left to right and buttons to cancel or confirm.
 */
import { color, Dialog, Frame, font, Image, Row, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { equipPromoteReplaceBlessPrefab } from '@/units/gear/promote/equipPromoteReplaceBlessPrefab';

/**
 * Side 1 is white and on the left, side 2 gold and on the right; the number ends the node names
 * too. Frames 270 wide at -172 and 172 leave a gap from -37 to 37, where the 40 wide arrow fits.
 */
const Side = ({ side }: { side: 1 | 2 }): Piece => (
  <Frame
    look="row"
    tint={side === 2 ? color.gold : color.white}
    width={270}
    height={236}
    x={side === 1 ? -172 : 172}
    y={10}
  >
    <node name={`_img_skillIco${side}`} width={84} height={84} y={58}>
      <Sprite />
    </node>
    <Text name={`_txt_skillName${side}`} lan="" size={font.body} bold y={-8} width={250} />
    <Text name={`_txt_skillAttr${side}`} lan="" size={font.small} tint={color.soft} y={-64} width={240} height={70} />
  </Frame>
);

export default (
  <Dialog title="equipPromote_replace" width={720} height={440} is={equipPromoteReplaceBlessPrefab}>
    <Side side={1} />
    <Side side={2} />
    <Image path="kit/iconNext" tint={color.good} width={40} height={40} y={10} />
    <Row gap={30} y={-164}>
      <TextButton name="_btnCancel" lan="3_common1" width={180} />
      <TextButton name="_btnSure" lan="3_common2" kind="main" width={180} />
    </Row>
  </Dialog>
);
