/*
 * Lays out two costs above a strip of buttons for a unit's next step. The nodes carry names but no
 * amounts or pictures, so the panel that uses this has to fill them. The four `Way` buttons and
 * the max-level text get no position of their own, so they overlap unless just one is active.
 */
import { color, font, Text, TextButton } from '@kit';
import { type NodeProps, type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * `place` ends both node names, so place 1 gives `_img_costItem1` and `_txt_costItem1`.
 */
const Cost = ({ place, x }: { place: number; x: number }): Piece => (
  <node width={120} height={38} x={x}>
    <node name={`_img_costItem${place}`} width={36} height={36} x={-36}>
      <Sprite />
    </node>
    <Text name={`_txt_costItem${place}`} size={font.body} bold outline={color.deep} align="left" x={-14} width={110} />
  </node>
);

/**
 * Width and height follow the spread, so a caller can change `kind` or `size` but not the 210 by
 * 58.
 */
const Way = (props: NodeProps & { lan: string }): Piece => (
  <TextButton kind="main" size={font.head} {...props} width={210} height={58}>
    {part(Reminder)}
  </TextButton>
);

/** What a unit's next level costs, and the ways to it or past its cap; for a `LevelPanel`. */
export const LevelUp = (props: NodeProps): Piece => (
  <node width={440} height={104} {...props}>
    <node name="_node_costs" width={300} height={40} y={31}>
      <Cost place={0} x={-66} />
      <Cost place={1} x={86} />
    </node>
    <node name="_img_mgs_upgrade" width={440} height={70} y={-31}>
      <Way name="_btn_upgrade" lan="varkon_levelUp" />
      <Way name="_btn_break" lan="varkon_breakThrough" />
      <Way name="_btn_upStar" lan="varkon_toStar" />
      <Way name="_btn_gotoSync" lan="varkon_toSync" />
      <Text name="_txt_levelMax" lan="varkon_levelMax" size={font.head} bold tint={color.gold} />
    </node>
  </node>
);
