/*
 * Builds the hub's panel for choosing a unit: a grid of unit cells, a text for when none match,
 * and a footer with the bag count and buttons to buy places, sync and recycle. The root is pinned
 * to all four edges, so it follows the size of its parent.
 */
import { color, Frame, font, IconButton, Image, List, Text } from '@kit';
import { BlockInput, part, Widget } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { varkonHeroSelectPrefab } from '@/units/hub/varkonHeroSelectPrefab';
import { UNIT_CELL, UnitCell } from './varkonItem';

/**
 * Sets both the grid's columns and, through `SPACE`, its width.
 */
const COLUMNS = 3;
/**
 * One column's step: the cell plus a gap of 12, so a wider `UNIT_CELL` widens the list too.
 */
const SPACE = UNIT_CELL.width + 12;
/**
 * Fixed, unlike the list: three steps wider than 340 would stick out of the panel.
 */
const PANEL = { width: 340, height: 540 };

export default (
  <node width={1280} height={720} is={varkonHeroSelectPrefab}>
    <Frame name="_heroSelectPanel" look="panel" {...PANEL} x={-474} y={10}>
      <BlockInput />
      <List
        name="_scrollview"
        width={SPACE * COLUMNS}
        height={428}
        y={-4}
        space={UNIT_CELL.height + 9}
        settings={{ paddintgT: 8 }}
        columns={COLUMNS}
        cell={<UnitCell />}
      />
      <Text name="_labEmpty" lan="varkon_noneShown" size={font.small} tint={color.soft} active={false} />
      <node name="_rootSelect" width={316} height={44} y={238} />
      <Image path="mainScene/img/city/units" width={30} height={30} x={-138} y={-244} />
      <Text name="_txt_bagNum" size={font.small} bold align="left" x={-116} y={-244} width={90} />
      <IconButton name="_btnBuy" icon="iconPlus" width={36} height={36} x={4} y={-244} />
      <IconButton name="_btnSync" icon="mainScene/img/city/sync" width={44} height={40} x={82} y={-244}>
        {part(Reminder)}
      </IconButton>
      <IconButton
        name="_btn_anniu_huishou_putong"
        icon="mainScene/img/varkon/recycle"
        width={44}
        height={40}
        x={136}
        y={-244}
      >
        {part(Reminder)}
      </IconButton>
    </Frame>
    <Widget left={0} right={0} top={0} bottom={0} />
  </node>
);
