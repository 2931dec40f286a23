import { component } from '@/engine';
import { ResultView } from '@/ui/screens/ResultView';
import type { AttrMap } from '../data/HeroRecord';
import { MAIN_ATTRS, showGrowth } from './showGrowth';

export interface LevelRise {
  /** The level before, and how many more there are now. */
  level: number;
  add: number;
  property_old: AttrMap;
  property_new: AttrMap;
  /** Goes on when the player has seen it. */
  func?(): void;
}

/** Celebrates new levels of something, with up to four attributes that have grown. */
@component('card_level_up')
export class card_level_up extends ResultView<LevelRise> {
  private names = MAIN_ATTRS;

  /** The attributes are named as in the tables. */
  override setData(data: LevelRise, names?: readonly string[] | number): void {
    if (typeof names === 'object') this.names = names;
    super.setData(data);
  }

  protected show({ level, add, property_old, property_new }: LevelRise): void {
    const { _labLevel, _labLevelNew, _attrs } = this.$ui;
    _labLevel.$Label.string = `Lv.${level}`;
    _labLevelNew.$Label.string = `Lv.${level + add}`;
    showGrowth(_attrs.children, this.names, property_old, property_new);
  }

  _onMaskTouchEnd(): void {
    this.data?.func?.();
    this.node.destroy();
  }
}
