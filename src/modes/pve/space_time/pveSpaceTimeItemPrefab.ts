import { Invoke } from '@/core/services';
import { component, hex, type Node, type Vec2 } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import type { CracksLevRow } from '../forgotten_land/chapterTables';
import { pveForgottenLandHelper as land } from '../forgotten_land/pveForgottenLandHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveSpaceTimeItemPrefab: pveSpaceTimeItemPrefab;
  }
}

const PICTURES = 'mainScene/img/pveSpaceTimePrefab/sp_jiedian_';
const [LOCKED, OPEN] = [hex('#959595'), hex('#FFFFFF')];
const [DIMMED, LIT] = [hex('#7D7D7D'), hex('#FFFFFF')];
const STARS = 3;

export const placeOn = ({ width, height }: Node, { pos: [y, x] }: CracksLevRow): Vec2 => ({
  x: x - width / 2,
  y: y - height / 2,
});

/** A level on the map of its chapter; the list tells which one is chosen. */
@component('pveSpaceTimeItemPrefab')
export class pveSpaceTimeItemPrefab extends DizaView<CracksLevRow, number> {
  start(): void {
    super.start();
    const { _arrow } = this.$ui;
    tween(_arrow).by(1, { y: 12 }, 'sineInOut').by(0.95, { y: -12 }, 'sineInOut').forever().start();
  }

  protected show(level: CracksLevRow): void {
    const { chapter_id, lev, star_id, scale, dun_id } = level;
    const { _picture, _labName, _lock, _frontier, _arrow } = this.$ui;
    const { x, y } = placeOn(this.node.parent!, level);
    this.node.setPosition(x, y);
    const isOpen = land.isOpen(chapter_id, lev);
    const [chapter, last] = land.getFrontier();
    const isSelected = this.other === lev;
    Invoke.Loader.loadSpriteFrame(PICTURES + star_id, _picture.$Sprite);
    _picture.setScale(scale, scale, 1);
    _picture.$Sprite.color = isSelected || !isOpen ? LIT : DIMMED;
    _labName.$Label.string = `${chapter_id} - ${lev}`;
    _labName.$Label.color = isOpen ? OPEN : LOCKED;
    _lock.active = !isOpen;
    _frontier.active = chapter_id === chapter && lev === last;
    _arrow.active = isSelected;
    this.showStars(isOpen ? (land.getSerData().dunStarMap?.[dun_id] ?? 0) : 0);
  }

  /** Those of a level that isn't done yet hop one after another. */
  private showStars(count: number): void {
    nodes(this.$ui, '_star', STARS).forEach((star, i) => {
      stopTweens(star);
      Object.assign(star, { active: i < count, y: 0, scaleX: 1, scaleY: 1 });
      if (i >= count || count === STARS) return;
      tween(star)
        .delay(0.36 * i)
        .to(0.18, { y: 20, scale: 1.3 }, 'cubicIn')
        .to(0.18, { y: 0, scale: 1 }, 'cubicOut')
        .delay(2 + 0.36 * (count - 1 - i))
        .forever()
        .start();
    });
  }
}
