import type {
  BattleExSkillData,
  BattleHeroData,
  BattleReinforceData,
  BattleResultData,
  BattleShipData,
  BattleTactics,
  BattleTotals,
  BattleUserData,
} from '@/battle/BattleInfo';
import type { BattleStepRecord, BuffBody, SkillBody, SkillTarget } from '@/battle/BattleStepRecord';
import type { Random } from '../art/draw/random';
import type { Stats } from './attributes';
import { DRONE } from './monsters';
import { BuffId, EX_SKILL, SHIP_SKILLS, type Skill, SUPPORT_SKILL, skillOf } from './skills';

/** A unit as it goes into a fight; its `data` know the hull. */
export interface Fighter extends Stats {
  data: BattleHeroData;
  race: number;
  job: number;
}

export interface Team {
  heroes: Fighter[];
  /** They enter when somebody has fallen. */
  reserve: Fighter[];
  supports: BattleReinforceData[];
  casters: BattleExSkillData[];
  ship: BattleShipData | null;
  user: BattleUserData;
  formationId: number;
  tactics: BattleTactics | null;
}

/** One who stands on the field, with what the fight changes; `data` tells how everybody began. */
interface Standing extends Fighter {
  pos: number;
  hp: number;
  shield: number;
  rage: number;
  turns: number;
  buffs: BuffBody[];
}

/** Who does something: a unit, or something without a place on the field. */
interface Actor extends Partial<Stats> {
  id: number;
  teamId: number;
  pos: number;
  atk: number;
  race?: number;
  totals?: Partial<BattleTotals>;
}

const ROUNDS = 15;
const FULL_RAGE = 100;
const SHIP_COST = 50;
/** Teams that are equals need some rounds. */
const FORCE = 1.6;
/** Rates of both sides never take more than this from the damage. */
const LEAST = 0.2;
/** How long buffs last, in rounds. */
const TURNS = 3;
const FRONT = [1, 2, 3];
/** Drones stand so many places further than who called them. */
const BESIDE = 100;

const clamp = (value: number): number => Math.max(0, value);

/**
 * A fight by simple rules: everybody acts once a round, now and then with a better skill, until one side is gone. It
 * depends on nothing but the teams and the seed.
 */
export function fight(left: Team, right: Team, uuid: string, random: Random): BattleResultData {
  // The report counts on the records of its own.
  return new Fight([structuredClone(left), structuredClone(right)], random).run(uuid);
}

class Fight {
  private readonly steps: BattleStepRecord[] = [];
  private readonly units: Standing[];
  private readonly energy: number[];
  /** The shields that whole sides share, and the buffs that bring them. */
  private readonly domes: { teamId: number; uniqueId: number; turn: number; shield: number }[] = [];
  private round = 0;
  private lastId = 500;
  /** Ships use their skills by turns. */
  private shots = 0;

  constructor(
    private readonly teams: readonly [Team, Team],
    private readonly random: Random,
  ) {
    this.units = teams.flatMap(({ heroes }) => heroes.map(stand));
    this.energy = teams.map(({ ship }) => ship?.energy ?? 0);
    this.shots = Math.floor(random() * SHIP_SKILLS.length);
  }

  run(uuid: string): BattleResultData {
    while (this.round < ROUNDS && !this.isOver()) this.playRound();
    for (const { data, hp } of this.units) data._hp = clamp(hp);
    const [left, right] = this.teams;
    // Whoever attacks has to win in time.
    const winTeamId = this.side(1).length > 0 && this.side(2).length === 0 ? 1 : 2;
    return {
      uuid,
      winTeamId,
      round: this.round,
      heroDataArr1: left.heroes.map(({ data }) => data),
      heroDataArr2: right.heroes.map(({ data }) => data),
      reserveHeroDataArr1: left.reserve.map(({ data }) => data),
      reserveHeroDataArr2: right.reserve.map(({ data }) => data),
      reinforceDataArr1: left.supports,
      reinforceDataArr2: right.supports,
      reinforceUnlockNum1: 4,
      reinforceUnlockNum2: right.supports.length,
      exSkillDataArr1: left.casters,
      exSkillDataArr2: right.casters,
      shipData1: left.ship,
      shipData2: right.ship,
      userData1: left.user,
      userData2: right.user,
      formationId1: left.formationId,
      tacticsMap1: left.tactics,
      tacticsMap2: right.tactics,
      recordArr: this.steps,
    };
  }

  // ---- A round

  private playRound(): void {
    this.steps.push({ round: ++this.round });
    for (const teamId of [1, 2]) this.helpTeam(teamId);
    for (const unit of this.units.toSorted((a, b) => b.speed - a.speed)) if (unit.hp > 0) this.act(unit);
    this.endRound();
  }

  /** The ship, the support units and the casters of EX skills have their turns in rounds of their own. */
  private helpTeam(teamId: number): void {
    const team = this.teams[teamId - 1]!;
    const atk = Math.max(0, ...this.side(teamId).map((unit) => unit.atk));
    if (team.ship && this.round > 1) this.fireShip(teamId, team.ship, atk);
    for (const [i, support] of team.supports.entries()) {
      if (this.round % 3 !== (i + 2) % 3) continue;
      this.perform('reinforceSkill', { id: support.id, teamId, pos: 0, atk, totals: support }, SUPPORT_SKILL);
    }
    for (const [i, caster] of team.casters.entries()) {
      if (this.round === 3 + i) this.perform('exSkill', { id: caster.id, teamId, pos: 0, atk }, EX_SKILL);
    }
  }

  private fireShip(teamId: number, ship: BattleShipData, atk: number): void {
    const side = teamId - 1;
    if (this.energy[side]! >= SHIP_COST) {
      const skill = SHIP_SKILLS[this.shots++ % SHIP_SKILLS.length]!;
      const body = this.perform('shipSkill', { id: 0, teamId, pos: 0, atk, totals: ship }, skill);
      if (!body) return;
      body.energyChange = -SHIP_COST;
      this.energy[side]! -= SHIP_COST;
    } else {
      this.energy[side]! += 30;
      this.steps.push({ changeEnergy: { teamId, energyChange: 30 } });
    }
  }

  private act(unit: Standing): void {
    unit.turns++;
    const isFull = unit.rage >= FULL_RAGE;
    const skill = skillOf(unit.job, isFull ? 'uniqueSkill' : unit.turns % 3 === 0 ? 'activeSkill' : 'normalSkill');
    unit.rage = isFull ? 0 : unit.rage + 35;
    const { id, teamId } = unit.data;
    const atk = unit.atk * (carries(unit, BuffId.inspired) ? 1.25 : 1);
    const actor = { ...unit, id, teamId, atk, totals: unit.data };
    this.perform('skill', actor, skill);
    if (skill.twice) this.perform('skill', actor, skill, true);
  }

  /** Burning hurts, and buffs come to their end. */
  private endRound(): void {
    for (const unit of this.units) {
      if (unit.hp <= 0 || unit.buffs.length === 0) continue;
      const { id, teamId } = unit.data;
      if (carries(unit, BuffId.burning)) {
        const hp = -Math.round(unit.data.hpMax * 0.05);
        unit.hp = clamp(unit.hp + hp);
        unit.data.defHurt -= hp;
        this.steps.push({ modifyHp: { id, hp, surplusHp: unit.hp, buffId: BuffId.burning } });
      }
      this.steps.push({ subHeroBuffTurn: { id, teamId, stageArr: [1] } });
      for (const buff of unit.buffs) buff.turn--;
      const [over, left] = [unit.buffs.filter(({ turn }) => turn <= 0), unit.buffs.filter(({ turn }) => turn > 0)];
      unit.buffs = left;
      for (const { uniqueId, buffId } of over) this.steps.push({ buffRemove: { uniqueId, buffId, id, teamId } });
    }
    for (const dome of this.domes) {
      const { teamId, uniqueId } = dome;
      if (--dome.turn === 0) this.steps.push({ buffRemove: { uniqueId, buffId: BuffId.dome, id: 0, teamId } });
      if (dome.turn === 0) dome.shield = 0;
    }
    for (const teamId of [1, 2]) this.callReserve(teamId);
  }

  /** Once somebody has fallen, the next of the reserve takes a free place. */
  private callReserve(teamId: number): void {
    const { heroes, reserve } = this.teams[teamId - 1]!;
    const standing = this.side(teamId).length;
    const next = reserve.find(({ data }) => !this.unit(data.id));
    if (!next || standing === 0 || standing >= heroes.length) return;
    const unit = { ...stand(next), pos: this.freePlaces(teamId)[0]! };
    this.units.push(unit);
    this.steps.push({ reserveHero: { id: next.data.id, teamId, pos: unit.pos } });
  }

  // ---- An action

  /** Nothing happens, and nothing comes back, when nobody is there for it. */
  private perform(
    kind: 'skill' | 'shipSkill' | 'reinforceSkill' | 'exSkill',
    actor: Actor,
    skill: Skill,
    isAgain = false,
  ): SkillBody | undefined {
    const { id, teamId, pos } = actor;
    const targets = this.aim(skill, teamId);
    if (targets.length === 0 || (kind === 'skill' && this.unit(id)!.hp <= 0)) return undefined;
    this.steps.push({ begin: 1 });
    const drone = skill.summons && this.summon(actor);
    const body: SkillBody = { skillId: skill.id, id, teamId, pos, surplusHp: 0, defHeroInfoArr: [] };
    if (isAgain) body.doubleHit = 1;
    if (skill.segments) body.hitNum = skill.segments;
    this.steps.push({ [kind]: body });
    // What only leaves buffs has no changes to show.
    if (!skill.power) body.defIdArr = targets.map(({ data }) => data.id);
    for (let segment = 1; skill.power && segment <= (skill.segments ?? 1); segment++) {
      for (const target of targets) {
        const change = skill.helps ? this.help(actor, skill, target) : this.hit(actor, skill, target);
        if (skill.segments) change.hitCount = segment;
        body.defHeroInfoArr.push(change);
      }
    }
    for (const change of body.defHeroInfoArr) {
      const { hp, shield } = this.unit(change.id)!;
      Object.assign(change, { surplusHp: hp, surplusHpShield: shield });
    }
    body.surplusHp = this.unit(id)?.hp ?? 0;
    if (drone) this.steps.push({ summonShow: { id: drone } });
    if (skill.advances) this.advance(id);
    if (skill.buff) this.giveBuff(skill.buff, actor, targets);
    this.steps.push({ end: 1 });
    return body;
  }

  private aim({ aim, helps }: Skill, teamId: number): Standing[] {
    const all = this.side(helps ? teamId : 3 - teamId).sort((a, b) => a.pos - b.pos);
    const front = all.filter(({ pos }) => FRONT.includes(pos));
    switch (aim) {
      case 'first':
        return all.slice(0, 1);
      case 'front':
        return front.length > 0 ? front : all.slice(0, 3);
      case 'weakest':
        return all.sort((a, b) => a.hp / a.data.hpMax - b.hp / b.data.hpMax).slice(0, 1);
      case 'all':
        return all;
    }
  }

  /** What is left of the target is known when the whole action is. */
  private hit(actor: Actor, skill: Skill, target: Standing): SkillTarget {
    const { pos } = target;
    const { id, teamId } = target.data;
    if (this.random() < 0.05) return { id, teamId, pos, hp: 0, surplusHp: 0, bMiss: 1 };
    const { atk, crit = 0, critDamage = 1.5, damage: more = 0, skillDamage = 0, sacredAtk = 0 } = actor;
    const isCritical = this.random() < crit - target.critR;
    // Each race has the better of the next one.
    const restrain = actor.race && (actor.race % 4) + 1 === target.race ? 1 : 0;
    const ofSkills = skill.action === 'normalSkill' ? 0 : skillDamage - target.skillDamageR;
    const factor =
      Math.max(LEAST, 1 + more - target.damageR + ofSkills) *
      (isCritical ? Math.max(1, critDamage - target.critDamageR) : 1) *
      (restrain ? 1.25 : 1) *
      (0.9 + 0.2 * this.random());
    // Armour helps as much as it stands up to the attack; what is prime passes it.
    const force = (FORCE * atk * atk) / (atk + target.def) + Math.max(0, sacredAtk - target.sacredDef);
    let damage = Math.round((force * skill.power * factor) / (skill.segments ?? 1));
    const change: SkillTarget = { id, teamId, pos, hp: 0, surplusHp: 0, restrain, bCritHit: isCritical ? 1 : 0 };
    const guard = this.guardOf(target);
    if (guard) {
      const share = Math.round(damage * 0.3);
      damage -= share;
      guard.hp = clamp(guard.hp - share);
      guard.data.defHurt += share;
      change.shareDefHeroInfoArr = [{ id: guard.data.id, teamId, hp: -share, buffId: BuffId.guarded }];
    }
    const dome = this.domes.find((shared) => shared.teamId === teamId && shared.shield > 0);
    const byDome = Math.min(dome?.shield ?? 0, damage);
    if (dome) dome.shield -= byDome;
    const byShield = Math.min(target.shield, damage - byDome);
    target.shield -= byShield;
    const absorbed = byDome + byShield;
    target.hp = clamp(target.hp - (damage - absorbed));
    target.rage += 10;
    target.data.defHurt += damage;
    if (actor.totals) actor.totals.atkHurt = (actor.totals.atkHurt ?? 0) + damage;
    if (absorbed > 0) change.hpShield = -absorbed;
    return { ...change, hp: absorbed - damage };
  }

  private help(actor: Actor, skill: Skill, target: Standing): SkillTarget {
    const { pos } = target;
    const { id, teamId, hpMax } = target.data;
    const received = skill.shield ? 0 : target.beCure;
    const amount = Math.round(actor.atk * skill.power * (1 + (actor.cure ?? 0) + received));
    const change: SkillTarget = { id, teamId, pos, hp: 0, surplusHp: 0 };
    if (skill.shield) {
      target.shield += amount;
      return { ...change, hpShield: amount };
    }
    if (carries(target, BuffId.jammed)) return { ...change, bForbidCure: 1 };
    const hp = Math.min(amount, hpMax - target.hp);
    target.hp += hp;
    target.data.defAddHp += hp;
    if (actor.totals) actor.totals.atkAddHp = (actor.totals.atkAddHp ?? 0) + hp;
    return { ...change, hp };
  }

  private guardOf(target: Standing): Standing | undefined {
    const buff = target.buffs.find(({ buffId }) => buffId === BuffId.guarded);
    const guard = buff && this.unit(buff.srcId);
    return guard && guard !== target && guard.hp > 0 ? guard : undefined;
  }

  // ---- What actions cause

  private giveBuff(buffId: BuffId, actor: Actor, targets: readonly Standing[]): void {
    const { id: srcId, teamId, atk, hitMagic = 0 } = actor;
    if (buffId === BuffId.dome) {
      const dome = { uniqueId: ++this.lastId, teamId, turn: TURNS, shield: Math.round(atk) };
      this.domes.push(dome);
      const { shield: hpShield, ...buff } = dome;
      this.steps.push({ buffAdd: { ...buff, buffId, id: 0, srcId, layer: 1, hpShield } }, { buffArea: { teamId } });
      return;
    }
    for (const unit of targets) {
      const resists = unit.data.teamId !== teamId && this.random() < unit.hitMagicR - hitMagic;
      if (unit.hp > 0 && !resists) this.mark(unit, buffId, srcId);
    }
  }

  private mark(unit: Standing, buffId: BuffId, srcId: number): void {
    const { id, teamId } = unit.data;
    // Buffs of several units add up, those of one begin anew.
    const carried = unit.buffs.find((buff) => buff.buffId === buffId && buff.srcId === srcId);
    if (carried) {
      carried.turn = TURNS;
      this.steps.push({ buffFlush: { uniqueId: carried.uniqueId, buffId, id, teamId, turn: TURNS, layer: 1 } });
      return;
    }
    const buff = { uniqueId: ++this.lastId, buffId, id, teamId, srcId, turn: TURNS, layer: 1 };
    unit.buffs.push(buff);
    this.steps.push({ buffAdd: { ...buff } });
    if (buffId === BuffId.inspired) this.steps.push({ buffAttr: { id } });
    if (buffId === BuffId.jammed) this.steps.push({ buffCtrl: { id } });
    if (buffId === BuffId.guarded) this.steps.push({ buffState: { id } });
  }

  /** Its drone goes with it. */
  private advance(id: number): void {
    const unit = this.unit(id)!;
    const pos = this.freePlaces(unit.data.teamId).find((place) => FRONT.includes(place));
    if (!pos || FRONT.includes(unit.pos)) return;
    const drone = this.droneOf(unit.data.teamId, unit.pos);
    if (drone) drone.pos = BESIDE + pos;
    unit.pos = pos;
    this.steps.push({ modifyPos: { id, pos } });
  }

  /** The id of the drone, if there is none yet beside the one who calls it. */
  private summon({ id, teamId, pos }: Actor): number | undefined {
    const summoner = this.unit(id)!;
    if (this.droneOf(teamId, pos)) return undefined;
    const drone = ++this.lastId;
    const hp = Math.round(summoner.data.hpMax * 0.4);
    const data = { ...summoner.data, id: drone, heroId: DRONE, type: 3, pos: 0, hp, hpMax: hp, rage: 0 };
    this.units.push({ ...stand({ ...summoner, data }), pos: BESIDE + pos, job: 2, atk: summoner.atk / 2 });
    const { level } = data;
    const hero = { id: drone, heroId: DRONE, teamId, pos: 0, hp, hpMax: hp, level, job: 2, race: summoner.race };
    this.steps.push({ summonSkill: { id, heroInfoArr: [hero] } });
    return drone;
  }

  // ---- Who is there

  private unit(id: number): Standing | undefined {
    return this.units.find(({ data }) => data.id === id);
  }

  private droneOf(teamId: number, pos: number): Standing | undefined {
    return this.units.find((unit) => unit.hp > 0 && unit.pos === BESIDE + pos && unit.data.teamId === teamId);
  }

  private side(teamId: number): Standing[] {
    return this.units.filter(({ hp, data }) => hp > 0 && data.teamId === teamId);
  }

  private isOver(): boolean {
    return this.side(1).length === 0 || this.side(2).length === 0;
  }

  private freePlaces(teamId: number): number[] {
    const taken = this.side(teamId).map(({ pos }) => pos);
    return [1, 2, 3, 4, 5, 6, 7, 8, 9].filter((pos) => !taken.includes(pos));
  }
}

const stand = (unit: Fighter): Standing => ({
  ...unit,
  pos: unit.data.pos,
  hp: unit.data.hp,
  shield: 0,
  rage: unit.data.rage,
  turns: 0,
  buffs: [],
});

const carries = (unit: Standing, buffId: BuffId): boolean => unit.buffs.some((buff) => buff.buffId === buffId);
