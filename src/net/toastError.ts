import '@/core/ConfigManager';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { overlays } from './overlays';
import { NO_REPLY } from './protocol/SocketClient';

declare module '@/core/tables' {
  interface Tables {
    /** Text keys of the server's error codes. */
    code: { value: number; lanid: string };
  }
}

const NO_REPLY_TEXT = '3_noReply';
// The request may have arrived: who repeats it at once could pay twice.
i18nMgr.addOwnTexts({
  [NO_REPLY_TEXT]: [
    '服务器尚未响应，操作可能已生效，请稍后查看',
    'No answer yet. Look whether it is done before you try again.',
  ],
});

let closeNote = (): void => {};

/** For whoever asks the same again by himself: the player has nothing to look after. */
export const takeBackNote = (): void => closeNote();

/** Tells the player what the code of a failed request means, when there is a text for it. */
export function toastError(code: number): void {
  if (code === NO_REPLY) {
    closeNote = overlays.toast(NO_REPLY_TEXT, 3);
    return;
  }
  const text = Invoke.Config.getRowAttr('code', 'value', code, 'lanid', true);
  if (text) overlays.toast(text);
}
