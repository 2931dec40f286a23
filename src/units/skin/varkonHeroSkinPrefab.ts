import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/units/data/heroData';
import { ask } from '@/net/ask';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { inFront } from '@/ui/screens/inFront';
import { ScreenView } from '@/ui/screens/Screen';
import { hear, tellUnits, unitChanged, unitNow, whenUnitsChange } from '../unitNews';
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
export class varkonHeroSkinPrefab extends ScreenView<HeroRecord> {
  /** Null as long as the player looks at the one that the unit wears. */
  private chosen: number | null = null;

  start(): void {
    hear(EventKeyEnum.VARKONHEROSKINUPDATE, this, {
      setHeroSkinInfo: inFront(this, (index: number) => {
        this.chosen = index;
        this.showSkins();
      }),
    });
    whenUnitsChange(this, this.showPower);
    super.start();
  }

  onDestroy(): void {
    tellUnits('resumeHeroSkin');
    Invoke.Event.emit(EventKeyEnum.VARKONHEROSKINUPDATE, 'updateHero3dModel', -1);
  }

  private get skins(): UnitSkin[] {
    const { id } = this.data!;
    const own = { hero_id: id, name: Invoke.Card.GetNameById(id), skin: 0, id };
    return [own, ...Invoke.Config.getRowInfos('hero_skin', 'hero_id', id)];
  }

  private get selected(): number {
    const { skin: worn } = unitNow(this.data!);
    const place = this.skins.findIndex(({ skin }) => skin === worn);
    return this.chosen ?? Math.max(0, place);
  }

  override setData(unit: HeroRecord): void {
    if (unit.idAlias !== this.data?.idAlias) this.chosen = null;
    super.setData(unit);
  }

  protected show(shown: HeroRecord): void {
    const { Card, Config, Loader } = Invoke;
    const { id } = shown;
    this.showSkins();
    this.showPower();
    const { _spine, _heroRaceAndName, _txt_job, _img_job } = this.$ui;
    const figure = FIGURES + Config.getRowAttr('hero', 'id', id, 'spineBones');
    Loader.loadSpineSkeleton(figure, _spine.$Skeleton, () => _spine.$Skeleton.setAnimation(0, 'idle', true));
    _heroRaceAndName.$heroRaceAndName.setData({ id });
    _txt_job.$i18nLabel.init(Card.GetLocationById(id));
    Loader.loadSpriteFrame(`$bundleRes/public/preload/job/${Card.GetJobById(id)}`, _img_job.$Sprite);
  }

  private showPower(): void {
    if (this.data) this.$ui._labFight.$Label.string = `${unitNow(this.data).combat ?? 0}`;
  }

  private showSkins(): void {
    const shared = { heroSelIndex: this.selected, idAlias: this.data?.idAlias };
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.skins, shared);
  }

  _onBtnDressTouchEnd(): void {
    const skin = this.skins[this.selected];
    if (!this.data || !skin) return;
    const { idAlias, skin: worn } = unitNow(this.data);
    if (skin.skin === worn) {
      TooltipText.i18nShow('6_varkons_10016');
      return;
    }
    setHeroSkin({ heroIdAlias: idAlias, skinId: skin.skin }, () => {
      tellUnits('updateSkinInfo', idAlias);
      unitChanged(idAlias);
      TooltipText.i18nShow('6_varkons_10017');
      if (this.isValid) this.updateUI();
    });
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
