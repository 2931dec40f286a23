import { device } from './device';

/** The system clipboard. */
export const clipboard = {
  /** Native builds have none of their own: what reaches the system's puts its call here. */
  native: (_text: string): boolean => false,

  /** Whether the text was copied. */
  copy(text: string): boolean {
    if (device.isNative) return this.native(text);
    return typeof document !== 'undefined' && copyInPage(text);
  },
};

/** The copy command also works on plain http pages, where the newer clipboard interface is missing. */
function copyInPage(text: string): boolean {
  let area = document.getElementById('clipBoard') as HTMLTextAreaElement | null;
  if (!area) {
    area = document.createElement('textarea');
    area.id = 'clipBoard';
    area.style.cssText = 'position:fixed;top:0;opacity:0';
    document.body.append(area);
  }
  area.value = text;
  area.select();
  let copied = false;
  try {
    copied = document.execCommand('copy');
  } catch {
    // refused by the browser: not copied
  }
  if (copied) area.remove();
  return copied;
}
