import { timers } from '../core/component';
import { toHex } from '../core/values';
import { fontOf } from '../render/textCanvas';
import { type EditBox, provideTextField, type TextField } from '../ui/EditBox';
import { layOver } from './overlay';

/** The keyboard of a phone makes the window smaller, and the box moves. */
const FOLLOW_SECONDS = 0.1;

/** The page's own text field, laid exactly over the box that is being edited. */
class PageTextField implements TextField {
  private element: HTMLInputElement | HTMLTextAreaElement | null = null;

  constructor(private readonly canvas: HTMLCanvasElement) {}

  open(box: EditBox): void {
    const element = document.createElement(box.multiline ? 'textarea' : 'input');
    this.element = element;
    element.value = box.string;
    // The browser must not remember names and addresses.
    element.autocomplete = 'off';
    const follow = (): void => {
      if (this.element === element) this.cover(element, box);
      else timers.cancel(box, follow);
    };
    follow();
    timers.schedule(box, follow, FOLLOW_SECONDS);
    document.body.append(element);

    // Letters that are still being composed are no text yet.
    const take = () => box.type(element.value);
    element.addEventListener('input', (event) => {
      if (!(event as InputEvent).isComposing) take();
    });
    element.addEventListener('compositionend', take);
    element.addEventListener('blur', () => {
      if (this.element === element) box.blur();
    });
    element.addEventListener('keydown', (event) => {
      const { key, isComposing } = event as KeyboardEvent;
      if (!isComposing && (key === 'Escape' || (key === 'Enter' && !box.multiline))) box.blur();
    });
    element.focus();
  }

  update(box: EditBox): void {
    if (this.element && this.element.value !== box.string) this.element.value = box.string;
  }

  close(): void {
    const element = this.element;
    this.element = null;
    element?.remove();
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
  }
}

export function layTextFieldsOver(canvas: HTMLCanvasElement): void {
  provideTextField(new PageTextField(canvas));
}
