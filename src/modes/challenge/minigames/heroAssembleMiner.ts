/*
 * Runs the claw game in which the parts of a unit are fished out of scrap. HookGame drives the
 * claw and calls back here: pullBack when the claw turns round, then pulledIn or cameBackEmpty,
 * which lead to addScore. Once the score reaches the target, the game ends, and getReward brings
 * in the boxes that are left before the way to the assembly screen opens. In a first game
 * guideClick leads through the steps, and until endGuide the flag bGuide changes what can be
 * caught, what counts and how fast a pull is.
 */
import { remove, sumBy } from 'es-toolkit';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component, type Node, type Vec2 } from '@/engine';
import { tween } from '@/engine/tween';
import { Confirm } from '@/ui/overlays/Confirm';
import { clickTips } from '@/ui/overlays/clickTips';
import { openScreen } from '@/ui/screens/openScreen';
import { HookGame } from './HookGame';
import { heroAssembleMinerMgr } from './heroAssembleMinerMgr';
import { type heroAssembleOre, PARTS } from './heroAssembleOre';
import { heroAssemblePartItem } from './heroAssemblePartItem';

const ASSEMBLE = 'mainScene/prefabs/heroAssemble/heroAssemble';
const UNIT = '$bundleBattle/spine/heroSpine/23401';
/** An empty claw counts a little, so that everybody gets there. */
const MISS = 10;
/** Seconds that a pull lasts. */
const PULL = 1;
/** The first pull of all brings the box at once. */
const FIRST_PULL = 0.1;
const GATHER = 0.6;
const GATHERED = 0.3;

/** What beginners are told: the text, and where its bubble stands, seen from the hand. */
const STEPS: readonly { text: string; bubble: Vec2 }[] = [
  { text: 'heroPart_02', bubble: { x: 0, y: -250 } },
  { text: 'heroPart_08', bubble: { x: -150, y: 180 } },
  { text: 'heroPart_03', bubble: { x: 0, y: 250 } },
];

const guideKey = (): string => `heroAssembleGuide_${Invoke.userData.getUserInfo().userId}`;

/** The claw game: the parts of a unit are fished out of drifting scrap. Whatever else is caught counts, too. */
@component('heroAssembleMiner')
export class heroAssembleMiner extends HookGame<heroAssembleOre> {
  protected readonly field = heroAssembleMinerMgr.getInstance();
  private score = 0;
  /** What all parts together are worth. */
  private target = 0;
  private readonly pulling = { base: 0, now: 0 };

  private bGuide = false;
  /** Counts from 1. */
  private bGuideClick = 1;
  private guideOre: heroAssembleOre | null = null;
  private betScoreTipsNode: Node | undefined;

  start(): void {
    // Has to run first: the lines below read guideOre and nodeOreList, which are filled with the
    // starting ores by then.
    super.start();
    this.bGuide = this.guideOre !== null && !StorageEx.getBoolean(guideKey());
    this.target = sumBy(this.nodeOreList, (ore) => (ore.isBox ? ore.row.value : 0));
    const { _guideBtn1, _barScore } = this.$ui;
    _guideBtn1.active = !this.bGuide;
    _barScore.$ProgressBar.progress = 0;
  }

  // ---- What is caught

  protected generateInitialOre(): void {
    super.generateInitialOre();
    this.fixPos();
  }

  /** One of the boxes stands where beginners are shown the first shot. */
  private fixPos(): void {
    const far = ({ node }: heroAssembleOre): number => Math.hypot(node.x, node.y);
    const box = this.nodeOreList.findLast((ore) => ore.isBox);
    if (!box) return;
    // Distance counts from the origin of the ores' parent, and an ore with a negative y never
    // replaces the best so far: (30, 40) at 50 beats (60, 80) at 100, while (0, -10) is passed
    // over.
    const nearest = this.nodeOreList.reduce((best, ore) => (ore.node.y >= 0 && far(ore) < far(best) ? ore : best));
    this.guideOre = nearest.isBox ? nearest : box;
    const { position } = nearest.node;
    // The two swap places; if the nearest ore is a box itself, it is both of them and stays where
    // it is.
    nearest.node.position = this.guideOre.node.position;
    this.guideOre.node.position = position;
  }

  protected canCatch(ore: heroAssembleOre): boolean {
    return !this.bGuide || ore === this.guideOre;
  }

  protected pulledIn(ore: heroAssembleOre): void {
    this.addHero(ore);
    if (this.bGuide) this.guideClick();
    else super.pulledIn(ore);
  }

  protected cameBackEmpty(): void {
    if (!this.bGuide) this.addScore();
  }

  private addHero({ isBox, row }: heroAssembleOre): void {
    if (isBox) this.$ui[`_slot_${row.icon}`]?.getComponent(heroAssemblePartItem)?.setData();
    this.addScore(row.value);
  }

  private addScore(value = MISS): void {
    this.score += value;
    // With a target of 600, a score of 590 fills 98 percent of the bar; one more miss makes it 600
    // and ends the game. The cap is for a last catch that goes beyond the target.
    this.$ui._barScore.$ProgressBar.progress = Math.min(1, this.score / this.target);
    if (this.score >= this.target) this.endGame();
  }

  // ---- Pulling faster

  protected pullBack(speed: number): void {
    super.pullBack(speed);
    // A calmDown left over from the pull before would otherwise cut short the touches of this one.
    this.unschedule(this.calmDown);
    this.pulling.base = this.pulling.now = speed;
    if (this.bGuide && this.hookHitOre) this.guideClick();
  }

  /** Each touch adds to those before, as long as they follow each other. */
  _onGuideBtn1TouchStart(): void {
    const { line, pulling } = this;
    if (this.hook !== 'back') return;
    if (this.bGuide && this.hookHitOre) {
      // The speed is the way that remains over 0.1 seconds: 300 units to go give 3000 per second.
      line.speed = (line.length - line.restLength) / FIRST_PULL;
      return;
    }
    // The addition is a percentage of the base speed, not of the present one: with a base of 200
    // and a setting of 50, touches give 300, 400, 500. Each touch restarts the second after which
    // calmDown goes back to 200.
    pulling.now += (pulling.base * this.field.getConfigValue('pull_speed_addition')) / 100;
    line.speed = pulling.now;
    this.unschedule(this.calmDown);
    this.scheduleOnce(this.calmDown, PULL);
  }

  /**
   * Kept as a field, because unschedule needs the very function that scheduleOnce was given.
   */
  private readonly calmDown = (): void => {
    // The claw may be on its next way out.
    if (this.hook === 'back') this.line.speed = this.pulling.base;
  };

  // ---- The first game

  /** Beginners take their first box in peace. */
  protected startGame(): void {
    if (this.bGuide) this.addClickTips(1, this.guideOre!.node);
    else super.startGame();
  }

  private addClickTips(step: number, { x, y }: Vec2): void {
    const { _tipLayer, _guideBtn, _guideBtn1, _guideBtn2 } = this.$ui;
    const { text, bubble } = STEPS[step - 1];
    this.betScoreTipsNode?.destroy();
    this.betScoreTipsNode = clickTips.add({
      parent: _tipLayer,
      position: { x, y },
      i18nString: text,
      tipsPosition: bubble,
    });
    _guideBtn.setPosition(x, y);
    _guideBtn.active = step === 1;
    _guideBtn1.active = step >= 2;
    _guideBtn2.active = step === 3;
    // The third step halts play until its button is touched; the first two need it running for the
    // shot and the pull.
    this.isPlaying = step < 3;
  }

  /** The step is done. */
  private guideClick(): void {
    // Called when the claw turns back with the box, when the box is in, and when the last button
    // is let go. The counter goes to 2, 3 and 4, and 4 ends the guide.
    this.bGuideClick++;
    if (this.bGuideClick === 2) this.addClickTips(2, this.$ui._guideBtn1);
    else if (this.bGuideClick === 3) this.addClickTips(3, this.$ui._guideBtn2);
    else this.endGuide();
  }

  private endGuide(): void {
    // Must be cleared before startGame, which would otherwise show the first tip again.
    this.bGuide = false;
    StorageEx.set(guideKey(), true);
    this.betScoreTipsNode?.destroy();
    this.$ui._guideBtn2.active = false;
    this.startGame();
    this.generateJoinOre();
  }

  _onGuideBtn2TouchEnd(): void {
    this.guideClick();
  }

  // ---- The end

  protected getReward(): void {
    this.allGet();
  }

  /** The boxes that are left come by themselves. */
  private allGet(): void {
    const { _oreLayer, _lineHolder, _parts } = this.$ui;
    const { x, y } = _oreLayer.toLocal(_lineHolder.worldPosition);
    // The call takes the boxes out of nodeOreList and returns them. Each node lives for another
    // 0.6 + 0.3 seconds, just as long as showComplete waits.
    for (const ore of remove(this.nodeOreList, ({ isBox }) => isBox)) {
      tween(ore.node)
        .to(GATHER, { x, y, scaleX: 0, scaleY: 0 })
        .delay(GATHERED)
        .call(() => ore.node.destroy())
        .start();
    }
    for (const slot of _parts.getComponentsInChildren(heroAssemblePartItem)) slot.setData();
    this.scheduleOnce(this.showComplete, GATHER + GATHERED);
  }

  private readonly showComplete = (): void => {
    const { _icon, _barFill, _complete, _hookRoot, _guideBtn1, _unit } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`${PARTS}iconComplete`, _icon.$Sprite);
    Invoke.Loader.loadSpriteFrame(`${PARTS}pregress2`, _barFill.$Sprite);
    _complete.active = true;
    _hookRoot.active = _guideBtn1.active = false;
    Invoke.Loader.loadSpineSkeleton(UNIT, _unit.$Skeleton, () => _unit.$Skeleton.setAnimation(0, 'skill0', true));
  };

  _onBtnNextTouchEnd(): void {
    openScreen(ASSEMBLE, 'TopFullScreen');
    this.node.destroy();
  }

  _onBtnBackTouchEnd(): void {
    // After the end there is nothing left to lose, so no question is asked. An answer may come
    // when the screen is already gone, hence the check of isValid.
    if (this.isOver) this.node.destroy();
    else Confirm.show({ strTip: 'heroPart_leave', cbClickR: () => this.isValid && this.node.destroy() });
  }
}
