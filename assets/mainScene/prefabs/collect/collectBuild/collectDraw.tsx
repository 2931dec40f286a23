/*
 * Shows one drawn piece over the full screen, with its name and tip below; collectDraw runs it.
 * The background has its picture from the start, while the band and the piece have empty sprites.
 */
import { color, Fill, font, IconButton, Rich, Text, TextButton } from '@kit';
import { collectDraw } from '@/economy/draws/collections/collectDraw';
import { BlockInput, picture, Sprite } from '@/engine';

/**
 * BlockInput keeps touches from nodes beneath. _btnSkip stands outside _info, so hiding the texts
 * leaves it in place.
 */
export default (
  <node width={1280} height={720} is={collectDraw}>
    <Fill />
    <BlockInput />
    <node name="_bg" width={1280} height={720}>
      <Sprite spriteFrame={picture('public/img/bg/vault')} />
    </node>
    <node name="_band" width={1280} height={260}>
      <Sprite />
    </node>
    <node name="_picture" width={380} height={380} y={40}>
      <Sprite />
    </node>
    <node name="_info" y={-220}>
      <Text name="_labName" lan="" size={40} bold tint={color.gold} outline={color.deep} y={40} width={700} />
      <Rich name="_labTip" size={font.body} y={-10} width={800} />
      <IconButton name="_btnLook" icon="iconHelp" width={56} height={56} x={420} y={10} />
      <Text lan="getItems_close" size={font.small} tint={color.soft} y={-90} width={400} />
    </node>
    <TextButton name="_btnSkip" lan="collect_skipAll" size={font.small} width={140} height={50} x={540} y={310} />
  </node>
);
