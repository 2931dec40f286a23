/*
 * Draws one skill of a floor as a card and lets the player learn it, put it to use or go where its
 * lock is lifted. `setData` notes the ids and `updateUI` draws: it clears the card and then shows
 * one of four states, which are floor locked, tech not active, learnt, or for sale. Learning goes
 * from the button, through a purchase if material is short, to `learn`; the answer sends the
 * events, redraws the card and opens the result. `learn` relies on the floor that `updateUI` has
 * found, so the card has to be drawn before its button works.
 */
import { whenOutdated } from '@/net/missed';
import '@/player/Reminder';
import type { ItemAmount } from '@/bag/ItemAmount';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { shopHelper } from '@/shops/shopHelper';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import type { TechMap } from '../core/carrierData';
import { carrierHelper } from '../core/carrierHelper';
import type { TreeRow } from '../core/carrierTables';
import { type carrierScienceBuyPrefab, SCIENCE_SHOP } from './carrierScienceBuyPrefab';
import './scienceIconPrefab';
import type { carrierPageScienceSkillSuccPrefab } from './carrierPageScienceSkillSuccPrefab';
import { showSkillText } from './skillText';

declare module '@/core/EventManager' {
  interface EventArgs {
    /**
     * The tuples type what follows the event's key: 'updateCarrierSelect' needs the index of a
     * tab, the other words stand alone.
     */
    [EventKeyEnum.CARRIERTEAMDETAIL]:
      | [what: 'updateCarrierSelect', index: number]
      | [what: 'updatePageScienceSkill' | 'gotoActivated' | 'openCaptain'];
    [EventKeyEnum.battleCfgCarrier_updateTechSkill]: [what: 'updatePageScienceSkill'];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $carrierDetailScienceItem: carrierDetailScienceItem;
  }
}

const PAGES = 'mainScene/prefabs/carrierPrefab/carrierPage/';

/** Where the description stands. */
const BELOW_COOL_DOWN = -46;
const IN_ITS_PLACE = -14;

/** Where the go-to button leads. */
enum Goto {
  captain,
  tech,
}

/** One of the skills of a floor: what it does, what it costs, and whether it is in use. */
@component('carrierDetailScienceItem')
export class carrierDetailScienceItem extends Diza {
  /**
   * Stays 0 until `updateUI` has looked it up from the skill; `showFloorLock` and `learn` read it
   * afterwards.
   */
  skillFloor = 0;
  private skillId = 0;
  private techId = 0;
  private goto = Goto.captain;

  /**
   * Only notes the ids. The tech's id may come as text, as the keys of a map do, and is made a
   * number for the lookups.
   */
  setData({ skill_id }: Pick<TreeRow, 'skill_id'>, techId: number | string): void {
    this.skillId = skill_id;
    this.techId = Number(techId);
  }

  start(): void {
    // Beneath a skill that has just been learnt it would take the place of the one in use.
    this.$ui._btn_use.awaitsRest = true;
    whenOutdated(this, this.updateUI);
  }

  @isComponentValid()
  updateUI(): void {
    const { Carrier, carrierData, userData } = Invoke;
    const { _science_bg_cool, _carrierPower, _science_exptail_lb } = this.$ui;
    const isActive = Carrier.getDatasByMothershipSkillActive(this.skillId) === 1;
    // By way of `setItemId` this also takes the lock and the mask off the icon, so it has to run
    // before the branches that may call `updateLock`.
    this.showText();
    _science_bg_cool.active = _carrierPower.active = isActive;
    // A passive skill has no cool-down line, so its description moves from -46 to -14, where that
    // line would be.
    _science_exptail_lb.y = isActive ? BELOW_COOL_DOWN : IN_ITS_PLACE;
    // The branches below mostly switch nodes on. Without this step a redrawn card would keep parts
    // of its former state, such as the price of a skill that is learnt by now.
    this.reset();

    this.skillFloor = Carrier.getDatasByMothershipSkillPos(this.skillId);
    const highest = Carrier.getShipSkillStorey(userData.getUserInfo().userStep ?? 1);
    const tech = carrierData.getActivatedTechInfo(this.techId);
    // With `highest` at 3, floor 3 passes and floor 4 is locked; 0 sets no limit, hence the first
    // check. The floor goes before the tech: if both are closed, the button leads to the captain.
    if (highest && this.skillFloor > highest) this.showFloorLock();
    else if (!tech) this.showTechLock();
    else if (tech.skillList?.includes(this.skillId)) {
      // `useSkillMap` has the floor as its key and the skill in use there as its value, so looking
      // through the values is enough here.
      this.showLearnt(Object.values(tech.useSkillMap ?? {}).includes(this.skillId));
    } else this.showPrice();
  }

  private showText(): void {
    const ui = this.$ui;
    showSkillText(this.skillId, {
      icon: ui._scienceIconPrefab,
      name: ui._science_name_lb,
      kind: ui._science_mainSkill_lb,
      desc: ui._science_exptail_lb,
      coolDown: ui._science_cool_lb,
      power: ui._science_cost_lb,
    });
  }

  private reset(): void {
    const ui = this.$ui;
    const hidden = [ui._btn_goto, ui._txt_lock_tip, ui._btn_use, ui._txt_use_exp, ui._btn_active, ui._txt_cost_num];
    hidden.push(ui._img_cost_icon, ui._science_use_lb, ui._img_carrierSkill_select, ui._txt_use_unlock);
    for (const node of hidden) node.active = false;
    this.showUse(false);
    this.goto = Goto.captain;
    ui._txt_goto.$i18nLabel.string = '1_carrier_10027';
    // A count of 0 puts the dot out; `showPrice` lights it again if the skill can be paid for.
    ui._btn_active.$Reminder.refreshReminder(Red.CarrierUpgradeSingleSkill, 0);
  }

  private showUse(isUsed: boolean): void {
    this.$ui._science_bg_syz.active = isUsed;
    this.$ui._science_bg_wsy.active = !isUsed;
  }

  /**
   * Leaves `goto` at the captain, where `reset` has put it, because the captain's step decides how
   * many floors are open.
   */
  private showFloorLock(): void {
    const { _btn_goto, _txt_lock_tip, _scienceIconPrefab } = this.$ui;
    _btn_goto.active = _txt_lock_tip.active = true;
    const title = Invoke.Carrier.getDatasByMothershipFloorTit(this.skillFloor);
    _txt_lock_tip.$i18nLabel.init('mothership_skilltree_tips1', [title]);
    _scienceIconPrefab.$scienceIconPrefab.updateLock();
  }

  private showTechLock(): void {
    const { _btn_goto, _txt_goto, _txt_use_unlock } = this.$ui;
    this.goto = Goto.tech;
    _txt_goto.$i18nLabel.string = '1_carrier_10047';
    _btn_goto.active = _txt_use_unlock.active = true;
  }

  private showLearnt(isUsed: boolean): void {
    const { _science_use_lb, _img_carrierSkill_select, _btn_use, _txt_use_exp } = this.$ui;
    this.showUse(isUsed);
    _science_use_lb.active = _img_carrierSkill_select.active = isUsed;
    _btn_use.active = _txt_use_exp.active = !isUsed;
  }

  /**
   * A skill with an empty cost list shows no price, but keeps its button: `itemNoEnough` is false
   * then, and a tap learns it directly.
   */
  private showPrice(): void {
    const { _btn_active, _txt_cost_num, _img_cost_icon, _scienceIconPrefab } = this.$ui;
    const { price } = this;
    if (price) showOwnedCost(_img_cost_icon, _txt_cost_num, price);
    _txt_cost_num.active = _img_cost_icon.active = price !== undefined;
    _btn_active.active = true;
    _btn_active.$Reminder.refreshReminder(Red.CarrierUpgradeSingleSkill, this.itemNoEnough ? 0 : 1);
    _scienceIconPrefab.$scienceIconPrefab.updateLock();
  }

  /**
   * Only the first item of the cost is shown, checked and bought here; a second one in the table
   * would go unnoticed on this card.
   */
  private get price(): ItemAmount | undefined {
    return Invoke.Carrier.getDatasByMothershipSkillCost(this.skillId)[0];
  }

  /** The player can't pay for the skill. */
  private get itemNoEnough(): boolean {
    const { price } = this;
    return price !== undefined && !Invoke.Bag.isHaveNeed([price]);
  }

  // ---- Buttons

  _onBtn_activeTouchEnd(): void {
    if (this.itemNoEnough) shopHelper.getshoplist(SCIENCE_SHOP, () => this.buyMaterial());
    else this.learn();
  }

  @isComponentValid()
  private buyMaterial(): void {
    // The price exists, since `itemNoEnough` is true only with one. `num` is the whole price and
    // not what is lacking: a player who holds 2 of 5 buys 5 and has 2 left after learning.
    const { id, num } = this.price!;
    openScreen<carrierScienceBuyPrefab>(`${PAGES}carrierScienceBuyPrefab`, 'Canvas', { itemId: id, num }, () =>
      this.learn(),
    );
  }

  /** The first skill of a floor is put to use at once. */
  private learn(): void {
    const { techId, skillFloor, skillId } = this;
    const { techMap = {} } = Invoke.carrierData.getCarrierInfo();
    const onFloor = Invoke.Carrier.getDatasByMothershipFloorInfo(techId, skillFloor).map(({ skill_id }) => skill_id);
    // Judged before the request, as the new skill would otherwise count as one already learnt on
    // its floor. A tech without an entry or a list also counts as having none.
    const isFirst = !techMap[techId]?.skillList?.some((id) => onFloor.includes(id));
    carrierHelper.carrierOpenSkillLock(techId, skillFloor, skillId, () => {
      tellSkillChange();
      this.learnt(isFirst, techMap);
    });
  }

  @isComponentValid()
  private learnt(isFirst: boolean, techList: TechMap): void {
    this.updateUI();
    // Takes the same way as a tap on the use button, so a second request follows the one for
    // learning.
    if (isFirst) this._onBtn_useTouchEnd();
    openScreen<carrierPageScienceSkillSuccPrefab>(`${PAGES}carrierPageScienceSkillSuccPrefab`, 'Canvas', {
      skillId: this.skillId,
      techList,
    });
  }

  _onBtn_useTouchEnd(): void {
    // Doesn't redraw the card; once the request is answered, only the two events go out.
    carrierHelper.carrierSetTechSkill(this.techId, this.skillId, tellSkillChange);
  }

  _onBtn_gotoTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.CARRIERTEAMDETAIL, this.goto === Goto.tech ? 'gotoActivated' : 'openCaptain');
  }
}

/**
 * The same word goes out under two events, because listeners to the one don't hear the other.
 */
function tellSkillChange(): void {
  Invoke.Event.emit(EventKeyEnum.CARRIERTEAMDETAIL, 'updatePageScienceSkill');
  Invoke.Event.emit(EventKeyEnum.battleCfgCarrier_updateTechSkill, 'updatePageScienceSkill');
}

// The card itself says what its button's dot shows.
ReminderProxy.registerCommand(Red.CarrierUpgradeSingleSkill, (count: number) => count);
