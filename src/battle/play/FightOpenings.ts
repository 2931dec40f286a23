/*
 * Runs the show that leads from a loaded battle, or from a request for the next wave or fight, to
 * `playBattle`. Events and `nextQueueBattleStart` choose which teams are hidden, which banner
 * appears and who enters; `nextFight` then resets, loads, announces and brings in the units in
 * that order. The first battle has its own path, with sliding ships and a camera sweep. The steps
 * are callbacks wrapped as promises, so a callback that is not called stops the opening there. All
 * of them work on the one `play` and its units.
 */
import { AppConst } from '@/core/AppConst';
import { BATTLE_PROCESS, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { logger } from '@/core/Logger';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { vec3 } from '@/engine';
import { tween } from '@/engine/tween';
import { FormationCfg } from '@/formation/FormationCfg';
import { UIHelper } from '@/ui/UIHelper';
import { BattleData } from '../BattleData';
import { BattleInfoMgr } from '../BattleInfoMgr';
import { BattleSceneStartMgr, type FollowingBattle } from '../BattleSceneStartMgr';
import { BattleStateMgr } from '../BattleStateMgr';
import { parseMapId } from '../parseMapId';
import type { Banner } from '../ui/hud/battle3dUI';
import { currentWave } from '../waves';
import type { HiddenTeams } from './BattleUnits';
import type { battle3dPlay } from './battle3dPlay';
import { type Done, ended, whenAll } from './flow';
import { after, run } from './pace';

declare module '@/core/EventManager' {
  interface EventArgs extends Record<BannerEvent, [banner: Banner]> {}
}

type BannerEvent = Event.battleSwitch | Event.battle3d_playStartSpine;

/** What the banner between fights counts. */
export enum SwitchKind {
  wave = 1,
  fight = 2,
}

/** Seconds from one unit to the next. */
const SPACING = 0.1;
/**
 * Loading deactivates the nodes of hidden teams as soon as their figures are ready.
 */
const BOTH: HiddenTeams = { hideTeamId1: true, hideTeamId2: true };

/** How fights begin: the first one with the whole show, further waves and fights of the same battle with less. */
export class FightOpenings {
  constructor(private readonly play: battle3dPlay) {}

  listen(): void {
    const { play } = this;
    // Openings are async and nobody awaits them here, so a rejection is caught and logged under
    // the name of its event.
    const on = (name: FollowingBattle | Event.battle3dStart, open: (isNext?: boolean) => Promise<void>): void =>
      Invoke.Event.on(
        name,
        (isNext?: boolean) => open(isNext).catch((error) => logger.error(play, `${name} err->`, error)),
        play,
      );
    on(Event.battle3dStart, () => this.onEventBattleStart());
    on(Event.fortChallenge, (isNext) => this.onEventFortChallenge(isNext));
    on(Event.assistanceChallenge, () => this.onEventAssistanceChallenge());
    on(Event.goNextBattle, () => this.onEventGoNextBattle());
  }

  async onEventBattleStart(): Promise<void> {
    const { play } = this;
    if (AppConst.isWebTest()) logger.log(play, 'uuid', play.fight?.getBattleData().uuid);
    // A battle that is returned to goes on at once: no units are hidden, and there is no sweep or
    // entrance.
    if (BattleStateMgr.getBattleProcess() === BATTLE_PROCESS.backBattleing) {
      play.playBattle();
      return;
    }
    for (const { mecha, view } of play.units.fighters()) {
      view.setHeadBarActive(false);
      mecha.active = false;
    }
    // Not awaited: the ships take 1.1 seconds and go on sliding while the camera sweeps and the
    // teams enter.
    this.slideShips();
    await ended((done) => this.sweepCamera(done));
    await this.enter(1, 2);
    // Such a report only shows both sides, so its playback is not started here and the start
    // animation is left out.
    if (BattleInfoMgr.getCurPlayBattleInfo()?.getBattleInfo().c_fortBeforeBattle) BattleSceneStartMgr.fortChallenge();
    else {
      BattleData.resume();
      await this.promisePlayStartSpine();
      this.startPlayBattle();
    }
  }

  /** `isNext` is not set for the first wave, whose units stand there already. */
  async onEventFortChallenge(isNext?: boolean): Promise<void> {
    // Wave 3 keeps team 1 in sight, announces 3 and lets only team 2 enter. Wave 1 with `isNext`
    // brings in both teams. Wave 1 without it takes the last branch, which loads no units and so
    // sets the new fight itself before playing.
    const wave = currentWave();
    Invoke.Event.emit(Event.pveFABattleWave_update);
    if (wave > 1) await this.nextFight({ hideTeamId2: true }, [SwitchKind.wave, wave], 2);
    else if (isNext) await this.nextFight(BOTH, [SwitchKind.wave, 1], 1, 2);
    else {
      this.play.fight = BattleInfoMgr.getCurPlayBattleData();
      this.play.newBattleReset();
      this.play.playBattle();
    }
  }

  async onEventAssistanceChallenge(): Promise<void> {
    const place = parseMapId(BattleInfoMgr.getCurBattleSceneMapId());
    // Other scenes are ignored. The id '517_9_30_2' announces wave 2, and only team 2 enters. The
    // assertion below relies on an id with parts after its scene, since a bare scene has no
    // record.
    if (place?.battleScene !== BATTLE_SCENE.ACTIVITY_ASSISTANCE) return;
    Invoke.Event.emit(Event.waveChallenge_wave);
    await this.nextFight({ hideTeamId2: true }, [SwitchKind.wave, place.activityAssistance!.wave], 2);
  }

  async onEventGoNextBattle(): Promise<void> {
    // Without a banner `nextFight` calls `BattleData.resume()` in its place.
    await this.nextFight(BOTH, null, 1, 2);
  }

  async nextQueueBattleStart(): Promise<void> {
    // The banner counts from one: index 1 is announced as fight 2.
    const number = BattleInfoMgr.getCurPlayBattleInfo()!.getCurBattleIndex() + 1;
    await this.nextFight(BOTH, [SwitchKind.fight, number], 1, 2);
  }

  // ---- Steps of the openings

  private async nextFight(hidden: HiddenTeams, banner: [SwitchKind, number] | null, ...teams: number[]): Promise<void> {
    const { play } = this;
    play.newBattleReset();
    // Loading has to finish before `enter`, which picks its teams from the units on the field at
    // that moment.
    await play.promiseInitBattle(hidden);
    if (banner) await this.promiseBattleSwitchAnim(...banner);
    else BattleData.resume();
    await this.promisePlayStartSpine();
    await this.enter(...teams);
    play.playBattle();
  }

  private startPlayBattle(): void {
    // The tutorial event goes out before playback, so its listeners hear of the battle before the
    // first step is played.
    this.guideEmitMainStartPlay();
    this.play.playBattle();
  }

  /** Tutorials wait for the battles of certain stages. */
  private guideEmitMainStartPlay(): void {
    // An id that names no scene gives null, hence the empty object. For '1_12_2_0' the row with id
    // 12 is read; if its chapter is 2 and its lev 5, the event is `guide_battle_start_play_2_5`.
    const { mainInfo } = parseMapId(BattleInfoMgr.getCurBattleSceneMapId()) ?? {};
    if (!mainInfo) return;
    const stage = Invoke.Config.getRow('principal_chapter', { key: 'id', value: mainInfo.threadId });
    if (!stage) return;
    const [chapter, lev] = [stage.getValFromColName('chapter'), stage.getValFromColName('lev')];
    Invoke.Event.emit(`guide_battle_start_play_${chapter}_${lev}`);
  }

  /** In real time, whatever the battle's speed. */
  private slideShips(): void {
    const { ship1, ship2 } = this.play;
    for (const [ship, outside] of [
      [ship1, -5],
      [ship2, 5],
    ] as const) {
      if (!ship) continue;
      // The resting place is kept before the ship is moved out, as the tween has to lead back to
      // it. A first ship at -3 starts from -8.
      const { x } = ship;
      ship.x += outside;
      tween(ship).to(1.1, { x }, 'quadOut').start();
    }
  }

  private sweepCamera(done: Done): void {
    if (!this.play.movesCamera) {
      // The opening awaits this callback, so it is called even when the camera stays still.
      done();
      return;
    }
    const camera = this.play.camera3d!;
    // The sweep starts from this fixed view and ends at the camera's place in `FormationCfg`. The
    // delay holds that view for another 0.2 before the units enter.
    camera.position = vec3(0, 3.605, 8);
    camera.rotation = vec3(-15.3, 0, 0);
    const { CAMERA_SRC_POS: position, CAMERA_SRC_ANGLE: rotation } = FormationCfg;
    run(tween(camera).to(0.6, { position, rotation }, 'fade').delay(0.2).call(done));
  }

  private async enter(...teams: number[]): Promise<void> {
    // The teams enter side by side, and the opening goes on when the slower one has arrived.
    await Promise.all(teams.map((teamId) => this.promisePlayMechaEnterByTeamId(teamId, SPACING)));
  }

  private promisePlayMechaEnterByTeamId(teamId: number, spacing: number): Promise<void> {
    return ended((done) => this.playMechaEnterByTeamId(teamId, spacing, done));
  }

  playMechaEnterByTeamId(teamId: number, spacing: number, done: Done): void {
    const { units, node } = this.play;
    const team = units.fighters().filter(({ heroData }) => heroData.teamId === teamId);
    if (team.length > 0) UIHelper.playAudioById(musicType.battle_hero_sprint);
    // Units start one after another: with a spacing of 0.1 the third one waits 0.2. `done` follows
    // when all have finished, not when the last one starts.
    whenAll(
      team.map(({ view }, nth) => ({ view, nth })),
      ({ view, nth }, ready) => after(node, nth * spacing, () => view.playStart(ready, teamId)),
      done,
    );
  }

  /** The battle's own screen plays the banners; without one there is nothing to wait for. */
  private banner(name: BannerEvent, payload: Banner): Promise<void> {
    // With no listener nobody would call `cbEnd`, and the opening would wait forever. Whoever
    // listens has to call it once the banner is over.
    if (!Invoke.Event.has(name)) return Promise.resolve();
    return ended((cbEnd) => Invoke.Event.emit(name, { ...payload, cbEnd }));
  }

  private promiseBattleSwitchAnim(type: SwitchKind, value: number): Promise<void> {
    return this.banner(Event.battleSwitch, { type, value });
  }

  private async promisePlayStartSpine(): Promise<void> {
    await this.banner(Event.battle3d_playStartSpine, {});
    // This is sent even when no screen played the animation, so those who wait for its end are not
    // held up.
    Invoke.Event.emit(Event.battle3d_playStartSpine_end);
  }
}
