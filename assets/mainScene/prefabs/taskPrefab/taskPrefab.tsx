/*
 * Builds the task screen: a column of tabs on the left, a large framed area on the right and the
 * player's gold and diamonds in the top bar. The tabs come from `TASK_TABS`, while `_page` and
 * `_chests` are empty nodes that hold places for content added at run time.
 */
import { color, Frame, font, HomeButton, Image, ItemNum, Screen, Tab, Text } from '@kit';
import { type Piece, ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { Unlock } from '@/player/Unlock';
import { TASK_TABS, TaskKind } from '@/tasks/taskKinds';
import { taskPrefab } from '@/tasks/taskPrefab';

/**
 * Typed as a full record, so a new `TaskKind` without a heading fails to compile.
 */
const NAMES: Record<TaskKind, string> = {
  [TaskKind.daily]: 'taskPrefab_daily',
  [TaskKind.weekly]: 'taskPrefab_weekly',
  [TaskKind.achievement]: 'taskPrefab_achievement',
  [TaskKind.pass]: 'pass_name_3',
};

const bar: Piece = (
  <>
    <ItemNum name="_itemNumGold" x={300} y={-36} />
    <ItemNum name="_itemNumDiamond" x={470} y={-36} />
    <HomeButton />
  </>
);

/**
 * Each tab is named after its kind, which ties the node to the entry it came from. Tabs are 62
 * high and step down by 70: the first is at 256, the second at 186, with 8 between them.
 * `_activity` starts inactive.
 */
export default (
  <Screen title="taskPrefab_title" bar={bar} is={taskPrefab}>
    <Frame look="row" width={184} height={606} x={-541} y={-30} />
    <node name="_tabs" width={184} height={606} x={-540} y={-30}>
      <ToggleGroup />
      {[...TASK_TABS].map(([kind, { cfgId }], i) => (
        <Tab
          name={`${kind}`}
          lan={NAMES[kind]}
          side
          size={font.head}
          width={170}
          height={62}
          y={256 - i * 70}
          is={Reminder}
        >
          <Unlock cfgId={cfgId} />
        </Tab>
      ))}
    </node>
    <Text name="_labTotal" lan="" size={font.small} tint={color.soft} x={-541} y={-306} width={170} />
    <Frame width={1064} height={606} x={92} y={-30} />
    <node name="_page" width={1064} height={606} x={92} y={-30} />
    <node name="_chests" width={10} height={10} x={556} y={230} />
    <Image name="_activity" path="kit/iconStar" tint={color.gold} width={44} height={44} active={false} />
  </Screen>
);
