import { vec3 } from '@/engine';
import '@/bag/itemIconPrefab';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Diza } from '@/ui/screens/Diza';
import { userHeroInfo } from '@/units/info/userHeroInfo';
import type { LiveUnit, LiveUser } from './liveRecords';

const STARS = vec3(0, -14);

/** The base of the slots of a formation in a live match; a tap on a unit tells more of it. */
export abstract class LiveHero extends Diza {
  private hero: LiveUnit | null = null;
  private isL = true;
  private player: LiveUser | null = null;
  private isOut = false;

  /** Robots that lead monsters have nothing to tell of them. */
  protected isMonster(_player: LiveUser | null): boolean {
    return false;
  }

  setData(hero: LiveUnit | null, isL: boolean, player: LiveUser | null): void {
    [this.hero, this.isL, this.player] = [hero, isL, player];
    if (this.isStarted) this.updateUI();
  }

  /** The units of who has lost turn grey, also those that are drawn later. */
  setOut(isOut: boolean): void {
    if (isOut === this.isOut) return;
    this.isOut = isOut;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    const { _pic1, _picL, _picR, _itemIconPrefab } = this.$ui;
    const { hero, isL, isOut } = this;
    _pic1.active = !hero;
    _picL.active = Boolean(hero) && isL;
    _picR.active = Boolean(hero) && !isL;
    _itemIconPrefab.active = Boolean(hero);
    GrayTool.removeGrayAllChild(this.node);
    if (hero) this.showUnit(hero);
    if (isOut) GrayTool.setGrayAllChild(this.node);
  }

  private showUnit({ heroId: id, level: heroLevel, syncLevel: heroSyncLevel, star: fixedStar }: LiveUnit): void {
    const isMonsterId = this.isMonster(this.player);
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({
      id,
      isMonsterId,
      heroLevel,
      heroSyncLevel,
      fixedStar,
      starPosOffset: STARS,
      bGray: this.isOut,
    });
  }

  _onTouchEnd(): void {
    const { hero, player } = this;
    if (!hero || !player || this.isMonster(player)) return;
    userHeroInfo.openUserHeroInfo(player.userId, hero.idAlias, { ...hero, id: hero.heroId });
  }
}
