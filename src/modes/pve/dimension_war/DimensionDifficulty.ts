/*
 * Lets the player start a run on difficulty 3 or 4 and shows the rates of both. Drawing also
 * decides whether 4 is open, by comparing the player's highest combat with a configured minimum,
 * and the tap handler relies on that result. A choice goes to the helper, and the popup closes
 * once that has succeeded.
 */
import { Invoke } from '@/core/services';
import { component, rgba } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { DimensionWarHelper } from './DimensionWarHelper';

const REFUSED = rgba(125, 125, 125);
const [HARD, HARDEST] = [3, 4];

const setting = (name: string): readonly number[] =>
  (Invoke.Config.getRowAttr('dimensionWar_config', 'name', name, 'value') ?? []) as readonly number[];

/** Lets the player choose one of the two last difficulties; the harder one takes a strong player. */
@component('DimensionDifficulty')
export class DimensionDifficulty extends Popup {
  private isAllowed = true;

  start(): void {
    this.updateUI();
  }

  /** The difficulty that was passed. */
  setData(_difficulty: number): void {
    // Before start there is nothing to redraw, since start draws by itself.
    if (this.isStarted) this.updateUI();
  }

  protected updateUI(): void {
    const rates = [setting('planes_reward_rate'), setting('planes_challenge_rate')];
    const { _lab1, _lab2, _lab3, _lab4, _minPower, _difficulty2 } = this.$ui;
    const labels = [
      [_lab1, _lab3],
      [_lab2, _lab4],
    ];
    // The outer index picks the kind of rate and the inner one the difficulty: the second reward
    // rate goes to _lab3. A rate of 1500 is shown as "150%".
    rates.forEach((pair, kind) => {
      pair.forEach((rate, place) => {
        const label = labels[kind][place];
        if (label) label.$Label.string = `${rate / 10}%`;
      });
    });
    // Without a configured value the minimum is 0.
    const [power = 0] = setting('planes_difficult_max_power');
    this.isAllowed = Invoke.userData.getMaxCombat() >= power;
    _minPower.active = !this.isAllowed;
    if (this.isAllowed) return;
    _minPower.$i18nLabel.init('7_dimensionWar10', [power]);
    _difficulty2.walk(({ $Sprite, $Label }) => {
      if ($Sprite) $Sprite.color = REFUSED;
      if ($Label) $Label.color = REFUSED;
    });
  }

  private choose(difficulty: number): void {
    // The popup may be gone by the time the answer arrives, hence the check before destroying it.
    DimensionWarHelper.dimensionWar(difficulty, () => this.isValid && this.node.destroy());
  }

  _onBtn_1TouchEnd(): void {
    this.choose(HARD);
  }

  _onBtn_2TouchEnd(): void {
    if (this.isAllowed) this.choose(HARDEST);
  }
}

/** Tells that the map is passed, on whichever of the two last difficulties. */
@component('DimensionWarPass')
export class DimensionWarPass extends Popup {
  _onBtn_gotoTouchEnd(): void {
    this.node.destroy();
  }
}
