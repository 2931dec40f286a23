/*
 * Fills a popup from the activity that previewHelper finds: the unit's name and picture, the time
 * left and a cell for each day. start does this once, and place sets up every cell when its prefab
 * has loaded. Later changes reach the cells through whenOutdated, which has them redraw themselves
 * without being built again.
 */
import type { SignDay } from '@/activities/general/sevenActivity/sevenActivityHelper';
import { sevenActivityItem } from '@/activities/general/sevenActivity/sevenActivityItem';
import { i18nSprite } from '@/core/i18nSprite';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { whenOutdated } from '@/net/missed';
import { AlertBase } from '@/ui/screens/AlertBase';
import { countdown } from '@/ui/widgets/countdown';
import { previewHelper } from './previewHelper';

const PICTURES = 'mainScene/img/activity/previewHero/';
const TITLES = 'avtivity/previewHero/';
const CELL = 'mainScene/prefabs/ActivityPrefab/sevenActivity/sevenActivityItem';
const TIME_LEFT = ['7_activity136', '7_activity137', '7_activity138'] as const;
/** The unit that also leads a ranking. */
const LEADER = 245102;
const WEEK = 7;
/**
 * The room that each day short of seven leaves, about 71.4.
 */
const MISSING = 500 / WEEK;

/** Presents a unit, with the days of the sign-in that brings it. */
@component('previewHeroPrefab')
export class previewHeroPrefab extends AlertBase {
  start(): void {
    const activity = previewHelper.getActivity();
    if (!activity) {
      this.node.destroy();
      return;
    }
    this.onStart();
    const { _picture, _title, _rank, _name, _time, _days } = this.$ui;
    const { dataList, endTime, activityId } = activity;
    const unit = dataList.bossType ?? 0;
    _name.$i18nLabel.init(Invoke.Bag.GetNameById(unit));
    _rank.active = unit === LEADER;
    _title.active = !_rank.active;
    Invoke.Loader.loadSpriteFrame(PICTURES + unit, _picture.$Sprite);
    if (_title.active) _title.getComponent(i18nSprite)!.string = TITLES + unit;
    countdown(_time, Invoke.userData.getActivityTime(endTime), { keys: TIME_LEFT, over: '8_upStarGift_15' });
    for (const [k, day] of dataList.sevenDay.entries()) {
      // The index goes along with the cell, so its place doesn't depend on which prefab arrives
      // first.
      Invoke.Loader.loadPrefab(CELL, _days, (cell) => this.place(cell, day, k, activityId, dataList.sevenDay.length));
    }
    whenOutdated(this, () => {
      for (const cell of _days.children) cell.getComponent(sevenActivityItem)?.updateUI();
    });
  }

  /** They come in one after the other, in a line that goes up and down. */
  private place(cell: Node, day: SignDay, k: number, activityId: number, count: number): void {
    const { width, height } = cell;
    // With 5 days and cells 100 wide, the second cell (k = 1) stands at 142.9 + 105 + 50, about
    // 298. Even ones sit a tenth of their height above the line, odd ones as far below.
    const x = MISSING * (WEEK - count) + k * width * 1.05 + width / 2;
    cell.setPosition(x, (k % 2 ? -0.1 : 0.1) * height);
    cell.setScale(0, 0, 1);
    cell.getComponent(sevenActivityItem)!.setData(day, k, [], activityId);
    tween(cell)
      .delay(0.06 * k)
      .to(0.2, { scale: 1 }, 'cubicIn')
      .start();
  }
}
