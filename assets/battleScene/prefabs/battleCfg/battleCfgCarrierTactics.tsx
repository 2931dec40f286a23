/*
 * The page of the carrier's tactics, a single list over the full width. A row shows icon, name,
 * level and description, then the queue mark and the action that fits its state.
 */
import { color, Frame, font, Image, List, QueueMark, Text, TextButton } from '@kit';
import { battleCfgCarrierTactics } from '@/battle/ui/config/battleCfgCarrierTactics';
import { battleCfgCarrierTacticsItem } from '@/battle/ui/config/battleCfgCarrierTacticsItem';
import { Sprite } from '@/engine';

/**
 * One place for the three buttons to use, remove and unlock; shown together they would cover one
 * another.
 */
const order = { width: 140, height: 50, size: font.small, x: 450 };

/**
 * The lock is centred on the icon and comes after it, so it is drawn on top.
 */
const Tactic = (
  <Frame name="battleCfgCarrierTacticsItem" look="row" width={1080} height={124} is={battleCfgCarrierTacticsItem}>
    <node name="_iconTactics" width={96} height={96} x={-474}>
      <Sprite />
    </node>
    <Image name="_imgLock" path="kit/iconLock" width={40} height={40} x={-474} />
    <Text name="_labName" lan="" size={font.head} bold align="left" x={-406} y={28} width={300} />
    <Text name="_labLv" size={font.small} tint={color.gold} bold align="left" x={-90} y={28} />
    <Text name="_labDesc" lan="" size={font.small} tint={color.soft} align="left" x={-406} y={-20} width={640} />
    <QueueMark x={316} />
    <TextButton name="_btnUse" lan="battleCfg_use" kind="main" {...order} />
    <TextButton name="_btnStop" lan="battleCfg_remove" {...order} />
    <TextButton name="_btnUnlock" lan="battleCfg_unlock" {...order} />
  </Frame>
);

/**
 * Rows of 124 step by 134, a gap of 10.
 */
export default (
  <node name="battleCfgCarrierTactics" width={1240} height={620} is={battleCfgCarrierTactics}>
    <List name="_scrollview" width={1090} height={600} space={134} cell={Tactic} />
  </node>
);
