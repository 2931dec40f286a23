import { limitTaskItemPrefab } from '@/activities/general/limitTask/limitTaskItemPrefab';
import { component } from '@/engine';
import { claim } from '@/timed/claim';
import { DECIPHER } from './decipherActivityHelper';

/** A task that brings what the wheel takes. */
@component('decipherActivityTaskItemPrefab')
export class decipherActivityTaskItemPrefab extends limitTaskItemPrefab {
  protected readonly titles = ['7_activity174', '3_taskPrefab1'] as const;

  _onBtnReceiveTouchEnd(): void {
    claim(this.other!, { mode: DECIPHER.claim, mode2Args: { taskId: this.data!.quest_id } });
  }
}
