/*
 * Lays out the expedition's task list, with the start button in the bar. Width and step come from
 * the kit's TASK_ITEM, so the list follows the size of the shared task row.
 */
import { font, HomeButton, List, Screen, TASK_ITEM, TaskItem, TaskLock, TextButton } from '@kit';
import { knightExpTask, knightExpTaskItem } from '@/modes/challenge/knight/knightExpTask';
import { Reminder } from '@/player/Reminder';

/**
 * Adds a lock and a donate button to the shared row; the Reminder sits on the button itself.
 */
const Step = (
  <TaskItem name="knightExpTaskItem" is={knightExpTaskItem}>
    <TaskLock />
    <TextButton
      name="_btnDonate"
      lan="knight_donate"
      kind="main"
      size={font.small}
      width={130}
      height={48}
      x={370}
      is={Reminder}
    />
  </TaskItem>
);

const bar = (
  <>
    <TextButton name="_btnEnter" lan="knight_start" kind="main" width={220} height={52} x={440} y={-36} />
    <HomeButton />
  </>
);

export default (
  <Screen title="knight_tasks" background="public/img/bg/deck" bar={bar} is={knightExpTask}>
    <List name="_scrollview" width={TASK_ITEM.width} height={604} y={-26} space={TASK_ITEM.space} cell={Step} />
  </Screen>
);
