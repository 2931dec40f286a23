/*
 * Lays out the hero details dialog: icon, power and attributes on the left, skills, chips and the
 * change button on the right. The attribute row and the chip cell are shared with other prefabs.
 */
import { color, Dialog, font, HeroIcon, Image, List, SkillIcon, Text, TextButton } from '@kit';
import { simulateHerosDetailsPrefab } from '@/modes/challenge/simulate/simulateHerosDetailsPrefab';
import { AttrRow } from '../../varkonPrefab/varkonHeroAttrPrefab';
import { ChipSkillCell } from './chipSkillCell';

/**
 * Skills and chips spread this to stay aligned on x 212, above the change button at the same x.
 * Each adds its own height and spacing; the skill icon's room of 110 repeats its list's spacing,
 * so change the two together.
 */
const row = { horizontal: true, width: 390, x: 212 } as const;

export default (
  <Dialog title="hero_details" width={900} height={600} is={simulateHerosDetailsPrefab}>
    <HeroIcon x={-340} y={130} scaleX={0.9} scaleY={0.9} />
    <Image path="kit/iconPower" width={26} height={26} x={-230} y={200} />
    <Text name="_power" size={font.head} bold tint={color.gold} align="left" x={-208} y={200} width={180} />
    <List name="_skills" {...row} height={126} y={162} space={110} cell={<SkillIcon size={78} room={110} />} />
    <List name="_chips" {...row} height={120} y={30} space={125} cell={<ChipSkillCell />} />
    <TextButton name="_btnChange" lan="simulate_change" size={font.small} width={260} height={48} x={212} y={-66} />
    <List name="_attrs" width={340} height={270} x={-240} y={-140} space={44} cell={<AttrRow />} />
  </Dialog>
);
