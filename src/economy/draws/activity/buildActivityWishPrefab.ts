/*
 * Draws the page of an activity pool whose subject is the unit that the player wished for. The
 * wish is read from `buildWishHelper` by activity id each time and no copy is kept here, so
 * subject, hint and draw check follow the same source. Free and paid draws that go through `draw`
 * need a wish first; the choice itself is made on another screen.
 */
import { Invoke } from '@/core/services';
import { DrawKind } from '@/economy/draws/drawTypes';
import { buildWishHelper } from '@/economy/draws/wish/buildWishHelper';
import { showDrawsLeft, showWished } from '@/economy/draws/wish/wished';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { showRankBadge } from '../senior/rankBadge';
import type { buildWishSelect } from '../wish/buildWishSelect';
import { ActivityPoolPanel } from './ActivityPoolPanel';

/** A pool among the activities in which the player wishes for a unit. */
@component('buildActivityWishPrefab')
export class buildActivityWishPrefab extends ActivityPoolPanel {
  protected readonly kind = DrawKind.activity;
  protected readonly reds = [Red.buildWish10, Red.buildWishGift, Red.buildWish] as const;

  protected isFree(): boolean {
    // Either source is enough: a free draw of the wish pool, or the daily one that the base class
    // knows.
    return buildWishHelper.isFree(this.activityId) || this.isDailyFree();
  }

  protected get subject(): string {
    return Invoke.Card.GetNameById(buildWishHelper.getWishHeroId(this.activityId) ?? 0);
  }

  protected showSubject(): void {
    const { _nodeSelect1, _selectLayer, _changLb, _hero, _labName, _img_race, _img_rarity } = this.$ui;
    const id = buildWishHelper.getWishHeroId(this.activityId);
    _nodeSelect1.active = _selectLayer.active = id !== null;
    _changLb.$i18nLabel.init(id === null ? '5_buildWish3' : 'activity_70');
    // Name, race, rarity and draws left all need a unit, so without a wish only the prompt is set.
    if (id === null) return;
    const { Card, Loader } = Invoke;
    _labName.$i18nLabel.init(Card.GetNameById(id));
    Loader.loadSpriteFrame(`$bundleRes/public/preload/race/${Card.GetRaceById(id)}`, _img_race.$Sprite);
    const grade = `$bundleRes/public/preload/card/img_grade_${Card.GetRarityById(id)}`;
    Loader.loadSpriteFrame(grade, _img_rarity.$Sprite);
    showWished(_hero, this.activityId);
    showDrawsLeft(this.$ui, this.activityId);
    // Lower than on other pages: the title takes more room here.
    showRankBadge(this.node, -260, 120);
  }

  protected draw(num: number, isFree = false): void {
    // Index 0 is a valid wish, so only a negative one stops the draw; the player then gets a hint
    // and `super.draw` is not reached.
    if (buildWishHelper.getWishIndex(this.activityId) < 0) TooltipText.i18nShow('5_buildWish6');
    else super.draw(num, isFree);
  }

  _onBtnSetHeroTouchEnd(): void {
    openScreen<buildWishSelect>('mainScene/prefabs/buildPrefab/buildWishSelect', 'Canvas', this.activityId);
  }
}
