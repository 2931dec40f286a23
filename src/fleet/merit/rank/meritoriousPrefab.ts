/*
 * Shows the merit level with its rank, attributes and skills, and lets the player buy the next
 * step. Each redraw goes through updateUI, which ends in updateCost; that sets the price and the
 * lacking item by which the step button decides between a request and an item's details. A step
 * remembers the merit before the request and compares it with the one after the reply, to choose
 * between a short message and the level-up pop-up.
 */
import '@/player/Reminder';
import { showPrice } from '@/bag/amountStrip';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { countItems } from '@/bag/itemNum';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { JumpManager } from '@/player/JumpManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { SlidingScreen } from '@/ui/screens/SlidingScreen';
import { showLevelBar } from '@/ui/widgets/levelBar';
import type { AttrMap } from '@/units/data/HeroRecord';
import type { card_level_up } from '@/units/results/card_level_up';
import { meritoriousCaptainHelper } from '../meritoriousCaptainHelper';
import { meritoriousHelper } from '../meritoriousHelper';
import type { MeritSkill } from './meritoriousEffectPrefab';
import type { meritoriousSkillDetailsPrefab } from './meritoriousSkillDetailsPrefab';
import { meritSkills } from './meritSkills';

const FOLDER = 'mainScene/prefabs/carrierPrefab/';
const LEVEL_UP = 'mainScene/prefabs/CardDetails/cardProperty/card_level_up';
const ATTRS = ['atk', 'hp_max', 'dam', 'hit_magic'];
const [MATERIALS, SHOP] = [72, 73];
/** The heirs are announced so many levels before they can be chosen. */
const ANNOUNCED = 5;

/** A merit level as the level-up pop-up compares it. */
interface Merit {
  level: number;
  /**
   * Taken at zero steps, so that two levels compare by what they give themselves. With atk 100 and
   * 10 for each step, a player at nine steps has 190, but 100 goes into the comparison.
   */
  attr: AttrMap;
}

/** The merit rank with what it brings, and the next step. */
@component('meritoriousPrefab')
export class meritoriousPrefab extends SlidingScreen {
  /** What the next step takes. */
  private _costArr: readonly ItemAmount[] = [];
  /** An item that the player lacks for it. */
  private _click: number | undefined;

  start(): void {
    super.start();
    const { Event } = Invoke;
    Event.on(EventKeyEnum.MERITORIOUS_CLICK, this.explain, this);
    this.$ui._btnUp.$Reminder.refreshReminder(Red.CarrierMeritorious);
    this.updateUI();
    // The claim after a step may have got lost, and after the last one no other follows.
    meritoriousHelper.getHonor();
  }

  // ---- Drawing

  @isComponentValid()
  updateUI(): void {
    const { level = 0, upNum = 0 } = meritoriousHelper.getSerData();
    const { _level, _progressBar, _labProgress, _btnExp } = this.$ui;
    _level.$i18nLabel.init('7_meritorious_3', [level]);
    showLevelBar(_progressBar, _labProgress, upNum, meritoriousHelper.getLevelRow()?.need_num);
    // With a required level of 20 the button would appear from level 15 on.
    _btnExp.active = level >= meritoriousCaptainHelper.getConfig('meritorious_inherit_lv') - ANNOUNCED;
    this.showRank(level);
    // Here the steps already bought are included, unlike in currentMerit.
    showAttrs(this.$ui._layout_node.children, ATTRS, meritoriousHelper.getShipAttr());
    this.showSkills();
    this.updateCost();
  }

  private showRank(level: number): void {
    const rank = meritoriousHelper.getRank(level);
    if (!rank) return;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/carrierPic/meritorious/${rank.icon}`, this.$ui._icon.$Sprite);
    this.$ui._desc.$i18nLabel.string = rank.desc;
  }

  private showSkills(): void {
    const skills = meritSkills();
    // The icons are fixed nodes of the prefab: those without a skill are hidden, and a skill
    // beyond the last icon would not be shown.
    for (const [i, icon] of this.$ui._effectLayer.children.entries()) {
      icon.active = i < skills.length;
      if (skills[i]) icon.$meritoriousEffectPrefab.setData(skills[i]);
    }
  }

  @isComponentValid()
  updateCost(): void {
    const { _costLayer, _img_msg_cost, _img_max_tip, _itemNumGold, _itemNumDiamond, _btnUp } = this.$ui;
    // The reversed list is a new array, so the table row keeps its own order.
    this._costArr = (meritoriousHelper.getLevelRow()?.cost || []).toReversed();
    // Searching the reversed list from its end finds the first lacking item in the table's order:
    // if A and B are both short in [A, B], the result is A. It is undefined when everything is
    // there, which lets the step button through.
    this._click = this._costArr.findLast(({ id, num }) => Invoke.Bag.getItemCount(id) < num)?.id;
    // An empty price means that there is no further step, so the tip about the maximum replaces
    // price and button.
    _img_msg_cost.active = _btnUp.active = this._costArr.length > 0;
    _img_max_tip.active = !_img_msg_cost.active;
    showPrice(_costLayer, this._costArr);
    countItems(_itemNumGold, _itemNumDiamond, this._costArr);
    ReminderProxy.changeValue(Red.CarrierMeritorious);
  }

  private explain(skill: MeritSkill): void {
    openScreen<meritoriousSkillDetailsPrefab>(`${FOLDER}meritorious/meritoriousSkillDetailsPrefab`, 'Canvas', skill);
  }

  // ---- A step

  _onBtnUpTouchEnd(): void {
    if (this._click) {
      itemInfoPrefab.show({ id: this._click, idAlias: '' });
      return;
    }
    // This must be read before the request: the new state arrives ahead of the reply, so inside
    // the callback the old level is already gone.
    const before = currentMerit();
    meritoriousHelper.upLevel({}, () => this.advanced(before));
  }

  private advanced(before: Merit): void {
    const now = currentMerit();
    // The screen may have been closed while the reply was on its way. The honour is claimed
    // nevertheless, as upLevel does that after this callback.
    if (!this.node?.isValid) return;
    // From 8 to 9 of 10 steps the level stays and a message is enough; the tenth step raises it
    // and opens the pop-up.
    if (now.level === before.level) TooltipText.i18nShow('1_reversi_10035');
    else celebrate(before, now);
    this.updateUI();
  }

  // ---- Other screens

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: 'meritorious_tips', isI18nText: true });
  }

  _onBtnMaterialsTouchEnd(): void {
    JumpManager.jump(MATERIALS);
  }

  _onShopTouchEnd(): void {
    JumpManager.jump(SHOP);
  }

  _onBtnExpTouchEnd(): void {
    openScreen(`${FOLDER}meritoriousPeopleUp/meritoriousPeopleUpPrefab`, 'Canvas');
  }
}

/** Without the steps made since. */
const currentMerit = (): Merit => ({
  level: meritoriousHelper.getSerData().level ?? 0,
  attr: meritoriousHelper.getShipAttr(0),
});

/** The level from which others can inherit also brings a tactic, which is told once the player has seen the rest. */
function celebrate(before: Merit, now: Merit): void {
  // Equality makes this a single occasion: level-ups beyond that level don't announce the tactic
  // again.
  const unlocks = now.level === meritoriousCaptainHelper.getConfig('meritorious_inherit_lv');
  const rise = {
    property_old: before.attr,
    property_new: now.attr,
    add: now.level - before.level,
    level: before.level,
    // Handed over for the pop-up to call, as opening the tactic right here would put both on the
    // screen together.
    func: () => {
      if (unlocks) openScreen(`${FOLDER}meritoriousPeopleUp/meritoriousCaptainUnlockPrefab`, 'Canvas');
    },
  };
  openScreen<card_level_up>(LEVEL_UP, 'Canvas', rise, ATTRS);
}
