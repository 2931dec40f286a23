/*
 * Shows the result of a draw of ten as two rows of five cards over a full-screen backdrop, with
 * one button to confirm. Three lights surround the card's picture, two drawn behind and one in
 * front.
 */
import { Background, color, Fill, font, Image, Text, TextButton } from '@kit';
import { reinforceCardItem } from '@/economy/draws/reinforce/reinforceCardItem';
import { reinforceCardPrefab } from '@/economy/draws/reinforce/reinforceCardPrefab';
import { BlockInput, type Piece, Skeleton, Sprite } from '@/engine';

const CARD = { width: 170, height: 220 };
const LIGHT = 'spine/uiSpine/robot_light';

const Light = ({ name }: { name: string }): Piece => (
  <node name={name} active={false}>
    <Skeleton path={LIGHT} />
  </node>
);

/**
 * _num is placed relative to _hero, so its y of -94 means 16 - 94 = -78 on the card. The dark
 * picture is 14 smaller than the card both ways, which leaves a rim of 7 for the sprite behind it.
 */
const Card = ({ name, x, y }: { name: string; x: number; y: number }): Piece => (
  <node name={name} {...CARD} x={x} y={y} is={reinforceCardItem}>
    <Light name="_spineBg" />
    <Light name="_spine_node" />
    <node name="_kuang" {...CARD}>
      <Sprite />
      <Image path="kit/white" tint={{ ...color.deep, a: 150 }} width={156} height={206} />
      <node name="_hero" width={140} height={140} y={16}>
        <Sprite />
        <Text name="_num" size={font.head} bold outline={color.deep} y={-94} width={120} />
      </node>
    </node>
    <Light name="_spine_node2" />
  </node>
);

/**
 * For i = 7, i % 5 is 2, so x is 0 and the card is in the middle of the lower row.
 */
export default (
  <node width={1280} height={720} is={reinforceCardPrefab}>
    <Fill />
    <BlockInput />
    <Background path="public/img/bg/space_recruit" />
    {Array.from({ length: 10 }, (_, i) => (
      <Card name={`_reinforceCardItem${i}`} x={((i % 5) - 2) * 210} y={i < 5 ? 170 : -80} />
    ))}
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={220} height={60} y={-290} />
  </node>
);
