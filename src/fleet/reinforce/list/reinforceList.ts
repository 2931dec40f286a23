/*
 * Shows the robots of the make table and the details of the picked one. The index in pick is the
 * whole selection: a card writes it and calls cbSelect, and the robot, its items, its price and
 * the action of the button all follow from it. The button creates a robot that the player lacks
 * and raises the star of one already owned. Either reply shows its result and then refreshes the
 * tab.
 */
import { showPrice } from '@/bag/amountStrip';
import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openScreen } from '@/ui/screens/openScreen';
import { ReinforceTab } from '../ReinforceTab';
import { reinforceHelper } from '../reinforceHelper';
import { ROBOT_ATTRS } from '../reinforceTables';
import { showRobotCard } from '../showRobot';
import './reinforceListItem';
import type { RobotPick } from './reinforceListItem';
import type { reinforceSkillView } from './reinforceSkillView';
import type { reinforceUpStarSucc } from './reinforceUpStarSucc';
import { showRobotSkill } from './robotSkill';

const FOLDER = 'mainScene/prefabs/carrierPrefab/reinforce/reinforceList/';

/** All kinds of robots, and beside them the selected one: it can be made here, and gets its stars. */
@component('reinforceList')
export class reinforceList extends ReinforceTab {
  /**
   * Read once for each instance. The order of the table is the order of the cards, and selectIndex
   * points into this array.
   */
  private readonly robots = Invoke.Config.getRowInfos('reinforce_robot_make').map(({ id }) => id);
  private readonly pick: RobotPick = { selectIndex: 0, cbSelect: () => this.updateUI() };

  private get robot(): number {
    // 0 stands for no robot, as with an empty table; refresh then leaves out the details.
    return this.robots[this.pick.selectIndex] ?? 0;
  }

  protected get items(): number[] {
    return reinforceHelper.getCost(this.robot).map(({ id }) => id);
  }

  @isComponentValid()
  protected refresh(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setScrollviewDatas(this.robots, this.pick);
    $ScrollViewE.refresh();
    if (this.robot) this.showRobot();
  }

  private showRobot(): void {
    const { robot } = this;
    const star = reinforceHelper.getStarByReinforceId(robot);
    const isOwned = reinforceHelper.isGetByReinforceId(robot);
    showRobotCard(this.$ui, robot);
    showRobotSkill(this.$ui, robot);
    const now = reinforceHelper.getReinforceStarRow(robot, star);
    // A robot not yet owned shows only the values it would start with. An owned one at star 3
    // shows those of 3 beside those of 4, and without a further row there is no comparison.
    const next = isOwned ? reinforceHelper.getReinforceStarRow(robot, star + 1) : null;
    const lines = ROBOT_ATTRS.map((_, i) => this.$ui[`_attr${i}`]);
    if (now) showAttrs(lines, ROBOT_ATTRS, attrs(now), { next: next ? attrs(next) : undefined });
    // The button serves both actions, so it listens to the reminders of both.
    this.$ui._btnUp.$Reminder.refreshReminder([Red.ReinforceIdCreate, Red.ReinforceIdUpStar], robot);
    this.$ui._labUp.$i18nLabel.init(isOwned ? 'reinforce_upStar' : 'reinforce_create');
    // The next star costs more, and lies beneath the new robot or its last one.
    this.$ui._btnUp.awaitsRest = true;
    this.showPrice();
  }

  private get isTop(): boolean {
    const { robot } = this;
    // Ownership is part of the test, so a robot that is not owned keeps its price and button
    // whatever its star.
    return (
      reinforceHelper.isGetByReinforceId(robot) &&
      reinforceHelper.getStarByReinforceId(robot) >= reinforceHelper.getMaxStarById(robot)
    );
  }

  private showPrice(): void {
    const { _costs, _btnUp, _labMax } = this.$ui;
    _costs.active = _btnUp.active = !this.isTop;
    _labMax.active = this.isTop;
    if (!this.isTop) showPrice(_costs, reinforceHelper.getCost(this.robot));
  }

  _onBtnSkillTouchEnd(): void {
    openScreen<reinforceSkillView>(`${FOLDER}reinforceSkillView`, 'Canvas', { reinforceId: this.robot });
  }

  _onBtnUpTouchEnd(): void {
    const reinforceId = this.robot;
    // A true answer ends the tap before any request is sent.
    if (itemInfoPrefab.checkCountShow(reinforceHelper.getCost(reinforceId))) return;
    if (!reinforceHelper.isGetByReinforceId(reinforceId)) {
      reinforceHelper.create({ reinforceId }, () => {
        getItems.show({ getItemList: [{ id: reinforceId, num: 1 }] });
        this.refresh();
      });
      return;
    }
    // Read before the request: the result screen needs the star before the raise, and once the
    // reply is there the helper may already give the new one.
    const star = reinforceHelper.getStarByReinforceId(reinforceId);
    reinforceHelper.upStar({ reinforceId }, () => {
      openScreen<reinforceUpStarSucc>(`${FOLDER}reinforceUpStarSucc`, 'Canvas', { reinforceId, star });
      this.refresh();
    });
  }
}

/**
 * Passes on just these three columns, so the other fields of a table row do not reach the
 * attribute lines.
 */
const attrs = ({ add_hp, add_atk, add_def }: Record<(typeof ROBOT_ATTRS)[number], number>) => ({
  add_hp,
  add_atk,
  add_def,
});
