/*
 * Screen with five facility buttons and a detail panel for one of them. The panel shows the item
 * bonus, the units in their slots and a list of tasks. Buttons are numbered from 1, and that
 * number also selects the position, the picture and the text; `Hero` and `Task` are the cells of
 * the panel's two lists, and `workshopFacilities` drives the whole.
 */
import { color, Frame, font, HomeButton, Image, Line, List, Screen, Text, TextButton } from '@kit';
import { workshopFacilities } from '@/economy/workshop/workshopFacilities';
import { workshopFacilitiesHero } from '@/economy/workshop/workshopFacilitiesHero';
import { workshopFacilitiesTask } from '@/economy/workshop/workshopFacilitiesTask';
import { type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { FacilitySlot } from './facilitySlot';

const PANEL = { width: 560, height: 616 };
const BUTTON = { width: 232, height: 132 };
/**
 * Centres for facilities 1 to 5, in order: two rows of two, then one below. The last x, -355, is
 * midway between -490 and -220.
 */
const PLACES = [
  [-490, 170],
  [-220, 170],
  [-490, 10],
  [-220, 10],
  [-355, -150],
] as const;

/**
 * The selection frame starts inactive over the normal one. The id ends the names of both, so a
 * button and its frames can be found from the number alone.
 */
const Facility = ({ id }: { id: number }): Piece => {
  // Ids start at 1 and the array at 0, so facility 5 reads index 4, (-355, -150). An id outside 1
  // to 5 finds no pair, and destructuring it throws.
  const [x, y] = PLACES[id - 1];
  return (
    <node name={`_btnFacilities${id}`} {...BUTTON} x={x} y={y}>
      {part(Reminder)}
      <Frame name={`_imgFacilitiesNormal${id}`} look="panel" {...BUTTON} />
      <Frame name={`_imgFacilitiesSelect${id}`} look="select" {...BUTTON} active={false} />
      <Image path={`mainScene/img/workshop/facility${id}`} width={76} height={76} y={18} />
      <Text lan={`workshop_facility${id}`} size={font.small} bold y={-42} width={210} />
    </node>
  );
};

/**
 * These children are drawn after the layers of `FacilitySlot`, so the star stays on top. `_labAdd`
 * and `_labUpAdd` share one place; show one at a time.
 */
const Hero = () => (
  <FacilitySlot name="workshopFacilitiesHero" is={workshopFacilitiesHero}>
    <Image name="_imgUp" path="kit/iconStar" width={26} height={26} x={38} y={54} active={false} />
    <Text name="_labAdd" size={font.small} y={-48} width={100} />
    <Text name="_labUpAdd" size={font.small} bold tint={color.gold} y={-48} width={100} />
  </FacilitySlot>
);

const small = { size: font.small, height: 26 } as const;
/**
 * Gives the three buttons of a task one common place, so switching between them doesn't shift the
 * row.
 */
const claim = { width: 112, height: 42, size: font.small, x: 188 } as const;

/**
 * `_layoutNext` and `_labMax` both occupy the lower line, at y -18: one is for a task with a next
 * step, the other for a finished group. Inside `_layoutNext`, the value ends at 78 and the total
 * starts at 80, so they read as one text however long each is.
 */
const Task = () => (
  <Frame look="row" name="workshopFacilitiesTask" width={520} height={84} is={workshopFacilitiesTask}>
    <Text name="_labTaskName" lan="" {...small} bold align="left" x={-246} y={20} width={210} />
    <Text name="_labTaskLv" {...small} tint={color.soft} align="left" x={-26} y={20} width={60} />
    <Text name="_labTaskAddRatio" {...small} bold tint={color.good} align="right" x={120} y={20} width={80} />
    <node name="_layoutNext" width={360} height={26} y={-18}>
      <Text name="_labTaskNameNext" lan="" {...small} tint={color.soft} align="left" x={-246} width={270} />
      <Text name="_labTaskNextVal" {...small} bold align="right" x={78} width={48} />
      <Text name="_labTaskNextTotal" {...small} align="left" x={80} width={44} />
    </node>
    <Text name="_labMax" lan="workshop_groupDone" {...small} tint={color.gold} align="left" x={-246} y={-18} />
    <TextButton name="_btnUpgrade" lan="workshop_taskClaim" kind="main" {...claim} />
    <TextButton name="_btnUpgrade0" lan="workshop_taskClaim" {...claim} />
    <TextButton name="_btnMax" lan="workshop_max" {...claim} />
  </Frame>
);

/**
 * The panel is 560 wide and centred at 890, so its left edge is at 610 and most of it lies beyond
 * the right edge of a 1280-wide view until it is moved. Inside it, positions count from the
 * panel's centre. The unit list fits four slots, 500 / 125, and the task list three whole rows: 2
 * * 92 + 84 = 268 of 310.
 */
export default (
  <Screen title="workshop_facilities" bar={<HomeButton />} is={workshopFacilities}>
    {[1, 2, 3, 4, 5].map((id) => (
      <Facility id={id} />
    ))}
    <Frame name="_img_bg_facilities" look="window" {...PANEL} x={890} y={-36}>
      <Text name="_labFacility" lan="" size={font.head} bold y={276} width={400} />
      <node name="_imgAddItem" width={40} height={40} x={-240} y={232}>
        <Sprite />
      </node>
      <Text name="_labAddItemBase" bold align="right" x={-100} y={232} width={110} />
      <Text name="_labAddItem" bold tint={color.good} align="left" x={-98} y={232} width={90} />
      <Text name="_labAddRatioSumItem" bold tint={color.good} align="right" x={120} y={232} width={110} />
      <Text lan="workshop_most" size={font.small} tint={color.soft} align="right" x={186} y={232} width={60} />
      <Text name="_labAddRatioSumMaxItem" size={font.small} align="left" x={190} y={232} width={74} />
      <Line width={520} y={206} />
      <Text name="_labHeroSumStar" lan="" size={font.small} align="left" x={-250} y={184} width={200} />
      <Text name="_labHeroRatioSum" bold tint={color.good} align="left" x={-40} y={184} width={100} />
      <List name="_scrollviewHeros" width={500} height={134} space={125} horizontal y={96} cell={<Hero />} />
      <TextButton
        name="_btnQuickAddHero"
        is={Reminder}
        lan="workshop_quickAdd"
        size={font.small}
        width={130}
        height={38}
        x={192}
        y={184}
      />
      <Line width={520} y={20} />
      <List name="_scrollviewTask" width={526} height={310} space={92} y={-144} cell={<Task />} />
    </Frame>
  </Screen>
);
