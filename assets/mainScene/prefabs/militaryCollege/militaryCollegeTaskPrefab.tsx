/*
 * Lays out the dialog of errands, a scrolling list under a line with position, efficiency and a
 * refresh button. Each row carries both a locked and an open face, and the open face holds the
 * parts for every stage of an errand, from choosing a unit to collecting the reward. TaskUnit is
 * exported, so the same unit cell can serve elsewhere; it lets a caller override its size and
 * place, but not its component.
 */
import { color, Dialog, Frame, font, IconButton, Image, ItemIcon, List, Text, TextButton } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { militaryCollegeTaskItemPrefab } from '@/fleet/academy/errands/militaryCollegeTaskItemPrefab';
import { militaryCollegeTaskItemsPrefab } from '@/fleet/academy/errands/militaryCollegeTaskItemsPrefab';
import { militaryCollegeTaskPrefab } from '@/fleet/academy/errands/militaryCollegeTaskPrefab';

/**
 * The row, its two faces and the list's width all take this size. The list's spacing of 122 is
 * written out by hand and leaves 10 between rows, so it has to change along with the height.
 */
const ROW = { width: 1020, height: 112 };
/**
 * Slightly larger than what it holds: the icon and the empty field are 88 and the chosen frame is
 * 94, so the frame shows around the icon.
 */
const CELL = 96;

/** A unit for a task, or the place for one. */
export const TaskUnit = (props: NodeProps): Piece => (
  <node width={CELL} height={CELL} {...props} is={militaryCollegeTaskItemsPrefab}>
    <Frame name="_add" look="field" width={88} height={88}>
      <Image path="kit/iconPlus" tint={color.accent} width={36} height={36} />
    </Frame>
    <ItemIcon size={88} />
    <Frame name="_chosen" look="select" tint={color.accent} width={94} height={94} active={false}>
      <Image path="kit/iconCheck" tint={color.good} width={36} height={36} />
    </Frame>
  </node>
);

/**
 * _lock and _bg cover the same area, so a row should show one of them at a time. Within _bg some
 * parts also share space: _done spans x 155 to 305 and the unit cell 132 to 228, while _time
 * reaches 405 and the collect button begins at 337. The component has to hide what does not belong
 * to the errand's stage. The reward list is 270 wide, which shows three icons at a spacing of 84
 * before it must scroll.
 */
const row = (
  <Frame name="militaryCollegeTaskItemPrefab" look="row" {...ROW} is={militaryCollegeTaskItemPrefab}>
    <node name="_lock" {...ROW}>
      <Image path="kit/iconLock" tint={color.soft} width={34} height={34} x={-180} />
      <Text name="_txt_lock" lan="" tint={color.soft} align="left" x={-150} width={420} />
    </node>
    <node name="_bg" {...ROW}>
      <node name="_quality" width={8} height={96} x={-500}>
        <Sprite />
      </node>
      <node name="_race" width={52} height={52} x={-456}>
        <Sprite />
      </node>
      <Text name="_taskName" lan="" bold align="left" x={-418} y={18} width={230} />
      <Text name="_needs" lan="" size={font.small} tint={color.soft} align="left" x={-418} y={-16} width={230} />
      <List
        name="_rewards"
        horizontal
        width={270}
        height={84}
        space={84}
        x={-36}
        cell={<ItemIcon name="itemIconPrefab" size={76} />}
      />
      <TaskUnit name="_unit" x={180} />
      <Text name="_time" size={font.head} bold x={330} y={12} width={150} />
      <Text name="_sent" lan="academy_sent" size={font.small} tint={color.accent} x={330} y={-22} width={150} />
      <Text name="_done" lan="academy_done" tint={color.good} x={230} width={150} />
      <TextButton name="_btn_receive" lan="academy_collect" kind="main" width={150} height={50} x={412} />
    </node>
  </Frame>
);

/**
 * Four rows with their gaps take 478 of the list's 490; further ones are reached by scrolling.
 */
export default (
  <Dialog title="academy_errands" width={1090} height={650} stays is={militaryCollegeTaskPrefab}>
    <IconButton name="_btnHelp" icon="iconHelp" width={44} height={44} x={-500} y={285} />
    <Text name="_txt_position" lan="" size={font.small} align="left" x={-505} y={230} width={330} />
    <Text name="_txt_efficiency" lan="" size={font.small} tint={color.gold} align="left" x={-150} y={230} width={330} />
    <TextButton name="_btnRefresh" lan="academy_refresh" size={font.small} width={170} height={46} x={424} y={232} />
    <List name="_scrollview" width={ROW.width} height={490} space={122} y={-50} cell={row} />
  </Dialog>
);
