import { ChipIcon, color, Dialog, font, Image, Row, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { cardChipResolvePrefab } from '@/units/chips/cardChipResolvePrefab';

export default (
  <Dialog title="chip_resolve" width={560} height={380} closable={false} is={cardChipResolvePrefab}>
    <ChipIcon size={110} x={-110} y={36} />
    <Text name="_labName" lan="" size={font.small} bold x={-110} y={-42} width={220} />
    <Image path="kit/iconNext" tint={color.accent} width={34} height={34} y={36} />
    <node name="_gainIcon" width={80} height={80} x={110} y={36}>
      <Sprite />
    </node>
    <Text name="_labGain" size={font.body} bold x={110} y={-42} width={160} />
    <Row gap={36} y={-130}>
      <TextButton name="_btnCancel" lan="3_common1" />
      <TextButton name="_btnSure" lan="3_common2" kind="main" />
    </Row>
  </Dialog>
);
