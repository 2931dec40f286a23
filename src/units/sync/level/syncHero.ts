/*
 * Draws a slot's unit and level, and plays an entrance when the unit changes. `shown` keeps the
 * alias that was drawn last, so new data for the same unit alters just the label. For another unit
 * the content is hidden, a light is played, and `appear` brings the content back after half a
 * second.
 */
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { playOnce } from '@/ui/motion/playOnce';
import { DizaView } from '@/ui/screens/DizaView';
import '@/units/data/heroData';

declare module '@/engine/core/node' {
  interface Node {
    readonly $syncHero: syncHero;
  }
}

/** A slot with its unit; `idAlias` is empty when there is none. */
interface Bust {
  pos: number;
  idAlias: string;
  level: number;
}

const APPEARS_AFTER = 0.5;

/** The bust of a unit that shares its level; it appears in a flash of light. */
@component('syncHero')
export class syncHero extends DizaView<Bust> {
  protected readonly showsOnlyData = true;
  private shown = '';

  protected show({ idAlias, level }: Bust): void {
    const { _img_hero, _labLevel, _content, _light } = this.$ui;
    _img_hero.active = idAlias !== '';
    _labLevel.$Label.string = idAlias ? `Lv.${level}` : 'Lv.0';
    // This has to stay below the label, which must follow the level even when the unit is the
    // same.
    if (idAlias === this.shown) return;
    // Stored before the returns below, so an emptied slot resets it and the same unit plays its
    // entrance again when it comes back.
    this.shown = idAlias;
    if (!idAlias) return;
    const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
    if (!unit) {
      logger.error('syncHero', `hero.id is null. (idAlias = ${idAlias})`);
      return;
    }
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/heroBust/${unit.skin || unit.id}`, _img_hero.$Sprite);
    _content.active = false;
    this.scheduleOnce(this.appear, APPEARS_AFTER);
    playOnce(_light, '$bundleRes/public/spine/sync_light');
  }

  @isComponentValid()
  private appear(): void {
    this.$ui._content.active = true;
  }
}
