/*
 * Shows a scrolling list of levels, each row pairing a level number with one attribute line.
 */
import { AttrLine, color, Dialog, Frame, font, List, Text } from '@kit';
import { syncLevelAttr } from '@/units/sync/level/syncLevelAttr';
import { syncLevelAttrItem } from '@/units/sync/level/syncLevelAttrItem';

/**
 * The list steps by 50, so rows 44 high leave 6 between them.
 */
const ROW = { width: 520, height: 44 };

/**
 * _stripe comes first so that it lies behind the texts.
 */
const row = (
  <node name="syncLevelAttrItem" {...ROW} is={syncLevelAttrItem}>
    <Frame name="_stripe" look="plate" border={8} tint={{ ...color.line, a: 120 }} {...ROW} />
    <Text name="_labLevel" size={font.body} bold tint={color.gold} align="left" x={-240} width={110} />
    <AttrLine name="_attrLine" width={360} height={36} x={72} />
  </node>
);

export default (
  <Dialog title="sync_grants" width={620} height={520} is={syncLevelAttr}>
    <List name="_list" width={540} height={380} y={-26} space={50} cell={row} />
  </Dialog>
);
