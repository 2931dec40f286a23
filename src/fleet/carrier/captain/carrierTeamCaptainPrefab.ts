/*
 * Draws the captain's screen with name, step, combat power, ship attributes and the state of the
 * ship's training, and opens the promotion, skin, skill and help screens. These values are redrawn
 * by updateCaptainStepUpAndTrainUp, to which the start, changes of shipData, the promotion
 * dialog's event and a finished training all lead. The level in the carrier's data counts single
 * trainings, while the screen shows bigger levels made of several steps. The skill button stays
 * idle until the request sent at the start is answered.
 */
import { whenOutdated } from '@/net/missed';
import '@/player/Reminder';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { meritoriousCaptainTitlePrefab } from '@/fleet/merit/captain/meritoriousCaptainTitlePrefab';
import { meritoriousCaptainHelper } from '@/fleet/merit/meritoriousCaptainHelper';
import { showAttrs } from '@/player/attrLine';
import { onUserChange } from '@/player/onUserChange';
import { playerName } from '@/player/playerName';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import type { card_level_up } from '@/units/results/card_level_up';
import type { CarrierAttrMap } from '../core/CarrierManager';
import { carrierHelper } from '../core/carrierHelper';
import { CAPTAIN, followCaptainSkin, showCaptain } from '../skin/captainPicture';
import { SHIP_ATTRS } from './shipAttrs';
import { affordableTrainings, bigLevelOf, trainingAt, trainingPrice } from './training';

const TRAINING_UNLOCK = 113;
const PREFABS = 'mainScene/prefabs/carrierPrefab/';
const LEVEL_UP = 'mainScene/prefabs/CardDetails/cardProperty/card_level_up';

/** The captain with the power of the ship, and the ship's training. */
@component('carrierTeamCaptainPrefab')
export class carrierTeamCaptainPrefab extends FullScreen {
  /** The server has answered what the captain's skill asks for. */
  private hasEntered = false;

  start(): void {
    whenOutdated(this, this.updateCaptainStepUpAndTrainUp);
    const { Event } = Invoke;
    const { _img_halfPic, _headIcon, _btnStepUp, _btnSkin, _btnSkill, _btnTrain } = this.$ui;
    Event.on(EventKeyEnum.CARRIERTEAMCAPTAIN, this.hear, this);
    // The skills of the ship, which a promotion leads to, add to it as well.
    onUserChange(this, ['shipData'], this.updateCaptainStepUpAndTrainUp);
    Event.on(EventKeyEnum.MERITORIOUS_OPEN_TITLE, this.openTitle, this);
    _btnStepUp.$Reminder.refreshReminder(Red.CarrierCaptainUpgrade);
    _btnSkin.$Reminder.refreshReminder(Red.PlayerSkinId);
    _btnSkill.$Reminder.refreshReminder([Red.meritoriousPeopleSkill, Red.meritoriousPeopleSkillUp]);
    _btnTrain.$Reminder.refreshReminder(Red.CarrierUpgrade);
    this.updateCaptainStepUpAndTrainUp();
    followCaptainSkin(this, () => {
      showCaptain(_img_halfPic.$Sprite, CAPTAIN.half);
      showCaptain(_headIcon.$Sprite, CAPTAIN.head);
    });
    // The flag is set only if answered() agrees, so an answer that it turns down leaves the skill
    // button idle.
    askUntilKnown(this, (answered) => meritoriousCaptainHelper.enter({}, () => answered() && this.entered()));
  }

  private entered(): void {
    this.hasEntered = true;
    ReminderProxy.changeValue(Red.meritoriousPeopleSkill);
  }

  /**
   * The event carries the name of what to do; other names than this one are ignored.
   */
  private hear(what: string): void {
    if (what === 'updateCaptainStepUpAndTrainUp') this.updateCaptainStepUpAndTrainUp();
  }

  // ---- Drawing

  @isComponentValid()
  updateCaptainStepUpAndTrainUp(): void {
    const { Carrier, Loader, carrierData, userData } = Invoke;
    const { _img_user_carrierJx, _txt_top_carrierName, _txt_top_carrier_profession, _txt_card_power } = this.$ui;
    // A player without a step counts as step 1, as in the promotion dialog.
    const { userStep = 1, nickname } = userData.getUserInfo();
    _txt_top_carrierName.$Label.string = playerName(nickname);
    Loader.loadSpriteFrame(Carrier.GetDatasByStepIcon(userStep), _img_user_carrierJx.$Sprite);
    _txt_top_carrier_profession.$i18nLabel.string = Carrier.GetDatasByStepTitle(userStep);
    _txt_card_power.$Label.string = `${carrierData.getCarrierInfo().combat}`;
    const lines = SHIP_ATTRS.map((_, i) => this.$ui[`_node_attr${i}`]);
    showAttrs(lines, SHIP_ATTRS, Carrier.getPlayerShipAttr());
    this.showTraining();
  }

  /**
   * One of three states is visible: closed with the unlock tip, at the top with the final level,
   * or in progress with bar and prices. In the first two, bar and prices are not touched.
   */
  private showTraining(): void {
    const { _txt_openLimit, _node_openLv, _node_level, _txt_maxLv, _img_max_tip } = this.$ui;
    const unlocks = UnlockManager.getInstance();
    const isOpen = unlocks.isUnlockByCfgId(TRAINING_UNLOCK);
    const { big, isTop, step, steps } = trainingAt(this.level);
    _txt_openLimit.active = !isOpen;
    _node_openLv.active = _node_level.active = isOpen && !isTop;
    _txt_maxLv.active = _img_max_tip.active = isOpen && isTop;
    if (!isOpen) {
      const tips = unlocks.getI18nUnlockTips(TRAINING_UNLOCK);
      _txt_openLimit.$i18nLabel.init(tips?.string, tips?.params);
    } else if (isTop) _txt_maxLv.$Label.string = `Lv.${big}`;
    else this.showProgress(big, step, steps);
  }

  private showProgress(big: number, step: number, steps: number): void {
    const { _txt_leftLv, _txt_rightLv, _img_progress, _txt_progress_val, _img_progress_light } = this.$ui;
    _txt_leftLv.$Label.string = `Lv.${big}`;
    _txt_rightLv.$Label.string = `Lv.${big + 1}`;
    _txt_progress_val.$Label.string = `${step}/${steps}`;
    _img_progress.$ProgressBar.progress = step / steps;
    // The light rides on the end of the filling, measured from the bar's middle: 3 of 10 steps on
    // a width of 400 give (0.3 - 0.5) * 400 = -80, and 0 steps give the left edge at -200.
    _img_progress_light.x = (step / steps - 0.5) * _img_progress.width;
    this.updateMaterials();
  }

  private updateMaterials(): void {
    const { _img_cost_icon1, _txt_cost_num1, _img_cost_icon2, _txt_cost_num2 } = this.$ui;
    // The price belongs to the current level and may hold fewer than two items, so each is tested
    // before it is drawn.
    const [first, second] = trainingPrice(this.level);
    if (first) showOwnedCost(_img_cost_icon1, _txt_cost_num1, first);
    if (second) showOwnedCost(_img_cost_icon2, _txt_cost_num2, second);
    ReminderProxy.changeValue(Red.CarrierUpgrade);
  }

  private get level(): number {
    return Invoke.carrierData.getCarrierInfo().level;
  }

  // ---- Training

  _onBtnTrainTouchEnd(): void {
    this.train(1);
  }

  _onBtnOneKeyTrainTouchEnd(): void {
    this.train(affordableTrainings(this.level));
  }

  private train(upLevel: number): void {
    // The stock is checked first, so that check also runs when one-key training comes to 0 steps;
    // either condition ends the attempt before a request is sent.
    if (itemInfoPrefab.checkCountShow(trainingPrice(this.level)) || upLevel < 1) return;
    // Taken before the request, because the callback compares it with the carrier's data as it is
    // by then; read later, old and new would be the same.
    const before = { level: this.level, attr: Invoke.Carrier.getPlayerShipAttr() };
    carrierHelper.carrierUpgradeShip(upLevel, () => {
      // Sound and result need nothing of this screen; only celebrate touches its nodes, which may
      // be gone when the answer comes.
      AudioMgr.getInstance().playSound('heroUpgrade');
      tellTraining(before);
      this.celebrate();
    });
  }

  @isComponentValid()
  private celebrate(): void {
    const { _spine_upEffect } = this.$ui;
    _spine_upEffect.active = true;
    const entry = _spine_upEffect.$Skeleton.setAnimation(0, 'skill0');
    if (entry) {
      // The effect is visible for one run and hidden on completion; setAnimation may give no entry
      // to attach this to, hence the test.
      entry.onComplete = () => {
        _spine_upEffect.active = false;
      };
    }
    this.updateCaptainStepUpAndTrainUp();
  }

  // ---- Other screens

  _onBtnStepUpTouchEnd(): void {
    openScreen(`${PREFABS}carrierCaptain/carrierTeamCaptainStepPrefab`, 'Canvas');
  }

  _onBtnSkinTouchEnd(): void {
    openScreen(`${PREFABS}captainSkin/captainSkin`, 'TopFullScreen');
  }

  /** Before the title has its name the tasks that lead to it are shown. */
  _onBtnSkillTouchEnd(): void {
    if (!this.hasEntered) return;
    const { inheritData } = Invoke.userData.getUserInfo();
    // Both must hold: all tasks done, and modifyTitleNameStatus unset or 0. Done tasks with status
    // 1 still lead to the task list.
    const isReady = meritoriousCaptainHelper.isCaptainTaskCompleteAll() && !inheritData?.modifyTitleNameStatus;
    const screen = isReady ? 'meritoriousCaptainSkillPrefab' : 'meritoriousCaptainTaskListPrefab';
    openScreen(`${PREFABS}meritoriousPeopleUp/${screen}`, 'Canvas');
  }

  private openTitle(): void {
    openScreen<meritoriousCaptainTitlePrefab>(
      `${PREFABS}meritoriousPeopleUp/meritoriousCaptainTitlePrefab`,
      'Canvas',
      1,
    );
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '1_carrier_10031', isI18nTitle: true, strText: 'captain_tips', isI18nText: true });
  }
}

/** A new displayed level is shown with what it brings. */
function tellTraining(before: { level: number; attr: CarrierAttrMap }): void {
  const { Carrier, carrierData } = Invoke;
  const level = bigLevelOf(before.level);
  // Going from displayed level 3 to 5 gives add 2 and opens the level screen with the old level 3;
  // a training that stays within level 3 gives 0 and just a short message.
  const add = bigLevelOf(carrierData.getCarrierInfo().level) - level;
  if (add <= 0) {
    TooltipText.i18nShow('6_carrier_10016');
    return;
  }
  const gained = { property_old: before.attr, property_new: Carrier.getPlayerShipAttr(), add, level };
  openScreen<card_level_up>(LEVEL_UP, 'Canvas', gained, SHIP_ATTRS);
}
