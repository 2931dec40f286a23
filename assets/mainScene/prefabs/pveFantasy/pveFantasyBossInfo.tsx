/*
 * Shows one boss in a dialog: picture, name and state on the left, stars, the fixed buff, a list
 * of random buffs and a closing figure on the right.
 */
import { color, Dialog, Frame, font, List, Text } from '@kit';
import { Sprite } from '@/engine';
import { pveFantasyBossInfo, pveFantasyBuffItem } from '@/modes/pve/fantasy/pveFantasyBossMap';
import { StarRows } from './boss';

const ROW = { width: 440, height: 44 } as const;
/**
 * Centre of the right column, not its edge: with rows 440 wide it spans -30 to 410.
 */
const right = 190;

/**
 * Cell of the `_random` list. The text starts 14 inside the row and is 28 narrower, so both
 * margins are equal.
 */
const Buff = (
  <Frame name="pveFantasyBuffItem" look="row" {...ROW} is={pveFantasyBuffItem}>
    <Text name="_labBuff" lan="" size={font.small} align="left" x={14 - ROW.width / 2} width={ROW.width - 28} />
  </Frame>
);

/**
 * `anchorX={0}` is handed down to both star lines, so they grow rightwards from the column's edge
 * at -30 instead of spreading from a centre. The list steps by 44 + 6 = 50, so its height of 150
 * holds three buffs.
 */
export default (
  <Dialog title="fantasy_about" width={900} height={560} is={pveFantasyBossInfo}>
    <node name="_imgBoss" width={320} height={352} x={-250} y={20}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.head} bold outline={color.deep} x={-250} y={-186} width={340} />
    <Text name="_labState" lan="" bold x={-250} y={-222} width={340} />
    <StarRows x={right - ROW.width / 2} y={150} anchorX={0} />
    <Text lan="fantasy_fixed" size={font.small} tint={color.soft} align="left" x={right - ROW.width / 2} y={100} />
    <Frame look="row" {...ROW} x={right} y={64}>
      <Text name="_labFixed" lan="" size={font.small} align="left" x={14 - ROW.width / 2} width={ROW.width - 28} />
    </Frame>
    <Text lan="fantasy_random" size={font.small} tint={color.soft} align="left" x={right - ROW.width / 2} y={20} />
    <List name="_random" {...ROW} height={150} x={right} y={-72} space={ROW.height + 6} cell={Buff} />
    <Text lan="fantasy_most" size={font.small} tint={color.soft} align="left" x={right - ROW.width / 2} y={-190} />
    <Text name="_labMost" lan="" bold tint={color.gold} align="right" x={right + ROW.width / 2} y={-190} width={200} />
  </Dialog>
);
