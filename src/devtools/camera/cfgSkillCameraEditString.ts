/*
 * Puts the text given to setData into an edit box at start, so setData has to come first; OK hands
 * the edited text to the callback and closes the popup.
 */
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';

/** Room to write the parameters of a camera's move. */
@component('cfgSkillCameraEditString')
export class cfgSkillCameraEditString extends Popup {
  private text = '';
  private done: (text: string) => void = () => {};

  setData({ stringValue }: { stringValue: string }, done: (text: string) => void): void {
    [this.text, this.done] = [stringValue, done];
  }

  start(): void {
    this.$ui._editbox.$EditBox.string = this.text;
  }

  _onBtnOkTouchEnd(): void {
    this.done(this.$ui._editbox.$EditBox.string);
    this.node.destroy();
  }
}
