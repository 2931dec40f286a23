import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '../data/CardManager';

const ART = '$bundleRes/public/';

/** Loads what there is of a unit's card into those nodes that the view has; a skin changes the picture alone. */
export function showUnitArt($ui: Readonly<Record<string, Node | undefined>>, id: number, skin = 0): void {
  const { Card, Loader } = Invoke;
  const rarity = Card.GetRarityById(id);
  const pictures = {
    _img_race: `preload/race/${Card.GetRaceById(id)}`,
    _img_heroColor: `preload/card/img_color_${rarity}`,
    _img_grade: `preload/card/img_grade_${rarity}`,
    _img_line: `preload/card/img_line_${rarity}`,
    _img_hero: `heroBust/${Card.GetHeroResourceById(skin || id)}`,
  };
  for (const [name, path] of Object.entries(pictures)) {
    const node = $ui[name];
    if (node) Loader.loadSpriteFrame(ART + path, node.$Sprite);
  }
}
