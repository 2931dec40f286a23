import { hex } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import './huntRecords';

const [GOOD, BAD] = [hex('#b9df1b'), hex('#f43f69')];

interface Trait {
  desc: string;
  type: number;
}

/** The base of lines that say what a trait does; each is as high as its text. */
export abstract class HuntTraitRow<T> extends Diza {
  private data: T | null = null;
  private laidOut?: () => void;
  /** By how much the line is higher than its text. */
  protected readonly room: number = 0;

  /** `laidOut` runs once the line has its height. */
  setData(data: T, laidOut?: () => void): void {
    [this.data, this.laidOut] = [data, laidOut];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  protected abstract find(data: T): Trait | null;

  private updateUI(): void {
    const trait = this.data !== null && this.find(this.data);
    if (!trait) return;
    const { _up, _down, _desc } = this.$ui;
    const isGood = trait.type === 1;
    _up.active = isGood;
    _down.active = !isGood;
    _desc.$i18nLabel.init(trait.desc);
    _desc.$Label.color = isGood ? GOOD : BAD;
    this.node.height = _desc.height + this.room;
    this.laidOut?.();
  }
}
