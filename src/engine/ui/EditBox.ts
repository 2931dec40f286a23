import { Component } from '../core/component';
import { component } from '../core/registry';
import { TouchType } from '../input/event';
import { callNamed } from './handler';
import type { Label } from './Label';

declare module '../core/node' {
  interface Node {
    readonly $EditBox: EditBox;
  }
}

/** What an edit box tells the listeners of its node, with itself as the argument. Text set by code tells nothing. */
export const EditEvent = {
  Began: 'editing-began',
  Changed: 'text-changed',
  Ended: 'editing-ended',
} as const;

/** Where the player really types: the page lays one over the edited box. */
export interface TextField {
  open(box: EditBox): void;
  /** The box's text was changed by code. */
  update(box: EditBox): void;
  close(): void;
}

let field: TextField | null = null;
let edited: EditBox | null = null;

export function provideTextField(next: TextField | null): void {
  field = next;
}

/**
 * A text that the player can edit.
 *
 *     <node name="_editbox" width={300} height={40}>
 *       <EditBox textLabel={ref('text', Label)} placeholderLabel={ref('hint', Label)} placeholder="Name" maxLength={12} />
 *       <node name="text" width={280}><Label /></node>
 *       <node name="hint" width={280}><Label color={hex('#888')} /></node>
 *     </node>
 */
@component('EditBox')
export class EditBox extends Component {
  static readonly once = true;
  static readonly settings = [
    'textLabel',
    'placeholderLabel',
    'string',
    'placeholder',
    'maxLength',
    'multiline',
    'onTextChanged',
    'onEditingEnded',
  ];

  /** The most characters that can be typed; 0: any number. */
  maxLength = 0;
  multiline = false;
  /** Methods to call with this box, on a component here or above. */
  onTextChanged = '';
  onEditingEnded = '';
  private text = '';
  private hint = '';
  private shown: Label | null = null;
  private shownHint: Label | null = null;

  get string(): string {
    return this.text;
  }
  set string(text: string) {
    const next = `${text ?? ''}`;
    if (next === this.text) return;
    this.text = next;
    this.show();
    if (this.isFocused) field?.update(this);
  }

  /** What stands in the empty box. */
  get placeholder(): string {
    return this.shownHint?.string ?? this.hint;
  }
  set placeholder(text: string) {
    this.hint = text;
    if (this.shownHint) this.shownHint.string = text;
  }

  get textLabel(): Label | null {
    return this.shown;
  }
  set textLabel(label: Label | null) {
    this.shown = label;
    this.show();
  }

  /** Its own text stays unless a `placeholder` is set. */
  get placeholderLabel(): Label | null {
    return this.shownHint;
  }
  set placeholderLabel(label: Label | null) {
    this.shownHint = label;
    if (label && this.hint) label.string = this.hint;
    this.show();
  }

  get isFocused(): boolean {
    return edited === this;
  }

  /** Lets the player type. */
  focus(): void {
    if (this.isFocused || !this.isRunning) return;
    edited?.blur();
    edited = this;
    this.show();
    field?.open(this);
    this.node.emit(EditEvent.Began, this);
  }

  /** Ends the typing. */
  blur(): void {
    if (!this.isFocused) return;
    edited = null;
    field?.close();
    this.show();
    this.node.emit(EditEvent.Ended, this);
    callNamed(this.node, this.onEditingEnded, this);
  }

  /** Takes what the player has typed: the whole new text, in which the newest stands before the cursor. */
  type(text: string, cursor = text.length): void {
    const letters = [...text];
    const surplus = this.maxLength > 0 ? letters.length - this.maxLength : 0;
    if (surplus > 0) letters.splice(Math.max(0, [...text.slice(0, cursor)].length - surplus), surplus);
    const next = letters.join('');
    const isNew = next !== this.text;
    this.string = next;
    if (next !== text && this.isFocused) field?.update(this);
    if (!isNew) return;
    this.node.emit(EditEvent.Changed, this);
    callNamed(this.node, this.onTextChanged, this);
  }

  onEnable(): void {
    this.node.on(TouchType.End, this.focus, this);
    this.show();
  }

  onDisable(): void {
    this.node.off(TouchType.End, this.focus, this);
    this.blur();
  }

  /** The page's field shows the text while there is one. */
  private show(): void {
    const isCovered = this.isFocused && field !== null;
    if (this.shown) {
      this.shown.string = this.text;
      this.shown.enabled = !isCovered;
    }
    if (this.shownHint) this.shownHint.enabled = this.text === '' && !isCovered;
  }
}
