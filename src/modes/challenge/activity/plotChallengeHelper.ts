import { ActivityType } from '@/activities/framework/ActivityHelper';
import { activityPanel } from '@/activities/framework/ActivityUIManager';

const PANEL = 'mainScene/prefabs/ActivityPrefab/plotChallenge/plotChallenge';
const TABS = 'mainScene/img/activitiesTab/plotChallenge';

/** The styles of a story differ in the pictures of their tabs. */
for (let styleType = 1; styleType <= 7; styleType++) {
  const picture = styleType === 1 ? TABS : `${TABS}${styleType - 1}`;
  activityPanel(ActivityType.plotChallenge, PANEL, {
    styleType,
    imgTab0Path: `${picture}_0`,
    imgTab1Path: `${picture}_1`,
    i18nTab: '1_activityTab_plotchallenge',
  });
}
