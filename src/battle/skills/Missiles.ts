import { AppConst } from '@/core/AppConst';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { Tool3D } from '@/core/Tool3D';
import { instantiate, type Node, type Vec3, vec3 } from '@/engine';
import { tween } from '@/engine/tween';
import { FormationCfg } from '@/formation/FormationCfg';
import { BattleData } from '../BattleData';
import type { BattleStepRecord, SkillBody, SkillTarget } from '../BattleStepRecord';
import type { MissileRow, SkillRow } from '../battleTables';
import type { battle3dPlay } from '../play/battle3dPlay';
import { type Done, whenAll } from '../play/flow';
import { after, run } from '../play/pace';
import type { ActingView } from '../play/roles';
import { isMultiSegment, playDamageTotal } from './damage';

/** One of the shots that a row of the table fires; times in seconds. */
export interface Shot {
  nth: number;
  time: number;
  /** Its share of each target's change. */
  percent: number;
  /** How long it counts after its hit, besides the usual. */
  wait: number;
  hitName: string;
}

/** What is fired, by whom, for which action. */
export interface Volley {
  step: BattleStepRecord;
  body: SkillBody;
  row: SkillRow;
  missile: MissileRow;
  shooter: ActingView;
  /** The animation of the missile. */
  animName: string;
}

enum FlyType {
  /** Out, round behind the targets, and home again. */
  boomerang = 4,
  /** From above. */
  dropIn = 7,
}

const AFTER_HIT = 0.3;
const DEGREES = 180 / Math.PI;

const minus = (a: Vec3, b: Vec3): Vec3 => vec3(a.x - b.x, a.y - b.y, a.z - b.z);
const lengthOf = ({ x, y, z }: Vec3): number => Math.hypot(x, y, z);

/** The angles with which a node's x axis points along a way. */
export function headingOf({ x, y, z }: Vec3): Vec3 {
  const side = x < 0 ? -1 : 1;
  return vec3(0, Math.atan2(-side * z, Math.abs(x)) * DEGREES, Math.atan2(y, side * Math.hypot(x, z)) * DEGREES);
}

/** The missile of a skill; null, and a word in the log, where it can't fly. */
export function missileOf({ missile: id }: SkillRow, { defHeroInfoArr }: SkillBody): MissileRow | null {
  const fail = (message: string): null => {
    logger.error('Missiles', message);
    return null;
  };
  if (!Invoke.Config.get('missile')) return fail('导弹表 missile 不存在');
  const missile = Invoke.Config.getRowInfo('missile', 'id', id, true);
  if (!missile) return fail(`导弹读取配置失败 missile.id = ${id}`);
  if (!defHeroInfoArr?.length) return fail('导弹受击方不存在');
  if (missile.showtime.length === missile.damage.length) return missile;
  return fail(`子弹次数和伤害次数不匹配 missile表 id:${id}`);
}

export const shotsOf = ({ showtime, damage, delay }: MissileRow): Shot[] =>
  showtime.map((time, nth) => ({
    nth,
    time: time / 1000,
    percent: damage[nth],
    wait: (delay?.[nth] ?? 0) / 1000,
    hitName: nth === showtime.length - 1 ? 'missile_end' : '',
  }));

/** Missiles of units and support units: they bring the hits of the actions that fire them. */
export class Missiles {
  constructor(private readonly play: battle3dPlay) {}

  /** Each shot at every target; with segments, at those of its own. */
  fire(volley: Volley, done: Done): void {
    const { body, missile } = volley;
    const segments = isMultiSegment(body) && body.c_defSegmentArr?.length ? body.c_defSegmentArr : null;
    const shots = shotsOf(missile).slice(0, segments ? body.hitNum : undefined);
    const aims = shots.flatMap((shot) =>
      (segments ? (segments[shot.nth] ?? []) : body.defHeroInfoArr).map((target) => ({ shot, target })),
    );
    const layer = this.play.$ui._contentMissile;
    this.play.bPlayMissile = true;
    whenAll(
      aims,
      ({ shot, target }, over) => {
        const landed = () => after(layer, AFTER_HIT + shot.wait, over);
        after(layer, shot.time, () => this.fly(volley, shot, target, landed));
      },
      done,
    );
  }

  private fly(volley: Volley, shot: Shot, target: SkillTarget, landed: Done): void {
    const { play } = this;
    const view = play.units.view(target.id);
    if (!view || !volley.shooter.isValid) {
      landed();
      return;
    }
    const to = play.toField(view.getHitWorldPosition(0));
    const { missile, shooter, step } = volley;
    const hit = () => this.hit(volley, shot, target);
    if (step.reinforceSkill && missile.flyType === FlyType.dropIn) {
      this.dropIn(volley, shot, to, hit, landed);
      return;
    }
    shooter.setMuzzlePos(missile);
    const from = play.toField(shooter.getMuzzleWorldPos());
    if (step.reinforceSkill || missile.flyType !== FlyType.boomerang) this.flyStraight(volley, from, to, hit, landed);
    else this.flyAround(volley, target, from, to, hit, landed);
  }

  private hit({ step, body, row, missile }: Volley, { nth, percent, hitName }: Shot, target: SkillTarget): void {
    const { hits } = this.play;
    hits.defHeroInfoDeal(step, body, target, percent, row, missile.hitEffect, hitName, nth);
    hits.atkSubAddHp(step, body, [target], hitName);
  }

  private flyStraight(volley: Volley, from: Vec3, to: Vec3, hit: Done, landed: Done): void {
    const way = minus(to, from);
    const length = lengthOf(way);
    const seconds = length / speedOf(volley.missile);
    const rocket = this.launch(volley, from, headingOf(way));
    // Turned about, it would fly to the left on its back.
    if (way.x < 0) rocket.scaleY *= -1;
    const flight = tween(rocket).to(seconds, { x: length }).call(hit).call(landed);
    if (volley.missile.across === 1) flight.to(seconds, { x: 2 * length });
    run(flight.call(() => rocket.parent!.destroy()));
  }

  private flyAround(volley: Volley, target: SkillTarget, from: Vec3, to: Vec3, hit: Done, landed: Done): void {
    const { body, missile } = volley;
    const { units } = this.play;
    const speed = speedOf(missile);
    const way = minus(to, from);
    const reach = lengthOf(minus(units.getPositionById(target.id)!, units.getPositionById(body.id)!));
    const side = body.teamId === 1 ? 1 : -1;
    const [start, c1, c2] = [vec3(reach * side), vec3((reach + 4) * side), vec3((reach + 4) * side, 0, way.z)] as const;
    const round = Tool3D.getBezierFuzzyLen(start, c1, c2, way, 500) / speed;
    const home = minus(this.play.toField(units.view(body.id)!.getHitWorldPosition(0)), from);
    const rocket = this.launch(volley, from, vec3());
    rocket.rotationX = 10;
    run(
      tween(rocket)
        .to(reach / speed, { x: start.x })
        .to(round, { position: way }, { easing: 'quadOut', progress: { position: Tool3D.curve(c1, c2) } })
        .call(hit)
        .to(reach / speed, { position: home }, 'quadIn')
        .call(landed)
        .call(() => rocket.parent!.destroy()),
    );
  }

  /** By turns from the left and from the right. */
  private dropIn(volley: Volley, shot: Shot, to: Vec3, hit: Done, landed: Done): void {
    const { body } = volley;
    const rocket = this.launch(volley, to, vec3());
    rocket.setPosition(shot.nth % 2 === 0 ? -5 : 5, 5, 0);
    rocket.angle = Math.atan2(-rocket.y, -rocket.x) * DEGREES;
    run(
      tween(rocket)
        .to(0.1, { position: vec3() })
        .call(hit)
        .call(() => {
          if (isMultiSegment(body)) playDamageTotal(body, 'combo', shot.nth);
        })
        .call(landed)
        .call(() => rocket.parent!.destroy()),
    );
  }

  /** Each flies in a space of its own, so that none is moved by the next. */
  private launch({ missile, animName }: Volley, from: Vec3, heading: Vec3): Node {
    const lane = instantiate({ space: true });
    this.play.$ui._contentMissile.addChild(lane);
    lane.position = from;
    lane.rotation = heading;
    const rocket = this.play.make(this.play.pfbMissile, lane);
    const { SCALE_TO_3D: scale } = FormationCfg;
    rocket.setScale(scale, scale, scale);
    rocket.$battle3dMissile.setData({ missileCfg: missile, skillName: animName });
    return rocket;
  }
}

/** Units of the world per second. */
function speedOf({ flySpeed }: MissileRow): number {
  const studied = AppConst.isWebTest() ? BattleData.replaceMissileFlySpeed : 0;
  return (studied || flySpeed) * FormationCfg.SCALE_TO_3D;
}
