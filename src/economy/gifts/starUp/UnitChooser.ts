import { Invoke } from '@/core/services';
import { TOGGLED } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import type { upStarGiftAdd1 } from './upStarGiftAdd1';

/** 0 stands for all of them. */
export const RACE_TABS = [0, 1, 2, 3, 4, 5, 6];
const CONFIRM = 'mainScene/prefabs/ActivityPrefab/upStarGift/upStarGiftAdd1';

/** The base of dialogs that let the player choose a unit for star-up gifts, by race. */
export abstract class UnitChooser extends Popup {
  protected units: readonly number[] = [];
  protected activityId = 0;
  protected selected = 0;
  private race = 0;

  /** Sends the choice to the server. */
  protected abstract choose(heroId: number): void;
  protected abstract getCells(units: readonly number[]): readonly unknown[];

  start(): void {
    for (const race of RACE_TABS) {
      this.$ui[`_toggle_${race}`].on(TOGGLED, () => {
        this.race = race;
        this.draw();
        this.$ui._scrollview.$ScrollViewE.refreshScrollview();
      });
    }
    this.draw();
  }

  protected draw(): void {
    const { race } = this;
    const units = this.units.filter((id) => race === 0 || Invoke.Card.GetRaceById(id) === race);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.getCells(units), this.selected);
  }

  /** Whether no other unit can be chosen afterwards. */
  protected get isFinal(): boolean {
    return false;
  }

  /** Asks once more before it is chosen. */
  protected confirm(): void {
    openScreen<upStarGiftAdd1>(CONFIRM, 'Canvas', this.selected, () => this.choose(this.selected), this.isFinal);
  }

  protected readonly close = (): void => {
    if (this.node.isValid) this.node.destroy();
  };

  _onBtnCancelTouchEnd(): void {
    this.close();
  }
}
