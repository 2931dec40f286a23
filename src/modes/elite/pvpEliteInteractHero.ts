import { component, vec3 } from '@/engine';
import '@/player/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';
import { userHeroInfo } from '@/units/info/userHeroInfo';
import type { EliteHero, ElitePlayer } from './records';

const STARS = vec3(0, -14);

/** A slot of the formations in the live room. */
@component('pvpEliteInteractHero')
export class pvpEliteInteractHero extends Diza {
  private data: EliteHero | null = null;
  private isL = true;
  private userInfo: ElitePlayer | null = null;

  setData(data: EliteHero | null, isL: boolean, userInfo: ElitePlayer | null): void {
    Object.assign(this, { data, isL, userInfo });
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    const { _pic1, _picL, _picR, _itemIconPrefab } = this.$ui;
    const { data, isL } = this;
    _pic1.active = !data;
    _picL.active = Boolean(data) && isL;
    _picR.active = Boolean(data) && !isL;
    _itemIconPrefab.active = Boolean(data);
    if (!data) return;
    const { heroId, level, syncLevel, star } = data;
    const levels = { heroLevel: level, heroSyncLevel: syncLevel };
    _itemIconPrefab.$itemIconPrefab.setData({ id: heroId, ...levels, fixedStar: star, starPosOffset: STARS });
  }

  _onTouchEnd(): void {
    const { data, userInfo } = this;
    if (data && userInfo) userHeroInfo.openUserHeroInfo(userInfo.userId, data.idAlias, { ...data, id: data.heroId });
  }
}
