/*
 * Passes the text of the command box, together with the four other boxes as strings, to
 * runGmCommand; the other buttons start a battle of random units, load the test scene or destroy
 * the node.
 */
import { component, loadScene } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { battleTest, randomTeam } from './battleTest';
import { runGmCommand } from './gmCommands';

/** The command line of test builds; a "$" in the chat opens it. */
@component('GM')
export class GM extends Diza {
  _onSendTouchEnd(): void {
    const { _editbox, _editEx, _editBattleShip, _editBattleShipSkill, _editBattleMapId } = this.$ui;
    runGmCommand(_editbox.$EditBox.string, {
      exSkill: _editEx.$EditBox.string,
      ship: _editBattleShip.$EditBox.string,
      shipSkill: _editBattleShipSkill.$EditBox.string,
      mapId: _editBattleMapId.$EditBox.string,
    });
  }

  /**
   * Reads none of the boxes: up to five random units that the tables know face copies of
   * themselves.
   */
  _on3dTouchEnd(): void {
    battleTest(randomTeam());
  }

  _onBtnToTestSceneTouchEnd(): void {
    void loadScene('testScene');
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
