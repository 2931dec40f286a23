import { timers } from '../core/component';
import { toHex } from '../core/values';
import { fontOf } from '../render/textCanvas';
import { type EditBox, provideTextField, type TextField } from '../ui/EditBox';
import { isOutOfSight, layOver } from './overlay';

/** The keyboard of a phone may come to lie over the box, which moves besides. */
const FOLLOW_SECONDS = 0.1;
/** Until that keyboard is gone. */
const KEYBOARD_MS = 500;
/** In pixels of the page: smaller letters can't be read on a phone, and some browsers enlarge the page for them. */
const READABLE = 16;
const LINE_HEIGHT = 40;

/** The page's own text field, laid exactly over the box that is being edited. */
class PageTextField implements TextField {
  private element: HTMLInputElement | HTMLTextAreaElement | null = null;

  constructor(
    private readonly canvas: HTMLCanvasElement,
    private readonly closed: () => void,
  ) {}

  open(box: EditBox): void {
    const element = document.createElement(box.multiline ? 'textarea' : 'input');
    this.element = element;
    element.value = box.string;
    element.placeholder = box.placeholder;
    // The browser must not remember names and addresses, nor a phone begin codes with a capital.
    element.autocomplete = element.autocapitalize = 'off';
    const follow = (): void => {
      if (this.element !== element) timers.cancel(box, follow);
      else if (isOutOfSight(box.node)) element.blur();
      else this.cover(element, box);
    };
    follow();
    timers.schedule(box, follow, FOLLOW_SECONDS);
    document.body.append(element);

    // Letters that are still being composed are no text yet.
    const take = () => box.type(element.value, element.selectionEnd!);
    element.addEventListener('input', (event) => {
      if (!(event as InputEvent).isComposing) take();
    });
    element.addEventListener('compositionend', take);
    element.addEventListener('blur', () => {
      if (this.element === element) box.blur();
    });
    element.addEventListener('keydown', (event) => {
      const { key, isComposing, keyCode } = event as KeyboardEvent;
      // Safari has ended the composition by then, and tells only by the code.
      if (!isComposing && keyCode !== 229 && (key === 'Escape' || (key === 'Enter' && !box.multiline))) box.blur();
    });
    element.focus();
  }

  update(box: EditBox): void {
    const { element } = this;
    if (!element || element.value === box.string) return;
    const behindCursor = element.value.length - element.selectionEnd!;
    element.value = box.string;
    const cursor = Math.max(0, box.string.length - behindCursor);
    element.setSelectionRange(cursor, cursor);
  }

  close(): void {
    const element = this.element;
    this.element = null;
    // A word that is still being composed counts as typed.
    element?.blur();
    element?.remove();
    setTimeout(this.closed, KEYBOARD_MS);
  }

  private cover(element: HTMLElement, box: EditBox): void {
    const scale = layOver(this.canvas, element, box.textLabel?.node ?? box.node);
    const label = box.textLabel;
    Object.assign(element.style, {
      boxSizing: 'border-box',
      margin: '0',
      padding: '0',
      border: 'none',
      outline: 'none',
      resize: 'none',
      background: 'transparent',
      color: label ? toHex(label.color) : '#ffffff',
      font: fontOf({ size: (label?.fontSize ?? 20) * scale }),
      textAlign: label?.horizontalAlign ?? 'left',
    });
    const edge = visibleBottom();
    if (Number.parseFloat(element.style.top) + Number.parseFloat(element.style.height) <= edge) return;
    const height = LINE_HEIGHT * (box.multiline ? 2 : 1);
    Object.assign(element.style, {
      left: '0',
      top: `${edge - height}px`,
      width: '100%',
      height: `${height}px`,
      padding: '0 max(12px, env(safe-area-inset-right)) 0 max(12px, env(safe-area-inset-left))',
      background: '#101a26',
      font: fontOf({ size: Math.max(READABLE, (label?.fontSize ?? 20) * scale) }),
    });
  }
}

/** Where the page ends for the player, or the keyboard begins. */
function visibleBottom(): number {
  const { visualViewport } = window;
  return visualViewport ? visualViewport.offsetTop + visualViewport.height : window.innerHeight;
}

export const isTyping = (): boolean => document.activeElement?.matches('input, textarea') ?? false;

/** `closed` is called once the window may have its old size again. */
export function layTextFieldsOver(canvas: HTMLCanvasElement, closed: () => void): void {
  provideTextField(new PageTextField(canvas, closed));
}
