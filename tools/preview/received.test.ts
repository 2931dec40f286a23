/*
 * Checks that rewards marked as received were really gained, for activities first and then for
 * screens with such marks. The player is made to reach and pay for things beforehand, so that
 * there is something to claim. The comparison between containers reads what the activity tests
 * have left in `found`, so it has to run after them.
 */
import { groupBy, uniq } from 'es-toolkit';
import { expect, test } from 'vitest';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { enterGame, screens } from './play';
import { hasMarks, type Received, reachAll, receivedIn, receivedOn } from './received';

await enterGame();
await reachAll();

const activities = ActivityHelper.activityList.map(({ type, activityId, dataList }) => ({
  activityId,
  kind: ActivityType[type],
  rules: `${type} ${JSON.stringify(dataList)}`,
}));
const found = new Map<number, Received>();

test.each(activities)('what $kind $activityId marks as received has come', async ({ activityId }) => {
  const received = await receivedIn(activityId);
  // Kept before the expectation, so that an activity that fails here is still compared below.
  if (received) found.set(activityId, received);
  expect(received?.hollow ?? {}).toEqual({});
});

test('activities with the same rules bring as much in all containers', () => {
  const tried = activities.flatMap(({ activityId, kind, rules }) => {
    const { look, marks } = found.get(activityId) ?? {};
    return look ? [{ alike: `${look} ${rules}`, marks, name: `${kind} ${activityId}: ${marks}` }] : [];
  });
  const unequal = Object.values(groupBy(tried, ({ alike }) => alike)).filter(
    (group) => uniq(group.map(({ marks }) => marks)).length > 1,
  );
  expect(unequal.flat().map(({ name }) => name)).toEqual([]);
});

const marking: string[] = [];
for (const path of screens()) if (await hasMarks(path)) marking.push(path);

test.each(marking)('what %s marks as received has come', async (path) => {
  expect((await receivedOn(path)).hollow).toEqual({});
});
