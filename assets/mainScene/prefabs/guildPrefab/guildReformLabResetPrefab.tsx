/*
 * Builds the reset confirmation: the skill before and after with an arrow between them, the
 * returned amounts, the fee, and the cancel and reset buttons. Icons and levels are empty named
 * nodes here, set apart by the `New` suffix on the right-hand pair.
 */
import { AmountStrip, color, Dialog, font, Image, OwnedCost, Row, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { guildReformLabResetPrefab } from '@/guild/reform_lab/guildReformLabResetPrefab';

/**
 * `icon` and `level` are node names, not a picture or a number. The wrapper's name is built from
 * the icon's, so the two calls give `skill_icon` and `skill_iconNew`.
 */
const Skill = ({ icon, level, x }: { icon: string; level: string; x: number }): Piece => (
  <node name={`skill${icon}`} width={110} height={140} x={x} y={90}>
    <node name={icon} width={100} height={100} y={16}>
      <Sprite />
    </node>
    <Text name={level} lan="" bold y={-52} width={110} />
  </node>
);

export default (
  <Dialog title="reform_reset" width={620} height={460} closable={false} is={guildReformLabResetPrefab}>
    <Skill icon="_icon" level="_level" x={-110} />
    <Image path="kit/iconNext" tint={color.accent} width={36} height={36} y={100} />
    <Skill icon="_iconNew" level="_levelNew" x={110} />
    <Text lan="reform_returned" size={font.small} tint={color.soft} y={-8} />
    <AmountStrip name="_returned" width={540} y={-42} />
    <Row gap={10} y={-96}>
      <Text lan="reform_fee" size={font.small} tint={color.soft} align="right" width={120} />
      <OwnedCost icon="_imgUse" count="_fee" />
    </Row>
    <Row gap={36} y={-168}>
      <TextButton name="_btn_cancel" lan="3_common1" width={190} />
      <TextButton name="_btn_reset" lan="reform_reset" kind="main" width={190} />
    </Row>
  </Dialog>
);
