/*
 * Adds to `ActivityHub` a background for the chosen kind of activity and sounds for opening and
 * leaving. Each override also calls the base class, which keeps the handling of tabs and panels.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityHub } from './ActivityHub';
import { ActivityTag, ActivityType as Type } from './activityTypes';
import './wonderfulActivitiesItem';

/**
 * A kind without an entry, such as `limitTimeBuildHero`, makes `loadPrefab` load no picture.
 */
const BACKGROUNDS: Partial<Record<Type, string>> = {
  [Type.monthSign]: 'img_monthsign_bg',
  [Type.pilotgift]: 'img_pilotgift_bg',
  [Type.pilotgift2]: 'img_pilotgift_bg',
  [Type.royalSupply]: 'img_royal_bg',
  [Type.dailySavings]: 'img_dailySavings_bg',
  [Type.dailyGift]: 'img_dailyGift_bg',
  [Type.upStarGift]: 'img_upStarGift_bg',
  [Type.openServerSign]: 'img_openServerSign_bg',
  [Type.spaceChallenge]: 'img_activity_bg',
  [Type.openWeekGift]: 'img_openWeekGift',
};

/** The lasting offers, each before a picture of its own. */
@component('jincaiActivities')
export class jincaiActivities extends ActivityHub {
  protected tag = ActivityTag.wonderfulActivity;

  start(): void {
    super.start();
    AudioMgr.getInstance().playSound('common_enter');
  }

  /**
   * The base class goes first, then the picture is looked up by kind alone: `pilotgift2` gives
   * `$bundleRes/public/bg/img_pilotgift_bg`, the same as `pilotgift`, whatever the id or style.
   */
  loadPrefab(type: Type, activityId: number, styleType?: number): void {
    super.loadPrefab(type, activityId, styleType);
    const picture = BACKGROUNDS[type];
    if (picture) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/bg/${picture}`, this.$ui._bg.$Sprite);
  }

  _onBtnHomeTouchEnd(): void {
    AudioMgr.getInstance().playSound('common_quit');
    super._onBtnHomeTouchEnd();
  }

  _onBtnCloseTouchEnd(): void {
    AudioMgr.getInstance().playSound('common_quit');
    super._onBtnCloseTouchEnd();
  }
}
