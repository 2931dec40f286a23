/*
 * Draws the overlay of a running battle and passes the player's choices on to the battle managers.
 * At the start it subscribes to battle events, fills in names and buttons and restores the stored
 * speed; later events drive the round label, the banner and the Spine layers. Leaving goes out as
 * battleMain_destroy, which the overlay answers by destroying its own node. When a live battle
 * ends it asks for the settlement, and a flag on the PlayBattleInfo tells the timeout whether that
 * has already been dealt with.
 */
import { BattleData } from '@/battle/BattleData';
import { BATTLE_PROCESS, BATTLE_SCENE } from '@/battle/BattleGNS';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleSceneEndMgr, showBattleEnd } from '@/battle/BattleSceneEndMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import type { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { logger } from '@/core/Logger';
import { musicType } from '@/core/SoundsType';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import '@/mainline/core/MainLineManager';
import { UnlockManager } from '@/player/UnlockManager';
import { Diza } from '@/ui/Diza';
import { UIHelper } from '@/ui/UIHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dUI: battle3dUI;
  }
}

interface TopSpine {
  path: string;
  animName: string;
  loop: boolean;
  filpX?: boolean;
  uiFloor?: string;
  cbEnd?: (() => void) | null;
}

/**
 * The order matters twice: the speed button steps through it, and the label shows the position
 * plus one, not the factor itself.
 */
const SPEEDS = [BattleData.timeScale1, BattleData.timeScale2, BattleData.timeScale3];
const SPEED = 'battleSpeed';
/** Seconds after which nobody waits for the server's settlement any more. */
const PATIENCE = 5;

const S = BATTLE_SCENE;
const LEAVE_UNLOCK = 145;
const QUIT_UNLOCK = 172;
const QUITTABLE = [
  S.MAIN,
  S.WIZARDTRIAL_BATTLE,
  S.PVE_VIR,
  S.PVE_FORT,
  S.PVE_SOLO_FORT,
  S.STORY,
  S.SPECIAL_TRAINING,
  S.SIMULATE_ARENA,
];
/** They are watched to their end. */
const WATCHED = [
  S.MAIN,
  S.PVE_FORT,
  S.PVE_SOLO_FORT,
  S.ACTIVITY_ASSISTANCE,
  S.PVE_FORTRESS,
  S.WIZARDTRIAL_BATTLE,
  S.TREASUREHALL_REAL,
  S.TREASUREHALL_UNREAL,
  S.MEMORYCORRIDOR,
  S.BOSSCAMPAIGN,
];

/**
 * These scenes get no leave button, whatever is unlocked.
 */
const TRIALS = [S.HERO_SKIN_TEST, S.HERO_TEST, S.FRIEND_BATTLE];
/**
 * Indexed by the banner's type, so the order must stay: 0 start, 1 wave, 2 fight.
 */
const BANNERS = ['5_battleStart', '5_battleWave', '5_battleMatch'];

const isUnlocked = (id: number): boolean => UnlockManager.getInstance().isUnlockByCfgId(id);

/** Lies over a battle while it is played: who fights, the round, its speed, and the ways out. */
@component('battle3dUI')
export class battle3dUI extends Diza {
  start(): void {
    const { Event: events } = Invoke;
    events.on(Event.battle_end, this.onEventBattleEnd, this);
    events.on(Event.battle_set_round, this.showRound, this);
    events.on(Event.battleTopSpine, this.playTopSpine, this);
    events.on(Event.battle3d_playStartSpine, this.showBanner, this);
    events.on(Event.battleSwitch, this.showBanner, this);
    events.on(Event.newBattleReset, this.showSides, this);
    events.on(Event.battleMain_destroy, () => this.node.destroy(), this);
    this.showSides();
    this.showButtons();
    this.switchSpeed(StorageEx.getFloat(SPEED, BattleData.timeScale1));
  }

  // ---- Who fights, and how far it is

  private showSides(): void {
    // Also runs on newBattleReset, so a following fight gets fresh names and starts at round 1
    // again. An opponent without a nickname is named after the map.
    const fight = BattleInfoMgr.getCurBattleData();
    const { _playName1, _playName2 } = this.$ui;
    _playName1!.$i18nLabel.string = fight?.userData1?.nickname ?? '';
    const enemy = fight?.userData2?.nickname;
    if (enemy) _playName2!.$i18nLabel.string = enemy;
    else BattleInfoMgr.setBattleNameByMapId(_playName2!.$i18nLabel, BattleInfoMgr.getCurBattleSceneMapId()!);
    this.showRound(1);
  }

  private showRound(round: number): void {
    this.$ui._labRound!.$i18nLabel.init('5_battleRound', [round]);
  }

  /** Between fights it counts waves (1) or fights (2); without a type the battle begins. */
  private showBanner({ type = 0, value = 0, cbEnd }: { type?: number; value?: number; cbEnd: () => void }): void {
    const { _banner, _labBanner } = this.$ui;
    _labBanner!.$i18nLabel.init(BANNERS[type]!, [value]);
    UIHelper.playAudioById(musicType.battle_start);
    _banner!.active = true;
    _banner!.opacity = 0;
    // cbEnd runs about 1.15 seconds after the call (0.35 + 0.5 + 0.3). The banner is hidden before
    // that, so a callback that shows it again doesn't find it switched off afterwards.
    tween(_banner!)
      .to(0.35, { opacity: 255 })
      .delay(0.5)
      .to(0.3, { opacity: 0 })
      .set({ active: false })
      .call(cbEnd)
      .start();
  }

  private playTopSpine({ path, animName, loop, filpX = false, uiFloor = 'ui_top', cbEnd }: TopSpine): void {
    const layer = { ui_top: this.$ui._topSpineRoot, ui_bottom: this.$ui._uiBottomSpineRoot }[uiFloor];
    if (!layer) {
      logger.error(this, 'onEventPlayTopSpine root is null.');
      return;
    }
    // The layer is reused, so the mirroring is set on each call; otherwise a flipped animation
    // would leave the next one flipped.
    layer.scaleX = filpX ? -1 : 1;
    layer.active = true;
    const { $Skeleton: skeleton } = layer;
    Invoke.Loader.loadSpineSkeleton(path, skeleton);
    skeleton.timeScale = BattleData.timeScale;
    // A looping animation keeps its layer visible. Others hide it before cbEnd, so that a callback
    // may start the next animation on the same layer.
    skeleton.setAnimation(0, animName, loop)!.onComplete = () => {
      if (!loop) layer.active = false;
      cbEnd?.();
    };
  }

  // ---- What the player can do

  private showButtons(): void {
    const { _btnLevelBattle, _btnQuit, _btnSkip1 } = this.$ui;
    const scene = BattleInfoMgr.getCurBattleScene()!;
    const isVideo = BattleStateMgr.isPlayVideo();
    // The main line can be left once the first number of the finished chapter is above 0; other
    // scenes can be left unless a video is playing.
    const mayLeave = scene === S.MAIN ? Invoke.MainLineManager.GetFinishChapterLev()[0] > 0 : !isVideo;
    _btnLevelBattle!.active = mayLeave && !TRIALS.includes(scene) && isUnlocked(LEAVE_UNLOCK);
    _btnQuit!.active = !isVideo && QUITTABLE.includes(scene) && isUnlocked(QUIT_UNLOCK);
    // A video can be skipped even in the scenes that must otherwise be watched.
    _btnSkip1!.active = isVideo || !WATCHED.includes(scene);
  }

  private switchSpeed(speed: number): void {
    BattleData.setTimeScale(speed);
    StorageEx.set(SPEED, speed);
    this.$ui._labSpeed!.$Label.string = `×${SPEEDS.indexOf(speed) + 1}`;
  }

  _onBtnSpeedTouchEnd(): void {
    // Wraps around: from the third speed, (2 + 1) % 3 gives 0, the first one.
    this.switchSpeed(SPEEDS[(SPEEDS.indexOf(BattleData.timeScale) + 1) % SPEEDS.length]!);
  }

  _onBtnSkip1TouchEnd(): void {
    Invoke.Event.emit(Event.battle_skip);
    BattleInfoMgr.getCurPlayBattleInfo()?.toEnd();
  }

  /** The battle can be taken up again later. */
  _onBtnLevelBattleTouchEnd(): void {
    // Progress is stored before the overlay goes. Closing a video doesn't switch the main view to
    // home.
    BattlingDataMgr.setCurPlayBattleProgress();
    if (!BattleStateMgr.isPlayVideo()) Invoke.Event.emit(Event.switch_main, 'home');
    Invoke.Event.emit(Event.battleMain_destroy);
  }

  _onBtnQuitTouchEnd(): void {
    BattleSceneEndMgr.quitCurPlayBattle();
  }

  // ---- The end

  private onEventBattleEnd(info: PlayBattleInfo): void {
    // A video has nothing to settle and closes at once.
    const leave = (): void => void Invoke.Event.emit(Event.battleMain_destroy);
    if (BattleStateMgr.isPlayVideo()) {
      leave();
      return;
    }
    // A repeated end event for a settled battle must not ask for the settlement again.
    if (info.isSettlementSucc()) return;
    // Read before the request, so it tells how the battle was running when it ended, not when the
    // answer arrives.
    const isBack = BattleStateMgr.getBattleProcess() === BATTLE_PROCESS.backBattleing;
    // Handed both to endBattle and to the timer. The first call sets the flag and leaves; a later
    // one finds the flag and does nothing.
    const giveUp = (): void => {
      if (info.isSettlementSucc()) return;
      info.setSettlementSucc();
      leave();
    };
    BattleSceneEndMgr.endBattle(
      info.getLastUuid(),
      info.getMapId(),
      (end, settlement) => {
        info.setSettlementSucc();
        showBattleEnd(end, settlement, leave, isBack);
      },
      giveUp,
    );
    // The timer isn't cancelled by an answer: if that comes after 2 seconds, giveUp still runs at
    // 5 but returns at the flag, and the result stays open.
    this.scheduleOnce(giveUp, PATIENCE);
  }
}
