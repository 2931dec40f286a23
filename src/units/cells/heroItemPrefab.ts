import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { battleDataHelper } from '@/player/battleDataHelper';
import { showUnitArt } from './showUnitArt';
import { UnitCard } from './UnitCard';

declare module '@/engine/core/node' {
  interface Node {
    readonly $heroItemPrefab: heroItemPrefab;
  }
}

export interface HeroItemOptions {
  id: number;
  skin?: number;
  /** 0 shows none, as with the level. */
  star?: number;
  lv?: number;
  /** Which copy of the unit it is; for `isShowQueue`. */
  idAlias?: string;
  isShowName?: boolean;
  /** Marks those in the main line-ups. */
  isShowQueue?: boolean;
  /** The mark itself, where other teams count as well. */
  isInTeam?: boolean;
  isShowNew?: boolean;
}

/** Where the upper and the lower of two lines stand. */
const [UPPER, LOWER] = [-60, -90];

/**
 * A unit's card with as much on it as its screen wants; the kit has it as `HeroIcon`.
 *
 *     this.$ui._heroItemPrefab.$heroItemPrefab.setData({ id, star, lv });
 */
@component('heroItemPrefab')
export class heroItemPrefab extends UnitCard<HeroItemOptions> {
  protected show(options: HeroItemOptions): void {
    const { id, skin, star = 0, lv = 0, idAlias = '', isShowName = false, isShowQueue, isShowNew = false } = options;
    const { isInTeam = Boolean(isShowQueue) && battleDataHelper.getMainBattleTeamByIdAlias(idAlias) !== 0 } = options;
    const { _txt_heroName, _Img_lv, _labLv, _img_heroNew, _img_queue } = this.$ui;
    showUnitArt(this.$ui, id, skin);
    _txt_heroName.active = isShowName;
    if (isShowName) _txt_heroName.$i18nLabel.init(Invoke.Card.GetNameById(id));
    _Img_lv.active = lv > 0;
    if (lv > 0) _labLv.$Label.string = `Lv.${lv}`;
    _img_heroNew.active = isShowNew;
    _img_queue.active = isInTeam;
    this.showStar(star);
    this.arrange(star > 0, isShowName);
  }

  private arrange(hasStars: boolean, hasName: boolean): void {
    const { _txt_heroName, _starsPrefab } = this.$ui;
    if (hasName) _txt_heroName.position = { x: 0, y: hasStars ? LOWER : UPPER, z: 0 };
    if (hasStars) _starsPrefab.position = { x: 0, y: hasName ? UPPER : LOWER, z: 0 };
  }
}
