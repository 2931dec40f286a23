/*
 * Shows a robot's level, the price of the next one and what that level would change. A null cost
 * from `getCostUpLv` means there is no next level, and the whole layout follows from it. The
 * button passes the same cost to `develop`, with `levelUp` as the request.
 */
import { showPrice } from '@/bag/amountStrip';
import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { recordOf } from './pibroData';
import { pibroHelper } from './pibroHelper';
import { RobotTab } from './RobotTab';
import { attrLines } from './showPibro';

const [FROM, SECONDS] = [-154, 0.5];

/** Raises a companion robot level by level. */
@component('pibroUpLv')
export class pibroUpLv extends RobotTab {
  start(): void {
    super.start();
    const { _ui } = this.$ui;
    // The resting height must be read before the next line overwrites it, as the tween needs it as
    // its goal.
    const { y } = _ui;
    Object.assign(_ui, { y: FROM, opacity: 0 });
    tween(_ui).to(SECONDS, { y, opacity: 255 }).start();
  }

  protected show(): void {
    const { robot } = this;
    const { _labLv, _labNextLv, _imgNext, _scrollviewAttr, _btnUp } = this.$ui;
    const { level = 1 } = recordOf(robot) ?? {};
    const cost = pibroHelper.getCostUpLv(robot);
    this.showPrice(cost);
    _labNextLv.active = _imgNext.active = cost !== null;
    _labLv.$Label.string = `Lv.${level}`;
    // The two level labels stand mirrored about the centre: with the next one at x = 80, this one
    // goes to -80. Without a next level it moves to 0.
    _labLv.x = cost ? -Math.abs(_labNextLv.x) : 0;
    _labNextLv.$Label.string = `Lv.${level + 1}`;
    _btnUp.$Reminder.refreshReminder(Red.PibroUpLv, robot);
    const next = cost ? pibroHelper.getPibroLvAttr(robot, true) : undefined;
    _scrollviewAttr.$ScrollViewE.initScrollview(attrLines(pibroHelper.getPibroLvAttr(robot), next), 'attrLine');
  }

  /** Levels may take several items. */
  protected fillPrice(cost: readonly ItemAmount[]): void {
    showPrice(this.$ui._richCost, cost);
  }

  _onBtnUpTouchEnd(): void {
    this.develop(pibroHelper.getCostUpLv(this.robot), pibroHelper.levelUp);
  }
}
