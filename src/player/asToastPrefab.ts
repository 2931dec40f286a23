import { isComponentValid } from '@/core/GameDecorator';
import type { TextParams } from '@/core/i18nLabel';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { plainText } from '@/core/markup';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import '@/player/userData';
import { Diza } from '@/ui/screens/Diza';
import { PopupManager } from '@/ui/screens/PopupManager';

const PREFAB = 'mainScene/prefabs/assemblingPrefab/asToastPrefab';
const ITEM_ICONS = '$bundleRes/public/itemIconMin/';
const TEXT_MARGIN = 120;

export interface ToastOptions {
  /** A notice: the player can only take note of it. */
  noCancel?: boolean;
  /** It comes by itself, wherever the player is just then. */
  outlivesPages?: boolean;
  /** Aligns the text left. */
  left?: boolean;
  /** The text key of the confirm button. */
  btnLabel?: string;
  /** Leaves out the text's tags. */
  noRichText?: boolean;
  /** Milliseconds that the parameters count down: "HH:mm:ss", after the whole days if there are two parameters. */
  countdown?: number;
  /** The names of the item pictures in the text. */
  icon?: readonly string[];
  maxWidth?: number;
  /** It is always as high as its text needs. */
  size?: { width: number; height: number };
  /** Offers to ask no more that day: the time of the answer is stored under this key. */
  saveKey?: string;
}

/**
 * Asks before something is spent or given up; `confirmed` runs if the player agrees, or has read a notice.
 *
 *     asToastPrefab.show('7_guild192', [price], { left: true }, () => this.flush());
 */
@component('asToastPrefab')
export class asToastPrefab extends Diza {
  static show(...question: Parameters<asToastPrefab['init']>): void {
    LoaderManager.getInstance().loadPrefab(PREFAB, 'Canvas', (node) =>
      node.getComponent(asToastPrefab)!.init(...question),
    );
  }

  /** True if the player has asked today not to be asked again. */
  static isSilent(saveKey: string): boolean {
    return TimeTool.isSameDayByRefresh(StorageEx.getInt(saveKey, 0));
  }

  private options: ToastOptions = {};
  private confirmed?: () => void;
  private cancelled?: () => void;

  @isComponentValid()
  init(
    key: string,
    params: TextParams = [],
    options?: ToastOptions | null,
    confirmed?: () => void,
    cancelled?: () => void,
  ): void {
    this.options = options ?? {};
    this.confirmed = confirmed;
    this.cancelled = cancelled;
    this.node.outlivesPages = this.options.outlivesPages;
    this.showText(key, params);
    this.showButtons();
    if (this.options.countdown) this.countDown(this.options.countdown, params.length > 1);
  }

  private showText(key: string, params: TextParams): void {
    const { left, icon, size, maxWidth, noRichText } = this.options;
    const { _labTip, _box } = this.$ui;
    if (size) _box.width = size.width;
    _labTip.$RichText.horizontalAlign = left ? 'left' : 'center';
    _labTip.$RichText.maxWidth = maxWidth ?? _box.width - TEXT_MARGIN;
    _labTip.$i18nLabel.init(noRichText ? plainText(Invoke.i18n._getLabel(key, params)) : key, params);
    if (icon) LoaderManager.getInstance().loadRichtextImageAtlas(_labTip.$RichText, ITEM_ICONS, icon);
  }

  private showButtons(): void {
    const { noCancel, btnLabel, saveKey } = this.options;
    const { _btnL, _btnR, _labBtnR, _silence } = this.$ui;
    // What is asked may cost something; a notice is only read.
    _btnR.awaitsRest = _btnL.active = !noCancel;
    if (noCancel) _btnR.x = 0;
    if (btnLabel) _labBtnR.$i18nLabel.init(btnLabel);
    _silence.active = Boolean(saveKey);
  }

  private countDown(ms: number, withDays: boolean): void {
    const end = Invoke.userData.getServerTime() + ms;
    const show = (): void => {
      const left = Math.max(0, end - Invoke.userData.getServerTime());
      const clock = TimeTool.getStrHHmmss(withDays ? left % DAY : left);
      this.$ui._labTip.$i18nLabel.params = withDays ? [Math.floor(left / DAY), clock] : [clock];
    };
    show();
    this.schedule(show, 1);
  }

  _onBtnRTouchEnd(): void {
    const { saveKey } = this.options;
    if (saveKey && this.$ui._toggleSilent.$Toggle.isChecked) StorageEx.set(saveKey, Invoke.userData.getServerTime());
    this.close(this.confirmed);
  }

  _onBtnLTouchEnd(): void {
    this.close(this.cancelled);
  }

  /** Whoever taps beside a notice has read it. */
  _onMaskTouchEnd(): void {
    this.close(this.options.noCancel ? this.confirmed : this.cancelled);
  }

  private close(then?: () => void): void {
    this.node.destroy();
    then?.();
  }
}

PopupManager.getInstance().holdWhileInFront(PREFAB);
