import { BATTLE_SCENE, HP_CHANGE_TYPE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { type Camera, component, type Node, type NodeData, rgba, type Vec3 } from '@/engine';
import { tween } from '@/engine/tween';
import { UIHelper } from '@/ui/UIHelper';
import { BattleData, GAME_TYPES } from '../BattleData';
import type { BattleUnitData } from '../BattleInfo';
import { BattleInfoMgr } from '../BattleInfoMgr';
import type { BuffEffect } from '../BattleStateMgr';
import { buffIcon, buffTypeRow } from '../battleTables';
import type { PlayBattleData } from '../PlayBattleData';
import { UnderWay } from '../play/flow';
import { after, run } from '../play/pace';
import type { Done, HeroDamageInfo, UnitView } from '../play/roles';
import { BuffEffects } from './BuffEffects';
import type { battle3dSpine } from './battle3dSpine';
import { ADD_BUFF_TEXT, type BuffText, type HpChangeInfo } from './HpChangeInfo';
import { showBuffIcons, showVitals } from './headBar';
import { StatusPopups } from './StatusPopups';
import { FORM, HOLDING } from './UnitBody';
import { UnitMoves } from './UnitMoves';
import { bossOf, figureCell, raceOf } from './unitTables';

declare module '@/core/EventManager' {
  interface EventArgs extends Record<DamageEvent, [amount: number, hitAt?: Vec3]> {
    [EventKeyEnum.battle3dAddHpChange]: [info: HpChangeInfo];
    [EventKeyEnum.battle3d_bossHpChange]: [hp: number];
    [EventKeyEnum.battle_hero_die_change]: [id: number, isDead: boolean];
    [ADD_BUFF_TEXT]: [text: BuffText];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $hero3dPfb: hero3dPfb;
  }
}

/** What takes the change of a hit in place of the hit points. */
const POOLS = [
  ['bShield', 'surplusHpShield'],
  ['bLifeShield', 'surplusLifeShield'],
  ['bAtkShield', 'surplusAtkShield'],
  ['bArmor', 'surplusHpArmor'],
] as const;

export type DamageEvent = EventKeyEnum.battle_damage_pve_fortress | EventKeyEnum.battle_damage_activity_boss;

/** The modes that count the damage done to the other side, and who counts. */
const COUNTERS: { [scene in BATTLE_SCENE]?: DamageEvent } = {
  [BATTLE_SCENE.PVE_FORTRESS]: EventKeyEnum.battle_damage_pve_fortress,
  [BATTLE_SCENE.BOSSCAMPAIGN]: EventKeyEnum.battle_damage_pve_fortress,
  [BATTLE_SCENE.TREASUREHALL_REAL]: EventKeyEnum.battle_damage_pve_fortress,
  [BATTLE_SCENE.ACTIVITY_BOSS]: EventKeyEnum.battle_damage_activity_boss,
  [BATTLE_SCENE.ACTIVITY_KILLBOSS]: EventKeyEnum.battle_damage_activity_boss,
};

/** The buff types that some skeletons light up with, on a track of its own. */
const HIGHLIGHTS: Record<string, number> = { 21516: 40447, 25510: 41290 };
const HIGHLIGHT = 3;
/** What some units have become when they rise again. */
const FORMS: Record<string, string> = { 22505: '24510', 4510: '45101' };
const REVIVING = 20 / 30;

/**
 * A unit on the 3D battlefield: a hero, a monster, a summoned unit or the caster of an EX skill.
 *
 *     unit.init(camera, canvas, heroData, 0, 0, 0, 0);
 *     unit.setSpineLoadSuccCb(() => unit.playStart(done, heroData.teamId));
 *     unit.playDamage({ hp: -120, bCritHit: true });
 */
@component('hero3dPfb')
export class hero3dPfb extends UnitMoves implements UnitView {
  /** The prefab of a status that pops up, written out in place. */
  pfbStatus: NodeData | null = null;

  maxHp = 0;
  hp = 0;
  surplusHpShield = 0;
  surplusLifeShield = 0;
  surplusAtkShield = 0;
  surplusHpArmor = 0;

  _bDie = false;
  isPlayDie = false;
  /** A revival that has to wait until the unit has died. */
  waitPlayRevive: { cbEnd: Done } | null = null;
  /** What it rises with is told at the end of that, and once: later parts of the same repair add nothing to it. */
  private isRising = false;
  /** Its deaths and revivals. */
  private readonly changes = new UnderWay();

  private isLeader = false;
  private isSeenThrough = false;
  private statuses: StatusPopups | null = null;
  private readonly buffEffects = new BuffEffects({
    layerOf: (effect) => this.layerOf(effect),
    nameOf: ({ res }) => `buff_effect_loop_${res}`,
    add: (effect) => this.addBuffEffect(effect),
  });

  private get fight(): PlayBattleData | null {
    return BattleInfoMgr.getCurPlayBattleData();
  }

  /** Also binds the view to a new entry of its unit, which has been summoned again. */
  init(
    camera3d: Node,
    uiCanvas: Node,
    heroData: BattleUnitData,
    hpShield: number,
    hpArmor: number,
    lifeShield: number,
    atkShield: number,
  ): void {
    const { fight } = this;
    this.camera3d = camera3d;
    this.uiCanvas = uiCanvas;
    this.heroData = heroData;
    this.maxHp = heroData.hpMax ?? 0;
    // In the middle of a fight the entry still has those of its beginning.
    this.hp = fight?.isExsitMecha(heroData.id) ? fight.getHeroSurplusHp(heroData.id) : (heroData.hp ?? 0);
    this.surplusHpShield = hpShield;
    this.surplusHpArmor = hpArmor;
    this.surplusLifeShield = lifeShield;
    this.surplusAtkShield = atkShield;
    const data = fight?.getBattleData();
    this.isLeader = data !== undefined && bossOf(data)?.id === heroData.id;
    this.bindLife();
    // What it carried in an earlier life is gone.
    this.delAllBuff();
    this.$ui._rootNotSpine.opacity = 255;
    this.resetSpineName();
    this.initSpineScale();
    this.updateRace();
    this.updateHeadBar();
    this.updateHp();
    this.loadSpineSkeleton();
  }

  /** Who has fallen before a battle was left isn't seen when it goes on. */
  private bindLife(): void {
    const wasDead = this._bDie;
    this._bDie = this.hp <= 0;
    if (this._bDie) this.setOpacity(0);
    else if (wasDead) this.tellLife();
  }

  // ---- The head bar

  updateRace(): void {
    const { heroData } = this;
    if (!heroData || this.isExCaster) return;
    Invoke.Loader.loadSpriteFrame(`$bundleBattle/raceMin/${raceOf(heroData)}`, this.$ui._imgRace.$Sprite);
  }

  updateHeadBar(): void {
    if (!this.heroData) return;
    const { _headBar, _progressBarHP1, _progressBarHP2 } = this.$ui;
    const [x, y] = figureCell(this.spineName, 'hpbar_move') ?? [0, 237];
    // One in the colour of each side.
    _progressBarHP1.active = !this.isMirrored;
    _progressBarHP2.active = this.isMirrored;
    _headBar.setPosition(x * this.spineScale, y * this.spineScale);
    this.setHeadBarActive(true);
  }

  /** Some never have one: a boss, who has it in the HUD, who follows a summoner, and casters of EX skills. */
  setHeadBarActive(active: boolean): void {
    const hasNone = this.isBoss() || this.isExCaster || this.heroData?.c_followSummoner;
    this.$ui._headBar.active = active && !hasNone;
  }

  isBoss(): boolean {
    return this.isLeader;
  }

  isShowBossHpBar(): boolean {
    if (!this.isLeader) return false;
    return Boolean(Invoke.Config.getRowAttr('monster', 'bid', this.heroData!.heroId, 'hp_pow', true, true));
  }

  updateHp(): void {
    // Nobody knows how much that boss can take.
    if (BattleInfoMgr.getCurBattleScene() === BATTLE_SCENE.ACTIVITY_BOSS && this.heroData?.teamId === 2) {
      showVitals(this.$ui, { hp: 1, maxHp: 1, shield: 0 });
      return;
    }
    this.hp = Math.min(this.maxHp, Math.max(0, this.hp));
    for (const [, pool] of POOLS) this[pool] = Math.max(0, this[pool]);
    const shield = this.surplusHpShield + this.surplusLifeShield + this.surplusAtkShield;
    showVitals(this.$ui, { hp: this.hp, maxHp: this.maxHp, shield });
    if (this.isShowBossHpBar()) EventManager.Event.emit(EventKeyEnum.battle3d_bossHpChange, this.hp);
  }

  updateBuffList(): void {
    const buffs = this.heroData && this.fight?.getBuffIdListById(this.heroData.id);
    showBuffIcons(this.$ui._layoutBuff, buffs ?? []);
    EventManager.Event.emit(EventKeyEnum.battle_buff_change);
  }

  // ---- Hit points

  playDamage(change: HeroDamageInfo): void {
    if ((this.isDie() || this.isRising) && change.hp > 0) return;
    if (change.hp < 0 || isPooled(change)) this.countDamage(-Math.abs(change.hp));
    this.addHp(change);
  }

  addHp(change: HeroDamageInfo): void {
    const { heroData } = this;
    if (!heroData) return;
    if (!change.bHpCache) this.take(change);
    const info: HpChangeInfo = {
      id: heroData.id,
      teamId: heroData.teamId,
      ...numberOf(change),
      follow3dNode: this.$ui._nodeHp,
      follow3dNode100: null,
      restrain: change.restrain,
    };
    EventManager.Event.emit(EventKeyEnum.battle3dAddHpChange, info);
  }

  private take(change: HeroDamageInfo): void {
    const pool = POOLS.find(([flag]) => change[flag])?.[1];
    if (pool) this[pool] = change[pool] ?? this[pool] + change.hp;
    else this.hp = change.surplusHp ?? this.hp + change.hp;
    this.updateHp();
  }

  /** Tells the mode's counter, with the place on the screen. */
  private countDamage(amount: number): void {
    const counter = COUNTERS[BattleInfoMgr.getCurBattleScene()!];
    if (!counter || this.heroData?.teamId !== 2) return;
    BattleInfoMgr.getCurPlayBattleInfo()!.damageShown -= amount;
    const camera: Camera | undefined = this.camera3d?.$Camera;
    EventManager.Event.emit(counter, amount, camera?.worldToScreen(this.$ui._nodeHp.worldPosition));
  }

  /** A shield softens the blow. */
  playHitAnim(): void {
    const isShielded = this.surplusHpShield + this.surplusLifeShield + this.surplusAtkShield > 0;
    this.playAnimation(isShielded ? 'damS' : 'damL', false, null, (entry) => entry && this.playAnimationIdle());
  }

  playMiss(): void {
    this.playStatus('miss');
  }

  playStatus(statusName: string): void {
    this.statuses ??= new StatusPopups(this.$ui._nodeStatus, this.pfbStatus!);
    this.statuses.show(statusName);
  }

  playCustomText(i18nName: string): void {
    this.addText({ i18nName });
  }

  private addText(text: Pick<BuffText, 'buffId' | 'i18nName'>): void {
    if (!this.heroData) return;
    const info: BuffText = { id: this.heroData.id, follow3dNode: this.$ui._nodeHp, ...text };
    EventManager.Event.emit(ADD_BUFF_TEXT, info);
  }

  // ---- Death and revival

  isDie(): boolean {
    return this._bDie;
  }

  /** Catches up with the play state, and calls back when a death or a revival has been shown. */
  checkMechaDie(done?: Done | null): void {
    const { fight, heroData } = this;
    if (!fight || !heroData) {
      done?.();
      return;
    }
    const { id } = heroData;
    this.hp = fight.getHeroSurplusHp(id);
    this.surplusHpShield = fight.getHeroSurplusHpShield(id);
    this.surplusLifeShield = fight.getHeroSurplusLifeShield(id);
    this.surplusAtkShield = fight.getHeroSurplusAtkShield(id);
    this.surplusHpArmor = fight.getHeroSurplusHpArmor(id);
    this.updateHp();
    if (this.isLeader) {
      const [rage, rageMax] = [fight.getRageById(id), fight.getRageMaxById(id)];
      EventManager.Event.emit(EventKeyEnum.battle3d_bossRageChange, { rage, rageMax });
    }
    // Whoever waits for it is done with the step.
    const shown = () => {
      if (!done) return;
      this.isRising = false;
      done();
    };
    const isDead = fight.isDieMecha(id);
    if (isDead === this._bDie) {
      // A hit may have begun to show it.
      this.changes.whenOver(shown);
      return;
    }
    this._bDie = isDead;
    this.isRising = !isDead;
    const changed = this.changes.begin();
    const end = () => {
      changed();
      shown();
    };
    if (isDead) this.playDie(end);
    else {
      this.playRevive(() => {
        this.addHp({ hp: this.hp, bHpCache: true });
        end();
      });
    }
    this.tellLife();
  }

  private tellLife(): void {
    EventManager.Event.emit(EventKeyEnum.battle_hero_die_change, this.heroData!.id, this._bDie);
  }

  playDie(done?: Done | null): void {
    this.isPlayDie = true;
    const end = () => {
      this.isPlayDie = false;
      // It may have been summoned again meanwhile.
      this.setOpacity(this._bDie ? 0 : 255);
      done?.();
      const waiting = this.waitPlayRevive;
      if (waiting) this.playRevive(waiting.cbEnd);
    };
    if (this.heroData?.c_followSummoner || this.isExCaster) {
      end();
      return;
    }
    this.setHeadBarActive(false);
    UIHelper.playHeroDeathVoice(this.spineName);
    const blink = tween(this.node).set({ opacity: 0 }).delay(0.1).set({ opacity: 255 }).delay(0.1);
    run(blink.repeat(2).delay(0.15).call(end));
  }

  playRevive(done?: Done | null): void {
    if (this.isPlayDie) {
      // It rises once, but everybody who waits for it hears of it.
      const before = this.waitPlayRevive;
      const cbEnd = () => {
        before?.cbEnd();
        done?.();
      };
      this.waitPlayRevive = { cbEnd };
      return;
    }
    this.waitPlayRevive = null;
    const form = this.carries(FORM) ? FORMS[this.spineName] : undefined;
    if (!form) {
      this.playRevive1(done);
      return;
    }
    this.switchSpine(form, () => {
      this.delAllBuff();
      this.playRevive1(done);
    });
  }

  playRevive1(done?: Done | null): void {
    const { _rootNotSpine, _spineRevive } = this.$ui;
    const light = _spineRevive.$Skeleton;
    const tint = (alpha: number) =>
      this.forEachSpine((skeleton) => {
        skeleton.color = rgba(255, 255, 255, alpha);
      });
    this.node.active = true;
    this.setOpacity(255);
    this.setHeadBarActive(false);
    _rootNotSpine.opacity = 0;
    _spineRevive.active = true;
    tint(0);
    light.color = rgba();
    light.setAnimation(0, 'skill0', false);
    after(this.node, REVIVING, () => {
      _rootNotSpine.opacity = 255;
      tint(255);
      this.playAnimationIdle();
      this.setHeadBarActive(true);
      this.delAllBuff();
      after(this.node, 0.3, () => {
        _spineRevive.active = false;
        done?.();
      });
    });
  }

  /** The unit takes another form. */
  switchSpine(spineName: string, done: Done): void {
    this.spineName = spineName;
    this.showFigure(spineName, () => {
      this.playAnimationIdle();
      done();
    });
  }

  // ---- Buffs

  addBuff(buffId: number, _uniqueId: number): void {
    this.checkBuffTypeTransparent();
    const holds = typeOf(buffId) === HOLDING;
    if (holds) this.$ui._rootNotSpine.opacity = 0;
    this.updateBuffList();
    // A skill that is shown comes to its end first: the step waits for it.
    if (this.isIdle || (holds && !this.isActing)) this.playAnimationIdle();
    this.checkHero25509AniJR();
    this.checkHeroHighlightBuffType();
    if (buffIcon(buffId)) this.addText({ buffId });
  }

  delBuff(buffId: number, uniqueId: number): void {
    this._checkSpineGray();
    this.buffEffects.remove(buffId, uniqueId);
    this.updateBuffList();
    if (typeOf(buffId) === HOLDING && !this.carries(HOLDING)) this.$ui._rootNotSpine.opacity = 255;
    if (this.isIdle) this.playAnimationIdle();
    this.checkHero25509AniJR();
    this.checkHeroHighlightBuffType();
  }

  /** Lets go of what the unit no longer carries. */
  delAllBuff(): void {
    this.updateBuffList();
    const carried = this.fight?.getMechaMap().get(this.heroData!.id)?.buffIdList ?? [];
    this.buffEffects.keepOnly(carried, [this.$ui._addSpineB, this.$ui._addSpineT]);
  }

  checkHeroHighlightBuffType(): void {
    const type = HIGHLIGHTS[this.spineName];
    if (!type) return;
    this.skeleton.setEmptyAnimation(HIGHLIGHT);
    this.skeleton.addAnimation(HIGHLIGHT, this.carries(type) ? 'show' : 'hide', true);
  }

  playBuffEffect(buffId: number, uniqueId: number): void {
    this.buffEffects.play(buffId, uniqueId);
  }

  getBuffEffectPosition(pos = 0): { x: number; y: number } {
    const column = (['buff_body_pos', 'buff_head_pos'] as const)[pos];
    const [x, y] = (column && figureCell(this.spineName, column)) ?? [0, 0];
    return { x: x * this.spineScale * (this.isMirrored ? -1 : 1), y: y * this.spineScale };
  }

  private layerOf({ isDown }: BuffEffect): Node {
    return isDown ? this.$ui._addSpineB : this.$ui._addSpineT;
  }

  private addBuffEffect(effect: BuffEffect): battle3dSpine {
    const spine = this.newEffect(this.layerOf(effect));
    spine.node.position = this.getBuffEffectPosition(effect.pos);
    return spine;
  }

  // ---- What buffs do to the look

  checkBuffTypeTransparent(): void {
    const { skeleton } = this;
    const wasSeenThrough = this.isSeenThrough;
    this.isSeenThrough = this.isBuffTypeTransparent();
    // Who is hidden stays so.
    if ((!this.isSeenThrough && !wasSeenThrough) || skeleton.color.a === 0) return;
    skeleton.color = { ...skeleton.color, a: this.getBuffTypeTransparentOpacity() };
  }

  isBuffTypeTransparent(): boolean {
    return this.getBuffTypeTransparentOpacity() < 255;
  }

  getBuffTypeTransparentOpacity(): number {
    return Math.min(255, ...this.buffTypes('opacity').map((opacity) => opacity || 255));
  }

  _setSpineGray(isGray: boolean): void {
    this.skeleton.grayscale = isGray;
  }

  _checkSpineGray(): void {
    this._setSpineGray(this.isIdle && this.buffTypes('gray').some(Boolean));
  }

  private buffTypes(column: 'opacity' | 'gray'): number[] {
    const carried = (this.heroData && this.fight?.getMechaMap().get(this.heroData.id)?.buffIdList) ?? [];
    return carried.map(({ buffId }) => buffTypeRow(buffId)?.getValFromColName(column) ?? 0);
  }
}

const typeOf = (buffId: number): number | undefined => buffTypeRow(buffId)?.getValFromColName('id');

const isPooled = (change: HeroDamageInfo): boolean => POOLS.some(([flag]) => change[flag]);

/** How a change is written over the unit; the letters are pictures in the fonts of these numbers. */
function numberOf(change: HeroDamageInfo): Pick<HpChangeInfo, 'hpChangeType' | 'showAdd'> {
  const n = Math.trunc(change.hp) || 0;
  const marked = BattleData.GAME_TYPE === GAME_TYPES.GAME_XEV ? `i${Math.abs(n)}` : String(n);
  if (isPooled(change) && n !== 0) return { hpChangeType: HP_CHANGE_TYPE.shield, showAdd: `d${Math.abs(n)}` };
  if (n > 0) return { hpChangeType: HP_CHANGE_TYPE.add, showAdd: `+${n}` };
  if (change.bCritHit) return { hpChangeType: HP_CHANGE_TYPE.subBaoji, showAdd: marked };
  if (change.isBuffDamage) return { hpChangeType: HP_CHANGE_TYPE.subBuff, showAdd: marked };
  return { hpChangeType: change.bSacerd ? HP_CHANGE_TYPE.sacerd : HP_CHANGE_TYPE.sub, showAdd: String(n) };
}
