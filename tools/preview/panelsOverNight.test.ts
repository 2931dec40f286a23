import { expect, test, vi } from 'vitest';
import { TimeTool } from '@/core/TimeTool';
import { engine, Node } from '@/engine';
import { ActivityHelper, type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { PanelTable } from '@/timed/PanelTable';
import { close, comeIn, enterGame, run, textsOn } from './play';

/** What differs for other reasons than the day. */
const ANYWAY = [
  // Stays on the day that was chosen.
  ActivityType.ActivitySeven,
  // Its ranking comes with the first wish, and stays.
  ActivityType.wishBuild,
];
const COUNTDOWN = /\d(:|秒|分)/;
const [MINUTE, DAY] = [60_000, 86_400_000];
/** With the night after so many days most events begin again. */
const DAYS = 11;

const added = vi.spyOn(PanelTable.prototype, 'addActivityPanel');

/** The table from which the container of an activity takes its panels. */
async function tableOf({ activityId }: ActivityInfo): Promise<PanelTable | undefined> {
  added.mockClear();
  ActivityHelper.openUIByActivityId(activityId);
  await run(1, 4);
  await close();
  return added.mock.contexts[0] as PanelTable | undefined;
}

test('panels that stay open overnight show what new ones do', async () => {
  await enterGame();
  const reset = TimeTool.getNextDayServerRefreshTime() + DAYS * DAY;
  vi.setSystemTime(reset - 2 * MINUTE);
  await comeIn();
  const activities = ActivityHelper.activityList.filter(({ type }) => !ANYWAY.includes(type));
  const tables = new Map<number, PanelTable | undefined>();
  for (const activity of activities) {
    if (!tables.has(activity.tag)) tables.set(activity.tag, await tableOf(activity));
  }
  const openAll = (): Map<string, Node> =>
    new Map(
      activities.flatMap(({ activityId, type, tag, styleType }) => {
        const table = tables.get(tag);
        if (!table) return [];
        const room = new Node();
        engine.scene.getChildByName('Canvas')!.addChild(room);
        table.addActivityPanel(room, type, activityId, styleType);
        return [[`${ActivityType[type]} ${activityId}`, room]];
      }),
    );
  const shown = (panels: Map<string, Node>) =>
    Object.fromEntries(
      [...panels].map(([name, room]) => [name, textsOn(room).filter((text) => !COUNTDOWN.test(text))]),
    );

  const stayed = openAll();
  while (Date.now() < reset + MINUTE) await run(5);
  const fresh = openAll();
  await run(5, 20);
  expect(stayed.size).toBeGreaterThan(100);
  expect(shown(stayed)).toEqual(shown(fresh));
}, 900_000);
