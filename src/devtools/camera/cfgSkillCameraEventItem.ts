/*
 * Ties one entry of a camera table to a row of edit boxes. show fills the boxes from the entry,
 * and typing writes straight back into that same object. The easing and text screens return their
 * result through setParameters, which updates entry and box together.
 */
import { component, EditEvent } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { type CameraFrameCfgEntry, withEasing } from './cameraFrames';
import type { cfgSkillCameraEditString } from './cfgSkillCameraEditString';
import { copy } from './cfgSkillCameraEvent';
import type { cfgSkillCameraEventEasing } from './cfgSkillCameraEventEasing';

const EASINGS = 'testScene/prefabs/cfgSkillCameraEventEasing';
const PARAMETERS = 'testScene/prefabs/cfgSkillCameraEditString';

/** One cue of the table; what is typed is in force at once. */
@component('cfgSkillCameraEventItem')
export class cfgSkillCameraEventItem extends DizaView<CameraFrameCfgEntry> {
  start(): void {
    const { _EditBox001, _EditBox002, _EditBox003 } = this.$ui;
    // Makes one handler for each field. It looks up this.data when the event comes, so it writes
    // to the entry the row holds at that time. A typed frame is stored as a string, which is why
    // cameraFrames compares and sorts with Number.
    const write = (field: 'frame' | 'eventName' | 'stringValue') => (box: { string: string }) => {
      if (this.data) Object.assign(this.data, { [field]: box.string });
    };
    _EditBox001.on(EditEvent.Changed, write('frame'), this);
    _EditBox002.on(EditEvent.Changed, write('eventName'), this);
    _EditBox003.on(EditEvent.Changed, write('stringValue'), this);
    super.start();
  }

  protected show({ frame, eventName, stringValue, bEditFrame }: CameraFrameCfgEntry): void {
    const { _EditBox001, _EditBox002, _EditBox003, _label001, _label002 } = this.$ui;
    // Pasted entries are not checked field by field, so a missing value is shown as an empty box.
    _EditBox001.$EditBox.string = String(frame ?? '');
    _EditBox002.$EditBox.string = eventName ?? '';
    _EditBox003.$EditBox.string = stringValue ?? '';
    _EditBox001.$EditBox.enabled = _EditBox002.$EditBox.enabled = bEditFrame;
    _label001.$Label.string = bEditFrame ? '第几帧：' : '第几帧：(不可编辑)';
    _label002.$Label.string = bEditFrame ? '事件名称：' : '事件名称：(不可编辑)';
  }

  private setParameters(text: string): void {
    // The other screens answer later, when this row may already be gone.
    if (!this.isValid || !this.data) return;
    this.data.stringValue = this.$ui._EditBox003.$EditBox.string = text;
  }

  _onEasingTouchEnd(): void {
    // The box is read at the moment of choosing. With <e:7>1,2 in it, easing 5 gives <e:5>1,2 and
    // 0 gives 1,2.
    const cb = (easing: number): void => this.setParameters(withEasing(this.$ui._EditBox003.$EditBox.string, easing));
    openScreen<cfgSkillCameraEventEasing>(EASINGS, 'Canvas', { cb });
  }

  _onEditStrTouchEnd(): void {
    const { _EditBox002, _EditBox003 } = this.$ui;
    const stringValue = _EditBox003.$EditBox.string;
    // Only the exact name camera opens the text editor; others, such as shake, go to the easings.
    if (_EditBox002.$EditBox.string !== 'camera') this._onEasingTouchEnd();
    else
      openScreen<cfgSkillCameraEditString>(PARAMETERS, 'Canvas', { stringValue }, (text: string) =>
        this.setParameters(text),
      );
  }

  _onCopyTouchEnd(): void {
    copy(this.$ui._EditBox003.$EditBox.string);
  }
}
