/*
 * Lays out the dialog that lists chip skills by level: four level tabs in one `ToggleGroup` above
 * a grid of skills five wide.
 */
import { ChipSkill, color, Dialog, Frame, font, List, Tab, Text } from '@kit';
import { ToggleGroup } from '@/engine';
import { cardPreviewChipListItem } from '@/units/chips/worn/cardPreviewChipListItem';
import { cardPreviewChipPrefab } from '@/units/chips/worn/cardPreviewChipPrefab';

/**
 * Five columns make the grid 700 wide, and its height of 400 shows just under three rows of 136.
 */
const CELL = { width: 140, height: 136 };

const cell = (
  <node name="cardPreviewChipListItem" {...CELL} is={cardPreviewChipListItem}>
    <Frame look="row" width={132} height={128} />
    <ChipSkill y={12} />
    <Text name="_labName" lan="" size={font.small} width={124} y={-46} />
  </node>
);

/**
 * Each tab's node name is its level, "1" to "4", so renaming the nodes would lose that link. Tabs
 * are centred at -240, -80, 80 and 240.
 */
export default (
  <Dialog title="chip_allSkills" width={800} height={560} is={cardPreviewChipPrefab}>
    <node name="_tabs" width={760} height={50}>
      <ToggleGroup />
      {[1, 2, 3, 4].map((level, i) => (
        <Tab name={`${level}`} text={`Lv.${level}`} width={150} x={-240 + i * 160} y={176} />
      ))}
    </node>
    <List name="_items" width={CELL.width * 5} height={400} space={CELL.height} columns={5} y={-60} cell={cell} />
    <Text lan="chip_tapSkill" size={font.tiny} tint={color.soft} y={-262} />
  </Dialog>
);
