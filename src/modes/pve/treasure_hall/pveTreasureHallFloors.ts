import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import { Popup } from '@/ui/screens/Popup';
import { pveTreasureHallHelper as hall } from './pveTreasureHallHelper';

/** Lets the player fight a floor again that is worth more stars. */
@component('pveTreasureHallFloors')
export class pveTreasureHallFloors extends Popup {
  start(): void {
    const reached = Math.min(hall.getProgress(), hall.getMaxFloor());
    const floors = Array.from({ length: reached }, (_, i) => i + 1);
    const { $ScrollViewE } = this.$ui._floors;
    $ScrollViewE.setScrollviewDatas(floors, (floor: number) => this.choose(floor));
    $ScrollViewE.scrollToIndex(hall.getFloor() - 1);
  }

  private choose(floor: number): void {
    hall.saveFloor({ floor }, () => this.isValid && this.node.destroy());
  }
}

@component('pveTreasureHallFloor')
export class pveTreasureHallFloor extends DizaView<number, (floor: number) => void> {
  protected show(floor: number): void {
    const { _labFloor, _btnChoose, _chosen } = this.$ui;
    const stars = hall.getStarMap()[floor] ?? 0;
    _labFloor.$i18nLabel.init('13_pveTreasureHall12', [floor]);
    for (const [i, star] of nodes(this.$ui, '_star', 3).entries()) star.active = i < stars;
    _chosen.active = floor === hall.getFloor();
    _btnChoose.active = !_chosen.active;
  }

  _onBtnChooseTouchEnd(): void {
    if (this.data) this.other?.(this.data);
  }
}
