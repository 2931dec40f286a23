import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { Node } from '@/engine';
import { Screen, ScreenView } from './Screen';

/** What leads away sounds like it; a screen may choose another sound when it starts. */
function giveSound({ _btnBack, _btnClose, _btnHome }: Partial<Record<string, Node>>): void {
  for (const button of [_btnBack, _btnClose, _btnHome]) if (button) button.click_sound = 'common_quit';
}

const goHome = (): void => EventManager.Event.emit(EventKeyEnum.switch_main, 'home');

/** The base of screens with the kit's title bar: one button closes them, another leads back to the city. */
export abstract class FullScreen extends Screen {
  override __preload(): void {
    super.__preload();
    giveSound(this.$ui);
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnHomeTouchEnd(): void {
    goHome();
  }
}

/** The same for screens that show one record. */
export abstract class FullView<T = unknown, Info = unknown> extends ScreenView<T, Info> {
  override __preload(): void {
    super.__preload();
    giveSound(this.$ui);
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnHomeTouchEnd(): void {
    goHome();
  }
}
