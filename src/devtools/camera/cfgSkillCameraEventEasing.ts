/*
 * Shows a list of easings, each row with a plotted curve, and reports the chosen number. The list
 * screen gives its rows the numbers together with a choose function; a tapped row calls it with
 * its own number, which goes to the opener's callback before the screen closes.
 */
import { component, hex } from '@/engine';
import { easingByNumber, easingNames, easings } from '@/engine/tween/easing';
import { DizaView } from '@/ui/screens/DizaView';

interface EasingChoice {
  cb(id: number): void;
}

/** Lets developers choose how a camera's move begins and ends. */
@component('cfgSkillCameraEventEasing')
export class cfgSkillCameraEventEasing extends DizaView<EasingChoice> {
  protected show(): void {
    // One more than there are names, because 0 stands for no easing.
    const ids = Array.from({ length: easingNames.length + 1 }, (_, id) => id);
    const choose = (id: number): void => {
      this.data!.cb(id);
      this.node.destroy();
    };
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setScrollviewDatas(ids, choose);
  }

  _onBtnHideTouchEnd(): void {
    this.node.destroy();
  }
}

const SIZE = 150;
const STEPS = 60;

/** An easing by its number, with its curve; 0 is none. */
@component('cfgSkillCameraEventEasing1')
export class cfgSkillCameraEventEasing1 extends DizaView<number, (id: number) => void> {
  protected show(id: number): void {
    const { _lab, _Graphics } = this.$ui;
    const name = easingByNumber(id);
    _lab.$Label.string = name ? `${id}, ${name}` : '无';
    const { drawing } = _Graphics.$Graphics;
    drawing.clear();
    Object.assign(drawing, { lineWidth: 3, strokeColor: hex('#4fd1ff') });
    // Leaves after the clearing, so that a row that showed a curve before does not keep it.
    if (!name) return;
    drawing.move(0, 0);
    for (let step = 1; step <= STEPS; step++) {
      // Step 30 of 60 gives t = 0.5, drawn at x = 75.
      const t = step / STEPS;
      drawing.line(SIZE * t, SIZE * easings[name](t));
    }
    drawing.stroke();
  }

  _onBgTouchEnd(): void {
    this.other?.(this.data!);
  }
}
