/*
 * Dialog for placing units in a facility: slots on top with the resulting bonus beside them,
 * candidates in a grid below. Slots and candidates are list cells with components of their own,
 * while `workshopAddHero` owns the lists and the confirm button.
 */
import { color, Dialog, font, Image, ItemIcon, Line, List, Text, TextButton } from '@kit';
import { workshopAddHero } from '@/economy/workshop/workshopAddHero';
import { workshopAddHeroItem } from '@/economy/workshop/workshopAddHeroItem';
import { workshopAddHeroItem1 } from '@/economy/workshop/workshopAddHeroItem1';
import { FacilitySlot } from './facilitySlot';

/**
 * The selection veil comes after the icon, so it covers it. Its alpha of 150 replaces the one
 * spread from `color.deep` and lets the icon show through.
 */
const Candidate = () => (
  <node name="workshopAddHeroItem" width={96} height={96} is={workshopAddHeroItem}>
    <node name="_bg" width={96} height={96}>
      <ItemIcon size={96} />
    </node>
    <Image name="_imgSelect" path="kit/white" tint={{ ...color.deep, a: 150 }} width={88} height={88} active={false}>
      <Image path="kit/iconCheck" width={48} height={48} tint={color.good} />
    </Image>
  </node>
);

/**
 * Four slots fit the upper list, 460 / 115. `FacilitySlot` passes `name` and `is` to its root node
 * but sets its own size of 104 by 134.
 */
export default (
  <Dialog title="workshop_choose" width={860} height={620} is={workshopAddHero}>
    <List
      name="_scrollviewSlots"
      width={460}
      height={134}
      space={115}
      horizontal
      x={-170}
      y={166}
      cell={<FacilitySlot name="workshopAddHeroItem1" is={workshopAddHeroItem1} />}
    />
    <Text lan="workshop_bonus" size={font.small} tint={color.soft} x={200} y={206} />
    <Text name="_labRatio" size={font.title} bold tint={color.good} x={200} y={172} />
    <Line width={780} y={92} />
    <List name="_scrollview" width={784} height={290} space={108} columns={7} y={-62} cell={<Candidate />} />
    <Text name="_labEmpty" lan="workshop_noUnits" tint={color.soft} y={-62} active={false} />
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={240} y={-252} />
  </Dialog>
);
