import { sample } from 'es-toolkit';
import { ItemType } from '@/bag/itemKinds';
import { AudioMgr } from '@/core/AudioMgr';
import { heroVoiceType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component, hex, view } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import '@/ui/widgets/starsPrefab';
import type { Draw, DrawnEntry } from '@/economy/draws/drawTypes';
import { pilotHelper } from '@/fleet/pilot/pilotHelper';
import { UIHelper } from '@/ui/UIHelper';
import { autoDisassemble } from './autoDisassemble';
import { rarityOf } from './buildDrawCardSpine';
import { openCards, typeOf } from './drawing';
import { unitReveal } from './unitReveal';

const ART = '$bundleRes/public/';
/** The light behind a unit, by its rarity. */
const LIGHTS = ['#8d9fae', '#5fcf7a', '#4aa3ff', '#b47cff', '#ffb54a', '#ff7ac8'] as const;
const NO_VOICE = '0';

/** Presents new units one after the other, each with its portrait; a tap leads on. */
@component('buildDrawCardPrefab')
export class buildDrawCardPrefab extends Diza {
  static readonly setPopReward = unitReveal.setPopReward;
  static readonly showPopReward = unitReveal.showPopReward;
  static readonly autoDisassemble = autoDisassemble;

  private units: readonly DrawnEntry[] = [];
  private context: Draw | null = null;
  private closed?: () => void;
  private takesTaps = false;
  /** How many have been shown. */
  private count = 0;

  setData(units: readonly DrawnEntry[], context?: Draw | null, closed?: () => void): void {
    this.units = units;
    this.context = context ?? null;
    this.closed = closed;
    this.count = 0;
    if (this.isStarted) this.showNext();
  }

  start(): void {
    this.showNext();
  }

  private showNext(): void {
    const unit = this.units[this.count];
    if (!unit) return;
    const { _imgTitleLabel, _light, _pose } = this.$ui;
    const isPilot = typeOf(unit.id) === ItemType.relic;
    _imgTitleLabel.$i18nLabel.init(isPilot ? '7_build_2' : '7_build_1');
    _light.$Sprite.color = hex(LIGHTS[rarityOf(unit.id) - 1] ?? LIGHTS[4]);
    _pose.active = false;
    if (isPilot) this.showPilot(unit.id);
    else this.showUnit(unit);
    this.enter();
  }

  private showPilot(id: number): void {
    const pilot = pilotHelper.getPilotDataById(id);
    const { _heroName, _new, _starsPrefab, _rank, _race } = this.$ui;
    for (const node of [_new, _starsPrefab, _rank, _race]) node.active = false;
    if (pilot) _heroName.$i18nLabel.init(pilot.name);
    this.showPicture(`${ART}pilotBust/${id}`);
    const voices = pilot?.sound_ex && pilot.sound_ex !== NO_VOICE ? pilot.sound_ex.split(',') : [];
    AudioMgr.getInstance().playDubberSound(sample(voices));
  }

  private showUnit({ id, num, star }: DrawnEntry): void {
    const { Card, Loader, heroData } = Invoke;
    const { _heroName, _new, _starsPrefab, _rank, _race, _hero, _lihuiSpine } = this.$ui;
    for (const node of [_rank, _race]) node.active = true;
    _heroName.$i18nLabel.init(Card.GetNameById(id));
    _new.active = heroData.getDatasById(id).length <= num;
    _starsPrefab.$starsPrefab.setStar(star ?? Card.GetStarById(id));
    Loader.loadSpriteFrame(`${ART}preload/card/img_grade_${Card.GetRarityById(id)}`, _rank.$Sprite);
    Loader.loadSpriteFrame(`${ART}preload/race/${Card.GetRaceById(id)}`, _race.$Sprite);
    UIHelper.playHeroVoice(id, heroVoiceType.hero_default);
    const portrait = Card.GetHeroLihuiResourceById(id);
    if (!portrait) {
      this.showPicture(`${ART}heroPicture/${Card.GetHeroResourceById(id)}`);
      return;
    }
    _hero.active = false;
    _lihuiSpine.active = true;
    Loader.loadSpineSkeleton(`$bundleRes/heroLihuiSpine/${portrait}`, _lihuiSpine.$Skeleton, () =>
      _lihuiSpine.$Skeleton.setAnimation(0, 'run', true),
    );
  }

  private showPicture(path: string): void {
    const { _hero, _lihuiSpine, _ghost } = this.$ui;
    _hero.active = true;
    _lihuiSpine.active = false;
    for (const { $Sprite } of [_hero, _ghost]) Invoke.Loader.loadSpriteFrame(path, $Sprite);
  }

  // ---- Entrance

  private enter(): void {
    this.takesTaps = false;
    // What moves has to be in its place first.
    for (const each of [this.node, this.$ui._left, this.$ui._right]) each.$Widget.arrange();
    this.enterLeft();
    this.enterRight();
    this.enterPortrait();
  }

  private enterLeft(): void {
    const { _left, _leftSpine, _starsPrefab, _rank } = this.$ui;
    const [x, y] = [-view.width / 2, -view.height / 2];
    _left.setPosition(x - 32, y - 32);
    _left.$UIOpacity.opacity = 0;
    const hasStars = _starsPrefab.active;
    _starsPrefab.active = false;
    _rank.setScale(0, 0, 1);
    tween(_left).to(0.32, { x, y }, 'quadOut').start();
    tween(_left.$UIOpacity).to(0.2, { opacity: 255 }).start();
    this.scheduleOnce(() => {
      const entry = _leftSpine.$Skeleton.setAnimation(0, 'start', false);
      if (entry) entry.onComplete = () => _leftSpine.$Skeleton.setAnimation(0, 'stand', true);
      _starsPrefab.active = hasStars;
      tween(_rank).to(0.12, { scale: 1 }).start();
    }, 0.2);
  }

  private enterRight(): void {
    const { _right, _rightSpine } = this.$ui;
    const [x, y] = [view.width / 2, -view.height / 2];
    _right.setPosition(x + 226, y);
    _right.$UIOpacity.opacity = 0;
    this.scheduleOnce(() => {
      tween(_right)
        .to(0.12, { x: x + 206, y: y - 11 })
        .to(0.12, { x: x + 140, y })
        .start();
      tween(_right.$UIOpacity)
        .to(0.2, { opacity: 255 })
        .call(() => {
          this.takesTaps = true;
          _rightSpine.$Skeleton.setAnimation(0, 'run', false);
        })
        .start();
    }, 0.4);
  }

  /** It falls into its place, and an echo of it spreads. */
  private enterPortrait(): void {
    const { _pose, _ghost, _flash } = this.$ui;
    _ghost.active = false;
    _flash.$UIOpacity.opacity = 255;
    tween(_flash.$UIOpacity).to(0.35, { opacity: 0 }, 'quadOut').start();
    this.scheduleOnce(() => {
      _pose.active = true;
      _pose.setScale(5, 5, 1);
      tween(_pose)
        .to(0.25, { scale: 1 }, 'quadIn')
        .call(() => this.echo())
        .start();
    }, 0.1);
  }

  private echo(): void {
    const { _ghost, _hero } = this.$ui;
    if (!_hero.active) return;
    _ghost.active = true;
    _ghost.setScale(1.05, 1.05, 1);
    _ghost.$UIOpacity.opacity = 150;
    tween(_ghost).to(0.4, { scale: 1.28 }).start();
    tween(_ghost.$UIOpacity).delay(0.1).to(0.3, { opacity: 0 }).start();
  }

  // ---- Going on

  _onBgTouchEnd(): void {
    if (!this.takesTaps) return;
    this.takesTaps = false;
    this.count++;
    if (this.count < this.units.length) this.showNext();
    else if (this.context) openCards(this.context, () => this.node.destroy());
    else {
      this.node.destroy();
      this.closed?.();
    }
  }
}
