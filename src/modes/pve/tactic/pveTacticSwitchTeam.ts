import { copyJson } from '@/core/copyJson';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { holdsBack } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { EmbattleQueueData } from '@/player/EmbattleQueueData';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { whenUnitsChange } from '@/units/unitNews';
import { iconOf } from './unitIcon';

/** Moves an entry of a list one place on or back. */
export type Move = (index: number, step: 1 | -1) => void;

/** Swaps neighbours; at the ends nothing happens. */
export function swap<T>(list: T[], index: number, step: 1 | -1): void {
  const [one, other] = [list[index], list[index + step]];
  if (one === undefined || other === undefined) return;
  list[index] = other;
  list[index + step] = one;
}

/** Changes which queue fights first. */
@component('pveTacticSwitchTeam')
export class pveTacticSwitchTeam extends Popup {
  private readonly queues = copyJson(CurEmbattleMgr.getCurBattleData());

  start(): void {
    whenUnitsChange(this, this.showQueues);
    this.showQueues();
  }

  private showQueues(): void {
    const move: Move = (index, step) => {
      swap(this.queues, index, step);
      this.showQueues();
    };
    this.$ui._queues.$ScrollViewE.setScrollviewDatas(this.queues, move);
  }

  _onBtnLTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnRTouchEnd(): void {
    CurEmbattleMgr.getCurEmbattleParam().battleData = this.queues;
    Invoke.Event.emit(Event.embattle_update);
    this.node.destroy();
  }
}

@component('pveTacticSwitchTeamItem')
export class pveTacticSwitchTeamItem extends DizaView<EmbattleQueueData, Move> {
  protected show({ heroIdAliasList }: EmbattleQueueData): void {
    const { _labTeam, _units, _btnUp, _btnDown } = this.$ui;
    _labTeam.$i18nLabel.init('5_pveTactic_28', [this.index + 1]);
    const units = heroIdAliasList.flatMap((idAlias) => iconOf(idAlias) ?? []);
    _units.$ScrollViewE.initScrollview(units, 'itemIconPrefab');
    _btnUp.active = this.index > 0;
    _btnDown.active = this.index < this.datas.length - 1;
  }

  @holdsBack()
  _onBtnUpTouchEnd(): void {
    this.other?.(this.index, -1);
  }

  @holdsBack()
  _onBtnDownTouchEnd(): void {
    this.other?.(this.index, 1);
  }
}
