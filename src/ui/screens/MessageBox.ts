import type { TextParams } from '@/core/i18nLabel';
import { LoaderManager } from '@/core/loader/LoaderManager';
import type { HorizontalAlign } from '@/engine/ui/text/block';
import { DizaView } from './DizaView';

/** What a question dialog shows and does; texts are text keys. */
export interface ConfirmParam {
  strTip?: string;
  strTipParams?: TextParams;
  strBtnL?: string;
  strBtnR?: string;
  cbClickL?: () => void;
  cbClickR?: () => void;
  /** Only the right button, in the middle. */
  bOneBtn?: boolean;
  bNotBtn?: boolean;
  /** Above all ordinary screens. */
  isModal?: boolean;
  /** Above everything else, even while input is blocked; also opens over another question. `Confirm` only. */
  isModalTop?: boolean;
  /** A tap beside the dialog closes it. `Confirm` only; `tipsPrefab` always does so. */
  bClickMaskClose?: boolean;
  /** A second line. `Confirm` only. */
  strCenterTip?: string;
  strCenterParams?: TextParams;
  /** Shows the message with this item's icon, number and name as its parameters. `Confirm` only. */
  itemInfo?: { id: number; num: number };
  /** The folder of the item icons. `Confirm` only. */
  itemIconUrl?: string;
  /** Shows what it costs. `tipsPrefab` only. */
  itemId?: number;
  num?: number;
  horizontalAlign?: HorizontalAlign;
}

/** What the question dialogs share: a message and up to two buttons, each of which closes the dialog. */
export abstract class MessageBox<T extends ConfirmParam = ConfirmParam> extends DizaView<T> {
  protected show({ strTip = '', strTipParams, strBtnL, strBtnR, bOneBtn, bNotBtn }: T): void {
    const { _labTip, _labBtnL, _labBtnR, _btnL, _btnR, _buttons } = this.$ui;
    _labTip.$i18nLabel.init(strTip, strTipParams);
    _labBtnL.$i18nLabel.init(strBtnL || '3_common1');
    _labBtnR.$i18nLabel.init(strBtnR || '3_common2');
    _buttons.active = !bNotBtn;
    // What is asked may cost something; a notice is only read.
    _btnR.awaitsRest = _btnL.active = !bOneBtn;
    if (bOneBtn) _btnR.x = 0;
  }

  _onBtnLTouchEnd(): void {
    this.answer(this.data?.cbClickL);
  }

  _onBtnRTouchEnd(): void {
    this.answer(this.data?.cbClickR);
  }

  /** The next question may be of the same kind and opens before this one goes. */
  private answer(callback: (() => void) | undefined): void {
    LoaderManager.getInstance().forget(this.node.__prefabPath ?? '');
    try {
      callback?.();
    } finally {
      this.node.destroy();
    }
  }
}
