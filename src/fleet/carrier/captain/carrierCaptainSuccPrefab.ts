/*
 * Shows the outcome of a captain's promotion: the icons and ship attributes of the old and new
 * step side by side, the skill floor now open and the rewards. The new step is derived from the
 * old one by adding 1, whereas the rewards follow the step in the player's data. The floor is kept
 * for the button that leads on to the tech page. Closing and going on both destroy the node.
 */
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { UnlockManager } from '@/player/UnlockManager';
import '@/bag/itemIconPrefab';
import { openScreen } from '@/ui/screens/openScreen';
import { ResultView } from '@/ui/screens/ResultView';
import { SCIENCE_UNLOCK } from '../core/carrierData';
import type { carrierTeamsDetailSkillPrefab } from '../tech/carrierTeamsDetailSkillPrefab';
import { SHIP_ATTRS } from './shipAttrs';

const FLOOR_PAGE = 'mainScene/prefabs/carrierPrefab/carrierPage/carrierTeamsDetailSkillPrefab';
const FIRST_TECH = 1;

/** What a promotion has brought; it is given the step before. */
@component('carrierCaptainSuccPrefab')
export class carrierCaptainSuccPrefab extends ResultView<string> {
  /**
   * 0 stands for no open floor and hides both the label and the button, so the jump to the tech
   * page starts with a real one.
   */
  private floor = 0;

  onLoad(): void {
    this.$ui._mask.click_sound = '';
  }

  protected show(data: string): void {
    const { Carrier, Loader } = Invoke;
    const { _img_carrierJx_Left, _img_carrierJx_Right, _labShipSkillLv, _btnGoto } = this.$ui;
    const [before, after] = [Number(data), Number(data) + 1];
    Loader.loadSpriteFrame(Carrier.GetDatasByStepIcon(before), _img_carrierJx_Left.$Sprite);
    Loader.loadSpriteFrame(Carrier.GetDatasByStepIcon(after), _img_carrierJx_Right.$Sprite);
    // Given "3", the ship is computed for captain steps 3 and 4, whatever step the player's data
    // holds.
    const attrAt = (step: number) => Carrier.getPlayerShipAttr({ captainStep: String(step) });
    const lines = SHIP_ATTRS.map((_, i) => this.$ui[`_node_attr${i}`]);
    showAttrs(lines, SHIP_ATTRS, attrAt(before), { next: attrAt(after) });
    // Before its techs are open, the ship has no skills.
    this.floor = UnlockManager.getInstance().isUnlockByCfgId(SCIENCE_UNLOCK) ? Carrier.getShipSkillStorey(after) : 0;
    _labShipSkillLv.active = _btnGoto.active = this.floor !== 0;
    if (this.floor) _labShipSkillLv.$i18nLabel.init('1_carrier_10051', [this.floor]);
    this.showRewards(before);
  }

  /** They belong to the new step, which the server has told by now. */
  private showRewards(before: number): void {
    const { userStep } = Invoke.userData.getUserInfo();
    let rewards: ItemAmount[] = [];
    // If the player's step still equals the old one, no reward is listed and originalUserStep
    // stays untouched.
    if (userStep && userStep !== before) {
      rewards = Invoke.Config.getRowAttr('player_upgrade', 'step', userStep, 'reward') || [];
      Invoke.userData.setUserInfo({ originalUserStep: userStep });
    }
    const icons = explained(rewards);
    this.$ui._scrollviewReward.$ScrollViewE.initScrollview(icons, 'itemIconPrefab');
  }

  /** The player goes on with one of the buttons. */
  _onMaskTouchEnd(): void {}

  _onBtnGotoTouchEnd(): void {
    openScreen<carrierTeamsDetailSkillPrefab>(FLOOR_PAGE, 'Canvas', { scienceId: FIRST_TECH, floor: this.floor });
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
