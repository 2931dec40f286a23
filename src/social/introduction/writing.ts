import { Invoke } from '@/core/services';
import '@/core/SensitiveWordFilter';
import { EditEvent, type Node } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';

/** Stars out the banned words in what the player has typed, once that is done. */
export function censor(box: Node): void {
  box.on(EditEvent.Ended, () => {
    const { $EditBox } = box;
    $EditBox.string = Invoke.SensitiveWordFilter.replaceSensitiveWord($EditBox.string);
  });
}

/** What the player has written, if others may read it; else the player is told why not. */
export function readWriting(box: Node): string | null {
  const { string: text } = box.$EditBox;
  const isBanned = text.includes('*') || Invoke.SensitiveWordFilter.containsBadWords(text);
  if (!isBanned && text) return text;
  TooltipText.i18nShow(isBanned ? '6_creatorole_10001' : '7_varkon_36');
  return null;
}

/** For places with room for a line or two: many would shrink there until nobody can read them. */
export const withoutBreaks = (text: string): string => text.replaceAll('\n', ' ');
