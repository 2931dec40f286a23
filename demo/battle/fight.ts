import { maxBy, minBy, partition } from 'es-toolkit';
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
import type { Act, Effect, Mark, Moment } from './effects';
import { DRONE } from './monsters';
import { ACTIVE_EVERY, BuffId, LASTING, type Skill, skillId, skillOf } from './skills';

/** A unit as it goes into a fight; its `data` know the hull. */
export interface Fighter extends Stats {
  data: BattleHeroData;
  race: number;
  job: number;
  /** What it can do beside the skills of its job, and what the rules of a mode do to it. */
  effects: readonly Effect[];
}

/** Who acts from outside of the field: a robot, the caster of an EX skill, or the ship with one of its skills. */
export interface Helper {
  kind: 'reinforceSkill' | 'exSkill' | 'shipSkill';
  /** As the team's lists name it; 0 for the ship. */
  id: number;
  atk: number;
  skill: Skill;
  first: number;
  /** In how many rounds it comes again; 0 for once. */
  every: number;
  /** What it takes of the ship's energy. */
  energy?: number;
  /** It waits for those before it, even while there is energy for it already. */
  inTurn?: boolean;
}

export interface Team {
  heroes: Fighter[];
  /** They enter when somebody has fallen. */
  reserve: Fighter[];
  supports: BattleReinforceData[];
  casters: BattleExSkillData[];
  ship: BattleShipData | null;
  /** What these three do; the ship uses the first skill that is ready. */
  helpers: readonly Helper[];
  user: BattleUserData;
  formationId: number;
  tactics: BattleTactics | null;
  /** After so many rounds somebody wins the fight for them, if any of them still stands. */
  rescuedAfter?: number;
}

/** One who stands on the field, with what the fight changes; `data` tells how everybody began. */
interface Standing extends Fighter {
  pos: number;
  hp: number;
  shield: number;
  rage: number;
  turns: number;
  wasWeak: boolean;
  buffs: Buff[];
  /** What is so from the beginning. */
  lasting: Effect[];
  /** Of a drone: it goes where its summoner goes, and falls with it. */
  summoner?: Standing;
  /** What it does and takes counts there: a drone has none of its own. */
  totals: BattleTotals;
}

interface Buff {
  body: BuffBody;
  effect: Effect;
  /** Of whoever has brought it. */
  totals?: Partial<BattleTotals>;
}

/** Who does something: a unit, or something without a place on the field. */
interface Actor {
  id: number;
  teamId: number;
  pos: number;
  atk: number;
  unit?: Standing;
  totals?: Partial<BattleTotals>;
}

const ROUNDS = 15;
const FULL_RAGE = 100;
/** What comes with the loss of a whole hull: many small hits would help the enemy if each brought as much. */
const RAGE_OF_HULL = 30;
/** What the ship gains with each round. */
const CHARGE = 30;
/** Teams that are equals need some rounds. */
const FORCE = 1.6;
/** Rates of both sides never take more than this from the damage. */
const LEAST = 0.2;
const FRONT = [1, 2, 3];
/** Drones stand so many places further than who called them. */
const BESIDE = 100;
/** These change by a share of themselves. */
const AMOUNTS: readonly string[] = ['atk', 'def', 'speed'];
const ACTS: readonly string[] = ['harm', 'repair', 'shield', 'energy'] satisfies Act[];
const MARKS: readonly string[] = ['burning', 'jammed', 'guarded', 'dome'] satisfies Mark[];

const clamp = (value: number): number => Math.max(0, value);
const sizeOf = ({ by, lowers }: Effect): number => (lowers ? -Number(by) : Number(by));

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
  /** What moments have caused, to be done after the present action. */
  private readonly due: { unit: Standing; effect: Effect; met: readonly Standing[] }[] = [];
  private readonly lastUse = new Map<Helper, number>();
  private round = 0;
  private lastId = 500;

  constructor(
    private readonly teams: readonly [Team, Team],
    private readonly random: Random,
  ) {
    this.units = teams.flatMap(({ heroes }) => heroes.map(stand));
    this.energy = teams.map(({ ship }) => ship?.energy ?? 0);
    for (const unit of this.units) this.prepare(unit);
  }

  run(uuid: string): BattleResultData {
    const [left, right] = this.teams;
    const { rescuedAfter } = left;
    while (this.round < (rescuedAfter ?? ROUNDS) && !this.isOver()) this.playRound();
    for (const { data, hp } of this.units) data._hp = clamp(hp);
    // Whoever attacks has to win in time.
    const winTeamId = this.side(1).length > 0 && (this.side(2).length === 0 || rescuedAfter) ? 1 : 2;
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
    for (const unit of this.units) {
      // Some enter as an earlier fight has left them.
      this.noteWeak(unit);
      if (unit.hp > 0) this.note('round', unit);
    }
    this.answer();
    for (const teamId of [1, 2]) this.helpTeam(teamId);
    this.takeTurns();
    this.endRound();
  }

  /** The fastest one is next: whoever is slowed or hastened before its turn has it later or sooner in this very round. */
  private takeTurns(): void {
    const waiting = new Set(this.units);
    while (waiting.size > 0) {
      const next = maxBy([...waiting], (unit) => this.stat(unit, 'speed'))!;
      waiting.delete(next);
      if (next.hp > 0) this.act(next);
    }
  }

  /** The ship, the support units and the casters of EX skills have their turns in rounds of their own. */
  private helpTeam(teamId: number): void {
    const { helpers, ship, supports } = this.teams[teamId - 1];
    if (ship && this.round > 1) {
      this.energy[teamId - 1] += CHARGE;
      this.steps.push({ changeEnergy: { teamId, energyChange: CHARGE } });
    }
    let hasFired = false;
    const next = minBy(
      helpers.filter(({ inTurn }) => inTurn),
      (helper) => this.lastUse.get(helper) ?? 0,
    );
    for (const helper of helpers) {
      const { kind, id, atk, skill, energy = 0, inTurn } = helper;
      if (inTurn && helper !== next) continue;
      const isShip = kind === 'shipSkill';
      if (!this.isReady(helper) || this.energy[teamId - 1] < energy || (isShip && hasFired)) continue;
      const totals = isShip ? ship! : supports.find((support) => support.id === id);
      const body = this.perform(kind, { id, teamId, pos: 0, atk, totals }, skill);
      if (!body) continue;
      this.lastUse.set(helper, this.round);
      if (isShip) {
        hasFired = true;
        body.energyChange = -energy;
        this.energy[teamId - 1] -= energy;
        for (const unit of this.side(teamId)) this.note('ship', unit);
      }
      this.answer();
    }
  }

  private isReady(helper: Helper): boolean {
    const last = this.lastUse.get(helper);
    if (last === undefined) return this.round >= helper.first;
    return helper.every > 0 && this.round - last >= helper.every;
  }

  private act(unit: Standing): void {
    unit.turns++;
    const { star } = unit.data;
    const isFull = unit.rage >= FULL_RAGE;
    const kind = isFull ? 'uniqueSkill' : unit.turns % ACTIVE_EVERY === 0 ? 'activeSkill' : 'normalSkill';
    const skill = skillOf(unit.job, kind, star);
    unit.rage = isFull ? 0 : unit.rage + 35;
    const actor = this.asActor(unit);
    if (!this.perform('skill', actor, skill)) return;
    const chance = this.more(unit, 'again');
    if (skill.twice) this.perform('skill', actor, skill, true);
    else if (chance > 0 && this.random() < chance) {
      this.perform('skill', actor, skillOf(unit.job, 'normalSkill', star), true);
    }
    if (kind !== 'normalSkill') this.note('skill', unit);
    this.answer();
  }

  private asActor(unit: Standing): Actor {
    const { id, teamId } = unit.data;
    return { id, teamId, pos: unit.pos, atk: this.stat(unit, 'atk'), unit, totals: unit.totals };
  }

  /** Burning hurts, and buffs come to their end. */
  private endRound(): void {
    for (const unit of this.units) {
      if (this.isOver()) return;
      if (unit.hp <= 0 || unit.buffs.length === 0) continue;
      const { id, teamId } = unit.data;
      this.burn(unit);
      this.steps.push({ subHeroBuffTurn: { id, teamId, stageArr: [1] } });
      for (const { body } of unit.buffs) if (body.turn < LASTING) body.turn--;
      const [left, over] = partition(unit.buffs, ({ body }) => body.turn > 0);
      unit.buffs = left;
      for (const { body } of over) {
        this.steps.push({ buffRemove: { uniqueId: body.uniqueId, buffId: body.buffId, id, teamId } });
      }
    }
    for (const dome of this.domes) {
      const { teamId, uniqueId } = dome;
      if (--dome.turn === 0) this.steps.push({ buffRemove: { uniqueId, buffId: BuffId.dome, id: 0, teamId } });
      if (dome.turn === 0) dome.shield = 0;
    }
    for (const teamId of [1, 2]) this.callReserve(teamId);
  }

  /** Nobody burns twice. */
  private burn(unit: Standing): void {
    const fires = unit.buffs.filter(({ effect }) => effect.what === 'burning');
    const fire = maxBy(fires, ({ effect }) => Number(effect.by));
    if (!fire) return;
    const { id, hpMax } = unit.data;
    const damage = Math.round((hpMax * Number(fire.effect.by)) / 100);
    unit.hp = clamp(unit.hp - damage);
    tally(damage, fire.totals, unit);
    this.noteWeak(unit);
    this.steps.push({ modifyHp: { id, hp: -damage, surplusHp: unit.hp, buffId: BuffId.burning } });
    this.dismissDrones();
  }

  /** Once somebody has fallen, the next of the reserve takes a free place. */
  private callReserve(teamId: number): void {
    const { heroes, reserve } = this.teams[teamId - 1];
    const next = reserve.find(({ data }) => !this.unit(data.id));
    const standing = this.side(teamId).filter(({ summoner }) => !summoner);
    if (!next || this.isOver() || standing.length >= heroes.length) return;
    const unit = { ...stand(next), pos: this.freePlaces(teamId)[0] };
    this.units.push(unit);
    this.prepare(unit);
    this.steps.push({ reserveHero: { id: next.data.id, teamId, pos: unit.pos } });
  }

  // ---- An action

  /** Nothing happens, and nothing comes back, once the fight is over. */
  private perform(kind: Helper['kind'] | 'skill', actor: Actor, skill: Skill, isAgain = false): SkillBody | undefined {
    const { id, teamId, pos, unit } = actor;
    const aims = skill.does.map(({ whom }) => this.aim(whom, actor));
    const met = aims[0];
    if (this.isOver() || unit?.hp === 0) return undefined;
    this.steps.push({ begin: 1 });
    const drone = skill.summons && unit && this.summon(unit);
    const body: SkillBody = { skillId: skill.id, id, teamId, pos, surplusHp: 0, defHeroInfoArr: [] };
    if (isAgain) body.doubleHit = 1;
    if (skill.segments) body.hitNum = skill.segments;
    this.steps.push({ [kind]: body });
    for (let segment = 1; segment <= (skill.segments ?? 1); segment++) {
      for (const [i, effect] of skill.does.entries()) {
        const changes = this.change(actor, effect, aims[i], skill);
        if (skill.segments) for (const change of changes) change.hitCount = segment;
        body.defHeroInfoArr.push(...changes);
      }
    }
    // What only leaves something on them has no changes to show.
    if (body.defHeroInfoArr.length === 0) body.defIdArr = met.map(({ data }) => data.id);
    this.closeUp(body);
    if (drone) this.steps.push({ summonShow: { id: drone } });
    if (skill.advances) this.advance(id);
    for (const [i, effect] of skill.does.entries()) this.leave(effect, actor, aims[i]);
    this.dismissDrones();
    this.steps.push({ end: 1 });
    if (unit && met[0].data.teamId !== teamId) this.note('hit', unit, met);
    return body;
  }

  /** What is left of everybody is known when the whole action is. */
  private closeUp(body: SkillBody): void {
    for (const change of body.defHeroInfoArr) {
      const { hp, shield } = this.unit(change.id)!;
      Object.assign(change, { surplusHp: hp, surplusHpShield: shield });
    }
    body.surplusHp = this.unit(body.id)?.hp ?? 0;
  }

  private aim(whom: Effect['whom'], { teamId, unit }: Actor, met: readonly Standing[] = []): readonly Standing[] {
    const sideOf = (side: number) => this.side(side).sort((a, b) => a.pos - b.pos);
    const [mates, enemies] = [teamId, 3 - teamId];
    switch (whom) {
      case undefined:
      case 'self':
        return unit ? [unit] : [];
      case 'target':
        return met;
      case 'team':
        return sideOf(mates);
      case 'weakest':
        return sideOf(mates).sort(byHull).slice(0, 1);
      case 'first':
        return sideOf(enemies).slice(0, 1);
      case 'enemies':
        return sideOf(enemies);
      case 'weakestEnemy':
        return sideOf(enemies).sort(byHull).slice(0, 1);
      case 'front': {
        const all = sideOf(enemies);
        const front = all.filter(({ pos }) => FRONT.includes(pos));
        return front.length > 0 ? front : all.slice(0, 3);
      }
    }
  }

  /** What an effect does to its targets at once. */
  private change(actor: Actor, effect: Effect, targets: readonly Standing[], skill?: Skill): SkillTarget[] {
    switch (effect.what) {
      case 'harm':
        return targets.map((target) => this.hit(actor, effect, target, skill));
      case 'repair':
        return targets.map((target) => this.repair(actor, effect, target, skill));
      case 'shield':
        return targets.map((target) => this.shield(actor, effect, target, skill));
      default:
        return [];
    }
  }

  private hit(actor: Actor, effect: Effect, target: Standing, skill?: Skill): SkillTarget {
    const { pos } = target;
    const { id, teamId } = target.data;
    if (this.random() < 0.05) return { id, teamId, pos, hp: 0, surplusHp: 0, bMiss: 1 };
    const { unit } = actor;
    const own = (key: keyof Stats): number => (unit ? this.stat(unit, key, target) : 0);
    const its = (key: keyof Stats): number => this.stat(target, key, unit);
    const isCritical = this.random() < own('crit') - its('critR');
    const restrain = unit && hasTheBetterOf(unit.race, target.race) ? 1 : 0;
    const ofSkills = skill?.action === 'normalSkill' ? 0 : own('skillDamage') - its('skillDamageR');
    const factor =
      Math.max(LEAST, 1 + own('damage') - its('damageR') + ofSkills) *
      (isCritical ? Math.max(1, own('critDamage') - its('critDamageR')) : 1) *
      (restrain ? 1.25 : 1) *
      (0.9 + 0.2 * this.random());
    let damage = Math.round((this.forceOf(actor, effect, target) * factor) / (skill?.segments ?? 1));
    const change: SkillTarget = { id, teamId, pos, hp: 0, surplusHp: 0, restrain, bCritHit: isCritical ? 1 : 0 };
    const guard = this.guardOf(target);
    if (guard) {
      const share = Math.round((damage * Number(guard.effect.by)) / 100);
      damage -= share;
      guard.unit.hp = clamp(guard.unit.hp - share);
      tally(share, actor.totals, guard.unit);
      this.noteWeak(guard.unit);
      change.shareDefHeroInfoArr = [{ id: guard.unit.data.id, teamId, hp: -share, buffId: BuffId.guarded }];
    }
    const dome = this.domes.find((shared) => shared.teamId === teamId && shared.shield > 0);
    const byDome = Math.min(dome?.shield ?? 0, damage);
    if (dome) dome.shield -= byDome;
    const byShield = Math.min(target.shield, damage - byDome);
    target.shield -= byShield;
    const absorbed = byDome + byShield;
    const before = target.hp;
    target.hp = clamp(target.hp - (damage - absorbed));
    target.rage += (RAGE_OF_HULL * (before - target.hp)) / target.data.hpMax;
    tally(damage, actor.totals, target);
    if (unit && isCritical) this.note('critical', unit, [target]);
    if (unit && before > 0 && target.hp === 0) this.note('kill', unit, [target]);
    this.noteWeak(target);
    if (absorbed > 0) change.hpShield = -absorbed;
    return { ...change, hp: absorbed - damage };
  }

  /** Armour helps as much as it stands up to the attack; what is prime passes it. */
  private forceOf({ atk, unit }: Actor, { by, of = 'attack' }: Effect, target: Standing): number {
    if (of === 'points') return Number(by);
    if (of === 'hull') return (target.data.hpMax * Number(by)) / 100;
    const force = ((unit ? this.stat(unit, 'atk', target) : atk) * Number(by)) / 100;
    const armour = this.stat(target, 'def', unit) * clamp(1 - (unit ? this.more(unit, 'pierce', target) : 0));
    const prime = unit ? clamp(this.stat(unit, 'sacredAtk', target) - this.stat(target, 'sacredDef', unit)) : 0;
    return (FORCE * force * force) / (force + armour) + prime;
  }

  private repair(actor: Actor, effect: Effect, target: Standing, skill?: Skill): SkillTarget {
    const { pos } = target;
    const { id, teamId, hpMax } = target.data;
    const change: SkillTarget = { id, teamId, pos, hp: 0, surplusHp: 0 };
    if (carries(target, BuffId.jammed)) return { ...change, bForbidCure: 1 };
    const amount = this.helpOf(actor, effect, target, skill) * (1 + this.stat(target, 'beCure'));
    const hp = Math.min(Math.round(amount), hpMax - target.hp);
    target.hp += hp;
    target.totals.defAddHp += hp;
    if (actor.totals) actor.totals.atkAddHp = (actor.totals.atkAddHp ?? 0) + hp;
    return { ...change, hp };
  }

  private shield(actor: Actor, effect: Effect, target: Standing, skill?: Skill): SkillTarget {
    const { pos } = target;
    const { id, teamId } = target.data;
    const hpShield = Math.round(this.helpOf(actor, effect, target, skill));
    target.shield += hpShield;
    return { id, teamId, pos, hp: 0, surplusHp: 0, hpShield };
  }

  private helpOf({ atk, unit }: Actor, { by, of = 'hull' }: Effect, target: Standing, skill?: Skill): number {
    const share = of === 'points' ? Number(by) : ((of === 'attack' ? atk : target.data.hpMax) * Number(by)) / 100;
    return (share * (1 + (unit ? this.stat(unit, 'cure') : 0))) / (skill?.segments ?? 1);
  }

  private guardOf(target: Standing): { unit: Standing; effect: Effect } | undefined {
    const buff = target.buffs.find(({ body }) => body.buffId === BuffId.guarded);
    const unit = buff && this.unit(buff.body.srcId);
    return unit && unit !== target && unit.hp > 0 ? { unit, effect: buff.effect } : undefined;
  }

  // ---- What stays

  /** What an effect changes for some time, or for good. */
  private leave(effect: Effect, actor: Actor, targets: readonly Standing[]): void {
    const { id: srcId, teamId, atk, unit: source, totals } = actor;
    if (effect.what === 'energy') for (const unit of targets) unit.rage = clamp(unit.rage + sizeOf(effect));
    if (ACTS.includes(effect.what)) return;
    if (effect.what === 'dome') {
      const shield = Math.round((atk * Number(effect.by)) / 100);
      const dome = { uniqueId: ++this.lastId, teamId, turn: effect.lasts ?? LASTING, shield };
      this.domes.push(dome);
      const { shield: hpShield, ...buff } = dome;
      const buffAdd = { ...buff, buffId: BuffId.dome, id: 0, srcId, layer: 1, hpShield };
      this.steps.push({ buffAdd }, { buffArea: { teamId } });
      return;
    }
    const accuracy = source ? this.stat(source, 'hitMagic') : 0;
    for (const unit of targets) {
      const isResisted = unit.data.teamId !== teamId && this.random() < this.stat(unit, 'hitMagicR') - accuracy;
      if (unit.hp > 0 && !isResisted) this.mark(unit, effect, srcId, totals);
    }
  }

  private mark(unit: Standing, effect: Effect, srcId: number, totals: Buff['totals']): void {
    const { id, teamId } = unit.data;
    const turn = effect.lasts ?? LASTING;
    const isRaised = !isMark(effect.what) && sizeOf(effect) > 0;
    const buffId = isMark(effect.what) ? BuffId[effect.what] : changeId(isRaised, turn === LASTING);
    // The same begins anew, however alike others are: those add up.
    const isSame = (other: Effect): boolean => (isMark(effect.what) ? other.what === effect.what : other === effect);
    const carried = unit.buffs.find((buff) => isSame(buff.effect) && buff.body.srcId === srcId);
    if (carried) {
      carried.body.turn = turn;
      this.steps.push({ buffFlush: { uniqueId: carried.body.uniqueId, buffId, id, teamId, turn, layer: 1 } });
      return;
    }
    const body = { uniqueId: ++this.lastId, buffId, id, teamId, srcId, turn, layer: 1 };
    unit.buffs.push({ body, effect, totals });
    this.steps.push({ buffAdd: { ...body } });
    if (isRaised) this.steps.push({ buffAttr: { id } });
    if (buffId === BuffId.jammed) this.steps.push({ buffCtrl: { id } });
    if (buffId === BuffId.guarded) this.steps.push({ buffState: { id } });
  }

  // ---- What units can do beside their skills

  /** What is so from the beginning. */
  private prepare(unit: Standing): void {
    const actor = this.asActor(unit);
    for (const effect of unit.effects) {
      if (effect.when) continue;
      if (ACTS.includes(effect.what)) this.due.push({ unit, effect, met: [] });
      else for (const target of this.aim(effect.whom, actor)) this.imbue(target, effect);
    }
  }

  private imbue(unit: Standing, effect: Effect): void {
    if (effect.what !== 'hull') {
      unit.lasting.push(effect);
      return;
    }
    const raise = (hull: number): number => Math.max(1, Math.round(hull * (1 + sizeOf(effect) / 100)));
    Object.assign(unit.data, { hp: raise(unit.data.hp), hpMax: raise(unit.data.hpMax) });
    unit.hp = raise(unit.hp);
  }

  private note(moment: Moment, unit: Standing, met: readonly Standing[] = []): void {
    for (const effect of unit.effects) {
      if (effect.when === moment && this.isTimeFor(effect)) this.due.push({ unit, effect, met });
    }
  }

  private noteWeak(unit: Standing): void {
    if (unit.hp <= 0 || unit.wasWeak || !isWeak(unit)) return;
    unit.wasWeak = true;
    this.note('weak', unit);
  }

  /** Does what moments have caused; nobody moves for it. */
  private answer(): void {
    for (let next = this.due.shift(); next; next = this.due.shift()) {
      const { unit, effect, met } = next;
      const actor = this.asActor(unit);
      const targets = this.aim(effect.whom, actor, met).filter(({ hp }) => hp > 0);
      if (unit.hp <= 0 || targets.length === 0) continue;
      const { id, teamId, pos } = actor;
      const defHeroInfoArr = this.change(actor, effect, targets);
      if (defHeroInfoArr.length > 0) {
        const kind = skillId(unit.job, 'normalSkill');
        const body: SkillBody = { skillId: kind, id, teamId, pos, surplusHp: 0, defHeroInfoArr, bPassiveSkill: 1 };
        this.closeUp(body);
        this.steps.push({ begin: 1 }, { skill: body });
        this.dismissDrones();
        this.steps.push({ end: 1 });
      }
      this.leave(effect, actor, targets);
    }
  }

  private isTimeFor({ rounds: [first, last] = [1, ROUNDS] }: Effect): boolean {
    return first <= this.round && this.round <= last;
  }

  /** An attribute as it is now, against somebody. */
  private stat(unit: Standing, key: keyof Stats, other?: Standing): number {
    const more = this.more(unit, key, other);
    return AMOUNTS.includes(key) ? unit[key] * clamp(1 + more) : unit[key] + more;
  }

  /** How much effects add to something, as a fraction. */
  private more(unit: Standing, what: Effect['what'], other?: Standing): number {
    let sum = 0;
    const add = (effect: Effect): void => {
      if (effect.what === what && this.isTimeFor(effect) && isAgainst(effect, other)) sum += sizeOf(effect);
    };
    unit.lasting.forEach(add);
    for (const { effect } of unit.buffs) add(effect);
    return sum / 100;
  }

  // ---- Who moves and comes

  private advance(id: number): void {
    const unit = this.unit(id)!;
    const pos = this.freePlaces(unit.data.teamId).find((place) => FRONT.includes(place));
    if (!pos || FRONT.includes(unit.pos)) return;
    const drone = this.droneOf(unit);
    if (drone) drone.pos = BESIDE + pos;
    unit.pos = pos;
    this.steps.push({ modifyPos: { id, pos } });
  }

  /** The id of the drone, if there is none yet beside the one who calls it. */
  private summon(summoner: Standing): number | undefined {
    if (this.droneOf(summoner)) return undefined;
    const { id, teamId } = summoner.data;
    const drone = ++this.lastId;
    const hp = Math.round(summoner.data.hpMax * 0.4);
    const data = { ...summoner.data, id: drone, heroId: DRONE, type: 3, pos: 0, hp, hpMax: hp, rage: 0 };
    const { atk, totals } = summoner;
    const unit = stand({ ...summoner, data, effects: [], job: 2, atk: atk / 2 });
    this.units.push({ ...unit, pos: BESIDE + summoner.pos, totals, summoner });
    const { level } = data;
    const hero = { id: drone, heroId: DRONE, teamId, pos: 0, hp, hpMax: hp, level, job: 2, race: summoner.race };
    this.steps.push({ summonSkill: { id, heroInfoArr: [hero] } });
    return drone;
  }

  /** Those whose summoner has fallen leave the field. That is no damage, so it counts for nobody. */
  private dismissDrones(): void {
    for (const drone of this.units) {
      if (drone.hp <= 0 || drone.summoner?.hp !== 0) continue;
      drone.hp = 0;
      this.steps.push({ modifyHp: { id: drone.data.id, hp: 0, surplusHp: 0 } });
    }
  }

  // ---- Who is there

  private unit(id: number): Standing | undefined {
    return this.units.find(({ data }) => data.id === id);
  }

  private droneOf(unit: Standing): Standing | undefined {
    return this.units.find(({ hp, summoner }) => hp > 0 && summoner === unit);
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
  wasWeak: false,
  buffs: [],
  lasting: [],
  totals: unit.data,
});

function tally(damage: number, dealt: Partial<BattleTotals> | undefined, { totals }: Standing): void {
  totals.defHurt += damage;
  if (dealt) dealt.atkHurt = (dealt.atkHurt ?? 0) + damage;
}

/** The buff that tells of a changed attribute. */
function changeId(isRaised: boolean, isForGood: boolean): BuffId {
  if (isForGood) return isRaised ? BuffId.inspiredForGood : BuffId.weakenedForGood;
  return isRaised ? BuffId.inspired : BuffId.weakened;
}

const isMark = (what: Effect['what']): what is Mark => MARKS.includes(what);
const carries = (unit: Standing, buffId: BuffId): boolean => unit.buffs.some(({ body }) => body.buffId === buffId);
/** Each of the first four races has the better of the next one; the others stand aside. */
const hasTheBetterOf = (race: number, other: number): boolean => race <= 4 && (race % 4) + 1 === other;
const isWeak = ({ hp, data }: Standing): boolean => hp * 2 < data.hpMax;
const byHull = (a: Standing, b: Standing): number => a.hp / a.data.hpMax - b.hp / b.data.hpMax;

function isAgainst({ against }: Effect, other?: Standing): boolean {
  if (!against) return true;
  const { race, job, isWeak: hasToBeWeak } = against;
  return (
    !!other &&
    (race ?? other.race) === other.race &&
    (job ?? other.job) === other.job &&
    (!hasToBeWeak || isWeak(other))
  );
}
