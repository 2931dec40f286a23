/*
 * Loads the ships of both teams and plays their skills. A ship is either flat, drawn as a spine,
 * or a model, and the nodes are kept on `play` in separate fields per kind and side; later code
 * tells the kinds apart by which field is filled. A skill without a missile gets its hits from the
 * events of an effect animation, one with a missile from the landing of its shots. Each path
 * reports through a `done` callback even when a row, ship or target is missing, so the battle can
 * go on.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import type { Node, SkeletonEvent, Vec3 } from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';
import { EffectPos } from '../BattleStateMgr';
import type { BattleStepRecord, SkillBody, SkillTarget } from '../BattleStepRecord';
import type { MissileRow, SkillRow } from '../battleTables';
import { ParseBattleData } from '../ParseBattleData';
import type { battle3dPlay } from '../play/battle3dPlay';
import { type Done, whenAll } from '../play/flow';
import { after } from '../play/pace';
import type { OnEnd, OnEvent } from '../play/roles';
import type { ShipLook } from '../views/battleSpineShip';
import { playDamageTotal } from './damage';
import { missileOf, type Shot, shotsOf } from './Missiles';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.battle3d_playCaptainSpine]: [teamId: number, skillId: number];
  }
}

const PREFABS = 'battle3dScene/prefabs/battle3dShip/';
/** Ships of higher types are models. */
const FLAT_TYPES = 5;

/** Missiles of this kind rain down around the middle of a side. */
const AREA = 3;
const SPREAD = 5;

const isFlat = ({ techId }: ShipLook): boolean => techId <= FLAT_TYPES;
/**
 * Any team other than 2 counts as side 1, which keeps the field names built from it within the two
 * that exist.
 */
const sideOf = (teamId: number): 1 | 2 => (teamId === 2 ? 2 : 1);

/** The ships of both sides, which fire from beside the field. */
export class ShipSkills {
  constructor(private readonly play: battle3dPlay) {}

  // ---- The ships of a fight

  clear(): void {
    const { play } = this;
    // Fields are set to null after destroying, because the skill code takes a filled field to mean
    // that the ship is there.
    for (const key of ['ship1', 'ship2', 'spineShip1', 'spineShip2', 'spineShip1Skill', 'spineShip2Skill'] as const) {
      play[key]?.destroy();
      play[key] = null;
    }
    play.shipFollowSkillRoot?.destroyAllChildren();
  }

  load3DShips(done: Done): void {
    whenAll(
      this.looks(),
      (look, ready) => (isFlat(look) ? this.loadFlat(look, ready) : this.loadModel(look, ready)),
      done,
    );
  }

  load3DShipSkills(done: Done): void {
    const { play } = this;
    // Just flat ships get this extra node for skill effects; models play theirs through
    // `playFromModel`.
    const load = (look: ShipLook, ready: Done): void =>
      this.load('battle3dShipSkill', play.$ui._contentShipSkill, ready, (node) => {
        const side = sideOf(look.teamId);
        play[`spineShip${side}Skill`] = node;
        node.position = FormationCfg[`SHIP${side}_POS`];
        node.$battle3dShipSkill.init(look, ready);
      });
    whenAll(this.looks().filter(isFlat), load, done);
  }

  private looks(): ShipLook[] {
    const fight = this.play.fight?.getBattleData();
    if (!fight) return [];
    // Yields at most one look per side, and none before there is battle data.
    return [
      ...(ParseBattleData.isExistShip1(fight) ? [{ teamId: 1, techId: ParseBattleData.getShip1TechId(fight) }] : []),
      ...(ParseBattleData.isExistShip2(fight) ? [{ teamId: 2, techId: ParseBattleData.getShip2TechId(fight) }] : []),
    ];
  }

  private loadFlat(look: ShipLook, ready: Done): void {
    const { play } = this;
    this.load('battleSpineShip', play.$ui._contentSpineShip, ready, (node) => {
      const side = sideOf(look.teamId);
      // Stored before `init` reports ready, so the node can already be cleared while its spine is
      // loading.
      play[`spineShip${side}`] = node;
      node.position = FormationCfg[`SHIP${side}_POS`];
      node.$battleSpineShip.init(look, ready);
    });
  }

  private loadModel({ teamId, techId }: ShipLook, ready: Done): void {
    // The type is part of the prefab name: type 6 loads `battle3dShip06`.
    this.load(`battle3dShip0${techId}`, this.play.node, ready, (node) => {
      const pose = FormationCfg.SHIP_POS_ANGLE(techId, teamId);
      this.play[`ship${sideOf(teamId)}`] = node;
      if (pose) {
        node.position = pose.position;
        node.rotation = pose.angle;
      }
      // Models are mirrored along x for team 2.
      if (teamId === 2) node.setScale(-1, 1, 1);
      ready();
    });
  }

  /** A fight goes on without a ship that can't be shown. */
  private load(name: string, parent: Node, failed: Done, loaded: (node: Node) => void): void {
    // Callers pass their `ready` as `failed`, so a prefab that fails to load still counts as
    // finished and `whenAll` is not held up.
    Invoke.Loader.loadPrefab(PREFABS + name, parent, loaded, failed);
  }

  // ---- A skill

  play3dShipSkill(step: BattleStepRecord, body: SkillBody, done: Done): void {
    const { play } = this;
    if (body.bPassiveSkill) {
      play.hits.passiveDefHeroInfoDeal(step, body);
      done();
      return;
    }
    const row = this.rowOf('play3dShipSkill', step, body);
    if (!row) {
      done();
      return;
    }
    const side = sideOf(body.teamId);
    EventManager.Event.emit(Event.battle3d_playCaptainSpine, side, body.skillId);
    // A side holds a flat ship or a model, so normally one of these two calls does something. The
    // flat ship's events also drive the camera.
    play[`ship${side}`]?.$battle3dShip.playAnim(row.action);
    play[`spineShip${side}`]?.$battleSpineShip.playAnimation(row.action, false, (_, event) => {
      play.camera.setSpineCameraEvent(body, event);
      play.onAnimationEvent(event, body);
    });
    // Resets the camera before settling hit points; both kinds of skill finish here.
    const end = (): void => {
      play.camera.reset();
      play.hits.checkSkillHp(body);
      done();
    };
    if (!row.missile) this.playShipSkill(step, body, end);
    else {
      // The damage total comes once, after all shots have landed, and ahead of the common end.
      this.playShipMissileEffect(step, body, row, () => {
        playDamageTotal(body, 'missile_end', 0);
        end();
      });
    }
  }

  private rowOf(caller: string, { index }: BattleStepRecord, { skillId, teamId }: SkillBody): SkillRow | null {
    const where = `index:${index},  skillId:${skillId},  teamId:${teamId}`;
    logger.log(this, `${caller} 母舰释放技能 ${where}`);
    const row = Invoke.Config.getRowInfo('C_skillActive', 'id', skillId, true);
    if (!row) logger.error(this, `${caller} 母舰释放技能 获取配置失败 ${where}`);
    return row;
  }

  /** The effect brings the hits. */
  private playShipSkill(step: BattleStepRecord, body: SkillBody, done: Done): void {
    const { play } = this;
    const row = this.rowOf('playShipSkill', step, body);
    if (!row) {
      done();
      return;
    }
    const side = sideOf(body.teamId);
    EventManager.Event.emit(Event.battle3d_playCaptainSpine, side, body.skillId);
    // Counts hit events so that each is dealt with its own index. The event is handled before the
    // count goes up, and `hit_end` starts with `hit` too: the events hit, hit, hit_end get 0, 1
    // and 2.
    let hits = 0;
    const onEvent: OnEvent = (_, event) => {
      this.shipSpineEvent(event, step, body, row, hits);
      if (event.name.trim().startsWith('hit')) hits++;
    };
    const view = play[`spineShip${side}Skill`]?.$battle3dShipSkill;
    // Needs both the flat ship and its skill node; if either is absent the model's way is tried,
    // which goes without mask and spotlight.
    if (!play[`spineShip${side}`] || !view) {
      this.playFromModel(body, row, onEvent, done);
      return;
    }
    play.spotlight.fadeOutOtherHero(step, body, true);
    EventManager.Event.emit(Event.battle3dMask_fadeInMask, 0.4);
    // Undoes the mask and the fading begun above, and passes `done` on to the spotlight.
    const onEnd = (): void => {
      EventManager.Event.emit(Event.battle3dMask_fadeOutMask, 0.1);
      play.spotlight.fadeInOtherHero(body, done);
    };
    // An effect at the caster plays on the ship's skill node; other positions play it in the
    // middle of a side.
    if (row.ani_pos === EffectPos.caster) view.playSpineAnimation(row.ani, row.action, false, onEvent, onEnd);
    else this.playShipAttackEffect(body, row, onEvent, onEnd);
  }

  private playFromModel(body: SkillBody, { ani, action }: SkillRow, cbEvent: OnEvent, cbEnd: Done): void {
    const { camera3d, shipFollowSkillRoot } = this.play;
    const ship = this.play[`ship${sideOf(body.teamId)}`]?.$battle3dShip;
    // Without a ship or a root to hang the effect on there are no events, hence no hits, but the
    // skill still ends.
    if (!ship || !shipFollowSkillRoot) {
      cbEnd();
      return;
    }
    const follow3dNode = ship.getSkillRootNode(action);
    // `cbEnd` serves twice: as the answer to a failed load and, inside the data, as the end of the
    // animation.
    this.load('battle3dShipFollowSkill', shipFollowSkillRoot, cbEnd, (node) => {
      const data = { teamId: body.teamId, follow3dNode, spineName: ani, animName: action, cbEvent, cbEnd };
      node.$battle3dShipFollowSkill.setData(camera3d!, data);
    });
  }

  /** An effect in the middle of the side that the skill is for. */
  private playShipAttackEffect({ teamId }: SkillBody, row: SkillRow, onEvent: OnEvent, onEnd: OnEnd): void {
    const effect = { spineName: row.ani, animName: row.action };
    // For a skill of team 1, `EffectPos.team` centres on 1 and any other position on 2.
    const centre = row.ani_pos === EffectPos.team ? teamId : 3 - teamId;
    this.play.attackEffects.playTeamAttackEffect(teamId, centre, effect, onEvent, onEnd);
  }

  private shipSpineEvent(
    event: SkeletonEvent,
    step: BattleStepRecord,
    body: SkillBody,
    row: SkillRow,
    hitIndex: number,
  ): void {
    const { play } = this;
    const name = event.name.trim();
    // `hit_end` passes both tests: it deals its own hit first, then shows the total and the buffs.
    if (name.startsWith('hit')) play.hits.playShipHeroHitEffect(step, body, row, event, hitIndex);
    if (name === 'hit_end') {
      playDamageTotal(body, name, hitIndex);
      play.effects.hitEndPlayBuff();
    }
    play.onAnimationEvent(event, body);
  }

  // ---- Missiles

  private playShipMissileEffect(step: BattleStepRecord, body: SkillBody, row: SkillRow, done: Done): void {
    const missile = missileOf(row, body);
    if (!missile) {
      done();
      return;
    }
    // An area missile isn't fired per target: its aim needs just the side, so the first target is
    // enough. With 3 shots and 5 targets that makes 3 flights instead of 15.
    const targets = missile.attackType === AREA ? body.defHeroInfoArr.slice(0, 1) : body.defHeroInfoArr;
    const aims = targets.flatMap((target) => shotsOf(missile).map((shot) => ({ target, shot })));
    whenAll(
      aims,
      ({ target, shot }, landed) =>
        after(this.play.$ui._contentMissile, shot.time, () => this.fly(step, body, row, missile, target, shot, landed)),
      done,
    );
  }

  private fly(
    step: BattleStepRecord,
    body: SkillBody,
    row: SkillRow,
    missile: MissileRow,
    target: SkillTarget,
    { nth, percent, hitName }: Shot,
    landed: Done,
  ): void {
    const { play } = this;
    const to = this.aimAt(missile, target);
    // A target without a view still reports as landed; otherwise `whenAll` would never finish.
    if (!to) {
      landed();
      return;
    }
    const { from, direction } = this.muzzleOf(body.teamId, row, missile, nth);
    const { res: daodanRes, flySpeed, flyType, parabolic, hitEffect } = missile;
    // The change is dealt when the missile arrives, and before the shot reports, so all hits are
    // in when the total is shown.
    const cbEnd = (): void => {
      play.hits.defHeroInfoDeal(step, body, target, percent, row, hitEffect, hitName, nth);
      landed();
    };
    const flight = { daodanRes, from, to, flySpeed, flyType, direction, parabolic, cbEnd };
    play.make(play.pfbDaodan, play.node).$flyingMissile.playAnim(flight);
  }

  private aimAt({ attackType }: MissileRow, { id, teamId }: SkillTarget): Vec3 | null {
    // Outside the area kind, `attackType` doubles as the argument that selects the hit position on
    // the unit.
    if (attackType !== AREA) {
      const view = this.play.units.view(id);
      return view && this.play.toField(view.getHitWorldPosition(attackType));
    }
    const { x, y, z } = FormationCfg.getTeamCenter3DPos(teamId);
    // Scatters each shot by -2.5 up to just under 2.5 around the centre, in x and z; the height
    // stays.
    return { x: x + (Math.random() - 0.5) * SPREAD, y, z: z + (Math.random() - 0.5) * SPREAD };
  }

  /** Flat ships name a bone and a shift towards the camera for each shot. */
  private muzzleOf(teamId: number, { action }: SkillRow, { muzzle }: MissileRow, nth: number) {
    const side = sideOf(teamId);
    const flat = this.play[`spineShip${side}`]?.$battleSpineShip;
    if (flat) {
      // Names and shifts alternate: from `a,1,b,-1` shot 0 takes bone a with shift 1, shot 1 takes
      // b with -1. A shot beyond the list falls back to the first bone with shift 0, as does a
      // shift that isn't a number.
      const parts = muzzle.split(',').map((part) => part.trim());
      const direction = Number.parseInt(parts[2 * nth + 1] ?? '', 10) || 0;
      const { x, y, z } = this.play.toField(flat.getBoneWorldPosition(parts[2 * nth] || parts[0]));
      return { from: { x, y, z: z + direction }, direction };
    }
    // Models ignore `muzzle` and fire from the root node of the action; with no ship at all the
    // shot starts at the origin.
    const root = this.play[`ship${side}`]?.$battle3dShip.getSkillRootNode(action);
    return { from: root ? this.play.toField(root.worldPosition) : { x: 0, y: 0, z: 0 }, direction: 0 };
  }
}
