/*
 * Shows the progress towards the next pit and lets the player open one when there is any. Point
 * updates redraw the texts and lamps through updateUI. A tap on the box plays the opening
 * animation first and then opens the choice of treasures.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { travelData } from '../travelData';
import { TRAVEL_FOLDER } from '../travelHelper';
import { showLamps } from './showLamps';

/** The pits: how to find them, and those that can be opened. */
@component('travelPit')
export class travelPit extends Popup {
  /**
   * True while the opening animation plays. It stops a second tap, and it keeps updateUI from
   * putting the idle animation over the opening one.
   */
  private isOpening = false;

  start(): void {
    Invoke.Event.on(EventKeyEnum.TRAVEL_POINT_UPDATE, this.updateUI, this);
    this.updateUI();
  }

  onDestroy(): void {
    AudioMgr.getInstance().playSound('common_quit');
  }

  protected updateUI(): void {
    const { _richTextGetTip, _richTextLeftNum, _richTextClickTip, _btnBox, _spine } = this.$ui;
    const { goNum, cellNum, leftNum, pitNum } = showLamps(this.$ui);
    _richTextGetTip.$i18nLabel.init('kingdom_travel_pit_tips1', [goNum, cellNum]);
    _richTextLeftNum.$i18nLabel.init('kingdom_travel_pit_tips2', [leftNum]);
    _richTextLeftNum.active = pitNum <= 0;
    _richTextClickTip.active = _btnBox.active = _spine.active = pitNum > 0;
    if (pitNum > 0 && !this.isOpening) this.wait();
  }

  private wait(): void {
    this.$ui._spine.$Skeleton.setAnimation(0, 'stand', true);
  }

  _onBtnBoxTouchEnd(): void {
    // Treasures that already wait to be chosen go straight to the choice, without the animation
    // and even when pitNum is 0.
    if (travelData.getTreasures().length > 0) {
      openChoice();
      return;
    }
    if (this.isOpening || travelData.getPitInfo().pitNum === 0) return;
    const opening = this.$ui._spine.$Skeleton.setAnimation(0, 'start', false);
    // Without an animation there would be no onComplete to clear isOpening, so the flag is set
    // only after this check.
    if (!opening) return;
    this.isOpening = true;
    opening.onComplete = () => {
      this.isOpening = false;
      this.wait();
      openChoice();
    };
  }
}

const openChoice = (): void => openScreen(`${TRAVEL_FOLDER}travelPitChoice`, 'Canvas');
