import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/units/data/heroData';
import { ask } from '@/net/ask';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { hear, tellUnits, unitChanged } from '../unitNews';
import type { UnitSkin } from './varkonHeroSkinItem';
import './varkonHeroSkinItem';

declare module './skinSkills' {
  interface SkinRow {
    /** A text key. */
    name: string;
  }
}

const FIGURES = '$bundleBattle/spine/heroSpine/';

const setHeroSkin = (data: { heroIdAlias: string; skinId: number }, done: () => void): void =>
  ask('game.heroHandler.setHeroSkin', data, done);

/** The looks of a unit. The hub shows the selected one on its model, beside this screen. */
@component('varkonHeroSkinPrefab')
export class varkonHeroSkinPrefab extends DizaView<HeroRecord> {
  private skins: UnitSkin[] = [];
  private selected = 0;

  start(): void {
    hear(EventKeyEnum.VARKONHEROSKINUPDATE, this, {
      setHeroSkinInfo: (index: number) => {
        this.selected = index;
        this.showSkins();
      },
    });
    super.start();
  }

  onDestroy(): void {
    tellUnits('resumeHeroSkin');
    Invoke.Event.emit(EventKeyEnum.VARKONHEROSKINUPDATE, 'updateHero3dModel', -1);
  }

  protected show(unit: HeroRecord): void {
    const { Card, Config, Loader } = Invoke;
    const { id } = unit;
    this.skins = [
      { hero_id: id, name: Card.GetNameById(id), skin: 0, id },
      ...Config.getRowInfos('hero_skin', 'hero_id', id),
    ];
    this.selected = Math.max(
      0,
      this.skins.findIndex(({ skin }) => skin === unit.skin),
    );
    this.showSkins();
    const { _spine, _heroRaceAndName, _txt_job, _img_job, _labFight } = this.$ui;
    const figure = FIGURES + Config.getRowAttr('hero', 'id', id, 'spineBones');
    Loader.loadSpineSkeleton(figure, _spine.$Skeleton, () => _spine.$Skeleton.setAnimation(0, 'idle', true));
    _heroRaceAndName.$heroRaceAndName.setData({ id });
    _txt_job.$i18nLabel.init(Card.GetLocationById(id));
    Loader.loadSpriteFrame(`$bundleRes/public/preload/job/${Card.GetJobById(id)}`, _img_job.$Sprite);
    _labFight.$Label.string = `${unit.combat ?? 0}`;
  }

  private showSkins(): void {
    const shared = { heroSelIndex: this.selected, idAlias: this.data?.idAlias };
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.skins, shared);
  }

  _onBtnDressTouchEnd(): void {
    const { data: unit } = this;
    const skin = this.skins[this.selected];
    if (!unit || !skin) return;
    if (skin.skin === unit.skin) {
      TooltipText.i18nShow('6_varkons_10016');
      return;
    }
    const { idAlias } = unit;
    setHeroSkin({ heroIdAlias: idAlias, skinId: skin.skin }, () => {
      const now = Invoke.heroData.getDataByIdAlias(idAlias, true);
      tellUnits('updateSkinInfo', idAlias);
      unitChanged(idAlias);
      TooltipText.i18nShow('6_varkons_10017');
      if (this.isValid) this.setData(now ?? { ...unit, skin: skin.skin });
    });
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
