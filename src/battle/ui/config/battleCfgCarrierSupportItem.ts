import '@/ui/widgets/starsPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { type ReinforceEntry, reinforceHelper } from '@/fleet/reinforce/reinforceHelper';
import { showRobot } from '@/fleet/reinforce/showRobot';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { battleCfgCarrierSupportDetail } from './battleCfgCarrierSupportDetail';
import { markQueue } from './queueMark';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.battleCarrierSupport]: [robot: ReinforceEntry];
  }
}

const DETAIL = 'battleScene/prefabs/battleCfg/battleCfgCarrierSupportDetail';

/** A robot that can support the current queue. */
@component('battleCfgCarrierSupportItem')
export class battleCfgCarrierSupportItem extends DizaView<ReinforceEntry> {
  protected show({ id, unlock, power }: ReinforceEntry): void {
    const ui = this.$ui;
    const queueId = CurEmbattleMgr.getQueueIdByReinforceId(id);
    const isHeld = queueId === CurEmbattleMgr.getCurEmbattleQueueId();
    showRobot(ui._icon, ui._img_color, id);
    ui._labName.$i18nLabel.init(Invoke.Card.GetNameById(id));
    ui._labPower.$Label.string = String(power);
    ui._starsPrefab.$starsPrefab.setStar(reinforceHelper.getRobot(id)?.star ?? 0);
    ui._imgLock.active = !unlock;
    ui._btnSet.active = unlock && !isHeld;
    ui._btnRemove.active = isHeld;
    markQueue(ui._imgQueue, ui._labQueue, queueId, '4_reinforce38');
  }

  _onBtnSetTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.battleCarrierSupport, this.data!);
  }

  _onBtnRemoveTouchEnd(): void {
    const queueId = CurEmbattleMgr.getCurEmbattleQueueId();
    const robots = CurEmbattleMgr.getCurBattleData_reinforceIdList(queueId);
    const left = robots.map((robot) => (robot === this.data!.id ? null : robot));
    CurEmbattleMgr.setCurBattleData_reinforceIdList(queueId, left);
    Invoke.Event.emit(EventKeyEnum.battleCarrierSupportlist);
  }

  _onIconTouchEnd(): void {
    const { id } = this.data!;
    const { star = 0, level = 1 } = reinforceHelper.getRobot(id) ?? {};
    openScreen<battleCfgCarrierSupportDetail>(DETAIL, 'Canvas', { id, star, level });
  }
}
