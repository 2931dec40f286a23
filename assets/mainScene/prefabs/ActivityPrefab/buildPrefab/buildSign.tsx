/*
 * Shows the build event's sign-in days as a grid of reward cells under the times signed.
 */
import { ActivityPage, Claimed, color, Frame, font, IconButton, Image, ItemIcon, List, Text } from '@kit';
import { buildSign } from '@/economy/draws/rewards/buildSign';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';

/**
 * Cell and gap set the grid: (176 + 12) * 5 = 940 wide, with rows 152 + 12 = 164 apart, so three
 * rows fit in the height of 496.
 */
const DAY = { width: 176, height: 152 };
const GAP = 12;
const COLUMNS = 5;

/**
 * _imgEnable is 4 larger than the cell and shows as a rim 2 wide around it. The dot is its child,
 * so it hides with it.
 */
const cell = (
  <Frame name="day" look="row" {...DAY} is={ScrollViewEItem}>
    <Frame name="_imgEnable" look="select" tint={color.accent} width={DAY.width + 4} height={DAY.height + 4}>
      <Image path="kit/dot" width={20} height={20} x={78} y={66} />
    </Frame>
    <Text name="_labDay" lan="" size={font.small} bold y={54} width={160} />
    <ItemIcon size={92} y={-14} />
    <Claimed name="_gou" scaleX={0.94} scaleY={0.94} y={-14} />
    <Image name="_btnLock" path="kit/iconLock" width={24} height={24} x={68} y={-56} />
  </Frame>
);

export default (
  <ActivityPage title="activity_buildSign" text="draws_signText" time="_labSignTimes" is={buildSign}>
    <List
      name="_scrollview"
      width={(DAY.width + GAP) * COLUMNS}
      height={496}
      space={DAY.height + GAP}
      columns={COLUMNS}
      cell={cell}
    />
    <IconButton name="_btnHelp" icon="iconHelp" width={40} height={40} x={310} y={316} />
  </ActivityPage>
);
