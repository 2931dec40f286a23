/*
 * Lays out a dialog to confirm one unit, with its picture at the left and its name, stars and
 * texts at the right.
 */
import { color, Dialog, font, Rich, Row, Stars, Text, TextButton } from '@kit';
import { upStarGiftAdd1 } from '@/economy/gifts/starUp/upStarGiftAdd1';
import { Sprite } from '@/engine';

/**
 * Shared by the hero and colour nodes, which lie exactly over each other and must keep one size
 * and place. Its right edge is at x -90, clear of the texts from -34 on.
 */
const CARD = { width: 180, height: 234, x: -180, y: 10 };

export default (
  <Dialog title="11_activity133" width={700} height={440} is={upStarGiftAdd1}>
    <node name="_hero" {...CARD}>
      <Sprite />
    </node>
    <node name="_color" {...CARD}>
      <Sprite />
    </node>
    <node name="_race" width={40} height={40} x={-16} y={90}>
      <Sprite />
    </node>
    <Text name="_name" lan="" size={font.head} bold align="left" x={16} y={90} width={280} />
    <Stars size={26} x={86} y={46} />
    <Rich name="_text" lan="" align="left" x={-34} y={-30} width={340} />
    <Text
      name="_final"
      lan="upStarGift_once"
      size={font.small}
      tint={color.gold}
      align="left"
      x={-34}
      y={-84}
      width={340}
    />
    <Row gap={24} y={-158}>
      <TextButton name="_btnCancel" lan="3_common1" width={200} />
      <TextButton name="_btnOk" lan="3_common2" kind="main" width={200} />
    </Row>
  </Dialog>
);
