import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { holdsBack } from '@/core/GameDecorator';
import { component } from '@/engine';
import { type QueueKey, SavedQueueRow } from '@/formation/saved/SavedQueueRow';
import { battleDataHelper } from '@/player/battleDataHelper';
import { newQueue, type SavedQueue } from '@/player/EmbattleQueueData';
import { onUserChange } from '@/player/onUserChange';
import { Popup } from '@/ui/screens/Popup';

const KEY = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.PVP_PEAK } as const;
const QUEUES = [0, 1, 2];

interface Teams {
  battleDataList: SavedQueue[];
  /** Draws and saves what a row has changed. */
  cbRefresh(): void;
}

/** The three teams of the peak arena, whose order can be changed. */
@component('pvpPeakSwitchTeam')
export class pvpPeakSwitchTeam extends Popup {
  private battleDataList: SavedQueue[] = [];

  start(): void {
    onUserChange(this, ['commonCountData'], ({ commonCountData }) => {
      if (commonCountData?.atkAndDefMap?.[`${KEY.scene}-${KEY.mode}`]) this.updateUI();
    });
    this.updateUI();
  }

  updateUI(): void {
    const saved = battleDataHelper.getBattleData(KEY);
    this.battleDataList = QUEUES.map((queue) => saved[queue] ?? newQueue());
    this.show();
  }

  private show(): void {
    const { battleDataList } = this;
    const cbRefresh = (): void => {
      this.show();
      this.saveBattleData();
    };
    const rows = QUEUES.map((index): QueueKey => ({ ...KEY, index }));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(rows, { battleDataList, cbRefresh } satisfies Teams);
    this.$ui._scrollview.$ScrollViewE.refresh();
  }

  /** Only whole line-ups. */
  saveBattleData(): void {
    const list = this.battleDataList;
    if (!list.every(({ heroIdAliasList }) => heroIdAliasList.some(Boolean))) return;
    battleDataHelper.setBattleData({ ...KEY, list }, undefined, () => this.isValid && this.updateUI());
  }
}

@component('pvpPeakSwitchTeamItem')
export class pvpPeakSwitchTeamItem extends SavedQueueRow<QueueKey, Teams> {
  protected show(key: QueueKey): void {
    const queue = this.other!.battleDataList[key.index];
    this.$ui._labQueue.$Label.string = String(key.index + 1);
    this.$ui._btnUp.active = key.index > 0;
    this.$ui._btnDown.active = key.index < QUEUES.length - 1;
    this.drawQueue(key, queue, queue.formationId ?? 1);
  }

  private swap(by: number): void {
    const { battleDataList, cbRefresh } = this.other!;
    const { index } = this.data!;
    const other = index + by;
    [battleDataList[index], battleDataList[other]] = [battleDataList[other], battleDataList[index]];
    cbRefresh();
  }

  @holdsBack()
  _onBtnUpTouchEnd(): void {
    this.swap(-1);
  }

  @holdsBack()
  _onBtnDownTouchEnd(): void {
    this.swap(1);
  }
}
