import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { overlays } from './overlays';

declare module '@/core/tables' {
  interface Tables {
    /** Text keys of the server's error codes. */
    code: { value: number; lanid: string };
  }
}

/** Tells the player what an error code of the server means, when there is a text for it. */
export function toastError(code: number): void {
  const text = Invoke.Config.getRowAttr('code', 'value', code, 'lanid', true);
  if (text) overlays.toast(text);
}
