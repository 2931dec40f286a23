/*
 * Sets the units of both sides next to each other in a dialog, one row per unit with its icon and
 * its buffs.
 */
import { BuffIcon, color, Dialog, Frame, font, ItemIcon, Line, List, Text } from '@kit';
import { battle3dStatus } from '@/battle/ui/hud/battle3dStatus';
import { battle3dStatusItem } from '@/battle/ui/hud/battle3dStatusItem';
import { Button, type Piece, part } from '@/engine';

/**
 * Five rows of 84 fill the list's 420 exactly; the frame is 78 high, which leaves 6 between rows.
 */
const ROW = { width: 480, height: 84 };
const BUFF = 44;

/**
 * The line about having no buffs lies over the same stretch as the list of them.
 */
const row = (
  <node name="battle3dStatusItem" {...ROW} is={battle3dStatusItem}>
    <Frame name="_row" look="row" {...ROW} height={78}>
      {part(Button)}
    </Frame>
    <ItemIcon size={66} x={-196} />
    <Text name="_none" lan="battle_noBuffs" size={font.small} tint={color.soft} align="left" x={-140} width={340} />
    <List name="_buffs" width={370} height={BUFF} x={40} horizontal space={BUFF} cell={<BuffIcon />} />
  </node>
);

/**
 * At x ±252 the inner edges stand at ±12, clear of the dividing line.
 */
const Side = ({ name, x }: { name: string; x: number }): Piece => (
  <List name={name} {...ROW} height={420} x={x} y={-30} space={ROW.height} cell={row} />
);

export default (
  <Dialog title="battle_status" width={1060} height={540} is={battle3dStatus}>
    <Side name="_scrollviewL" x={-252} />
    <Line width={420} angle={90} y={-30} />
    <Side name="_scrollviewR" x={252} />
  </Dialog>
);
