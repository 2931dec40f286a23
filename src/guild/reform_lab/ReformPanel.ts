import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ScreenView } from '@/ui/screens/Screen';
import type { ReformType } from './reformRules';

/** The base of the lab's panels, each for one type; they follow every change of a group. */
export abstract class ReformPanel extends ScreenView<ReformType> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.VARKONREFORMLABUPDATE, this.onUpdate, this);
    super.start();
  }

  private onUpdate(what: string): void {
    if (what === 'updateReformSkill') this.updateUI();
  }
}
