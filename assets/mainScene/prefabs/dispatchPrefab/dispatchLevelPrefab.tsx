/*
 * Lays out a dialog with the current level, a list of tasks with their progress, and a button to
 * level up. The text for the highest level starts hidden and lies over the middle of the list.
 */
import { Bar, color, Dialog, Frame, font, List, Text, TextButton } from '@kit';
import { dispatchLevelItem } from '@/economy/dispatch/dispatchLevelItem';
import { dispatchLevelPrefab } from '@/economy/dispatch/dispatchLevelPrefab';

/**
 * Both texts start or end at 284 from the centre, which is half of the bar's 568, so they line up
 * with its ends. Rows of 78 at a step of 86 leave a gap of 8.
 */
const Task = () => (
  <Frame look="row" name="dispatchLevelItem" width={600} height={78} is={dispatchLevelItem}>
    <Text name="_labDesc" lan="" size={font.small} align="left" x={-284} y={16} width={440} />
    <Text name="_labProgress" size={font.small} bold align="right" x={284} y={16} width={120} />
    <Bar name="_progressBar" width={568} height={10} y={-18} />
  </Frame>
);

export default (
  <Dialog title="dispatch_tasks" width={680} height={500} is={dispatchLevelPrefab}>
    <Text name="_labLevel" lan="" bold tint={color.gold} y={162} />
    <List name="_scrollview" width={610} height={262} space={86} y={10} cell={<Task />} />
    <Text name="_labMax" lan="dispatch_levelMax" tint={color.soft} active={false} />
    <TextButton name="_btnUp" lan="dispatch_levelUp" kind="main" width={240} y={-190} />
  </Dialog>
);
