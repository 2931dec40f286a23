/*
 * Lays out the dialog that asks before a tactic is reset: the tactic on both sides of an arrow
 * with a level under each, what is returned, and cancel and reset buttons.
 */
import { color, Dialog, font, Image, Row, Text, TextButton } from '@kit';
import { Layout, type Piece, Sprite } from '@/engine';
import { carrierTacticsResetPrefab } from '@/fleet/carrier/tactics/carrierTacticsResetPrefab';

/**
 * The side goes into the names, so the left one gives _img_left_tactics and _txt_leftLv_lb. The
 * icon sits 20 above the node, at y 86 in the dialog, which is the height of the arrow.
 */
const Tactic = ({ side, x }: { side: 'left' | 'right'; x: number }): Piece => (
  <node x={x} y={66}>
    <node name={`_img_${side}_tactics`} width={110} height={110} y={20}>
      <Sprite />
    </node>
    <Text name={`_txt_${side}Lv_lb`} size={font.head} bold y={-56} />
  </node>
);

/**
 * The returned items count from 1, unlike the rows numbered from 0 elsewhere. Three of 150 with
 * two gaps of 12 take 474 of 480 units.
 */
export default (
  <Dialog title="tactics_reset" width={660} height={480} closable={false} is={carrierTacticsResetPrefab}>
    <Tactic side="left" x={-130} />
    <Image path="kit/iconNext" tint={color.accent} width={44} height={44} y={86} />
    <Tactic side="right" x={130} />
    <Text lan="tactics_returned" size={font.small} tint={color.soft} y={-46} />
    <node width={480} y={-94}>
      <Layout type="horizontal" spacingX={12} />
      {[1, 2, 3].map((i) => (
        <node name={`_cost${i}`} width={150} height={40}>
          <node name={`_img_cost_Pic${i}`} width={40} height={40} x={-46}>
            <Sprite />
          </node>
          <Text name={`_txt_cost_num${i}`} bold align="left" x={-20} />
        </node>
      ))}
    </node>
    <Row gap={36} y={-182}>
      <TextButton name="_btn_cancel" lan="3_common1" width={200} />
      <TextButton name="_btn_reset" lan="tactics_reset" width={200} kind="main" />
    </Row>
  </Dialog>
);
