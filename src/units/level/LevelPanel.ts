import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum, eventOf } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/units/data/heroData';
import { levelOf } from '@/units/data/heroGrowth';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { GOLD } from '@/core/currency';
import { JumpManager } from '@/player/JumpManager';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { playOnce } from '@/ui/motion/playOnce';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { UIHelper } from '@/ui/UIHelper';
import { ENOUGH, SHORT } from '../costColors';
import type { ListedUnit } from '../hub/varkonItem';
import type { card_step_up } from '../results/card_step_up';
import type { card_tips } from '../results/card_tips';
import { hear, tellUnits, UNCHANGED, unitChanged, unitToShow } from '../unitNews';
import { levelCap, obstacleOf, wayOn } from './levelRules';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONUPDATEUPDATERESOURCE]: [
      what: 'updatePivotResource',
      counts: { varkonExp: number; gold: number },
    ];
    /** During a hold the level is still to come from the server. */
    [EventKeyEnum.VARKONHEROUPGRADEEFFECT]: [isAhead?: true];
  }
}

const POPUPS = 'mainScene/prefabs/CardDetails/cardProperty/';
const LEVEL_UP = 'game.heroHandler.heroUpLevel';
const UNIT_EXPERIENCE = 4;
const HOLDING = 1104;
/** The jump to the sync screen. */
const SYNC = 7;
/** A touch of this length is a hold; it then gains a level at each step. */
const [HOLD_SECONDS, STEP_SECONDS] = [0.5, 0.1];

/**
 * The base of panels that raise a unit's level: a tap for one level, a hold for as many as the materials and the unit's
 * cap allow. A hold counts by itself and asks the server once, for all of them.
 */
export abstract class LevelPanel extends Diza {
  /** The colour of prices that the player can pay. */
  protected readonly enough = ENOUGH;
  /** Whether it shows the way past the cap of the shared level; units in its slots are always led there. */
  protected readonly leadsToSync: boolean = true;
  /** While a hold lasts, its level, attributes and combat run ahead of the store. */
  selectHeroInfo: HeroRecord | null = null;
  /** The levels that a hold has gained. */
  private gained = 0;
  private isPressed = false;
  /** From the first level of a hold until the server has answered. */
  private isHolding = false;
  /** What a hold has left of each item. */
  private readonly left = new Map<number, number>();

  start(): void {
    Invoke.Event.on(eventOf.netResponse(LEVEL_UP), () => this.settle(), this);
    hear(EventKeyEnum.VARKONUPDATE, this, {
      updateHeroData: () => this.setData(UNCHANGED),
    });
    this.$ui._btn_upgrade.click_sound = this.$ui._btn_break.click_sound = '';
    this.updateUI();
  }

  setData(idAlias: string): void {
    const unit = unitToShow(idAlias, this.selectHeroInfo);
    // The counts of a hold are the player's latest until it ends.
    if (!unit) return;
    if (this.isPressed) {
      if (unit.idAlias !== this.selectHeroInfo?.idAlias) this.settlePress();
      else if (this.isHolding) return;
    }
    this.selectHeroInfo = unit;
    this.gained = 0;
    this.isHolding = false;
    this.updateUI();
  }

  /** Shows the unit. */
  abstract updateUI(): void;
  /** A hold has gained a level: shows what has grown. */
  protected abstract showGain(): void;

  setBlockInputNodeMask(isBlocked: boolean): void {
    this.$ui._node_mask.active = isBlocked;
  }

  // ---- What the next level takes

  protected get need(): readonly ItemAmount[] {
    return this.selectHeroInfo ? cardHelper.GetUpHeroLvNeed(levelOf(this.selectHeroInfo)).slice(0, 2) : [];
  }

  private ownedOf(id: number): number {
    return this.isHolding ? (this.left.get(id) ?? 0) : Invoke.Bag.getPropertyCount(id);
  }

  /** Shows the price of the next level and what the player can do for it. */
  protected updateUpLevTouch(): void {
    const unit = this.selectHeroInfo;
    if (unit && this.isStarted) followCounts(this.$ui._node_costs, () => this.showNeed(unit));
  }

  private showNeed(unit: ListedUnit): void {
    for (const [i, { id, num }] of this.need.entries()) {
      const icon = this.$ui[`_img_costItem${i}`];
      const label = this.$ui[`_txt_costItem${i}`];
      showItemPicture(icon.$Sprite, id, true);
      label.$Label.string = this.wordCost(this.ownedOf(id), num);
      label.$Label.color = this.ownedOf(id) >= num ? this.enough : SHORT;
    }
    this.updateLeveMaxHandle(unit);
    const counts = { varkonExp: this.ownedOf(UNIT_EXPERIENCE), gold: this.ownedOf(GOLD) };
    Invoke.Event.emit(EventKeyEnum.VARKONUPDATEUPDATERESOURCE, 'updatePivotResource', counts);
  }

  protected wordCost(_owned: number, need: number): string {
    return CoinTool.overLength(need);
  }

  private updateLeveMaxHandle(unit: ListedUnit): void {
    const { _btn_upgrade, _btn_break, _btn_upStar, _btn_gotoSync, _txt_levelMax, _node_costs } = this.$ui;
    const obstacle = obstacleOf(unit);
    const isSyncNext = obstacle === 'sync' && (unit.syncLevel > 0 || this.leadsToSync);
    _btn_upgrade.active = obstacle === null;
    _node_costs.active = obstacle === null && !unit.c_isTry;
    _btn_break.active = obstacle === 'step';
    _btn_upStar.active = obstacle === 'star';
    _btn_gotoSync.active = isSyncNext;
    _txt_levelMax.active = obstacle === 'top' || (obstacle === 'sync' && !isSyncNext);
    _txt_levelMax.$i18nLabel.init(obstacle === 'top' ? 'varkon_levelMax' : 'hero_levelStops');
  }

  protected refreshReminderHandler(): void {
    const { _btn_upgrade, _btn_break, _btn_upStar } = this.$ui;
    const of = { idAlias: this.selectHeroInfo?.idAlias, isAllHero: true };
    _btn_upgrade.$Reminder.refreshReminder(Red.MainHeroLevelUpByHeroIdAlias, of);
    _btn_break.$Reminder.refreshReminder(Red.MainHeroStepUpByHeroIdAlias, of);
    _btn_upStar.$Reminder.refreshReminder(Red.MainHeroStarUpByHeroIdAlias, of);
  }

  // ---- Pressing the button

  _onBtn_upgradeTouchStart(): void {
    if (!this.selectHeroInfo || this.isHolding) return;
    this.endPress();
    this.isPressed = true;
    this.scheduleOnce(this.hold, HOLD_SECONDS);
  }

  _onBtn_upgradeTouchEnd(): void {
    this.release();
  }

  _onBtn_upgradeTouchCancel(): void {
    this.release();
  }

  onDestroy(): void {
    this.endPress();
  }

  private readonly hold = (): void => {
    if (!UnlockManager.getInstance().isUnlockByCfgId(HOLDING)) {
      this.release();
      return;
    }
    for (const { id } of this.need) this.left.set(id, Invoke.Bag.getPropertyCount(id));
    this.left.set(UNIT_EXPERIENCE, Invoke.Bag.getPropertyCount(UNIT_EXPERIENCE));
    this.left.set(GOLD, Invoke.Bag.getPropertyCount(GOLD));
    this.isHolding = true;
    this.schedule(this.gainOne, STEP_SECONDS);
  };

  private readonly gainOne = (): void => {
    const unit = this.selectHeroInfo!;
    const { need } = this;
    const canPay = need.length > 0 && need.every(({ id, num }) => (this.left.get(id) ?? 0) >= num);
    if (canPay && levelOf(unit) < levelCap(unit)) {
      for (const { id, num } of need) this.left.set(id, this.left.get(id)! - num);
      unit.level++;
      this.gained++;
      unit.attr = Invoke.heroData.getHeroAllAttrAdded(unit);
      unit.combat = Invoke.heroData.getHeroAttrCombat(unit);
      this.playVarkonUpradeEffect();
      Invoke.Event.emit(EventKeyEnum.VARKONHEROUPGRADEEFFECT, true);
      this.showGain();
      this.updateUpLevTouch();
    } else this.release();
    if (obstacleOf(unit)) this.release();
  };

  private release(): void {
    if (!this.isPressed) return;
    this.endPress();
    this.updateLevUpHandle();
  }

  /** Another unit comes under the player's finger: the last one keeps what its hold has gained. */
  private settlePress(): void {
    if (this.isHolding) this.release();
    else this.endPress();
  }

  private endPress(): void {
    this.isPressed = false;
    this.unschedule(this.hold);
    this.unschedule(this.gainOne);
  }

  // ---- What a press brings

  private updateLevUpHandle(): void {
    const unit = this.selectHeroInfo;
    if (!unit) return;
    if (this.isHolding) {
      if (this.gained > 0) this.raise(this.gained);
      else this.isHolding = false;
      return;
    }
    const way = wayOn(unit);
    if (way !== 'step') this.showWayOn();
    else if (this.canPay()) this.raise(1);
  }

  /** Otherwise the player is shown what is missing. */
  protected canPay(): boolean {
    return !itemInfoPrefab.checkCountShow(this.need);
  }

  private raise(levels: number): void {
    const { idAlias } = this.selectHeroInfo!;
    cardHelper.heroUpLevel(idAlias, levels, () => {
      if (!this.isPressed) this.isHolding = false;
      if (this.selectHeroInfo?.idAlias !== idAlias) {
        // The player has gone on to another unit, and stays there.
        tellUnits('updateScrollviewMechaInfo', idAlias);
        return;
      }
      // Nor is anybody led back who has left meanwhile.
      unitChanged(this.isValid ? idAlias : UNCHANGED);
      if (!this.isValid) return;
      Invoke.Event.emit(EventKeyEnum.VARKONHEROUPGRADEEFFECT);
      Invoke.Event.emit(EventKeyEnum.PILOT_SELECT, idAlias);
      this.playVarkonUpradeEffect();
    });
  }

  /** If the server has refused, the levels of the hold were never gained. */
  private settle(): void {
    if (!this.isHolding || this.isPressed) return;
    this.isHolding = false;
    this.setData(this.selectHeroInfo?.idAlias ?? '');
  }

  private playVarkonUpradeEffect(): void {
    playOnce(this.$ui._spineUpLv, 'spine/uiSpine/0048_yxsj1');
    UIHelper.playAudioById(musicType.ui_hero_lvup);
  }

  // ---- The way past a cap

  private showWayOn(): void {
    const heroInfo = this.selectHeroInfo;
    if (!heroInfo) return;
    const way = wayOn(heroInfo);
    if (way === 'step') openScreen<card_step_up>(`${POPUPS}card_step_up`, 'Canvas', { heroInfo });
    else if (way === 'star') {
      openScreen<card_tips>(`${POPUPS}card_tips`, 'Canvas', { num: heroInfo.star + 1, type: 1, info: { heroInfo } });
    } else
      openScreen<card_tips>(`${POPUPS}card_tips`, 'Canvas', { num: Invoke.heroData.getHeroSyncLevel()[1], type: 2 });
  }

  _onBtn_breakTouchEnd(): void {
    this.showWayOn();
  }

  _onBtn_upStarTouchEnd(): void {
    if (this.selectHeroInfo) Invoke.Event.emit(EventKeyEnum.HERO_GOTO_UPSTAR);
  }

  _onBtn_gotoSyncTouchEnd(): void {
    JumpManager.jump(SYNC);
  }

  _onImg_costItem0TouchEnd(): void {
    this.explain(0);
  }

  _onImg_costItem1TouchEnd(): void {
    this.explain(1);
  }

  private explain(place: number): void {
    const item = this.need[place];
    if (item) itemInfoPrefab.show({ id: item.id, idAlias: '' });
  }
}
