/*
 * Lays out the dialog that unlocks a technology: picture, name and description on the left, a
 * scrolling list of its skills on the right, and cancel and activate buttons below. The list
 * repeats the cell template, whose own component carrierPageScienceUnLockItem sits beside the
 * dialog's carrierPageScienceUnLockPrefab.
 */
import { color, Dialog, Frame, font, Image, List, Rich, Row, ScienceIcon, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { carrierPageScienceUnLockItem } from '@/fleet/carrier/science/carrierPageScienceUnLockItem';
import { carrierPageScienceUnLockPrefab } from '@/fleet/carrier/science/carrierPageScienceUnLockPrefab';

/**
 * Sets both the cell and the list. The list's space is the pitch from cell to cell, 112 + 6 = 118,
 * so its height of 354 shows exactly three rows; change them together.
 */
const CARD = { width: 500, height: 112 };

/**
 * The strip with cooldown and cost is 380 wide at x 44, so its left edge is at 44 - 190 = -146, in
 * line with the name and the description above it.
 */
const cell: Piece = (
  <Frame name="carrierPageScienceUnLockItem" look="row" {...CARD} is={carrierPageScienceUnLockItem}>
    <ScienceIcon size={80} x={-198} />
    <Text name="_txt_science_name" lan="" bold align="left" x={-146} y={37} width={210} />
    <Text name="_txt_science_mainSkill" lan="" size={font.tiny} tint={color.accent} align="right" x={236} y={37} />
    <Rich name="_txt_science_exptail" size={font.tiny} align="left" width={380} x={-146} y={1} />
    <node name="_img_science_bg_cool" width={380} height={24} x={44} y={-37}>
      <Text name="_txt_science_cool" lan="" size={font.tiny} tint={color.soft} align="left" x={-190} width={120} />
      <Image name="_img_carrierPower" path="kit/iconPower" width={16} height={16} x={-50} />
      <Text name="_txt_science_cost" lan="" size={font.tiny} tint={color.soft} align="left" x={-36} width={120} />
    </node>
  </Frame>
);

/**
 * The dialog is not closable, so the row at the bottom brings its own cancel button.
 */
export default (
  <Dialog title="carrier_unlockTech" width={960} height={560} closable={false} is={carrierPageScienceUnLockPrefab}>
    <node name="_img_icon" width={330} height={186} x={-290} y={90}>
      <Sprite />
    </node>
    <Text name="_txt_scienceName" lan="" size={font.title} bold x={-290} y={-40} width={340} />
    <Rich name="_txt_scienceDes" size={font.small} tint={color.soft} width={330} x={-290} y={-90} />
    <List name="_scrollview" width={CARD.width} height={354} space={CARD.height + 6} x={190} y={24} cell={cell} />
    <Text name="_labLeft" lan="" size={font.small} tint={color.gold} y={-166} width={860} />
    <Row gap={36} y={-216}>
      <TextButton name="_btn_cancel" lan="3_common1" width={200} />
      <TextButton name="_btn_active" lan="carrier_activate" kind="main" width={200} />
    </Row>
  </Dialog>
);
