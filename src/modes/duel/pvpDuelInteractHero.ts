import { component, vec3 } from '@/engine';
import '@/player/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';
import { userHeroInfo } from '@/units/info/userHeroInfo';
import type { DuelHero, DuelPlayer } from './records';

const STARS = vec3(0, -14);

/** A slot of a duellist's formation. */
@component('pvpDuelInteractHero')
export class pvpDuelInteractHero extends Diza {
  private hero: DuelHero | null = null;
  private isL = true;
  private player: DuelPlayer | null = null;

  setData(hero: DuelHero | null, isL: boolean, player: DuelPlayer | null): void {
    Object.assign(this, { hero, isL, player });
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    const { _pic1, _picL, _picR, _itemIconPrefab } = this.$ui;
    const { hero, isL } = this;
    _pic1.active = !hero;
    _picL.active = Boolean(hero) && isL;
    _picR.active = Boolean(hero) && !isL;
    _itemIconPrefab.active = Boolean(hero);
    if (!hero) return;
    const { heroId, level, syncLevel, star } = hero;
    _itemIconPrefab.$itemIconPrefab.setData({
      id: heroId,
      isMonsterId: this.player?.bRobot,
      heroLevel: level,
      heroSyncLevel: syncLevel,
      fixedStar: star,
      starPosOffset: STARS,
    });
  }

  _onTouchEnd(): void {
    const { hero, player } = this;
    if (!hero || !player || player.bRobot) return;
    userHeroInfo.openUserHeroInfo(player.userId, hero.idAlias, { ...hero, id: hero.heroId });
  }
}
