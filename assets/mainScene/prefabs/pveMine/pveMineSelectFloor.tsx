/*
 * Lays out the dialog for choosing a mine floor. The rows extend the shared FloorRow with a
 * marker, the team and occupation texts and two buttons.
 */
import { color, Dialog, font, Image, List, Text, TextButton } from '@kit';
import { pveMineSelectFloor, pveMineSelectFloorItem } from '@/modes/pve/mine/pveMineFloors';
import { FloorRow } from './floorRow';

const WIDTH = 800;

/**
 * _btnGo and _btnChallenge cover the same spot at x 306 and both start active, so showing one
 * means hiding the other.
 */
const Row = (
  <FloorRow name="pveMineSelectFloorItem" width={WIDTH} is={pveMineSelectFloorItem}>
    <Image name="_myMinePoint" path="kit/iconPerson" tint={color.gold} width={26} height={26} x={-226} />
    <Text name="_labTeams" lan="" size={font.small} tint={color.soft} x={-16} width={130} />
    <Text lan="mine_held" size={font.tiny} tint={color.soft} x={130} y={14} width={130} />
    <Text name="_labOccupied" size={font.small} bold x={130} y={-10} width={130} />
    <TextButton name="_btnGo" lan="mine_go" width={150} height={50} x={306} />
    <TextButton name="_btnChallenge" lan="rift_fight" kind="main" width={150} height={50} x={306} />
  </FloorRow>
);

/**
 * With 80 from row to row, a height of 440 shows five and a half, which hints that the list
 * scrolls.
 */
export default (
  <Dialog title="mine_floors" width={880} height={560} is={pveMineSelectFloor}>
    <List name="_scrollView" width={WIDTH} height={440} y={-30} space={80} cell={Row} />
  </Dialog>
);
