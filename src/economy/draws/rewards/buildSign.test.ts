import { useDemo } from '@demo/testing';
import { beforeAll, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { buildSign } from './buildSign';

const PANEL = 'mainScene/prefabs/ActivityPrefab/buildPrefab/buildSign';

await useDemo();
beforeAll(() => login());

test('all days on which the player came and took nothing can be claimed', async () => {
  await stage(PANEL);
  Object.assign(Invoke.userData.getUserInfo(), { kDrawDay: 1, loginDayCount: 3 });
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.buildSign)!;
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(buildSign)!.setActivityId(activityId));
  run(0.1);
  const list = panel.findDescendant('_scrollview')!.$ScrollViewE;
  const marks = [0, 1, 2, 3].map((day) =>
    ['_gou', '_imgEnable', '_btnLock'].find((name) => list.getNodeItemByIndex(day)!.findDescendant(name)!.active),
  );
  expect(marks).toEqual(['_gou', '_imgEnable', '_imgEnable', '_btnLock']);
});
