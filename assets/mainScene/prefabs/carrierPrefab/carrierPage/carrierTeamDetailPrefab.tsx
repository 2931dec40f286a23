/*
 * Lays out the technology screen: a scrolling list of carriers on the left, and on the right the
 * chosen ship, its name and description, and an icon for each entry of FLOORS. The screen, the
 * list cells and the ship have a component each.
 */
import { color, Frame, font, HomeButton, List, Rich, ScienceIcon, Screen, Text } from '@kit';
import { type Piece, part, Skeleton, Sprite } from '@/engine';
import { FLOORS } from '@/fleet/carrier/core/carrierTables';
import { motherShip } from '@/fleet/carrier/ship/motherShip';
import { carrierTeamDetailItem } from '@/fleet/carrier/tech/carrierTeamDetailItem';
import { carrierTeamDetailPrefab } from '@/fleet/carrier/tech/carrierTeamDetailPrefab';
import { Reminder } from '@/player/Reminder';

/**
 * The list adds 10 to the height for its pitch, so tabs follow each other every 114 units.
 */
const TAB = { width: 220, height: 104 };
const COLUMNS = 5;

/**
 * Three frames of the same size lie on one another for the normal, selected and locked looks, and
 * carrierTeamDetailItem picks among them.
 */
const tab: Piece = (
  <node name="carrierTeamDetailItem" {...TAB} is={carrierTeamDetailItem}>
    {part(Reminder)}
    <Frame name="_img_car_feny_nor" {...TAB} />
    <Frame name="_img_car_feny_sel" look="window" {...TAB} />
    <Frame name="_img_car_feny_lock" look="row" {...TAB} />
    <node name="_img_MotherShip" width={140} height={78} y={12}>
      <Sprite />
    </node>
    <Text name="_txt_carrierName" lan="" size={font.small} bold outline={color.deep} y={-36} width={200} />
  </node>
);

/** Five floors below four, from left to right. */
const Floor = ({ floor }: { floor: number }): Piece => {
  // Floors count from 1. Floor 1 is row 0, column 0 at x 150 - 2 * 128 = -106; floor 6 is row 1,
  // column 0 at 150 - 1.5 * 128 = -42, one row lower at y -230. The offsets 2 and 1.5 centre five
  // and four icons on x 150, so a fifth icon in the second row would need another offset.
  const [row, column] = [Math.floor((floor - 1) / COLUMNS), (floor - 1) % COLUMNS];
  return (
    <ScienceIcon name={`_floor${floor}`} size={88} x={150 + (column - (row ? 1.5 : 2)) * 128} y={-118 - row * 112}>
      {part(Reminder)}
      <Text text={`F${floor}`} size={font.small} bold outline={color.deep} align="left" x={-44} y={38} />
    </ScienceIcon>
  );
};

export default (
  <Screen title="carrier_tech" background="public/img/bg/space" bar={<HomeButton />} is={carrierTeamDetailPrefab}>
    <List name="_scrollview" width={TAB.width + 32} height={590} space={TAB.height + 10} x={-500} y={-36} cell={tab} />
    <node name="_motherShip" x={150} y={140} is={motherShip}>
      <node name="_spine" active={false}>
        <Skeleton />
      </node>
    </node>
    <Text name="_txt_techName" lan="" size={font.title} bold outline={color.deep} tint={color.gold} x={150} y={-6} />
    <Rich name="_txt_techDesc" tint={color.soft} width={640} x={150} y={-40} />
    {FLOORS.map((floor) => (
      <Floor floor={floor} />
    ))}
  </Screen>
);
