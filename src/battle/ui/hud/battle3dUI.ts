import { BattleData } from '@/battle/BattleData';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleSceneEndMgr } from '@/battle/BattleSceneEndMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import type { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { parseMapId } from '@/battle/parseMapId';
import { bossOf } from '@/battle/views/unitTables';
import { AppConst } from '@/core/AppConst';
import { BATTLE_PROCESS, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component, loadScene, type Node, type NodeData, touchInput } from '@/engine';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { guildScreen } from '@/player/guildScreen';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import type { battleAnimWitch } from '../effects/battleAnimWitch';
import { BattleSide } from './BattleSide';
import type { DamageTotal } from './battleDamageTotal';
import { endBattle, leaveBattle } from './battleEnd';
import type { battleHalo } from './battleHalo';
import { addModeWidgets, COUNTING_DAMAGE } from './modeWidgets';
import { simulatedName } from './simulatedName';
import { playTopSpine, type TopSpine } from './topSpine';
import { canLeave, canQuit, isFort, offersSkip, skipRefusal } from './wayOut';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dUI: battle3dUI;
  }
}

export interface Banner {
  /** Between fights it counts waves (1) or fights (2); without a type the battle begins. */
  type?: number;
  value?: number;
  cbEnd?: () => void;
}

const SPEEDS = [BattleData.timeScale1, BattleData.timeScale2, BattleData.timeScale3];
const SPEED = 'battleSpeed';

const S = BATTLE_SCENE;
const FOLDER = 'battle3dScene/prefabs/battle3dUI/';
const PVE_HUB = 'mainScene/prefabs/pvePrefab/pvePrefab';
const FORT_SKILLS = 'mainScene/prefabs/pveSpaceWarp/pveSWSkillList';

/** Lies over a battle while it is played: who fights, the round, its speed, and the ways out. */
@component('battle3dUI')
export class battle3dUI extends Diza {
  pfbSpine: NodeData | null = null;
  private sides: readonly BattleSide[] = [];
  /** The battle with which it opened, if that had been left before: its process forgets so with the first fight. */
  private resumed: PlayBattleInfo | null = null;
  /** Closes the question whether to give up. */
  private dropQuestion: (() => void) | null = null;

  start(): void {
    const { $ui } = this;
    $ui._topSpineRoot.active = $ui._uiBottomSpineRoot.active = false;
    this.sides = [new BattleSide($ui, 1), new BattleSide($ui, 2)];
    const isResumed = BattleStateMgr.getBattleProcess() === BATTLE_PROCESS.backBattleing;
    this.resumed = isResumed ? BattleInfoMgr.getCurPlayBattleInfo() : null;
    this.listen();
    this.updateUI();
    this.showButtons();
    this.switchSpeed(this.getSaveBattleSpeed());
    addModeWidgets(this.node);
    this.wxSpecialNodeDir();
  }

  private listen(): void {
    const { Event: events } = Invoke;
    const showDamage = (change: DamageTotal) => this.$ui._battleDamageTotal.$battleDamageTotal.setChange(change);
    events.on(Event.battle_end, this.onEventBattleEnd, this);
    events.on(Event.battle_set_round, this.showRound, this);
    events.on(Event.battleTopSpine, this.onEventPlayTopSpine, this);
    events.on(Event.battleShowDamageTotal, showDamage, this);
    events.on(Event.updateExCD, () => this.eachSide((side) => side.updateExCD()), this);
    events.on(Event.motherShip_changeEnergy, () => this.eachSide((side) => side.updateEnergy()), this);
    events.on(Event.battle3d_playStartSpine, this.showBanner, this);
    events.on(Event.battleSwitch, this.showBanner, this);
    events.on(Event.newBattleReset, this.updateUI, this);
    events.on(Event.battleMain_destroy, () => this.node.destroy(), this);
  }

  private eachSide(act: (side: BattleSide) => void): void {
    for (const side of this.sides) act(side);
  }

  // ---- Who fights, and how far it is

  private updateUI(): void {
    const fight = BattleInfoMgr.getCurBattleData();
    const place = parseMapId(BattleInfoMgr.getCurBattleSceneMapId());
    this.$ui._battleDamageTotal.active = false;
    this.showNames();
    this.initBossHp();
    if (fight) this.eachSide((side) => side.show(fight, place));
    // A battle that was left goes on in the middle.
    this.showRound(BattleInfoMgr.getCurPlayBattleInfo()?.getCurPlayBattleData().getCurRound() ?? 1);
  }

  private showNames(): void {
    const { userData1, userData2 } = BattleInfoMgr.getCurBattleData() ?? {};
    const [own, enemy] = [this.$ui._playName1.$i18nLabel, this.$ui._playName2.$i18nLabel];
    const { userId, bCreateRole } = Invoke.userData.getUserInfo();
    if (userData1?.userId && userData1.userId === userId && bCreateRole === 0) own.init('init_player_name');
    else own.string = asWritten(userData1?.nickname);

    const isSimulated = BattleInfoMgr.getCurBattleScene() === S.SIMULATE_ARENA;
    if (isSimulated && userData2?.npcId) enemy.init(simulatedName(userData2.npcId));
    else if (userData2?.nickname) enemy.string = asWritten(userData2.nickname);
    else BattleInfoMgr.setBattleNameByMapId(enemy, BattleInfoMgr.getCurBattleSceneMapId() ?? '');
  }

  private initBossHp(): void {
    const fight = BattleInfoMgr.getCurBattleData();
    const boss = fight && bossOf(fight);
    const { _rootBossHP } = this.$ui;
    // That of the fight before.
    _rootBossHP.destroyAllChildren();
    if (!boss || !Invoke.Config.getRowAttr('monster', 'bid', boss.heroId, 'hp_pow', true, true)) return;
    if (COUNTING_DAMAGE.includes(BattleInfoMgr.getCurBattleScene()!)) return;
    Invoke.Loader.loadPrefab(`${FOLDER}battleBossHp`, _rootBossHP);
  }

  private showRound(round: number): void {
    this.$ui._labRound.$i18nLabel.init('3_battleUI2', [round]);
  }

  private showBanner({ type = 0, value = 0, cbEnd: cb }: Banner): void {
    const show = (node: Node) => node.getComponent<battleAnimWitch>('battleAnimWitch')!.setData({ type, value, cb });
    // Without it the fight goes on all the same.
    Invoke.Loader.loadPrefab(`${FOLDER}battleAnimWitch`, this.node, show, cb);
  }

  private onEventPlayTopSpine(request: TopSpine): void {
    const { _topSpineRoot: ui_top, _uiBottomSpineRoot: ui_bottom } = this.$ui;
    playTopSpine({ ui_top, ui_bottom }, this.pfbSpine!, request);
  }

  // ---- What the player can see of the sides

  _onBtnStatusTouchEnd(): void {
    Invoke.Loader.loadPrefab(`${FOLDER}battle3dStatus`, 'Canvas');
  }

  _onImgHalo_1TouchEnd(): void {
    this.showHalos(0);
  }

  _onImgHalo_2TouchEnd(): void {
    this.showHalos(1);
  }

  private showHalos(index: number): void {
    openScreen<battleHalo>(`${FOLDER}battleHalo`, 'Canvas', { raceIds: this.sides[index].races });
  }

  // ---- Speed

  private switchSpeed(speed: number): void {
    const { _btnplay, _btnSpeed1, _btnSpeed2, _btnSpeed3 } = this.$ui;
    _btnplay.$Toggle.isChecked = true;
    BattleData.setTimeScale(speed);
    this.saveBattleSpeed(speed);
    [_btnSpeed1, _btnSpeed2, _btnSpeed3].forEach((button, i) => {
      button.active = BattleData.timeScale === SPEEDS[i];
    });
    // Players tap on to the speed that they want.
    touchInput.quickTaps.forget();
  }

  private saveBattleSpeed(speed: number): void {
    StorageEx.set(SPEED, speed);
  }

  private getSaveBattleSpeed(): number {
    const speed = StorageEx.getFloat(SPEED, BattleData.timeScale1);
    return SPEEDS.includes(speed) ? speed : BattleData.timeScale1;
  }

  _onBtnSpeed1TouchEnd(): void {
    this.switchSpeed(BattleData.timeScale2);
  }

  _onBtnSpeed2TouchEnd(): void {
    this.switchSpeed(BattleData.timeScale3);
  }

  _onBtnSpeed3TouchEnd(): void {
    this.switchSpeed(BattleData.timeScale1);
  }

  /** The button of the toggle that testers have. */
  onPlayToggled(): void {
    if (this.$ui._btnplay.$Toggle.isChecked) BattleData.resume();
    else BattleData.pause();
  }

  // ---- Ways out

  private showButtons(): void {
    const { _btnLevelBattle, _btnWuzhi, _btnplay, _btnSkip1, _btnQuit } = this.$ui;
    _btnLevelBattle.active = canLeave();
    _btnWuzhi.active = isFort();
    _btnplay.active = AppConst.isTest();
    _btnSkip1.active = offersSkip();
    _btnQuit.active = canQuit();
  }

  private wxSpecialNodeDir(): void {
    VLWChatSDKHelper.specialNodeRightSapce(this.$ui._topRight);
  }

  _onBtnSkip1TouchEnd(): void {
    const refusal = skipRefusal();
    if (refusal) {
      TooltipText.i18nShow(...refusal);
      return;
    }
    Invoke.Event.emit(Event.battle_skip);
    BattleInfoMgr.getCurPlayBattleInfo()?.toEnd();
  }

  _onBtnWuzhiTouchEnd(): void {
    openWanted(FORT_SKILLS, 'Canvas');
  }

  _onBtnQuitTouchEnd(): void {
    const quit = () => BattleSceneEndMgr.quitCurPlayBattle();
    this.dropQuestion = Confirm.show({ strTip: 'battle_quit', strBtnR: '5_battleQuit', cbClickR: quit });
  }

  private onEventBattleEnd(info: PlayBattleInfo): void {
    this.dropQuestion?.();
    endBattle(info, info === this.resumed);
  }

  /** The battle can be taken up again later. */
  _onBtnLevelBattleTouchEnd(): void {
    if (BattleStateMgr.isPlayVideo()) {
      leaveBattle();
      return;
    }
    BattlingDataMgr.setCurPlayBattleProgress();
    const place = parseMapId(BattleInfoMgr.getCurBattleSceneMapId());
    const hub = place?.bPVE
      ? PVE_HUB
      : [S.GUILD_ADV, S.GUILD_WAR_NEW].includes(place?.battleScene ?? S.TEST)
        ? guildScreen()
        : '';
    if (Invoke.getCurSceneName() !== 'mainScene') {
      void loadScene('mainScene').then(() => place?.bPVE && openWanted(PVE_HUB, 'TopFullScreen'));
    } else if (hub) {
      Invoke.Loader.nodeTopDestroyExcept([this.node]);
      Invoke.Loader.loadPrefab(hub, 'TopFullScreen', leaveBattle);
    } else {
      Invoke.Event.emit(Event.switch_main, 'home');
      leaveBattle();
    }
  }
}
