import { dropRightWhile, isEqual } from 'es-toolkit';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { copyJson } from '@/core/copyJson';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, type Node, TOGGLED } from '@/engine';
import { tween } from '@/engine/tween';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { PlayerEvent } from '@/net/PlayerEvent';
import type { EmbattleQueueData } from '@/player/EmbattleQueueData';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { CombatChange } from '@/ui/overlays/CombatChange';
import { clickTips } from '@/ui/overlays/clickTips';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { type AnyScreen, openScreen } from '@/ui/screens/openScreen';
import { CurEmbattleMgr as Cur } from '../CurEmbattleMgr';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';
import type { CurEmbattleParam } from '../EmbattleParam';
import { enemyLineUp } from '../enemyLineUp';
import { fights } from '../fights';
import { FORMATION_IDS, formationPosHelper } from '../formationPosHelper';
import { lineUpCombat } from '../lineUpCombat';
import { lineUpModes } from '../lineUpModes';
import { loadLineUp } from '../loadLineUp';
import { isPrescribing, prescribed } from '../prescribedUnits';
import { saveLineUp } from '../saveLineUp';
import { hasSupport } from '../supportSlots';
import { type LineUpScreen, startBattle } from './battleStart';
import type { AddOrder, RemoveOrder } from './embattleHero';
import './embattleHalo';
import './embattleHeroRect';
import { embattleHeroSelect } from './embattleHeroSelect';
import './embattleHeroSpine';
import './embattleTryLimit';
import type { battleCfg, ConfigPage } from '@/battle/ui/config/battleCfg';
import type { plotChallengeEmbattleTips } from '@/modes/challenge/activity/plotChallenge';
import { whenUnitsChange } from '@/units/unitNews';
import { showEnemies } from './enemyField';
import { showExSkills, showHalos, showLimits } from './lineUpSigns';
import { type FieldPrefabs, OwnField, type PosInfo } from './OwnField';
import { asPrefab, type InPlace } from './prefabs';
import { pickHeroes } from './quickAdd';
import { tacticCombat } from './tacticCombat';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.motherShip_setTechId]: [ship: { teamId: number; techId: number }];
    [EventKeyEnum.embattle_PosIdAliasList]: [occupied: readonly { pos: number }[]];
  }
}

const S = BATTLE_SCENE;
const FOLDER = 'battleScene/prefabs/embattle/';
const CONFIGURATION = 'battleScene/prefabs/battleCfg/battleCfg';
const SLOTS = 9;
const SLOT_INTERVAL = 0.01;
const PANEL_DELAY = 0.05;
const FADE_SECONDS = 0.2;
const HINT = 'mainScene/prefabs/ActivityPrefab/plotChallenge/plotChallengeEmbattleTips';
const TACTIC_ORDER = 'mainScene/prefabs/pveTactic/pveTacticSwitchTeam';
const TACTIC_EQUIP = 'mainScene/prefabs/pveTactic/pveTacticSwitchEquip';
const GUIDE_HERO = 21_401;
const QUEUES = [1, 2, 3];
const SUPPORTS = [1, 2, 3, 4];

const QUICK_ADD: readonly BATTLE_SCENE[] = [S.PVE_PLANE, S.PVE_FORT, S.ACTIVITY_ASSISTANCE, S.PVE_THUNDERSPACE];
const ARENAS: readonly BATTLE_SCENE[] = [S.PVP_TOP, S.PVP_PEAK];
/** Their units are not the player's own, so that their combat is no news. */
const QUIET: readonly BATTLE_SCENE[] = [S.STORY, S.SPECIAL_TRAINING, S.SIMULATE_ARENA];
const STARS = ['_rootPveSTDetailEmbattle', 'mainScene/prefabs/pveConStarPrefab/pveSTDetailEmbattle'] as const;

/** What modes add to the screen, and where. */
const MODE_PANELS: { [scene in BATTLE_SCENE]?: readonly [host: string, path: string] } = {
  [S.PVE_PLANE]: STARS,
  [S.MEMORYCORRIDOR]: STARS,
  [S.TREASUREHALL_UNREAL]: STARS,
  [S.PVE_FANTASY]: ['_rootFveFantasy', 'mainScene/prefabs/pveFantasy/pveFantasyEmbattleBuff'],
  [S.SNOWSECRET]: ['_rootFveFantasy', 'mainScene/prefabs/pveSnowSecret/pveSnowSecretBattleBuff'],
};

/**
 * The screen on which the player sets up a line-up, before a battle or to save it. `CurEmbattleMgr.goEmbattle` opens
 * it. What the player does to the units comes as app events, from the field and from the list beside it.
 */
@component('embattle')
export class embattle extends Diza implements LineUpScreen {
  heroRectPrefab: InPlace = null;
  posPrefab: InPlace = null;
  heroSpinePrefab: InPlace = null;

  private prefabs!: FieldPrefabs;
  private ownField!: OwnField;
  /** What the line-up is loaded from. */
  private param!: CurEmbattleParam;
  /** The queues as they were then. */
  private loaded: readonly EmbattleQueueData[] = [];
  private lastCombat = 0;
  /** The first count after a layout is no change. */
  private bInitHeros = true;
  private nodeQueue2NullTip: Node | null = null;
  private secondsLeft = 0;

  // ---- Opening

  onLoad(): void {
    const { Event } = Invoke;
    Event.on(EventKeyEnum.battle_add_mecha_to_null_pos, this.onAdd, this);
    Event.on(EventKeyEnum.battle_del_mecha_by_idAlias, this.onRemoveByAlias, this);
    Event.on(EventKeyEnum.battle_del_mecha_by_pos, this.onRemoveByPos, this);
    Event.on(EventKeyEnum.battleCfg_close, this.onConfigured, this);
    Event.on(EventKeyEnum.embattle_update, this.onReplaced, this);
    Event.on(EventKeyEnum.embattle_updateCombat, this.updateCombat, this);
    // Each queue is compared with itself.
    Event.on(EventKeyEnum.battleCfgChangeQueueId, () => this.updateCombat(false), this);
    Event.on('guide_embattle_add_hero_21401', this.addGuideHero, this);
    this.$ui._nodeLimit.active = false;
    Event.emit(EventKeyEnum.AUTO_BGM_TRIGGER);
  }

  start(): void {
    const { posPrefab, heroRectPrefab, heroSpinePrefab } = this;
    if (!posPrefab || !heroRectPrefab || !heroSpinePrefab) {
      logger.error(this, `the prefab ${posPrefab ? 'of the units' : 'posPrefab'} is missing`);
      return;
    }
    this.prefabs = {
      pos: asPrefab(posPrefab),
      heroRect: asPrefab(heroRectPrefab),
      heroSpine: asPrefab(heroSpinePrefab),
    };
    const { _team1pos, _nodeHeroRect, _plates, _rootContent, _bgQueueSelect, _nodeSetChoice } = this.$ui;
    const nodes = { marks: _team1pos, rects: _nodeHeroRect, plates: _plates };
    this.ownField = new OwnField(nodes, this.prefabs, () => this.changeHeros());
    this.fitScreenDiggingLeft(_bgQueueSelect);
    this.fitScreenDiggingLeft(_nodeSetChoice);
    _rootContent.active = false;
    VLWChatSDKHelper.specialNodeRightSapce(this.$ui._btnTips);
    this.showBackground();
    this.followToggles();
    this.param = Cur.getCurEmbattleParam();
    this.initEmbattleInfo();
    whenUnitsChange(this, this.followUnits);
    // Friends' units go home when the day or the friendship ends.
    onUserChange(this, ['friendHelpData'], this.followUnits);
    Invoke.Event.on(PlayerEvent.missed, this.followSaved, this);
    if (Cur.getCurBattleMode() === BATTLE_MODE.ATTACK) Invoke.Event.emit('guide_embattle_attack');
    this.scheduleOnce(() => this.enterQueue2NullTip());
  }

  private showBackground(): void {
    const { _bg, _bgMask } = this.$ui;
    const path = `mainScene/img/embattle/bg/${fights.mapOf(Cur.getCurEmbattleParam())}`;
    Invoke.Loader.loadSpriteFrame(path, _bg.$Sprite, () => {
      if (!this.isValid) return;
      _bg.opacity = 0;
      tween(_bg)
        .to(FADE_SECONDS, { opacity: 255 })
        .call(() => {
          _bgMask.active = false;
        })
        .start();
    });
  }

  private followToggles(): void {
    for (const queueId of QUEUES) {
      this.$ui[`_ToggleQueue${queueId}`].on(TOGGLED, () => this.switchQueue(queueId, true));
    }
  }

  private initEmbattleInfo(): void {
    Cur.initEmbattleInfo(this.param, () => {
      this.loaded = copyJson(Cur.getCurBattleData());
      Invoke.Event.emit(EventKeyEnum.embattle_update);
    });
  }

  /** Another device may have saved another line-up meanwhile. What the player has changed here stays. */
  private followSaved(): void {
    const saved = loadLineUp(this.param).param.battleData;
    if (isSame(Cur.getCurBattleData(), this.loaded) && !isSame(saved, this.loaded)) this.initEmbattleInfo();
  }

  /** The line-up is another one: it is laid out anew. */
  private onReplaced(): void {
    this.noteFielded();
    this.updateUI();
  }

  private noteFielded(): void {
    Cur.clearEmbattleHeroIdMap();
    for (const { heroIdAliasList } of Cur.getCurBattleData()) {
      for (const unit of heroIdAliasList.map(aliveUnit)) {
        if (!unit) continue;
        Cur.addHeroEmbattleHeroIdMap(unit.id);
        Cur.addHeroEmbattleIdAliasMap(unit.idAlias);
      }
    }
  }

  /** Units grow and are used up beside this screen, too. */
  private readonly followUnits = (): void => {
    const { field } = this;
    Cur.initEmbattleHeroList();
    field.followUnits();
    this.noteFielded();
    this.changeHerosQuietly();
    this.$ui._nodeSelectHero.getComponentInChildren(embattleHeroSelect)?.followUnits();
  };

  // ---- Layout

  updateUI(): void {
    this.$ui._rootContent.active = true;
    this.$ui._imgFormationSelectBg.active = false;
    this.showQueues();
    this.showButtons();
    this.addPanels();
    if (Cur.getServerBattleSceneId() === S.MAIN) {
      const [chapter, lev] = Invoke.PrincipalLineMgr.GetCurChapterLev() ?? [0, 0];
      Invoke.Event.emit(`guide_main_embattle_${chapter}_${lev}`);
    }
    this.startCountdown();
    if (Cur.getCurEmbattleQueueId() === 2) this.nodeQueue2NullTip?.destroy();
    this.setSelfEmbattle(() => {
      this.changeHerosQuietly();
      if (isBeginner()) this._onBtn_quick_add_heroTouchEnd(undefined, undefined, true);
    });
    this.updateConfiguration();
  }

  private showQueues(): void {
    const { onlyEditCurTeam, queueTotal, formationSet } = Cur.getCurEmbattleParam();
    const { _bgQueueSelect, _nodeSetChoice } = this.$ui;
    _bgQueueSelect.active = queueTotal > 1 && !onlyEditCurTeam;
    _nodeSetChoice.active = Boolean(formationSet);
    for (const queueId of QUEUES) {
      const toggle = this.$ui[`_ToggleQueue${queueId}`];
      toggle.active = queueId <= queueTotal;
      toggle.$Toggle.isChecked = queueId === Cur.getCurEmbattleQueueId();
      if (toggle.active) toggle.$Reminder.refreshReminder(Red.EmbattleQueue, queueId);
    }
  }

  private showButtons(): void {
    const param = Cur.getCurEmbattleParam();
    const { battleScene: scene, battleMode, attackOnlySave, pveSceneParam, formation_limit } = param;
    const ui = this.$ui;
    const isSaved = battleMode === BATTLE_MODE.DEFENSE || Boolean(attackOnlySave);
    ui._btn_save_formation.active = isSaved;
    ui._btn_go_battle.active = !isSaved;
    const isStage = isPrescribing(scene);
    ui._imgBgZL.active = ui._btnCfgTactics.active = !isStage;
    ui._btnCfgExSkill1.active = ui._btnCfgExSkill2.active = !isStage;
    ui._btnCfgShip.active = !isStage && scene !== S.PVE_SOLO_FORT;
    ui._btnFormation.active = !formation_limit || formation_limit.length > 1;
    ui._btnSwitchQueue.active = ui._btnSetEquip.active = scene === S.PVE_TACTIC;
    ui._btn_quick_add_hero.active =
      QUICK_ADD.includes(scene) || (scene === S.PVE_VIR && pveSceneParam?.pveSubType !== 1);
    ui._btnTips.active = Boolean(prescribed(param, 'hint_text'));
  }

  private addPanel(host: string, path: string, ...data: unknown[]): void {
    const place = this.$ui[host];
    if (!Invoke.Loader.isFilled(path, place)) openScreen<AnyScreen>(path, place, ...data);
  }

  private addPanels(): void {
    const param = Cur.getCurEmbattleParam();
    if (hasSupport(param)) {
      for (const slot of SUPPORTS) {
        this.addPanel(`_btnCfgSupport${slot}`, `${FOLDER}embattleSupport`, { index: slot - 1 });
      }
    }
    for (const slot of SUPPORTS) this.$ui[`_btnCfgSupport${slot}`].active = hasSupport(param);
    const panel = MODE_PANELS[param.battleScene];
    if (panel) this.addPanel(...panel);
    this.unschedule(this.addLatePanels);
    this.scheduleOnce(this.addLatePanels, PANEL_DELAY);
  }

  /** What the player looks at only after the field. */
  private readonly addLatePanels = (): void => {
    this.addPanel('_nodeSelectHero', `${FOLDER}embattleHeroSelect`);
    const { battleMode, attackOnlySave } = Cur.getCurEmbattleParam();
    if (battleMode !== BATTLE_MODE.ATTACK || attackOnlySave) return;
    this.$ui._rootEnemyFormation.destroyAllChildren();
    this.addPanel('_rootEnemyFormation', `${FOLDER}embattleEnemyFormation`);
    this.addEnemy();
  };

  private addEnemy(): void {
    const queueId = Cur.getCurEmbattleQueueId();
    const enemy = enemyLineUp(queueId);
    const { _team2pos: marks, _plates: plates } = this.$ui;
    showEnemies({ marks, plates }, this.prefabs, enemy);
    this.$ui._enemyHalo.$embattleHalo.setRaceList([...(enemy?.units.values() ?? [])].map(({ race }) => race));
    const techId = Cur.getCurBattleDataEnemy_techId(queueId);
    Invoke.Event.emit(EventKeyEnum.motherShip_setTechId, { teamId: 2, techId });
  }

  /** Builds the own slots one after another; a further layout begins anew. */
  private setSelfEmbattle(done: () => void): void {
    const queueId = Cur.getCurEmbattleQueueId();
    const formation = Cur.getCurBattleData_formationId(queueId);
    this.ownField.clear(formation);
    this.unschedule(this.addSlot);
    this.slotsDone = done;
    this.schedule(this.addSlot, SLOT_INTERVAL, SLOTS);
  }

  private slotsDone = (): void => {};

  private readonly addSlot = (): void => {
    const slot = this.ownField.slots.length + 1;
    this.ownField.addSelfEmbattle(slot, this.savedHero(slot));
    if (slot === SLOTS) this.slotsDone();
  };

  /** Whoever asks for the field finds all of its slots: with some of them only, units would be lost. */
  private get field(): OwnField {
    this.finishField();
    return this.ownField;
  }

  private finishField(): void {
    if (this.ownField.slots.length === SLOTS) return;
    this.unschedule(this.addSlot);
    while (this.ownField.slots.length < SLOTS) this.addSlot();
  }

  private savedHero(slot: number): EmbattleHeroInfo | null {
    const queueId = Cur.getCurEmbattleQueueId();
    const slots = formationPosHelper.getFormationPosList(Cur.getCurBattleData_formationId(queueId));
    return aliveUnit(Cur.getCurBattleData_heroIdAliasList(queueId)[slots.indexOf(slot)] ?? null);
  }

  // ---- Units

  private onAdd({ heroData, callChangeHeros }: AddOrder): void {
    if (this.field.addToNullPos(heroData) && callChangeHeros) this.changeHeros();
  }

  private onRemoveByAlias({ idAlias, callChangeHeros }: RemoveOrder): void {
    const slot = this.field.slots.find(({ heroData }) => heroData?.idAlias === idAlias);
    if (this.field.remove(slot) && callChangeHeros) this.changeHeros();
  }

  private onRemoveByPos(pos: number): void {
    if (this.field.remove(this.field.slots[pos - 1])) this.changeHeros();
  }

  /** The tutorial wants this unit in the field. */
  private addGuideHero(): void {
    const hero = Cur.getEmbattleHeroList(true).find(({ id }) => id === GUIDE_HERO);
    if (hero && !Cur.isExistHeroEmbattleHeroIdMap(hero.id)) this.onAdd({ heroData: hero, callChangeHeros: true });
  }

  /** Writes the field back into the line-up. */
  private writeField(): PosInfo[] {
    const queueId = Cur.getCurEmbattleQueueId();
    const occupied = this.field.occupied();
    const slots = formationPosHelper.getFormationPosList(Cur.getCurBattleData_formationId(queueId));
    const list = slots.map((slot) => occupied.find(({ pos }) => pos === slot)?.heroData?.idAlias ?? null);
    Cur.setCurBattleData_heroIdAliasList(queueId, list);
    return occupied;
  }

  /** The field has changed: the line-up follows, and all that shows it. */
  private changeHeros(): void {
    const occupied = this.writeField();
    for (const { heroData } of occupied) this.updatePveVirTryLimit(heroData!);
    const count = `${occupied.length}/${Cur.getCurBattleHeroCountLimit()}`;
    this.$ui._labAddHeroCount.$i18nLabel.init('5_embattle_1', [count]);
    Invoke.Event.emit(EventKeyEnum.embattle_PosIdAliasList, occupied);
    showHalos(
      this.$ui,
      occupied.map(({ heroData }) => heroData!.race),
    );
    this.updateCombat(true);
    showLimits(this.$ui, Cur.getCurEmbattleQueueId());
    ReminderProxy.changeValue(Red.EmbattleQueue);
    Invoke.Event.emit(EventKeyEnum.embattle_changeHeros);
  }

  /** The player has done nothing, so that the combat is no news. */
  private changeHerosQuietly(): void {
    this.bInitHeros = true;
    this.changeHeros();
    this.bInitHeros = false;
  }

  private updateCombat(isTold: boolean): void {
    const combatNew = this.getCombat();
    this.$ui._labCombat.$Label.string = String(combatNew);
    const isNews = isTold && !this.bInitHeros && !QUIET.includes(Cur.getServerBattleSceneId());
    if (isNews) CombatChange.show({ combatOld: this.lastCombat, combatNew });
    this.lastCombat = combatNew;
  }

  getCombat(): number {
    const queueId = Cur.getCurEmbattleQueueId();
    if (Cur.getServerBattleSceneId() === S.PVE_TACTIC) tacticCombat(queueId);
    const heroes = Cur.getCurBattleData_heroIdAliasList(queueId).map(Cur.getEmbattleHeroInfoByIdAlias);
    return lineUpCombat(heroes.filter((hero) => hero !== null));
  }

  /** Units that are being tried fight only so often. */
  private updatePveVirTryLimit({ c_isTry, idAlias }: EmbattleHeroInfo): void {
    if (!c_isTry || Cur.getServerBattleSceneId() !== S.PVE_VIR) return;
    const { _rootTryHeroLimit } = this.$ui;
    _rootTryHeroLimit.active = true;
    _rootTryHeroLimit.$embattleTryLimit.setHeroAliasId(idAlias);
  }

  // ---- What else belongs to a queue

  /** The ship, the tactic, the skills and the robots of the queue may have changed. */
  private onConfigured(): void {
    this.finishField();
    this.updateConfiguration();
    this.updateCombat(true);
    ReminderProxy.changeValue(Red.EmbattleQueue);
  }

  private updateConfiguration(): void {
    const queueId = Cur.getCurEmbattleQueueId();
    const { _btnCfgTactics, _btnCfgExSkill1, _btnCfgExSkill2, _iconTech, _iconTactics } = this.$ui;
    const show = (icon: Node, path: string, id: number | null) => {
      icon.active = Boolean(id);
      if (id) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/${path}${id}`, icon.$Sprite);
    };
    show(_iconTech, 'iconEmbattle/openShipCfg/iconTech', Cur.getCurBattleData_techId(queueId));
    show(_iconTactics, 'img/tacticsIcon/tactics', Cur.getCurBattleData_tacticsType(queueId));
    showExSkills(this.$ui, queueId);
    this.setFormationIcon();
    _btnCfgTactics.$Reminder.refreshReminder(Red.EmbattleTactics);
    _btnCfgExSkill1.$Reminder.refreshReminder(Red.EmbattleExSkill, 0);
    _btnCfgExSkill2.$Reminder.refreshReminder(Red.EmbattleExSkill, 1);
  }

  private setFormationIcon(): void {
    const id = Cur.getCurBattleData_formationId(Cur.getCurEmbattleQueueId());
    const { _iconFormation } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/iconFormation/img_formation_${id}`, _iconFormation.$Sprite);
  }

  /** Offers the formations that the line-up may have. */
  _onBtnFormationTouchEnd(): void {
    const { _imgFormationSelectBg, _listFormation } = this.$ui;
    _imgFormationSelectBg.active = !_imgFormationSelectBg.active;
    if (!_imgFormationSelectBg.active) return;
    const ids = Cur.getCurEmbattleParam().formation_limit ?? FORMATION_IDS;
    const current = Cur.getCurBattleData_formationId(Cur.getCurEmbattleQueueId());
    _listFormation.$ScrollViewE.setDefaultItemDatas(ids, {
      cbUpdateUI: ({ $ui }, id) => {
        const path = `$bundleRes/public/iconFormation/img_formation_${id}`;
        Invoke.Loader.loadSpriteFrame(path, $ui._icon.$Sprite);
        $ui._imgChosen.active = id === current;
      },
      cbClick: (_item, id) => this.chooseFormation(id),
    });
  }

  private chooseFormation(formationId: number): void {
    this.$ui._imgFormationSelectBg.active = false;
    const queue = Cur.getCurBattleDataByQueueId(Cur.getCurEmbattleQueueId());
    if (!queue || queue.formationId === formationId) return;
    queue.formationId = formationId;
    this.setFormationIcon();
    this.field.switchFormetionPos(formationId);
    this.changeHeros();
  }

  _onBtnCfgShipTouchEnd(): void {
    this.configure('carrier');
  }

  _onBtnCfgTacticsTouchEnd(): void {
    this.configure('tactics');
  }

  _onBtnCfgExSkill1TouchEnd(): void {
    this.configure('exSkill');
  }

  _onBtnCfgExSkill2TouchEnd(): void {
    this.configure('exSkill');
  }

  private configure(page: ConfigPage): void {
    openScreen<battleCfg>(CONFIGURATION, 'Canvas', page);
  }

  _onBtnSwitchQueueTouchEnd(): void {
    openScreen(TACTIC_ORDER, 'Canvas');
  }

  _onBtnSetEquipTouchEnd(): void {
    openScreen(TACTIC_EQUIP, 'Canvas');
  }

  _onBtnTipsTouchEnd(): void {
    const hint = prescribed(Cur.getCurEmbattleParam(), 'hint_text');
    if (hint) openScreen<plotChallengeEmbattleTips>(HINT, 'Canvas', hint);
  }

  // ---- Queues

  /** Shows another queue; `isFromToggle` says that its toggle is on already. */
  switchQueue(queueId: number, isFromToggle = false): void {
    if (!this.isValid) return;
    if (!isFromToggle) this.$ui[`_ToggleQueue${queueId}`].$Toggle.isChecked = true;
    if (queueId === Cur.getCurEmbattleQueueId()) return;
    Cur.setCurEmbattleQueueId(queueId);
    this.updateUI();
    Invoke.Event.emit(EventKeyEnum.embattle_switchQueue);
  }

  /** Points at the second queue as long as nobody was ever in it. */
  private enterQueue2NullTip(): void {
    const { queueTotal, onlyEditCurTeam } = Cur.getCurEmbattleParam();
    if (queueTotal < 2 || onlyEditCurTeam || Cur.getCurEmbattleQueueId() === 2) return;
    if (Cur.getCurBattleData_heroIdAliasList(2).length > 0) return;
    const position = this.node.toLocal(this.$ui._ToggleQueue2.worldPosition);
    this.nodeQueue2NullTip = clickTips.add({ parent: this.node, position }) ?? null;
  }

  // ---- Quick add, save and battle

  _onBtn_quick_add_heroTouchEnd(_node?: unknown, _event?: unknown, isReversed = false): void {
    for (const slot of this.field.occupied()) {
      if (!Cur.isEmbattleMustHeroId(slot.heroData!.id)) this.field.vacate(slot);
    }
    const kept = this.writeField();
    const heroes = pickHeroes(kept.length);
    if (isReversed) heroes.reverse();
    const formation = Cur.getCurBattleData_formationId(Cur.getCurEmbattleQueueId());
    for (const pos of formationPosHelper.getFormationPosList(formation)) {
      const slot = this.field.slots[pos - 1];
      if (!slot.bShow || slot.heroData) continue;
      const hero = heroes.shift();
      if (hero) this.field.addHeroToPos(slot, hero);
    }
    this.changeHeros();
  }

  _onBtn_go_battleTouchEnd(): void {
    startBattle(this);
  }

  _onBtn_save_formationTouchEnd(): void {
    const queueId = Cur.getCurEmbattleQueueId();
    const param = Cur.getCurEmbattleParam();
    const { onlyEditCurTeam, cbSave, queueTotal } = param;
    const isEmpty = !Cur.getCurBattleData_heroIdAliasList(queueId).some(Boolean);
    const empty = isEmpty ? queueId : onlyEditCurTeam ? 0 : Cur.getNullQueueId();
    if (empty) {
      if (queueTotal > 1) TooltipText.i18nShow('5_embattle_17', [empty]);
      else TooltipText.i18nShow('3_embattle7');
      return;
    }
    const queues = copyJson(Cur.getCurBattleData());
    // Other teams stay as they are, unless this one has taken something from them.
    const isMeant = (queue: EmbattleQueueData, i: number) => i === queueId - 1 || !isEqual(queue, this.loaded[i]);
    const list = onlyEditCurTeam ? queues.map((queue, i) => (isMeant(queue, i) ? queue : null)) : queues;
    if (cbSave) {
      cbSave(list);
      this.saved();
      TooltipText.i18nShow('reinforce_69');
    } else {
      saveLineUp(param, list, () => {
        if (!this.isValid) return;
        if (param.battleScene === S.PVP_DUEL) TooltipText.i18nShow('5_pvpDuel5');
        this.saved();
      });
    }
  }

  private saved(): void {
    if (!Cur.getCurEmbattleParam().formationSet) this.back();
  }

  _onBtnBackTouchEnd(): void {
    this.back();
  }

  @isComponentValid()
  back(): void {
    this.node.destroy();
  }

  // ---- The time in which a matched opponent has to be fought

  private startCountdown(): void {
    const { battleScene, attackOnlySave } = Cur.getCurEmbattleParam();
    const isMatched = ARENAS.includes(battleScene) && !attackOnlySave;
    this.secondsLeft = isMatched ? this.matchedSeconds() : 0;
    this.$ui._imgTimeoutBattle.active = this.secondsLeft > 0;
    this.unschedule(this.countDown);
    this.showSecondsLeft();
    if (this.secondsLeft > 0) this.schedule(this.countDown, 1);
  }

  private matchedSeconds(): number {
    return Math.floor(lineUpModes.getLeaveTimeMatchUser(Cur.getCurEmbattleParam().battleScene) / 1000);
  }

  private readonly countDown = (): void => {
    // The time goes on while the game is out of sight.
    this.secondsLeft = this.matchedSeconds();
    this.showSecondsLeft();
    if (this.secondsLeft > 0) return;
    this.unschedule(this.countDown);
    this.closeDialogs();
    // Whoever has taken units out and is still looking for others fights with those that he came with.
    if (unitsIn(Cur.getCurBattleData()) < unitsIn(this.loaded)) this.initEmbattleInfo();
    fights.start(Cur.isExistNullQueue());
  };

  /** The time may run out while the player is choosing something for the line-up. */
  private closeDialogs(): void {
    const screens = Invoke.Loader.getScreens();
    Invoke.Loader.nodeTopDestroyExcept(screens.slice(0, screens.indexOf(this.node) + 1));
  }

  private showSecondsLeft(): void {
    this.$ui._labTimeoutBattle.$i18nLabel.init('5_pvpTop56', [this.secondsLeft]);
  }
}

/** Destroyed units are still in the team that was saved, but take no place. */
function aliveUnit(idAlias: string | null): EmbattleHeroInfo | null {
  const unit = Cur.getEmbattleHeroInfoByIdAlias(idAlias);
  return unit && unit.hpRate > 0 ? unit : null;
}

const unitsIn = (queues: readonly EmbattleQueueData[]): number =>
  queues.flatMap(({ heroIdAliasList }) => heroIdAliasList).filter(Boolean).length;

/** What is saved may end with its last unit. */
function isSame(queues: readonly EmbattleQueueData[], others: readonly EmbattleQueueData[]): boolean {
  const [one, other] = [queues, others].map((list) =>
    list.map((queue) => ({ ...queue, heroIdAliasList: dropRightWhile(queue.heroIdAliasList, (alias) => !alias) })),
  );
  return isEqual(one, other);
}

/** Whether the player is still at the first stage, where the game fills the line-up. */
function isBeginner(): boolean {
  const { threadId = 0 } = Invoke.userData.getUserInfo().threadData ?? {};
  return threadId === 0 || threadId === Invoke.mainLineData.getFirstThreadId();
}
