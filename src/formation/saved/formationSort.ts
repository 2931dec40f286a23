import type { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { battleDataHelper } from '@/player/battleDataHelper';
import { newQueue } from '@/player/EmbattleQueueData';
import { DizaView } from '@/ui/screens/DizaView';
import { whenUnitsChange } from '@/units/unitNews';
import { formationHelper } from '../formationHelper';
import './formationSortItem';
import type { QueueKey } from './SavedQueueRow';

interface Sorting {
  scene: BATTLE_SCENE;
  mode: BATTLE_MODE;
  /** The queues that are open, and as many as there will ever be. */
  queueTotal: number;
  maxQueueCount: number;
  cbClose?(): void;
}

export interface SortRow extends QueueKey {
  queueTotal: number;
  maxQueueCount: number;
}

/** Lets the queues of a saved line-up change places. */
@component('formationSort')
export class formationSort extends DizaView<Sorting> {
  start(): void {
    whenOutdated(this, this.redraw);
    whenUnitsChange(this, this.redraw);
    super.start();
  }

  protected show({ scene, mode, queueTotal, maxQueueCount }: Sorting): void {
    this.$ui._lblTitle.$i18nLabel.init(formationHelper.getSceneName(scene));
    const rows = Array.from(
      { length: maxQueueCount },
      (_, index): SortRow => ({ scene, mode, queueTotal, maxQueueCount, index }),
    );
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.initScrollview(rows, 'formationSortItem');
    $ScrollViewE.setScrollviewDatas(rows, { cbExchange: this.exchange });
    $ScrollViewE.refresh();
  }

  private readonly exchange = (a: number, b: number): void => {
    const { scene, mode, queueTotal } = this.data!;
    if (a >= queueTotal || b >= queueTotal) return;
    const saved = battleDataHelper.getBattleData({ scene, mode });
    const queues = Array.from({ length: Math.max(queueTotal, saved.length) }, (_, i) => saved[i] ?? newQueue());
    const list = queues.with(a, queues[b]).with(b, queues[a]);
    battleDataHelper.setBattleData({ scene, mode, list }, () => this.redraw());
  };

  @isComponentValid()
  private redraw(): void {
    this.$ui._scrollview.$ScrollViewE.refresh();
  }

  _onBtnBackTouchEnd(): void {
    this.data?.cbClose?.();
    this.node.destroy();
  }

  _onBtnHomeTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
  }
}
