import { showPrice } from '@/bag/amountStrip';
import { itemInfoOtherPrefab } from '@/bag/itemInfoOtherPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import { recordOf } from './pibroData';
import { pibroHelper } from './pibroHelper';
import type { pibroSelect } from './pibroSelect';
import { robotRow } from './pibroTables';
import type { pibroUp } from './pibroUp';
import { showPibro } from './showPibro';

const FOLDER = 'mainScene/prefabs/pibro/';

interface RobotInfo {
  pibroIdAlias: string;
  /** The unit that the player is looking after. */
  heroIdAlias: string;
  /** A list of robots for that unit has opened it. */
  bEnterHero?: boolean;
  /** The player hasn't got the robot: it is shown as it can become. */
  bPreview?: boolean;
}

/** A companion robot, and what the player can do with it. */
@component('pibroInfo')
export class pibroInfo extends PopupView<RobotInfo> {
  start(): void {
    const { pibroInOrOut, pibroStarUp, pibroReset, change_pibro } = EventKeyEnum;
    for (const event of [pibroInOrOut, pibroStarUp, pibroReset, change_pibro]) {
      Invoke.Event.on(event, this.updateUI, this);
    }
    super.start();
  }

  protected show({ pibroIdAlias, heroIdAlias, bEnterHero = false, bPreview = false }: RobotInfo): void {
    const { _btnMerge, _btnPaths, _btnWear, _btnDrop, _btnChange, _btnDevelop, _labPreview, _costs } = this.$ui;
    const robot = recordOf(pibroIdAlias);
    if (!robot) return;
    showPibro(this.$ui, pibroIdAlias);
    const canMerge = bPreview && pibroHelper.isEnablePibroMerge(robot.id);
    const isAboard = !bPreview && robot.heroIdAlias === heroIdAlias;
    _labPreview.active = _costs.active = bPreview;
    if (bPreview) showPrice(_costs, robotRow(robot.id)?.unlock_cost ?? []);
    _btnMerge.active = canMerge;
    _btnPaths.active = bPreview && !canMerge;
    _btnWear.active = !bPreview && !isAboard;
    _btnDrop.active = isAboard;
    _btnChange.active = isAboard && !bEnterHero;
    _btnDevelop.active = !bPreview;
    if (!bPreview) _btnDevelop.$Reminder.refreshReminder(Red.PibroUp, pibroIdAlias);
  }

  /** The list behind marks it no longer as new. */
  private markSeen(): void {
    Invoke.pibroData.setAddLastMap(this.robot.pibroIdAlias);
    Invoke.Event.emit(EventKeyEnum.change_pibro, [this.robot.pibroIdAlias]);
  }

  private get robot(): RobotInfo {
    return this.data!;
  }

  _onBtnMergeTouchEnd(): void {
    const { id } = recordOf(this.robot.pibroIdAlias)!;
    pibroHelper.merge(id, () => {
      if (!this.isValid) return;
      this.setData({ ...this.robot, pibroIdAlias: Invoke.pibroData.idToAlias(id), bPreview: false });
      this.markSeen();
    });
  }

  _onBtnPathsTouchEnd(): void {
    itemInfoOtherPrefab.show({ id: recordOf(this.robot.pibroIdAlias)!.id });
  }

  _onBtnWearTouchEnd(): void {
    const { pibroIdAlias, heroIdAlias } = this.robot;
    pibroHelper.entryHero({ pibroIdAlias, heroIdAlias });
  }

  _onBtnDropTouchEnd(): void {
    const { pibroIdAlias, bEnterHero } = this.robot;
    pibroHelper.leaveHero({ pibroIdAlias }, () => {
      // The unit that it was opened for has no robot any more.
      if (!bEnterHero && this.isValid) this.node.destroy();
    });
  }

  _onBtnChangeTouchEnd(): void {
    openScreen<pibroSelect>(`${FOLDER}pibroSelect`, 'Canvas', { heroIdAlias: this.robot.heroIdAlias });
    this.node.destroy();
  }

  _onBtnDevelopTouchEnd(): void {
    openScreen<pibroUp>(`${FOLDER}pibroUp`, 'TopFullScreen', { pibroIdAlias: this.robot.pibroIdAlias });
  }
}
