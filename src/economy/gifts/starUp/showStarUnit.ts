import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { netHeroHelper } from '@/units/data/netHeroHelper';

/** Shows the unit whose stars bring gifts, with its stars, and what is said of it once the player has it. */
export function showStarUnit($ui: Readonly<Record<string, Node>>, heroId: number, known: string): void {
  const { _herobg, _herobg1, _hero, _Label1, _Label2, _starsPrefab } = $ui as Record<string, Node>;
  const star = netHeroHelper.getHeroTopStar(heroId);
  _herobg.active = _Label1.active = heroId === 0;
  _herobg1.active = _Label2.active = heroId !== 0;
  _starsPrefab.$starsPrefab.setStar(star);
  if (!heroId) return;
  const name = Invoke.Card.GetNameById(heroId);
  if (star) _Label2.$i18nLabel.init(known, [`<LAN>${name}</LAN>`]);
  else _Label2.$i18nLabel.init(name);
  Invoke.Loader.loadSpriteFrame(
    `$bundleRes/public/heroPicture/${Invoke.Card.GetHeroResourceById(heroId)}`,
    _hero.$Sprite,
  );
}
