import { component, PageViewIndicator, type SpriteFrame } from '@/engine';

/** Marks the current page with one picture and all others with another. */
@component('KVPageViewIndicator')
export class KVPageViewIndicator extends PageViewIndicator {
  static readonly settings = [...PageViewIndicator.settings, 'spriteFrame0'];

  /** For the other pages. */
  spriteFrame0: SpriteFrame | null = null;

  protected refresh(): void {
    const current = this.pageView?.pageIndex ?? this.dots.length;
    if (current >= this.dots.length) return;
    for (const [index, { $Sprite }] of this.dots.entries()) {
      $Sprite.spriteFrame = index === current ? this.spriteFrame : this.spriteFrame0;
    }
  }
}
