/*
 * Builds the dialog with details of a unit in the hunt: its card, power, role and attributes on
 * the left, its skills and a scrolling list of traits on the right.
 */
import { color, Dialog, Fill, font, HuntCard, HuntTrait, HuntTraits, Image, List, SkillIcon, Text } from '@kit';
import { Mask, ref, ScrollView } from '@/engine';
import { huntHerosCharacteristicPrefab } from '@/modes/challenge/hunt/huntHerosCharacteristicPrefab';
import { huntHerosDetailsPrefab } from '@/modes/challenge/hunt/huntHerosDetailsPrefab';
import { AttrRow } from '../../varkonPrefab/varkonHeroAttrPrefab';

/**
 * Shared by the skills, the trait rows and the scrolling area, so that the right side keeps one
 * width.
 */
const WIDTH = 432;
const line = <HuntTrait name="huntHerosCharacteristicPrefab" width={WIDTH} is={huntHerosCharacteristicPrefab} />;

/**
 * The scroll view finds its content and its window by node name, so renaming `view` or `_traits`
 * breaks scrolling. Both the scrolling node and `view` are anchored at the top, so the area starts
 * at 36 and reaches down to -274, and the mask cuts off whatever goes beyond it.
 */
export default (
  <Dialog title="hero_details" width={940} height={620} is={huntHerosDetailsPrefab}>
    <HuntCard x={-350} y={130} />
    <Image path="kit/iconPower" width={26} height={26} x={-240} y={200} />
    <Text name="_power" size={font.head} bold tint={color.gold} align="left" x={-218} y={200} width={180} />
    <Text name="_role" lan="" tint={color.soft} align="left" x={-252} y={160} width={220} />
    <List name="_attrs" width={340} height={270} x={-255} y={-140} space={44} cell={<AttrRow />} />
    <List
      name="_skills"
      horizontal
      width={WIDTH}
      height={146}
      x={215}
      y={156}
      space={108}
      cell={<SkillIcon size={92} room={106} />}
    />
    <Text lan="hunt_traits" size={font.head} bold align="left" x={5} y={60} width={WIDTH} />
    <Text name="_noTraits" lan="hunt_noTraits" tint={color.soft} align="left" x={5} y={24} width={WIDTH} />
    <node name="_scroll" width={WIDTH} height={310} anchorY={1} x={215} y={36}>
      <ScrollView vertical content={ref('_traits')} view={ref('view')} />
      <node name="view" width={WIDTH} height={310} anchorY={1}>
        <Fill />
        <Mask />
        <HuntTraits width={WIDTH} row={line} />
      </node>
    </node>
  </Dialog>
);
