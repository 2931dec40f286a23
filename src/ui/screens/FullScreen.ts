import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { Node } from '@/engine';
import { Screen, ScreenView } from './Screen';

const playQuit = (): void => AudioMgr.getInstance().playSound('common_quit');

function close(screen: Node): void {
  playQuit();
  screen.destroy();
}

function goHome(): void {
  playQuit();
  EventManager.Event.emit(EventKeyEnum.switch_main, 'home');
}

/** The base of screens with the kit's title bar: one button closes them, another leads back to the city. */
export abstract class FullScreen extends Screen {
  _onBtnBackTouchEnd(): void {
    close(this.node);
  }

  _onBtnHomeTouchEnd(): void {
    goHome();
  }
}

/** The same for screens that show one record. */
export abstract class FullView<T = unknown, Info = unknown> extends ScreenView<T, Info> {
  _onBtnBackTouchEnd(): void {
    close(this.node);
  }

  _onBtnHomeTouchEnd(): void {
    goHome();
  }
}
