/*
 * Lets the player pick the robot of one slot. The candidates are read from the bag whenever they
 * are needed, preselect sets the first choice, and the cards report taps to the shared selection.
 * The owner hears nothing of this until the confirm button passes the selected id, or null, to
 * cbSelect and closes the popup.
 */
import { orderBy } from 'es-toolkit';
import type { ReinforceRecord } from '@/bag/bagData';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { showRobotSkill } from '../list/robotSkill';
import type { SupportList } from '../reinforceBaseHelper';
import './reinforceBaseSelectItem';

export interface RobotChoice {
  /** The robot that is in the slot now. */
  selectReinforceId: number | null;
  /** The robots of all slots. */
  reinforceIds: SupportList;
  /** Null empties the slot. */
  cbSelect(robot: number | null): void;
}

/** What the cards share. */
export interface RobotSelection {
  selected: number | null;
  select(robot: number | null): void;
}

/** Chooses the robot of a slot among those that no other slot has. */
@component('reinforceBaseSelect')
export class reinforceBaseSelect extends PopupView<RobotChoice> {
  private readonly selection: RobotSelection = { selected: null, select: (robot) => this.select(robot) };

  start(): void {
    Invoke.Event.on(EventKeyEnum.change_reinforce, this.updateUI, this);
    super.start();
  }

  protected preselect({ selectReinforceId }: RobotChoice): void {
    const { robots } = this;
    // An empty slot matches no robot, so the best free one is chosen in advance; without any
    // robots the choice is null.
    const current = robots.find(({ reinforceId }) => reinforceId === selectReinforceId) ?? robots[0];
    this.selection.selected = current?.reinforceId ?? null;
  }

  /** The best first. */
  private get robots(): ReinforceRecord[] {
    const { selectReinforceId, reinforceIds } = this.data!;
    const owned = Object.values(Invoke.bagData.getBagData().reinforceMap ?? {});
    // The slot's own robot is in reinforceIds as well, so it needs the first test to stay in the
    // list. With 7 and 8 in the slots and 7, 8, 9 owned, the slot of 7 offers 7 and 9.
    const free = owned.filter(
      ({ reinforceId }) => reinforceId === selectReinforceId || !reinforceIds.includes(reinforceId),
    );
    const colorOf = ({ reinforceId }: ReinforceRecord): number => Invoke.Bag.GetColorById(reinforceId) ?? 0;
    // Robots of the same colour are ordered by ascending id, which keeps the cards in place
    // between redraws. One without a known colour counts as 0.
    return orderBy(free, [colorOf, 'reinforceId'], ['desc', 'asc']);
  }

  protected show(): void {
    const { selection, robots } = this;
    const { $ScrollViewE } = this.$ui._scrollview;
    this.$ui._labNone.active = robots.length === 0;
    $ScrollViewE.setScrollviewDatas(robots, selection);
    $ScrollViewE.refresh();
    showRobotSkill(this.$ui, selection.selected);
  }

  private select(robot: number | null): void {
    this.selection.selected = robot;
    const { selectReinforceId } = this.data!;
    // True only when a filled slot gets a different robot. Filling an empty slot, keeping the
    // robot or taking the choice back uses the other caption.
    const replaces = Boolean(selectReinforceId && robot && robot !== selectReinforceId);
    this.$ui._labConfirm.$i18nLabel.init(replaces ? 'reinforce_12' : 'reinforce_11');
    // Follows the change of the selection, so that the redrawn cards and skill show the new
    // choice.
    this.updateUI();
  }

  _onBtnConfirmTouchEnd(): void {
    this.data!.cbSelect(this.selection.selected);
    this.node.destroy();
  }
}
