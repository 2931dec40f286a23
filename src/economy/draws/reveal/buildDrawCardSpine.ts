import { ItemType } from '@/bag/itemKinds';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import type { DrawnEntry } from '@/economy/draws/drawTypes';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { typeOf } from './drawing';

const FOLDER = 'spine/uiSpine/';
const BOOKS = ['0016_shu-lan', '0017_shu-zi', '0018_shu_cheng', '0018_shu_cheng', '0019_shu_cai'];

/** Where each of ten books appears, its size, and where it flies. */
const PLACES: readonly (readonly [x: number, y: number, scale: number, toX: number, toY: number])[] = [
  [-240, 13, 1, 0, 0],
  [460, -200, 0.9, 954, -540],
  [202, 93, 0.8, 514, 561],
  [-395, 250, 0.6, -700, 512],
  [-445, -173, 0.6, -727, -500],
  [-48, 114, 0.6, 60, -520],
  [-67, -162, 0.6, 5, -520],
  [114, 267, 0.6, 272, 481],
  [-184, -144, 0.6, 340, -520],
  [430, 68, 0.5, 920, 254],
];

/** Something that was drawn, still sealed: its light tells how rare it is. */
@component('buildDrawCardSpine')
export class buildDrawCardSpine extends Diza {
  private entry: DrawnEntry | null = null;
  private index = 0;
  private isOneOfMany = false;

  setData(entry: DrawnEntry, index: number, layout: 0 | 1): void {
    [this.entry, this.index, this.isOneOfMany] = [entry, index, layout === 1];
  }

  start(): void {
    const { _book } = this.$ui;
    const place = this.isOneOfMany && this.place;
    if (place) {
      const [x, y, scale] = place;
      this.node.setPosition(x, y);
      _book.setScale(scale, scale, scale);
    }
    _book.$UIOpacity.opacity = 0;
    const book = BOOKS[Math.max(1, Math.min(BOOKS.length, rarityOf(this.entry!.id))) - 1];
    Invoke.Loader.loadSpineSkeleton(FOLDER + book, _book.$Skeleton, () => this.listen());
  }

  /** More than ten begin again at the first place. */
  private get place() {
    return PLACES[this.index % PLACES.length];
  }

  @isComponentValid()
  private listen(): void {
    Invoke.Event.on(EventKeyEnum.DRAWCARDSPINESHOW, this.play, this);
    Invoke.Event.on(EventKeyEnum.DRAWCARDSPINEHIDE, this.hide, this);
  }

  private hide(): void {
    this.$ui._book.active = false;
  }

  private play(): void {
    const { _book } = this.$ui;
    _book.$UIOpacity.opacity = 255;
    const entry = _book.$Skeleton.setAnimation(0, 'start', false);
    if (entry) entry.onComplete = () => this.fly();
  }

  @isComponentValid()
  private fly(): void {
    const { _book } = this.$ui;
    _book.$Skeleton.setAnimation(0, 'stand', true);
    const base = _book.scaleX;
    const to = (times: number) => ({ scale: base * times });
    const fade = tween(_book.$UIOpacity);
    if (!this.isOneOfMany) {
      tween(_book).to(0.36, to(1.5)).to(0.4, to(3)).to(0.84, to(5)).start();
      fade.delay(1.6).to(0.01, { opacity: 0 }).start();
      return;
    }
    const [, , , x, y] = this.place;
    const isFirst = this.index === 0;
    tween(this.node).to(0.76, { x, y }, 'quadIn').start();
    const grow = tween(_book).to(0.76, to(isFirst ? 3 : 1.5));
    if (isFirst) {
      grow.to(0.84, to(5)).start();
      fade.delay(0.76).to(0.84, { opacity: 0 }).start();
    } else grow.call(() => this.hide()).start();
  }
}

/** Pilots count by their quality. */
export const rarityOf = (id: number): number =>
  typeOf(id) === ItemType.unit ? Invoke.Card.GetRarityById(id) : (Invoke.Bag.GetColorById(id) ?? 1);
