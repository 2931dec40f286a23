import { orderBy } from 'es-toolkit';
import type { ReinforceRecord } from '@/bag/bagData';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { showRobotSkill } from '../list/robotSkill';
import type { SupportList } from '../reinforceBaseHelper';
import { reinforceHelper } from '../reinforceHelper';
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
  selectIndex: number;
  cbSelect(robot: number | null): void;
}

/** Chooses the robot of a slot among those that no other slot has. */
@component('reinforceBaseSelect')
export class reinforceBaseSelect extends PopupView<RobotChoice> {
  private robots: ReinforceRecord[] = [];
  private readonly selection: RobotSelection = { selectIndex: 0, cbSelect: (robot) => this.select(robot) };

  protected show({ selectReinforceId, reinforceIds }: RobotChoice): void {
    const owned = Object.values(Invoke.bagData.getBagData().reinforceMap ?? {});
    const free = owned.filter(
      ({ reinforceId }) => reinforceId === selectReinforceId || !reinforceIds.includes(reinforceId),
    );
    const colorOf = ({ reinforceId }: ReinforceRecord): number => Invoke.Bag.GetColorById(reinforceId) ?? 0;
    this.robots = orderBy(free, [colorOf, 'reinforceId'], ['desc', 'asc']);
    const current = this.robots.findIndex(({ reinforceId }) => reinforceId === selectReinforceId);
    this.selection.selectIndex = Math.max(0, current);
    this.$ui._labNone.active = this.robots.length === 0;
    this.$ui._scrollview.$ScrollViewE.initScrollview([], 'reinforceBaseSelectItem');
    this.showList();
    showRobotSkill(this.$ui, this.selected);
  }

  private get selected(): number | null {
    return this.robots[this.selection.selectIndex]?.reinforceId ?? null;
  }

  private showList(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setScrollviewDatas(this.robots, this.selection);
    $ScrollViewE.refresh();
  }

  private select(robot: number | null): void {
    const { selectReinforceId } = this.data!;
    const replaces = Boolean(selectReinforceId && robot && robot !== selectReinforceId);
    this.$ui._labConfirm.$i18nLabel.init(replaces ? 'reinforce_12' : 'reinforce_11');
    showRobotSkill(this.$ui, robot && reinforceHelper.isGetByReinforceId(robot) ? robot : null);
    this.showList();
  }

  _onBtnConfirmTouchEnd(): void {
    this.data!.cbSelect(this.selected);
    this.node.destroy();
  }
}
