/*
 * Fills one card from a drawn entry and plays its entrance. The item type decides between three
 * looks: a unit gets a bust with race, grade and stars, a relic a bust alone, and other things the
 * ordinary item icon. Name and frame are then set whatever the type, and the entrance comes last,
 * with a shine from rarity 5 on. The rarity behind frame, shine and cardTime comes from rarityOf.
 */
import { ItemType } from '@/bag/itemKinds';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/widgets/starsPrefab';
import type { DrawnEntry } from '@/economy/draws/drawTypes';
import { rarityOf } from './buildDrawCardSpine';
import { typeOf } from './drawing';

const ART = '$bundleRes/public/';
export const LEGENDARY = 5;
/**
 * cardTime takes 29 of these from rarity 5 on, which makes 1.16, and 21 below that, which makes
 * 0.84. The tweens in appear end at 0.8 with the shine and at 0.62 without it, so a change to
 * their delays has to stay within these times.
 */
const FRAME = 0.04;

/** How long a card needs to appear. */
export const cardTime = (id: number): number => FRAME * (rarityOf(id) >= LEGENDARY ? 29 : 21);

/** One thing that was drawn: it flips up out of its light. */
@component('drawnCard')
export class drawnCard extends DizaView<DrawnEntry, { isNew: boolean }> {
  protected show(entry: DrawnEntry): void {
    const { _art, _icon, _race, _grade, _new } = this.$ui;
    const type = typeOf(entry.id);
    const isUnit = type === ItemType.unit;
    const hasArt = isUnit || type === ItemType.relic;
    _art.active = hasArt;
    _icon.active = !hasArt;
    _race.active = _grade.active = isUnit;
    // Without a second argument for the view, other is missing and the mark stays hidden.
    _new.active = isUnit && Boolean(this.other?.isNew);
    if (isUnit) this.showUnit(entry);
    else if (hasArt) this.showArt(`${ART}pilotBust/${entry.id}`);
    else _icon.$itemIconPrefab.setData(entry);
    this.showFrame(entry.id);
    this.appear(rarityOf(entry.id));
  }

  private showUnit({ id, star }: DrawnEntry): void {
    const { Card, Loader } = Invoke;
    const { _race, _grade, _starsPrefab } = this.$ui;
    this.showArt(`${ART}heroBust/${Card.GetHeroResourceById(id)}`);
    Loader.loadSpriteFrame(`${ART}preload/race/${Card.GetRaceById(id)}`, _race.$Sprite);
    Loader.loadSpriteFrame(`${ART}preload/card/img_grade_${Card.GetRarityById(id)}`, _grade.$Sprite);
    // A star of 0 in the entry is kept; the configured star steps in only for null or undefined.
    _starsPrefab.$starsPrefab.setStar(star ?? Card.GetStarById(id));
  }

  private showArt(path: string): void {
    Invoke.Loader.loadSpriteFrame(path, this.$ui._art.$Sprite);
  }

  private showFrame(id: number): void {
    const { _name, _frame } = this.$ui;
    _name.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    // A rarity below 1 still gets a frame, that of 1.
    Invoke.Loader.loadSpriteFrame(`${ART}preload/card/img_color_${Math.max(1, rarityOf(id))}`, _frame.$Sprite);
  }

  private appear(rarity: number): void {
    const { _card, _flash, _shine } = this.$ui;
    // The card starts with no width and 1.3 times its height, so it seems to turn up from its
    // edge.
    _card.setScale(0, 1.3, 1);
    tween(_card)
      .to(0.24, { scale: { x: 1, y: 1, z: 1 } }, 'backOut')
      .start();
    _flash.$UIOpacity.opacity = 255;
    tween(_flash.$UIOpacity).delay(0.12).to(0.5, { opacity: 0 }, 'quadOut').start();
    _shine.active = rarity >= LEGENDARY;
    if (!_shine.active) return;
    _shine.$UIOpacity.opacity = 0;
    tween(_shine.$UIOpacity).delay(0.3).to(0.5, { opacity: 255 }).start();
  }
}
