/*
 * Previews the camera editor with two cues in the unit table.
 */
import { BattleData } from '@/battle/BattleData';
import { pasteFrames, unitTable } from '@/devtools/camera/cameraFrames';
import type { cfgSkillCameraEvent } from '@/devtools/camera/cfgSkillCameraEvent';
import { sample } from '../../../tools/preview/sample';

/**
 * The text begins with an easing mark, here easing number 21, followed by the parameters.
 */
const cue = { bEditFrame: true, frame: 12, eventName: 'camera', stringValue: '<e:21>0,40,1.2' };

export default sample(
  (node) => {
    // Looked up by its registered name, since the class is imported as a type and doesn't exist at
    // run time.
    const editor = node.getComponent<cfgSkillCameraEvent>('cfgSkillCameraEvent')!;
    // Once it has started.
    editor.scheduleOnce(() => {
      editor._onBtnOpenTouchEnd();
      // pasteFrames takes JSON text and isn't given the editor, so the rows are put on view by the
      // call after it.
      pasteFrames(unitTable, JSON.stringify([cue, { ...cue, frame: 30, eventName: 'shake' }]));
      editor.showTable(unitTable);
    }, 0.1);
  },
  { prepare: () => Object.assign(BattleData, { importCameraShipAni: 'skill0', import3dCameraTechId: 1 }), settle: 1 },
);
