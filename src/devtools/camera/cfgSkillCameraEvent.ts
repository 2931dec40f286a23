/*
 * Edits two tables of camera cues, the unit's and the ship's, and sets the speeds of the running
 * battle. Each pair of buttons passes its own table to a shared method for importing, pasting,
 * adding or removing, and the result goes through showTable into the one list, which therefore
 * shows the table handled last. The tables are views of BattleData, so a change there needs no
 * separate saving. Whether the battle uses a table is a separate switch, set by the toggles.
 */
import { BattleData } from '@/battle/BattleData';
import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { SystemTool } from '@/core/SystemTool';
import { Invoke } from '@/core/services';
import { component, type EditBox, EditEvent, SLIDE, type Slider } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import {
  addFrame,
  type CameraTable,
  importCues,
  pasteFrames,
  removeFrame,
  shipTable,
  sortFrames,
  unitTable,
} from './cameraFrames';
import './cfgSkillCameraEventItem';
import { pickTextFile } from './pickTextFile';

const LONG = 4;
/** Slower missiles would never arrive. */
const SLOWEST_MISSILE = 60;

export const COPIED = '已复制到剪切板';

/** Lets developers change the camera's moves and shakes of a skill while its battle plays. */
@component('cfgSkillCameraEvent')
export class cfgSkillCameraEvent extends Diza {
  start(): void {
    const { _NodeShip, _SliderBattleSpeed, _editMissileFlySpeed, _labBattleSpeed } = this.$ui;
    const { _labSkillFrame, _labSkillFrameShip } = this.$ui;
    const { Event } = Invoke;
    Event.on(EventKeyEnum.GM_battle_skill_frame, (frame) => (_labSkillFrame.$Label.string = `${frame}帧`), this);
    Event.on(
      EventKeyEnum.GM_battle_ship_skill_frame,
      (frame) => (_labSkillFrameShip.$Label.string = `母舰${frame}帧`),
      this,
    );
    // The panel goes with its battle, and its onDestroy then resets the unit's table and the
    // speed.
    Event.on(EventKeyEnum.battleMain_destroy, () => this.node.destroy(), this);
    _SliderBattleSpeed.on(SLIDE, this.onSlide, this);
    _editMissileFlySpeed.on(EditEvent.Changed, this.onMissileSpeed, this);
    _labBattleSpeed.$Label.string = `播放速度${BattleData.timeScale1}`;
    // The ship's controls need both an animation and a tech id, since shipTable looks up its cues
    // by the one and its file name by the other.
    _NodeShip.active = Boolean(BattleData.importCameraShipAni && BattleData.import3dCameraTechId);
    this.showPanel(false);
    this.showInstructions(false);
  }

  onDestroy(): void {
    BattleData.import3dCameraAnimName = '';
    BattleData.useCameraEditTool = false;
    BattleData.cameraFrameCfg = [];
    // BattleData outlives this component, so a speed chosen here would otherwise stay in force.
    BattleData.setTimeScale(BattleData.timeScale1);
  }

  private showPanel(isShown: boolean): void {
    this.$ui._nodeCfg.active = isShown;
    this.$ui._btnOpen.active = !isShown;
  }

  private showInstructions(isShown: boolean): void {
    this.$ui._imgInstructions.active = isShown;
  }

  _onBtnOpenTouchEnd(): void {
    this.showPanel(true);
  }

  _onBtnHideTouchEnd(): void {
    this.showPanel(false);
  }

  _onBtnInstructionsTouchEnd(): void {
    this.showInstructions(true);
  }

  _onBtnHideInstructionsTouchEnd(): void {
    this.showInstructions(false);
  }

  // ---- Speeds

  private onSlide({ progress }: Slider): void {
    // Standing still, nothing could be slid on.
    BattleData.setTimeScale(Math.max(progress, BattleData.timeScaleStop));
    // Cuts the number to two decimals for display only: 0.567 is shown as 0.56, while the time
    // scale gets the full value.
    this.$ui._labBattleSpeed.$Label.string = `播放速度${Math.floor(progress * 100) / 100}`;
  }

  _onBtnBattleSpeed1TouchEnd(): void {
    BattleData.setTimeScale(BattleData.timeScale1);
  }

  _onBtnBattleSpeed2TouchEnd(): void {
    BattleData.setTimeScale(BattleData.timeScale2);
  }

  private onMissileSpeed({ string }: EditBox): void {
    const speed = Number.parseInt(string, 10);
    // The empty box is checked first because parseInt gives NaN for it too, and clearing the box
    // is no error but sets the speed back to 0. Typing 45 gives 60, 120 stays 120, and abc shows
    // the message and keeps the last speed.
    if (!string) BattleData.replaceMissileFlySpeed = 0;
    else if (Number.isNaN(speed)) TooltipText.show('格式有误');
    else BattleData.replaceMissileFlySpeed = Math.max(speed, SLOWEST_MISSILE);
  }

  // ---- The tables

  showTable(table: CameraTable): void {
    // sortFrames also stores the sorted order in the table, so a copy made right after has the
    // order of the list.
    this.$ui._ScrollViewFrameCfg.$ScrollViewE.setScrollviewDatas(sortFrames(table));
  }

  /** The toggle has not flipped yet. */
  _onToggleFrameCfgTouchEnd(): void {
    unitTable.isUsed = !this.$ui._ToggleFrameCfg.$Toggle.isChecked;
  }

  _onToggleFrameCfgShipTouchEnd(): void {
    shipTable.isUsed = !this.$ui._ToggleFrameCfgShip.$Toggle.isChecked;
  }

  _onBtnImportFrameSpineTouchEnd(): void {
    this.importFile(unitTable);
  }

  _onBtnImportFrameSpineShipTouchEnd(): void {
    this.importFile(shipTable);
  }

  private importFile(table: CameraTable): void {
    if (!AppConst.isWebTest()) return;
    pickTextFile(async (file) => {
      // The name must match exactly, because the cues are looked up by the animation of one
      // particular figure. For a unit with id 12 and import3dCameraEx unset that is 12.json.
      if (file.name !== table.file) {
        TooltipText.show(`导入文件有误，需导入文件：${table.file}`, LONG);
        return;
      }
      try {
        // Throws if the text is not JSON or lacks the table's animation. The frames are assigned
        // last, so a failed import leaves the old cues in place.
        importCues(table, await file.text());
        // The panel may have been destroyed while the file was being read, and then there is no
        // list to fill.
        if (this.isValid) this.showTable(table);
      } catch {
        TooltipText.show('导入文件失败', LONG);
      }
    });
  }

  _onBtnImportFrameCfgTouchEnd(): void {
    this.paste(unitTable, this.$ui._EditBoxImportFrameCfg.$EditBox);
  }

  _onBtnImportFrameCfgShipTouchEnd(): void {
    this.paste(shipTable, this.$ui._EditBoxImportFrameCfgShip.$EditBox);
  }

  private paste(table: CameraTable, box: EditBox): void {
    const text = box.string;
    // Emptied whatever the outcome, so the text has to be read before. An empty array is refused
    // just like broken JSON.
    box.string = '';
    if (pasteFrames(table, text)) this.showTable(table);
    else TooltipText.show('格式有误，必须为json字符串');
  }

  _onBtnCopyFrameCfgTouchEnd(): void {
    // This is the same format that paste reads back, with the frames as one JSON array.
    copy(JSON.stringify(unitTable.frames));
  }

  _onBtnCopyFrameCfgShipTouchEnd(): void {
    copy(JSON.stringify(shipTable.frames));
  }

  _onBtnAddFrameCfgTouchEnd(): void {
    this.add(unitTable, '_EditBox');
  }

  _onBtnAddFrameCfgShipTouchEnd(): void {
    this.add(shipTable, '_EditBoxShip');
  }

  private add(table: CameraTable, boxes: string): void {
    // addFrame itself refuses a bad or duplicate entry and tells the developer; the list is then
    // simply shown again unchanged.
    addFrame(table, ...this.typed(boxes));
    this.showTable(table);
  }

  _onBtnDelFrameCfgTouchEnd(): void {
    this.remove(unitTable, '_EditBox');
  }

  _onBtnDelFrameCfgShipTouchEnd(): void {
    this.remove(shipTable, '_EditBoxShip');
  }

  private remove(table: CameraTable, boxes: string): void {
    // The parameters are left out, since a cue is identified by frame and name alone.
    const [frame, eventName] = this.typed(boxes);
    removeFrame(table, frame, eventName);
    this.showTable(table);
  }

  /** Frame, name and parameters. */
  private typed(boxes: string): [string, string, string] {
    // The prefix and a number make the node's name: _EditBoxShip leads to _EditBoxShip1,
    // _EditBoxShip2 and _EditBoxShip3. The order must fit the arguments of addFrame.
    return [1, 2, 3].map((box) => this.$ui[boxes + box].$EditBox.string) as [string, string, string];
  }
}

export function copy(text: string): void {
  SystemTool.copyToClipBoard(text);
  TooltipText.show(COPIED);
}
