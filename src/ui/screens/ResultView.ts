import { AudioMgr } from '@/core/AudioMgr';
import { DizaView } from './DizaView';

/** The base of pop-ups that celebrate what an action has brought; a tap beside the content closes them. */
export abstract class ResultView<T> extends DizaView<T> {
  start(): void {
    AudioMgr.getInstance().playSound('evolve_success');
    super.start();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
