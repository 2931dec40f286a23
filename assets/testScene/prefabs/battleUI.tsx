/*
 * Lays the controls of the flat battle over the field: round number, leave button, play and speed
 * switches, skip button, and the ship's energy with its skills. Widgets tie these groups to the
 * screen's edges, so they keep their margins when the root fills another size.
 */
import { color, Fill, Frame, font, IconButton, Row, ShipSkillIcon, Text, TextButton } from '@kit';
import { battleUI } from '@/battle/flat/battleUI';
import { type NodeProps, type Piece, ref, Toggle, Widget } from '@/engine';

/**
 * A button with two captions, of which the toggle shows on while checked and off otherwise; it
 * starts checked. Look and size come after the spread props, so a caller can't change them.
 * onToggle is a plain string, so its spelling isn't checked here.
 */
const Switch = ({ on, off, onToggle, ...props }: NodeProps & { on: string; off: string; onToggle: string }): Piece => (
  <Frame {...props} look="button" width={56} height={48}>
    <Toggle checkMark={ref('on')} uncheckMark={ref('off')} onToggle={onToggle} isChecked />
    <Text name="on" text={on} size={font.small} bold />
    <Text name="off" text={off} size={font.small} bold />
  </Frame>
);

export default (
  <node width={1280} height={720} is={battleUI}>
    <Fill />
    <Text name="_labRound" lan="" size={font.title} bold outline={color.deep} tint={color.gold}>
      <Widget top={18} centerX={0} />
    </Text>
    <IconButton name="_btnLeave" icon="iconBack" widget={{ left: 20, top: 14 }} />
    <Row gap={10} height={48}>
      <Widget right={20} top={14} />
      <Switch name="_btnplay" on="❚❚" off="▶" onToggle="onPlayToggled" />
      <Switch name="_btnAnimePlaySpeed" on="×1" off="×2" onToggle="onSpeedToggled" />
      <TextButton name="_btnSkip" lan="5_battleSkip" width={100} height={48} />
    </Row>
    <Row name="_nodeShipSkillInfo" gap={8} height={52}>
      <Widget left={20} bottom={20} />
      <Text name="_labShipEnergy" size={font.head} bold tint={color.accent} outline={color.deep} width={64} />
      {[0, 1, 2, 3].map((i) => (
        <ShipSkillIcon name={`_battleShipSkillIcon_${i}`} />
      ))}
    </Row>
  </node>
);
