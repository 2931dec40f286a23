import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { reinforceBaseHelper } from '@/fleet/reinforce/reinforceBaseHelper';
import { showRobot } from '@/fleet/reinforce/showRobot';
import { GuideNodeMgr } from '@/player/GuideNodeMgr';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import { SUPPORT_REDS } from '../supportSlots';

const PANEL = 'battleScene/prefabs/embattleSupport/embattleSupportSelect';

/** A button of the line-up screen: one of the robots that support the current queue. */
@component('embattleSupport')
export class embattleSupport extends DizaView<{ index: number }> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.battleCfg_close, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.embattle_switchQueue, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.embattle_update, this.updateUI, this);
    this.$ui._bg.active = false;
  }

  protected show({ index }: { index: number }): void {
    if (index === 0) GuideNodeMgr.addGuideNodeMap('setSupportItem0', this.node);
    const { _nodeRed, _icon, _img_color, _add, _bg, _lock } = this.$ui;
    _nodeRed.$Reminder.refreshReminder(SUPPORT_REDS[index]);
    const robotId = CurEmbattleMgr.getCurBattleData_reinforceIdList(CurEmbattleMgr.getCurEmbattleQueueId())[index];
    _icon.active = _img_color.active = Boolean(robotId);
    if (robotId) showRobot(_icon, _img_color, robotId);
    const isOpen = reinforceBaseHelper.isUnlockByEmpty(index + 1);
    _add.active = isOpen && !robotId;
    _bg.active = isOpen;
    _lock.active = !isOpen;
  }

  _onTouchEnd(): void {
    openScreen(PANEL, 'Canvas');
  }
}
