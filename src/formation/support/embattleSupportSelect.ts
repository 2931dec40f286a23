import { orderBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import { SUPPORT_REDS } from '../supportSlots';
import './embattleSupportSelectItem';
import './embattleSupportSelectPos';

/** A robot that the player owns; its record stands in the bag under the alias. */
export interface OwnedRobot {
  reinforceId: number;
  idAlias: string;
}

/** The robots that support the current queue, in their order, beside all that the player owns. */
@component('embattleSupportSelect')
export class embattleSupportSelect extends Diza {
  start(): void {
    const { Event } = Invoke;
    for (const event of [
      EventKeyEnum.battleCarrierSupport,
      EventKeyEnum.battleCarrierSupportRemove,
      EventKeyEnum.battleCarrierSupportlist,
      EventKeyEnum.change_reinforce,
    ]) {
      Event.on(event, this.updateUI, this);
    }
    this.updateUI();
  }

  private updateUI(): void {
    const robots = CurEmbattleMgr.getCurBattleData_reinforceIdList(CurEmbattleMgr.getCurEmbattleQueueId());
    const slots = SUPPORT_REDS.map((_, i) => robots[i] ?? null);
    const { _scrollviewL, _scrollviewR, _img_noBag } = this.$ui;
    _scrollviewL.$ScrollViewE.setScrollviewDatas(slots, { cbExchange: () => this.updateUI() });
    _scrollviewL.$ScrollViewE.refresh();
    const owned = ownedRobots();
    _img_noBag.active = owned.length === 0;
    _scrollviewR.$ScrollViewE.setScrollviewDatas(owned, { cbSelect: () => _scrollviewR.$ScrollViewE.refresh() });
    _scrollviewR.$ScrollViewE.refresh();
  }

  _onMaskTouchEnd(): void {
    this.close();
  }

  _onBtnCloseTouchEnd(): void {
    this.close();
  }

  private close(): void {
    this.node.destroy();
    Invoke.Event.emit(EventKeyEnum.battleCfg_close);
  }
}

/** The best first. */
function ownedRobots(): OwnedRobot[] {
  const robots = Object.entries(Invoke.bagData.getBagData().reinforceMap ?? {});
  const colorOf = (id: number): number => Invoke.Bag.GetColorById(id) ?? 0;
  return orderBy(robots, [([, { reinforceId }]) => colorOf(reinforceId), ([, { star }]) => star], ['desc', 'desc']).map(
    ([idAlias, { reinforceId }]) => ({ reinforceId, idAlias }),
  );
}
