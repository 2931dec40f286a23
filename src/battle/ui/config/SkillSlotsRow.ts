import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { markQueue } from './queueMark';
import type { SkillSlots } from './SkillSlots';

/** The base of rows for a skill that the current queue can take. Those yet to be learnt lead to where that is done. */
export abstract class SkillSlotsRow<T, E> extends DizaView<T> {
  protected abstract readonly slots: SkillSlots<E>;
  /** Where the skill is learnt. */
  protected abstract readonly school: string;

  /** What the row puts into a slot. */
  protected abstract skillOf(row: T): E | null;

  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.battleCfgChangeQueueId, this.updateUI, this);
  }

  /** The queue is that which has the skill, 0 for none. */
  protected showUse(isLearnt: boolean, queueId: number): void {
    const { _img_lock, _btn_set, _btn_remove, _btn_create, _img_Queue, _txt_labQueue } = this.$ui;
    const isHeld = isLearnt && queueId === CurEmbattleMgr.getCurEmbattleQueueId();
    _btn_remove.active = isHeld;
    _btn_set.active = isLearnt && !isHeld;
    _img_lock.active = _btn_create.active = !isLearnt;
    markQueue(_img_Queue, _txt_labQueue, queueId, '4_reinforce38');
  }

  _onBtn_setTouchEnd(): void {
    const skill = this.skillOf(this.data!);
    if (skill) this.slots.put(skill);
  }

  _onBtn_removeTouchEnd(): void {
    const skill = this.skillOf(this.data!);
    if (skill) this.slots.remove(skill);
  }

  _onBtn_createTouchEnd(): void {
    openScreen(this.school, 'TopFullScreen');
  }
}
