import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { openWanted } from '@/ui/screens/openScreen';
import { ActivityHelper } from './ActivityHelper';
import type { ActivityHub } from './ActivityHub';
import { type ActivityInfo, ActivityTag as Tag, ActivityType as Type } from './activityTypes';
import type { limitTimeActivities } from './limitTimeActivities';
import type { Shown } from './PanelTable';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.CHRISTMAS_OPEN_SHOP]: [type: Type];
  }
}

const at = (path: string): string => `mainScene/prefabs/ActivityPrefab/${path}`;
const LIMITED = at('limitTimeActivities/limitTimeActivities');

/** The containers that can be opened on one of their activities. */
const CONTAINERS: Partial<Record<Tag, string>> = {
  [Tag.limitTimeActivity]: LIMITED,
  [Tag.newHero1]: LIMITED,
  [Tag.newHero2]: LIMITED,
  [Tag.newHero3]: LIMITED,
  [Tag.welfare]: at('wonderfulActivities/wonderfulActivities'),
  [Tag.wonderfulActivity]: at('jincaiActivities/jincaiActivities'),
  [Tag.limitTimeOpenServerActivity]: at('limitTimeOpenServerActivities/limitTimeOpenServerActivities'),
  [Tag.reinforcement]: at('reinforcement/reinforcementPrefab'),
  [Tag.springFestival]: at('springFestival/springFestivalPrefab'),
  [Tag.springOuting]: at('springOuting/springOutingActivities'),
  [Tag.labourDay]: at('labourDay/labourDayPrefab'),
  [Tag.summerFestival]: at('summer/summerFestivalPrefab'),
  [Tag.halloween]: at('Halloween/HalloweenPrefab'),
  [Tag.BlackFive]: at('BlackFive/BlackFivePrefab'),
  [Tag.Anniversary]: at('aniversary/anniversaryPrefab'),
  [Tag.antumn_mid]: at('antumn_mid/mid-autnmnPrefab'),
  [Tag.christmas]: at('christmas/christmasPrefab'),
  [Tag.dragonBoatFestival]: at('dragonBoatFestival/dragonBoatFestivalPrefab'),
  [Tag.lanternFestival]: at('lanternFestival/lanternFestivalPrefab'),
  [Tag.nationalDay]: at('NationalDay/NationalDayPrefab'),
  [Tag.newyears]: at('newYears/newYearsPrefab'),
  [Tag.qixi]: at('qixi/qixiPrefab'),
};

/** The titles under which one of them shows several tags. */
const TITLES: Partial<Record<Tag, string>> = {
  [Tag.limitTimeActivity]: 'activity_limitTimeActivities',
  [Tag.newHero1]: 'activity_85',
  [Tag.newHero2]: 'activity_85',
  [Tag.newHero3]: 'activity_85',
};
const CHRISTMAS_SHOPS = [Type.bingo, Type.capsuleToys];

/** Opens the container of a tag on its first tab. */
export function openContainer(tag: Tag): void {
  openWanted(CONTAINERS[tag]!, 'TopFullScreen');
}

/** Whoever comes for what a draw takes finds the shop open that sells it. */
export function openSeller(activityId: number): boolean {
  const { tag, type } = ActivityHelper.getActivityInfoById(activityId) ?? {};
  const hasShop = tag === Tag.christmas && CHRISTMAS_SHOPS.includes(type!);
  return openUIByActivityId(activityId, undefined, () => {
    if (hasShop) Invoke.Event.emit(EventKeyEnum.CHRISTMAS_OPEN_SHOP, type!);
  });
}

/** Says whether the activity has a place where it could be shown; if it has none, or was opened there, calls back. */
export function openUIByActivityId(activityId: number, callback?: () => void, shown?: Shown): boolean {
  const activity = ActivityHelper.getActivityInfoById(activityId);
  const path = ActivityHelper.isValidTimeByActivityInfo(activity) && CONTAINERS[activity!.tag];
  if (!path) {
    callback?.();
    return false;
  }
  const open = Invoke.Loader.findPrefabNode(path);
  // One that other screens cover can't be seen: it makes way for a new one.
  if (!open?.opacity) {
    openWanted(path, 'TopFullScreen', (node) => {
      choose(node, path, activity!, shown);
      callback?.();
    });
  } else {
    // Beneath a dialog the player wouldn't see it.
    for (const dialog of Invoke.Loader.withDialogs(open).slice(1)) dialog.destroy();
    choose(open, path, activity!, shown);
  }
  return true;
}

function choose(node: Node, path: string, { tag, type, activityId }: ActivityInfo, shown?: Shown): void {
  const hub = node.getComponent<ActivityHub>(path.slice(path.lastIndexOf('/') + 1))!;
  const title = TITLES[tag];
  if (title) (hub as limitTimeActivities).init(tag, title);
  hub.setData(type, activityId, shown);
}
