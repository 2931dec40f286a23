import { EventKeyEnum } from '@/core/EventKeyEnum';
import { pageQuery } from '@/core/pageQuery';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { FigureView } from '@/units/cells/FigureView';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/ui/widgets/starsPrefab';

const VEILED = 1;

/** A unit at full size; veiled until it is known which one it is. */
@component('buildDisplayHero')
export class buildDisplayHero extends FigureView {
  private unit?: HeroRecord;
  private kind = 0;

  setData(unit: HeroRecord, kind: number): void {
    [this.unit, this.kind] = [unit, kind];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    const { unit } = this;
    if (!unit) return;
    const { _imgRace, _labLv, _starsPrefab, _labName, _isSelect } = this.$ui;
    const isVeiled = this.kind === VEILED;
    Invoke.Loader.loadSpriteFrame(`$bundleBattle/raceMin/${unit.race}`, _imgRace.$Sprite);
    _labLv.$Label.string = `Lv.${unit.level}`;
    _starsPrefab.$starsPrefab.setStar(unit.star);
    if (isVeiled) _labName.$Label.string = '??????';
    else _labName.$i18nLabel.init(Invoke.Card.GetNameById(unit.id));
    _isSelect.active = isVeiled;
    if (isVeiled) this.hideFigure();
    else this.loadUnit(unit);
  }
}

/** A unit to choose from. */
@component('buildDisplayHeroItem')
export class buildDisplayHeroItem extends DizaView<{ info: HeroRecord; select: boolean }> {
  protected show({ info: { id, level, star }, select }: { info: HeroRecord; select: boolean }): void {
    const { Card, Config, Loader } = Invoke;
    const { _level, _race, _rarity, _color, _hero, _starsPrefab, _imgSelect } = this.$ui;
    _level.$Label.string = `Lv.${level}${pageQuery('showHeroId') === '1' ? `(${id})` : ''}`;
    const rarity = Card.GetRarityById(id);
    for (const [sprite, path] of [
      [_race, `preload/race/${Card.GetRaceById(id)}`],
      [_rarity, `preload/card/img_grade_${rarity}`],
      [_color, `preload/cardMin/img_color_min_${rarity}`],
      [_hero, `heroHead/${Config.getRowAttr('hero', 'id', id, 'head')}`],
    ] as const)
      Loader.loadSpriteFrame(`$bundleRes/public/${path}`, sprite.$Sprite);
    _starsPrefab.$starsPrefab.setStar(star);
    _imgSelect.active = select;
  }

  _onImgTouchTouchEnd(): void {
    if (this.data) Invoke.Event.emit(EventKeyEnum.build_wish_drop, this.data.info);
  }
}
