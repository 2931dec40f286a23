import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { activityEntries } from '@/mainline/city/activityEntries';
import { login } from '@/testing/login';
import { opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityTag as Tag } from '@/timed/ActivityHelper';
import { ActivityHub } from '@/timed/ActivityHub';
import type { ActivityTabEntry } from '@/timed/ActivityTab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';

await useDemo();
beforeAll(() => login());

test.each([
  ['newYears', Tag.newyears, 'newYears/newYearsPrefab'],
  ['springFestival', Tag.springFestival, 'springFestival/springFestivalPrefab'],
  ['lantern', Tag.lanternFestival, 'lanternFestival/lanternFestivalPrefab'],
  ['springOuting', Tag.springOuting, 'springOuting/springOutingActivities'],
  ['labourDay', Tag.labourDay, 'labourDay/labourDayPrefab'],
  ['dragonBoat', Tag.dragonBoatFestival, 'dragonBoatFestival/dragonBoatFestivalPrefab'],
  ['summer', Tag.summerFestival, 'summer/summerFestivalPrefab'],
  ['qixi', Tag.qixi, 'qixi/qixiPrefab'],
  ['nationalDay', Tag.nationalDay, 'NationalDay/NationalDayPrefab'],
  ['halloween', Tag.halloween, 'Halloween/HalloweenPrefab'],
  ['blackFive', Tag.BlackFive, 'BlackFive/BlackFivePrefab'],
  ['christmas', Tag.christmas, 'christmas/christmasPrefab'],
  ['anniversary', Tag.Anniversary, 'aniversary/anniversaryPrefab'],
])('the city leads to the festival "%s", where all its activities have a panel', async (name, tag, path) => {
  await stage(FOLDER + path);
  activityEntries.find((entry) => entry.name === name)!.open();
  const hub = (await opened(FOLDER + path)).getComponent(ActivityHub)!;
  const [firstTab] = hub.$ui._scrollview.$ScrollViewE.getScrollviewDatas<ActivityTabEntry>();
  expect(hub.curActivityId).toBe(firstTab.activityId);
  const activities = ActivityHelper.getActivityListByTag(tag);
  expect(activities.length).toBeGreaterThan(1);
  for (const { type, activityId } of activities) {
    hub.setData(type, activityId);
    const shown = () => hub.$ui._NodeA.children.find(({ active, children }) => active && children.length > 0);
    const panel = await vi.waitUntil(shown);
    expect(panel.name).toBe(`activity_${type}_${activityId}`);
    expect(panel.children[0].components).toContainEqual(expect.objectContaining({ activityId }));
    run(0.3);
  }
});
