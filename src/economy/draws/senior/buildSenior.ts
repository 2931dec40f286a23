import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { buildHelper, Pool } from '@/economy/draws/buildHelper';
import type { BlessPart } from '@/economy/draws/buildRedHelper';
import { DrawPage } from '@/economy/draws/DrawPage';
import { drawBonuses } from '@/economy/draws/drawBonuses';
import { canPay, costOf, priceOf, showPrice } from '@/economy/draws/drawPrice';
import type { Draw } from '@/economy/draws/drawTypes';
import { autoDisassemble } from '@/economy/draws/reveal/autoDisassemble';
import { openReveal, specialUnits } from '@/economy/draws/reveal/drawing';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import type { buildSelectItemPrefab } from './buildSelectItemPrefab';
import { showRankBadge } from './rankBadge';
import { SelectMode } from './selection';

const LUCK = 'mainScene/prefabs/pvpDuelPalace/pvpDuelPalaceBuildPrefab';
const SELECTION = 'mainScene/prefabs/buildPrefab/buildSelectItemPrefab';
/** So many draws in the pool, and the player is told how the guarantee stands. */
const EXPERIENCED = 100;
const HUNDRED = 100;
const WISHES = 3;

/** The senior pool in the recruitment: draws by one, ten and a hundred, its guarantee, wishes and blessing. */
@component('buildSenior')
export class buildSenior extends DrawPage {
  protected get cost() {
    return costOf(Pool.senior);
  }

  onEnable(): void {
    super.onEnable();
    Invoke.Event.on(EventKeyEnum.BUILD_WISHLIST, this.refresh, this);
  }

  start(): void {
    const { _wishOne, _wishTen, _wish100, _btnBless } = this.$ui;
    _wishOne.$Reminder.refreshReminder(Red.BuildHighFree, '');
    _wishTen.$Reminder.refreshReminder(Red.BuildHigh10, '');
    _wish100.$Reminder.refreshReminder(Red.BuildHigh100, '');
    _btnBless.$Reminder.refreshReminder(Red.BuildHighBless, 'blessing' satisfies BlessPart);
    _wish100.awaitsRest = true;
    super.start();
  }

  refresh(): void {
    super.refresh();
    this.showFeatured();
    this.getAffdrop();
    this.showWishes();
    this.showBlessing();
    this.isShowLuckeyTip();
    showRankBadge(this.node, -260, 167);
  }

  protected writePrices(): void {
    super.writePrices();
    const { _100Money, _100Sp, _oneMoney, _oneSp, _labFree } = this.$ui;
    showPrice(priceOf(this.cost, HUNDRED), _100Money, _100Sp);
    _labFree.active = this.freeDraws > 0;
    _oneMoney.active = _oneSp.active = !_labFree.active;
    _labFree.$i18nLabel.init('draws_free', [this.freeDraws]);
  }

  private get freeDraws(): number {
    return buildHelper.getBuildHighFreeTotal() - buildHelper.getBuildHighFreeUse();
  }

  /** The unit that the player wishes for most, or the best of the pool. */
  private showFeatured(): void {
    const { Card, Config, Bag, Loader } = Invoke;
    const [wish] = buildHelper.getBuildDataById(Pool.senior)?.wishList ?? [];
    const group = Config.getRowAttr('summon', 'id', Pool.senior, 'summon_drop', true, true);
    const best = wish ?? specialUnits(group ? Bag.getRewardsByDropGroupId(group) : [])[0]?.id;
    if (best) {
      Loader.loadSpriteFrame(`$bundleRes/public/heroPicture/${Card.GetHeroResourceById(best)}`, this.$ui._hero.$Sprite);
    }
  }

  /** How far the guarantee is. */
  private getAffdrop(): void {
    const { count = 0, totalCount = 0 } = buildHelper.getBuildDataById(Pool.senior) ?? {};
    const { _informationBg, _progressNum, _drawcardNum, _progress } = this.$ui;
    const steps = Invoke.Config.getRowAttr('summon', 'id', Pool.senior, 'summon_affdrop', true, true);
    const needed = steps?.at(-2) ?? 0;
    _informationBg.active = totalCount >= EXPERIENCED && needed > 0;
    _progressNum.$Label.string = `${count}/${needed}`;
    _drawcardNum.$i18nLabel.init('4_wish42', [needed]);
    _progress.$ProgressBar.progress = needed ? Math.min(1, count / needed) : 0;
  }

  private showWishes(): void {
    const { wishList = [], hitWishList = [] } = buildHelper.getBuildDataById(Pool.senior) ?? {};
    for (let i = 0; i < WISHES; i++) {
      const id = wishList[i];
      const [icon, plus, hit] = ['_wishIcon', '_wishPlus', '_wishHit'].map((name) => this.$ui[name + (i + 1)]);
      icon.active = id !== undefined;
      plus.active = !icon.active;
      hit.active = id !== undefined && hitWishList.includes(id);
      if (id !== undefined) icon.$itemIconPrefab.setData({ id });
    }
  }

  private showBlessing(): void {
    const { blessingValue, blessingMax, leftTime } = buildHelper.buildBlessingInfo();
    this.$ui._labBless.$Label.string = leftTime ? `${Math.min(blessingValue, blessingMax)}/${blessingMax}` : '';
  }

  private isShowLuckeyTip(): void {
    const isLucky = Invoke.userData.getServerTime() < drawBonuses.getLuckyEnd();
    const widget = this.node.getChildByName('luck');
    if (widget) widget.active = isLucky;
    else if (isLucky) {
      Invoke.Loader.loadPrefabSingle(LUCK, this.node, 'luck', (node) => node.setPosition(385, -74.5));
    }
  }

  // ---- Draws

  _onWishOneTouchEnd(): void {
    this.draw(1, this.freeDraws > 0);
  }

  /** Places for a hundred units cost diamonds, too: nobody is asked for them who can't pay for the draws. */
  _onWish100TouchEnd(): void {
    if (canPay(priceOf(this.cost, HUNDRED))) this.draw(HUNDRED);
  }

  /** A hundred cards fit no row: the special units are shown, then everything in a list. */
  protected showDrawn(draw: Draw): void {
    if (draw.args.num !== HUNDRED) {
      super.showDrawn(draw);
      return;
    }
    const units = specialUnits(draw.rewards, draw.heroStarMap);
    const list = () => {
      getItems.show({ getItemList: draw.rewards });
      autoDisassemble(draw.rewards);
    };
    if (units.length > 0) openReveal(units, null, list);
    else list();
  }

  // ---- Wishes and blessing

  _onItem1TouchEnd(): void {
    this.openWishes();
  }

  _onItem2TouchEnd(): void {
    this.openWishes();
  }

  _onItem3TouchEnd(): void {
    this.openWishes();
  }

  private openWishes(): void {
    const record = buildHelper.getBuildDataById(Pool.senior);
    if (!record) return;
    const missing =
      (Invoke.Config.getRowAttr('summonPlus', 'id', Pool.senior, 'summonplus_wishneed', true) ?? 0) -
      (record.totalCount ?? 0);
    if (missing > 0) TooltipText.i18nShow('summon_ui_text_2', [`${missing}`]);
    else openScreen<buildSelectItemPrefab>(SELECTION, 'Canvas', SelectMode.wish);
  }

  _onBtnBlessTouchEnd(): void {
    openScreen<buildSelectItemPrefab>(SELECTION, 'Canvas', SelectMode.blessing);
  }
}
