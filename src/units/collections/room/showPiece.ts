import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/ui/widgets/starsMaxPrefab';
import { collectHelper } from '../collectHelper';
import { SCORE_KINDS } from '../collectTables';

/** From the sixth star on they are red. */
const SECOND_ROUND = 6;

/** A piece in its frame, with its name. */
export function showPiece($ui: Record<string, Node>, id: number): void {
  const { Bag, Loader } = Invoke;
  Loader.loadSpriteFrame(`$bundleRes/public/preload/common_frame/item_${Bag.GetColorById(id)}`, $ui._frame.$Sprite);
  showItemPicture($ui._icon.$Sprite, id);
  $ui._labName.$i18nLabel.init(Bag.GetNameById(id));
}

export const showStars = (node: Node, star: number): void =>
  node.$starsMaxPrefab.setData({ star, max: 0, switchRedStar: SECOND_ROUND });

/** The scores of a piece at a star, with `next` also at the one after it. */
export function showScores($ui: Record<string, Node>, id: number, star: number, next?: number): void {
  const now = collectHelper.getScoreByStar(id, star);
  const then = next === undefined ? null : collectHelper.getScoreByStar(id, next);
  for (const kind of SCORE_KINDS) {
    const { iconPath, name } = collectHelper.getScoreShowInfo(kind);
    Invoke.Loader.loadSpriteFrame(iconPath, $ui[`_icon_${kind}`].$Sprite);
    $ui[`_name_${kind}`].$i18nLabel.init(name);
    $ui[`_lab_${kind}`].$Label.string = then ? `${now[kind]} → ${then[kind]}` : `${now[kind]}`;
  }
}
