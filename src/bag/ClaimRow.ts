import type { ItemAmount } from '@/bag/ItemAmount';
import type { Node } from '@/engine';
import { leadsSomewhere } from '@/player/jumpRules';
import '@/bag/itemIconGouPrefab';
import { DizaView } from '@/ui/screens/DizaView';

/** Whether something can be claimed now, or was; neither while it still lies ahead. */
export interface Claim {
  isAchieve: boolean;
  isReceived: boolean;
}

interface Task extends Claim {
  num: number;
  need: number;
  reward: readonly ItemAmount[];
  /** Where it can be done: an id of table `jump`. */
  target_ui?: number | string;
}

/** To claim it, that it was claimed, and what stands there before: words, or if there is one, the way to do it. */
type Controls = readonly [claim: Node, received: Node, ahead: Node, jump?: Node];

/**
 * The base of an activity's rows: a goal, what it gives, and a button to claim it. The list adds the activity's id.
 *
 *     protected show({ order, need, reward }: Task) {
 *       this.$ui._title.$i18nLabel.init('…', [need]);
 *       this.showTask({ ...taskClaim(state.taskMap, order, need), need, reward }, [_btnReceive, _received, _btnGo]);
 *     }
 *
 * The kit has its look as `ClaimRow`.
 */
export abstract class ClaimRow<T, Info = number> extends DizaView<T, Info> {
  /** Between what is done and what is needed. */
  protected readonly slash: string = ' / ';

  /** Shows one of the controls. */
  protected showClaim({ isAchieve, isReceived }: Claim, controls: Controls, leads = false): void {
    const [claim, received, ahead, jump] = controls;
    const shown = isAchieve ? claim : isReceived ? received : leads && jump ? jump : ahead;
    for (const control of controls) control!.active = control === shown;
  }

  protected showRewards(reward: readonly ItemAmount[], isReceived: boolean): void {
    this.$ui._rewards.$ScrollViewE.setScrollviewDatas(reward, isReceived);
  }

  protected showTask(task: Task, controls: Controls): void {
    this.showProgress(task.num, task.need);
    this.showClaim(task, controls, leadsSomewhere(task.target_ui));
    this.showRewards(task.reward, task.isReceived);
  }

  protected showProgress(num: number, need: number): void {
    const { _progressBar, _progress_num } = this.$ui;
    _progressBar.$ProgressBar.progress = need ? Math.min(1, num / need) : 1;
    _progress_num.$Label.string = `${Math.min(num, need)}${this.slash}${need}`;
  }
}
