import '@/ui/widgets/starsPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { holdsBack } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { reinforceBaseHelper } from '@/fleet/reinforce/reinforceBaseHelper';
import { showRobot } from '@/fleet/reinforce/showRobot';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import { showQueueBadge } from '../embattle/queueBadge';
import { SUPPORT_REDS } from '../supportSlots';
import type { OwnedRobot } from './embattleSupportSelect';

/** A robot that the player owns. A tap lets it support the current queue, or no longer. */
@component('embattleSupportSelectItem')
export class embattleSupportSelectItem extends DizaView<OwnedRobot, { cbSelect(): void }> {
  protected show({ reinforceId, idAlias }: OwnedRobot): void {
    const { _icon, _img_color, _labName, _starsPrefab, _imgSelect, _imgQueue, _labQueue } = this.$ui;
    showRobot(_icon, _img_color, reinforceId);
    _labName.$i18nLabel.init(Invoke.Bag.GetNameById(reinforceId));
    _starsPrefab.$starsPrefab.setStar(Invoke.bagData.getBagData().reinforceMap?.[idAlias]?.star ?? 0);
    const queueId = CurEmbattleMgr.getQueueIdByReinforceId(reinforceId);
    _imgSelect.active = queueId === CurEmbattleMgr.getCurEmbattleQueueId();
    showQueueBadge(_imgQueue, _labQueue, queueId);
  }

  @holdsBack()
  _onTouchEnd(): void {
    const { reinforceId } = this.data!;
    const queueId = CurEmbattleMgr.getCurEmbattleQueueId();
    const robots = CurEmbattleMgr.getCurBattleData_reinforceIdList(queueId);
    const slots = SUPPORT_REDS.map((_, i) => robots[i] ?? null);
    const taken = slots.indexOf(reinforceId);
    const free = slots.findIndex((robot, i) => !robot && reinforceBaseHelper.isUnlockByEmpty(i + 1));
    if (taken < 0 && free < 0) {
      TooltipText.i18nShow('embattle_supportFull');
      return;
    }
    const changed = taken < 0 ? slots.with(free, reinforceId) : slots.with(taken, null);
    CurEmbattleMgr.setCurBattleData_reinforceIdList(queueId, changed);
    this.other?.cbSelect();
    Invoke.Event.emit(EventKeyEnum.battleCarrierSupportlist);
  }
}
