/*
 * Sorts the tabs of one container by a fixed order of kinds, and takes a tab's choice through a
 * `ChooseTab` callback, which selects the activity and then refreshes the list.
 */
import { component } from '@/engine';
import { ActivityHelper } from './ActivityHelper';
import { ActivityHub } from './ActivityHub';
import { type ActivityInfo, ActivityTag, ActivityType as Type } from './activityTypes';
import './limitTimeOpenServerActivitiesItem';

/** The first tabs; all others follow in their own order. */
const ORDER = [
  Type.tenDaySign,
  Type.boosChallenge,
  Type.openServerTrunTable,
  Type.limitTimeGift,
  Type.openServerRecharge,
  Type.activityUpStarGift,
  Type.openWeekGift,
  Type.openServerSign,
  Type.openServerLvUp,
  Type.limitTimeRecharge,
];
/**
 * Listed kinds rank 0 to 9 and all others 10; a bare `indexOf` would give those -1 and put them
 * first. The sort is stable, so equal ranks keep their order.
 */
const rankOf = ({ type }: ActivityInfo): number => (ORDER.includes(type) ? ORDER.indexOf(type) : ORDER.length);

/** What a new server offers in its first days. */
@component('limitTimeOpenServerActivities')
export class limitTimeOpenServerActivities extends ActivityHub {
  protected tag = ActivityTag.limitTimeOpenServerActivity;
  /**
   * An arrow field keeps `this` when a tab calls it as a plain function; once the node is
   * destroyed, a late call does nothing.
   */
  protected readonly tabInfo = (type: Type, activityId: number, styleType?: number): void => {
    if (!this.node.isValid) return;
    this.onEventSelectTab(type, activityId, styleType);
    this.$ui._scrollview.$ScrollViewE.refresh();
  };

  protected getList(): readonly ActivityInfo[] {
    return ActivityHelper.getActivityListByTag(this.tag).sort((a, b) => rankOf(a) - rankOf(b));
  }
}
