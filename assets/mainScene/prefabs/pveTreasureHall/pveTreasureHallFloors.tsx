/*
 * Lays out a dialog that lists floors, five rows to a view. A row carries a label, three stars
 * and, at its right end, either a button or a mark.
 */
import { color, Dialog, EmptyStar, Frame, Image, List, Text, TextButton } from '@kit';
import { pveTreasureHallFloor, pveTreasureHallFloors } from '@/modes/pve/treasure_hall/pveTreasureHallFloors';

const ROW = { width: 560, height: 76 } as const;
const left = -ROW.width / 2;

/**
 * The lit stars start hidden over slightly smaller empty ones, at x -40, -2 and 36. The button and
 * _chosen share one spot, 84 in from the right edge, so just one of them should show at a time.
 */
const Floor = (
  <Frame name="pveTreasureHallFloor" look="row" {...ROW} is={pveTreasureHallFloor}>
    <Text name="_labFloor" lan="" bold align="left" x={left + 24} width={160} />
    {[0, 1, 2].map((place) => (
      <node width={32} height={32} x={-40 + 38 * place}>
        <EmptyStar width={30} height={30} />
        <Image name={`_star${place}`} path="kit/iconStar" width={32} height={32} active={false} />
      </node>
    ))}
    <TextButton name="_btnChoose" lan="treasure_choose" width={130} height={48} x={-left - 84} />
    <Text name="_chosen" lan="treasure_chosen" tint={color.good} x={-left - 84} width={130} active={false} />
  </Frame>
);

export default (
  <Dialog title="treasure_floors" width={640} height={540} is={pveTreasureHallFloors}>
    <List name="_floors" width={ROW.width} height={420} y={-24} space={ROW.height + 8} cell={Floor} />
  </Dialog>
);
