import { Invoke } from '@/core/services';
import { isRelicsOpen } from '@/fleet/relic/remainsHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { buildEnmu } from './buildHelper';
import type { BlessPart } from './buildRedHelper';
import { isElementsOpen } from './elements/unlocks';
import { unitOnShow } from './limited/buildLimitHelper';

/** A tab of the recruitment. */
export interface DrawTabInfo {
  id: number;
  /** Larger ones come first. */
  sort: number;
  type: buildEnmu;
  /** Its picture. */
  tabBg0: string;
  /** Text keys. */
  name: string;
  desc: string;
  red?: readonly Red[];
  /** What its dots are counted for. */
  redParams?: unknown;
  cbClick(tab: DrawTabInfo): void;
  /** The activity behind it. */
  clickParam?: number;
}

const SENIOR = {
  sort: 400,
  type: buildEnmu.advanceBuild,
  tabBg0: 'senior_new',
  name: '13_build_22',
  desc: '13_build_13',
  red: [Red.BuildHigh10, Red.BuildHigh100, Red.BuildHighBless, Red.BuildHighFree],
};
const FRIEND = {
  sort: 100,
  type: buildEnmu.firendBuild,
  tabBg0: 'friend_new',
  name: '13_build_23',
  desc: '13_build_15',
  red: [Red.BuildFirendEnable10, Red.BuildHighBless, Red.BuildFirendFree],
  redParams: 'points' satisfies BlessPart,
};
const ATTRIBUTE = {
  sort: 300,
  type: buildEnmu.attributeBuild,
  tabBg0: 'attribute_new',
  name: '13_build_21',
  desc: '13_build_14',
  red: [Red.BuildAttribute],
};

const PILOTS = {
  sort: 200,
  type: buildEnmu.pilotBuild,
  tabBg0: 'pilot_new',
  name: 'draws_pilots',
  desc: 'draws_pilotsText',
  red: [Red.BuildPilotNormal, Red.BuildPilotTenNormal, Red.BuildPilotAdvance, Red.BuildPilotTenAdvance],
};

const isUnlocked = (id: number): boolean => UnlockManager.getInstance().isUnlockByCfgId(id);

const ultimateWishes = () =>
  ActivityHelper.getGuanganWishBuildActivitys()
    .filter(({ dataList: { sum } }) => {
      const feature = sum && Invoke.Config.getRowAttr('summon', 'id', sum, 'system_open', true, true);
      return Boolean(feature) && isUnlocked(Number(feature));
    })
    .map(({ activityId, name }) => ({
      sort: 700,
      type: buildEnmu.guangWishBuild,
      tabBg0: 'guang_new',
      name,
      desc: '',
      red: [Red.GuangbuildWish],
      clickParam: activityId,
    }));

/** The pools that favour a unit for some days. */
const limitedPools = () =>
  ActivityHelper.getActivitysInfoByType(ActivityType.limitBuild)
    .filter(({ activityId }) => unitOnShow(activityId) !== null)
    .map(({ activityId, name }) => ({
      sort: 350,
      type: buildEnmu.limitBuild,
      tabBg0: 'limit_new',
      name,
      desc: '',
      // Its packs are sold on the activity's own panel.
      red: [Red.buildLimit10, Red.buildLimitCount, Red.buildLimitFree],
      clickParam: activityId,
    }));

/** What the player can draw from just now, in the order of the tabs. */
export function getDrawTabs(cbClick: DrawTabInfo['cbClick']): DrawTabInfo[] {
  const tabs = [
    ...ultimateWishes(),
    ...limitedPools(),
    SENIOR,
    FRIEND,
    ...(isElementsOpen() ? [ATTRIBUTE] : []),
    ...(isRelicsOpen() ? [PILOTS] : []),
  ];
  return tabs.map((tab, i) => ({ ...tab, id: i + 1, cbClick })).sort((a, b) => b.sort - a.sort);
}
