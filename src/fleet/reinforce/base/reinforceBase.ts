/*
 * Draws the base tab: the level, the attributes, the price of the next level and the robot slots.
 * A refresh reads all of it anew from reinforceBaseHelper; between refreshes the tab keeps only
 * the last robot list and the choice object that it shares with its slots. A tapped slot reports
 * its index through that object, which opens the selection popup. The robot confirmed there goes
 * through setRobots to the server, and the reply leads back to refresh. A gained level comes back
 * the same way and then makes the attribute lines shine.
 */
import '@/player/Reminder';
import { showPrice } from '@/bag/amountStrip';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openScreen } from '@/ui/screens/openScreen';
import { ReinforceTab } from '../ReinforceTab';
import { reinforceBaseHelper, type SupportList } from '../reinforceBaseHelper';
import './reinforceBaseAttr';
import './reinforceBasePos';
import type { SlotChoice } from './reinforceBasePos';
import type { RobotChoice, reinforceBaseSelect } from './reinforceBaseSelect';

const FOLDER = 'mainScene/prefabs/carrierPrefab/reinforce/reinforceBase/';

/** The base of the reinforcements: it is raised level by level, and holds the robots that support the main line. */
@component('reinforceBase')
export class reinforceBase extends ReinforceTab {
  private robots: SupportList = [];
  /**
   * The index starts at -1, which is no position in the robot list, so no slot is marked before
   * the first tap.
   */
  private readonly choice: SlotChoice = {
    selectIndex: -1,
    cbSelect: (index) => this.chooseRobot(index),
    cbExchange: (robots) => this.setRobots(robots),
  };

  start(): void {
    this.$ui._btnUp.$Reminder.refreshReminder(Red.reinforceBaseUp);
    // Bonds of robots that come add to it.
    Invoke.Event.on(EventKeyEnum.change_reinforce, this.refresh, this);
    super.start();
  }

  /**
   * Worked out from the current level at each reading, so after a level-up the same getter gives
   * the price of the following level.
   */
  private get cost(): ItemAmount[] {
    return reinforceBaseHelper.getBaseUpConst(reinforceBaseHelper.getBaseLevel());
  }

  protected get items(): number[] {
    return this.cost.map(({ id }) => id);
  }

  @isComponentValid()
  protected refresh(): void {
    // Must come before showSlots, which hands this list to the scroll view.
    this.robots = reinforceBaseHelper.getSupportList();
    this.showSlots();
    this.showLevel();
    this.showCost();
  }

  // ---- The level

  private showLevel(): void {
    const { _labStep, _labLevel, _progress, _scrollviewAttr } = this.$ui;
    const level = reinforceBaseHelper.getBaseLevel();
    const top = reinforceBaseHelper.getBaseMaxLvByLv(level);
    _labStep.$i18nLabel.init('reinforce_17', [reinforceBaseHelper.getBaseStepByLv(level)]);
    _labLevel.$Label.string = `Lv.${level}/${top}`;
    // Counted from zero and not from the first level of the step: level 15 with a top of 20 fills
    // 0.75 of the bar.
    _progress.$ProgressBar.progress = level / top;
    // Spreading does not add up: a key found in both maps keeps the value of the second one.
    const attrs = { ...reinforceBaseHelper.getBaseAttr(), ...reinforceBaseHelper.getHeroConvertAttr() };
    const lines = Object.entries(attrs).map(([key, value]) => ({ key, value }));
    _scrollviewAttr.$ScrollViewE.setScrollviewDatas(lines);
    _scrollviewAttr.$ScrollViewE.refresh();
  }

  private showCost(): void {
    const { _costs, _btnUp, _labMax } = this.$ui;
    const isTop = reinforceBaseHelper.isMaxBaseLv(reinforceBaseHelper.getBaseLevel());
    _costs.active = _btnUp.active = !isTop;
    _labMax.active = isTop;
    // At the highest level there is nothing left to pay for, so the cost is not asked for.
    if (!isTop) showPrice(_costs, this.cost);
  }

  _onBtnUpTouchEnd(): void {
    if (itemInfoPrefab.checkCountShow(this.cost)) return;
    reinforceBaseHelper.baseLevelUp(() => {
      // The lines get their new values first; the event then starts the effect on them.
      this.refresh();
      Invoke.Event.emit(EventKeyEnum.REINFORCEBOND_LEVELUP_SUCCESS);
    });
  }

  _onBtnLevelsTouchEnd(): void {
    openScreen(`${FOLDER}reinforceBaseLvInfo`, 'Canvas');
  }

  // ---- The robots

  private showSlots(): void {
    const { $ScrollViewE } = this.$ui._scrollviewPos;
    $ScrollViewE.setScrollviewDatas(this.robots, this.choice);
    $ScrollViewE.refresh();
  }

  private chooseRobot(index: number): void {
    this.choice.selectIndex = index;
    this.showSlots();
    const choice: RobotChoice = {
      selectReinforceId: this.robots[index] ?? null,
      reinforceIds: this.robots,
      // Makes a copy with one entry replaced and leaves this.robots as it is until the reply: [7,
      // null, 9] with robot 8 at index 1 gives [7, 8, 9]. The list is read when the popup answers,
      // so a refresh in between is taken into account.
      cbSelect: (robot) => this.setRobots(this.robots.with(index, robot)),
    };
    openScreen<reinforceBaseSelect>(`${FOLDER}reinforceBaseSelect`, 'Canvas', choice);
  }

  /** Without an answer of the server the robots stay where they were. */
  @isComponentValid()
  private setRobots(reinforceIdList: SupportList): void {
    reinforceBaseHelper.setReinforceOrder({ reinforceIdList }, () => this.refresh());
  }
}
