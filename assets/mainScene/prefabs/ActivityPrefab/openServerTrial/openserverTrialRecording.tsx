/*
 * Lays out the dialog of recorded trial fights. Each row shows a player's head and three texts,
 * then a nested horizontal list of units and a watch button. The dialog holds an empty-state text
 * as well as the list.
 */
import { CLAIM_ROW, color, Dialog, Frame, font, Head, ItemIcon, List, Text, TextButton } from '@kit';
import { openserverTrialRecording } from '@/activities/open_server/trial/openserverTrialRecording';
import { openserverTrialRecordingItem } from '@/activities/open_server/trial/openserverTrialRecordingItem';

const left = { align: 'left', x: -364, width: 210 } as const;

/**
 * The row is packed tightly: the texts end at x -154, the unit list runs from -145 to 285 and the
 * button starts at 332. With a spacing of 84, the 430 wide unit list shows five whole icons;
 * further ones need scrolling.
 */
const cell = (
  <Frame
    name="openserverTrialRecordingItem"
    look="row"
    width={CLAIM_ROW.width}
    height={CLAIM_ROW.height}
    is={openserverTrialRecordingItem}
  >
    <Head x={-416} scaleX={0.84} scaleY={0.84} />
    <Text name="_title" lan="" size={font.small} bold tint={color.accent} {...left} y={32} />
    <Text name="_name" size={font.body} bold {...left} y={2} />
    <Text name="_power" lan="" size={font.small} tint={color.soft} {...left} y={-30} />
    <List
      name="_units"
      horizontal
      width={430}
      height={84}
      x={70}
      space={84}
      cell={<ItemIcon name="itemIconPrefab" size={78} />}
    />
    <TextButton name="_btnVideo" lan="trial_watch" size={font.small} width={120} height={50} x={392} />
  </Frame>
);

export default (
  <Dialog title="trial_records" width={1010} height={600} is={openserverTrialRecording}>
    <Text name="_empty" lan="trial_noRecords" size={font.body} tint={color.soft} width={700} />
    <List name="_scrollview" width={CLAIM_ROW.width} height={490} space={CLAIM_ROW.space} y={-30} cell={cell} />
  </Dialog>
);
