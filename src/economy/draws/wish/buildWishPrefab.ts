import { getItems } from '@/bag/getItems';
import { isUnitType } from '@/bag/itemKinds';
import { Invoke } from '@/core/services';
import { ActivityPoolPage } from '@/economy/draws/activity/ActivityPoolPage';
import { type Draw, DrawKind, type SummonRow } from '@/economy/draws/drawTypes';
import { openAtlas } from '@/economy/draws/limited/featuredUnit';
import { showDrawn, typeOf } from '@/economy/draws/reveal/drawing';
import { component } from '@/engine';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { buildWishHelper } from './buildWishHelper';
import type { buildWishSelect } from './buildWishSelect';
import { showDrawsLeft, showWished } from './wished';

const CHOICE = 'mainScene/prefabs/buildPrefab/buildWishSelect';

/** The page of a pool in which the player wishes for a unit, which then is certain after some draws. */
@component('buildWishPrefab')
export class buildWishPrefab extends ActivityPoolPage {
  protected readonly kind = DrawKind.activity;

  private get isUltimate(): boolean {
    return ActivityHelper.getActivityInfoById(this.activityId)?.type === ActivityType.guangWishBuild;
  }

  protected get ground(): number {
    return this.isUltimate ? 7 : 6;
  }

  protected isFree(): boolean {
    return buildWishHelper.isFree(this.activityId);
  }

  protected showPool(pool: SummonRow): void {
    const { _openTIme, _friendBg } = this.$ui;
    this.showOpenTime(_openTIme);
    const ground = `mainScene/img/buildPrefab/limitBg${this.isUltimate ? 'Guang' : ''}`;
    Invoke.Loader.loadSpriteFrame(ground, _friendBg.$Sprite);
    this.showWish();
    this.showTimesRewards(pool);
  }

  private showWish(): void {
    const { _nodeSelect0, _nodeSelect1, _hero_name1, _hero_name2, _hero } = this.$ui;
    const id = buildWishHelper.getWishHeroId(this.activityId);
    _nodeSelect0.active = id === null;
    _nodeSelect1.active = id !== null;
    if (id === null) return;
    this.showRanking();
    for (const label of [_hero_name1, _hero_name2]) label.$i18nLabel.init(Invoke.Card.GetNameById(id));
    showWished(_hero, this.activityId);
    showDrawsLeft(this.$ui, this.activityId);
  }

  protected draw(num: number, isFree = false): void {
    if (buildWishHelper.getWishIndex(this.activityId) < 0) TooltipText.i18nShow('5_buildWish6');
    else super.draw(num, isFree);
  }

  /** What isn't a card is shown as rewards; these draws go without the animation. */
  protected showDrawn(draw: Draw): void {
    const { rewards, extra = [] } = draw;
    if (rewards.every(({ id }) => isUnitType(typeOf(id)))) showDrawn(draw);
    else getItems.show({ getItemList: [...rewards, ...extra] });
  }

  // ---- Buttons

  _onWishFreeTouchEnd(): void {
    this.draw(1, true);
  }

  _onSeeTouchEnd(): void {
    const strText = 'summon_help_7_desc';
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true });
  }

  _onBtnSeeHeroTouchEnd(): void {
    openAtlas(buildWishHelper.getWishHeroId(this.activityId));
  }

  _onBtnSetHeroTouchEnd(): void {
    if (this.activityId) openScreen<buildWishSelect>(CHOICE, 'Canvas', this.activityId);
  }

  _onBtnAddTouchEnd(): void {
    this._onBtnSetHeroTouchEnd();
  }
}
