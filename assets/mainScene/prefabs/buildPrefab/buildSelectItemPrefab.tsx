/*
 * Lays out the dialog for choosing units: the places on top, tabs at the left, the units in six
 * columns beside them and a button below. _places and _bless are empty nodes that hold a position
 * and get no content here.
 */
import { color, Dialog, Frame, font, Image, ItemIcon, List, Tag, Text, TextButton } from '@kit';
import { buildSelectItemPrefab } from '@/economy/draws/senior/buildSelectItemPrefab';
import { buildSelectUnit } from '@/economy/draws/senior/buildSelectUnit';
import { Sprite } from '@/engine';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';

const TAB = { width: 170, height: 58 };
const UNIT = { width: 104, height: 104 };

const tab = (
  <Frame name="tab" look="row" {...TAB} is={ScrollViewEItem}>
    <Frame name="_on" look="tabSide" border={[6, 0, 0, 0]} {...TAB} />
    <node name="_icon" width={36} height={36} x={-56}>
      <Sprite />
    </node>
    <Text name="_name" lan="" size={font.small} bold align="left" x={-30} width={108} />
  </Frame>
);

/**
 * The _complete layer is written last, so it covers the icon and the selection. Its text is a
 * child, so layer and text appear and go together.
 */
const unit = (
  <node name="buildSelectUnit" {...UNIT} is={buildSelectUnit}>
    <ItemIcon size={96} />
    <Tag name="_missing" lan="4_wish116" tint={color.soft} width={66} height={20} y={38} />
    <Frame name="_select" look="select" tint={color.accent} {...UNIT}>
      <Image path="kit/iconCheck" tint={color.accent} width={40} height={40} />
    </Frame>
    <Image name="_complete" path="kit/white" tint={{ ...color.deep, a: 175 }} width={94} height={94}>
      <Text lan="4_wish62" size={font.small} bold tint={color.good} width={86} />
    </Image>
  </node>
);

/**
 * _qure and _btnBless share one spot at y -260, so only one should be active at a time; with both
 * active, _btnBless would cover the other. Six units of 104 need 624 of the 660 width, and rows
 * 112 apart leave gaps of 8.
 */
export default (
  <Dialog title="" mask="_bg" width={940} height={620} is={buildSelectItemPrefab}>
    <node name="_places" width={860} height={140} y={176} />
    <Text name="_selectName" lan="draws_wishHint" size={font.small} tint={color.soft} x={266} y={182} width={300} />
    <node name="_bless" width={300} height={120} x={160} y={182} />
    <List name="_left" width={TAB.width} height={310} x={-350} y={-54} space={TAB.height + 8} cell={tab} />
    <Frame width={684} height={320} x={94} y={-54} />
    <List name="_right" width={660} height={300} x={94} y={-54} space={112} columns={6} cell={unit} />
    <TextButton name="_qure" lan="3_common2" kind="main" width={220} y={-260} />
    <TextButton name="_btnBless" lan="draws_bless" kind="main" width={220} y={-260} />
  </Dialog>
);
