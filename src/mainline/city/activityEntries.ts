/*
 * Builds the table of city buttons that lead to groups of timed activities, and decides when such
 * a button is visible. An entry joins a node name with two functions, one that fetches its
 * activities and one that opens their screen. Both run only when called, so the table can be built
 * at import while the activities are looked up afresh. showActivityEntry gets a node and a list
 * fetched beforehand, and passes them on to showActivityReds only if the button is shown.
 */
import type { christmasEverydayGiftPrefab } from '@/activities/festival/panels/gifts/randomGift';
import type { Node } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper, type ActivityInfo, ActivityType, ActivityTag as Tag } from '@/timed/ActivityHelper';
import type { limitTimeActivities } from '@/timed/limitTimeActivities';
import { openContainer } from '@/timed/openActivity';
import { openScreen, openWanted } from '@/ui/screens/openScreen';

/** A button of the city behind which a group of activities lies. */
export interface ActivityEntry {
  /**
   * Unique within the table, unlike `name`: four entries share the caption newHero but have
   * different nodes.
   */
  node: string;
  /** Behind "city_" the key of the caption. */
  name: string;
  /** The id in `system_open`. */
  feature: number;
  /** Red dots that don't belong to a kind of activity. */
  reds?: readonly Red[];
  /**
   * An empty list is what hides the button in showActivityEntry.
   */
  list(): readonly ActivityInfo[];
  open(): void;
}

/**
 * One screen for two uses: openTagged narrows it to a tag through `init`, the entry "limited"
 * opens it without that call.
 */
const LIMITED = 'mainScene/prefabs/ActivityPrefab/limitTimeActivities/limitTimeActivities';

const DAILY_GIFT = 'mainScene/prefabs/ActivityPrefab/christmas/christmasEverydayGiftPrefab';

/** Those that have a container of their own. */
const CONTAINED = [Tag.limitTimeOpenServerActivity, Tag.wonderfulActivity, Tag.reinforcement];

/** The container of the limited activities can show any others. */
function openTagged(tag: Tag, title: string): void {
  // A container is found by its tag alone, so the title goes unused on this branch.
  if (CONTAINED.includes(tag)) openContainer(tag);
  else {
    // The screen is shared by several tags, so `init` has to tell it which one to list and under
    // which caption.
    openWanted(LIMITED, 'TopFullScreen', (node) =>
      node.getComponent<limitTimeActivities>('limitTimeActivities')!.init(tag, title),
    );
  }
}

/**
 * The caption key doubles as the title of the screen: 'sevenDays' opens the shared screen under
 * "city_sevenDays".
 */
const tagged = (node: string, name: string, tag: Tag, feature: number, reds?: readonly Red[]): ActivityEntry => ({
  node,
  name,
  feature,
  reds,
  list: () => ActivityHelper.getActivityListByTag(tag),
  open: () => openTagged(tag, `city_${name}`),
});

/**
 * Goes straight to the container, whether or not the tag stands in CONTAINED. The node follows
 * from the name, as in 'qixi' and "_btn_qixi"; dragonBoat and christmas pass theirs because it
 * differs from that pattern.
 */
const festival = (name: string, tag: Tag, node = `_btn_${name}`, feature = 10): ActivityEntry => ({
  node,
  name,
  feature,
  list: () => ActivityHelper.getActivityListByTag(tag),
  open: () => openContainer(tag),
});

/** In their order on the screen; a new one is a line here. */
export const activityEntries: readonly ActivityEntry[] = [
  {
    node: '_btn_xianshihuodong',
    name: 'limited',
    feature: 10,
    list: () => ActivityHelper.getLimitTimeActivityList(),
    open: () => openWanted(LIMITED, 'TopFullScreen'),
  },
  tagged('_btn_jincai', 'highlights', Tag.wonderfulActivity, 11),
  tagged('_btnLimitTimeOpenServer', 'opening', Tag.limitTimeOpenServerActivity, 1051),
  {
    node: '_btn_previewHero',
    name: 'previewHero',
    feature: 10,
    list: () => ActivityHelper.getActivitysInfoByType(ActivityType.sevenActivity, Tag.mainEntrance) as ActivityInfo[],
    open: () => openWanted('mainScene/prefabs/ActivityPrefab/previewHero/previewHeroPrefab', 'Canvas'),
  },
  tagged('_btn_sevenDays', 'sevenDays', Tag.sevenDayActivity, 10),
  tagged('_btn_newWelfare', 'newWelfare', Tag.newWelfare, 1202),
  tagged('_btn_newHero', 'newHero', Tag.newHero, 1203),
  tagged('_btn_newHero1', 'newHero', Tag.newHero1, 1203),
  tagged('_btn_newHero2', 'newHero', Tag.newHero2, 1203),
  tagged('_btn_newHero3', 'newHero', Tag.newHero3, 1203),
  tagged('_btn_reinforcement', 'points', Tag.reinforcement, 10, [Red.AccumulatedPointReward, Red.AccumulatedPointGift]),
  {
    node: '_btn_abounty',
    name: 'abounty',
    feature: 10,
    reds: [Red.AbountyTask, Red.AbountyGift],
    list: () => ActivityHelper.getActivitysInfoByType(ActivityType.abounty),
    open: () => openWanted('mainScene/prefabs/ActivityPrefab/Abounty/abountyPrefab', 'TopFullScreen'),
  },
  {
    node: '_btn_farSail',
    name: 'farSail',
    feature: 10,
    reds: [Red.SAIL],
    list: () => ActivityHelper.getActivitysInfoByType(ActivityType.farSail, Tag.mainEntrance) as ActivityInfo[],
    open: () => openWanted('mainScene/prefabs/ActivityPrefab/farSail/farSailPrefab', 'TopFullScreen'),
  },
  {
    node: '_btn_exchange',
    name: 'exchange',
    feature: 10,
    list: () => ActivityHelper.getActivitysInfoByType(ActivityType.allExchangeActivity),
    open: () => openWanted('mainScene/prefabs/ActivityPrefab/limitTimeExchange/limitTimeAllExchange', 'TopFullScreen'),
  },
  {
    node: '_btn_dailyGift',
    name: 'dailyGift',
    feature: 10,
    list: () => ActivityHelper.getActivitysInfoByType(ActivityType.christmasGift, Tag.mainEntrance),
    open: () => {
      // Looked up again at the press, since the list may have changed after the button was drawn.
      // If it is empty by now, the screen opens with undefined for the id.
      const [present] = ActivityHelper.getActivitysInfoByType(ActivityType.christmasGift, Tag.mainEntrance);
      openScreen<christmasEverydayGiftPrefab>(DAILY_GIFT, 'Canvas', present?.activityId);
    },
  },
  festival('newYears', Tag.newyears),
  festival('springFestival', Tag.springFestival),
  festival('lantern', Tag.lanternFestival),
  festival('springOuting', Tag.springOuting),
  festival('labourDay', Tag.labourDay),
  festival('dragonBoat', Tag.dragonBoatFestival, '_btn_dragonBoatFestival', 188),
  festival('summer', Tag.summerFestival),
  festival('qixi', Tag.qixi),
  festival('midAutumn', Tag.antumn_mid),
  festival('nationalDay', Tag.nationalDay),
  festival('halloween', Tag.halloween),
  festival('blackFive', Tag.BlackFive),
  festival('christmas', Tag.christmas, '_btn_shengdan'),
  festival('anniversary', Tag.Anniversary),
];

/** Shows a button while the player can do something behind it, with the red dots of its activities. */
export function showActivityEntry(
  node: Node,
  activities: readonly ActivityInfo[],
  feature: number,
  reds?: readonly Red[],
): void {
  // Both must hold: an unlocked feature without activities stays hidden, and so do activities
  // behind a locked feature.
  node.active = activities.length > 0 && UnlockManager.getInstance().isUnlockByCfgId(feature);
  // A hidden button keeps its former reminder, which is set anew when this function next shows it.
  if (node.active) showActivityReds(node, activities, reds);
}

/**
 * Keeps two lists in step, so that `reds[i]` belongs to `ids[i]`. Activities 7 and 8 with the dots
 * A and B, and C among the others, give [A, B, C] and [7, 8].
 */
export function showActivityReds(node: Node, activities: readonly ActivityInfo[], others: readonly Red[] = []): void {
  const reds: Red[] = [];
  const ids: number[] = [];
  for (const { type, activityId } of activities) {
    const red = ActivityHelper.getReminderTypeByActivityType(type);
    // Skipped in both lists at once; leaving out the dot alone would pair every later dot with the
    // wrong id.
    if (red === null) continue;
    reds.push(red);
    ids.push(activityId);
  }
  // The others have no activity id, so they must stand behind the paired ones.
  node.$Reminder.refreshReminder([...reds, ...others], ids, true);
}
