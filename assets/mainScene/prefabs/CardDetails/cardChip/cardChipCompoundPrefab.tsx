/*
 * Lays out the chip compounding screen. The main frame shows the resulting chip with its name and
 * probability, five material slots, the cost and the buttons; a second frame beside it shows
 * research progress and its reward chip. One script drives both frames and finds the parts by node
 * name.
 */
import { Bar, ChipIcon, color, Frame, font, HomeButton, IconButton, OwnedCost, Screen, Text, TextButton } from '@kit';
import { cardChipCompoundPrefab } from '@/units/chips/compound/cardChipCompoundPrefab';

/**
 * Slot centres fall at -248, -124, 0, 124 and 248; with icons 104 wide this leaves 20 between
 * neighbours.
 */
const SLOT_SPACE = 124;

/**
 * The slots are named `_chipIconPrefab0` to `_chipIconPrefab4` and the research reward
 * `_chipIconPrefabRw`, while the large icon keeps the default name of `ChipIcon`. The names must
 * stay distinct for the script to tell the icons apart.
 */
export default (
  <Screen
    title="1_cardChipCompound_10025"
    is={cardChipCompoundPrefab}
    background="public/img/bg/lab"
    bar={<HomeButton />}
  >
    <Frame width={760} height={560} x={-150} y={-30}>
      <Text name="_txt_nextName" lan="" size={font.head} bold y={246} width={500} />
      <ChipIcon size={150} y={146} />
      <Text name="_txt_probability" lan="" size={font.body} tint={color.gold} y={44} width={500} />
      <Text name="_txt_compound" lan="" size={font.small} tint={color.soft} y={12} width={680} />
      {[0, 1, 2, 3, 4].map((i) => (
        <ChipIcon name={`_chipIconPrefab${i}`} size={104} x={(i - 2) * SLOT_SPACE} y={-82} />
      ))}
      <OwnedCost name="_common_text_top" icon="_itemcostIcon" count="_txt_costGold" y={-168} />
      <TextButton name="_btnOneKey" lan="chip_oneKey" x={-110} y={-224} />
      <TextButton name="_btnCompound" lan="bag_chipCompound" kind="main" x={110} y={-224} />
      <IconButton name="_btnHelp" icon="iconHelp" x={336} y={236} />
    </Frame>
    <Frame name="_research" width={280} height={330} x={400} y={85}>
      <Text lan="chip_research" size={font.body} bold y={130} width={250} />
      <ChipIcon name="_chipIconPrefabRw" size={110} y={40} />
      <Text name="_txt_costExp" size={font.small} y={-46} width={240} />
      <Bar name="_rwPro" width={230} y={-72} />
      <Text lan="chip_researchTip" size={font.tiny} tint={color.soft} y={-112} width={250} />
    </Frame>
    <TextButton name="_btnPreview" lan="chip_allSkills" width={280} x={400} y={-130} />
  </Screen>
);
