import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Diza } from './Diza';
import { DizaView } from './DizaView';

/** The base of screens with the kit's title bar: one button closes them, another leads back to the city. */
export abstract class FullScreen extends Diza {
  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnHomeTouchEnd(): void {
    EventManager.Event.emit(EventKeyEnum.switch_main, 'home');
  }
}

/** The same for screens that show one record. */
export abstract class FullView<T = unknown, Info = unknown> extends DizaView<T, Info> {
  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnHomeTouchEnd(): void {
    EventManager.Event.emit(EventKeyEnum.switch_main, 'home');
  }
}
