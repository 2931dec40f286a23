import { BD_HeroType, SLOTS } from '@/core/BattleGNS';
import { copyJson } from '@/core/copyJson';
import { logger } from '@/core/Logger';
import { bySkin } from '@/units/skin/skinSkills';
import type { BattleInfo, BattleResultData, BattleUnitData } from './BattleInfo';
import {
  actionOf,
  type BattleStepRecord,
  type SkillBody,
  type SkillTarget,
  type StepBodies,
  type SummonBody,
} from './BattleStepRecord';
import { isUniqueSkill } from './battleTables';
import { BESIDE, FightState, type MechaState, SIDES, type Side } from './FightState';
import { allyData, type MainLineAlly, mainLineAlly } from './mainLineAlly';
import { lossOf, withShares } from './skills/damage';
import { chainFrom, consequencesFrom, roundsUntil, segmentsOf } from './stepList';

/** What must be loaded for a summoned unit: one of the two ids is set. */
export interface SummonLook {
  heroId: number | null;
  monsterId: number | null;
  /** The step that summons it, unless it is a copy. */
  index?: number;
}

const EX_SKILL_HP = 99999;

/** Nobody stands where an entry is missing or empty. */
const units = <T extends object>(list: readonly (T | null)[] | undefined): T[] =>
  (list ?? []).filter((entry): entry is T => !!entry && Object.keys(entry).length > 0);

/**
 * One fight while it is played: hands out its steps one by one, and knows how everybody stands after them.
 *
 *     const step = fight.getNextStepRecord();
 *     if (!fight.isEnd()) show(step);
 */
export class PlayBattleData extends FightState {
  /** The fight as it began, a copy of its own. */
  readonly battleData: BattleResultData;
  recordArr: BattleStepRecord[] = [];
  curRound = 1;
  /** The step that comes next. */
  curRecordIndex = 0;
  /** How many actions have passed. */
  playSkillCount = 0;
  bEnd = false;

  private allSkillId: number[] | null = null;
  private readonly _isSceneMainSummonWinCfg: MainLineAlly | null;

  /** What each kind of step changes. */
  private readonly passing: { [K in keyof StepBodies]?: (body: StepBodies[K]) => void } = {
    round: (round) => this.enterRound(round),
    shipSkill: (body) => {
      this.passAction(body);
      this.addShipEnergy(body.teamId, body.energyChange ?? 0);
      const key = PlayBattleData.shipSkillKey(body.teamId, body.skillId);
      const isAgain = ({ shipSkill }: BattleStepRecord) =>
        shipSkill?.teamId === body.teamId && shipSkill.skillId === body.skillId;
      this.shipSkillCDMap.set(key, this.restUntil(isAgain));
    },
    skill: (body) => this.passAction(body),
    reinforceSkill: (body) => {
      this.passAction(body);
      const rest = this.restUntil(({ reinforceSkill }) => reinforceSkill?.id === body.id);
      this.reinforceCDMap.set(body.id, rest);
    },
    exSkill: (body) => {
      this.passAction(body);
      const rest = this.restUntil(({ exSkill }) => exSkill?.id === body.id);
      this.exCDMap.set(body.id, rest);
    },
    summonSkill: (body) => {
      for (const i of body.heroInfoArr?.keys() ?? []) this.addSummonMecha(body, i);
    },
    reserveHero: ({ id, pos }) => this.enterReserve(id, pos),
    modifyPos: ({ id, pos }) => this.moveMecha(id, pos),
    buffAdd: (body) => this.addBuff(body),
    buffRemove: (body) => this.removeBuff(body),
    buffFlush: (body) => this.buffFlush(body),
    subHeroBuffTurn: (body) => this.subHeroBuffTurn(body),
    modifyHp: ({ id, surplusHp }) => this.setHp(id, surplusHp),
    changeEnergy: ({ teamId, energyChange }) => this.addShipEnergy(teamId, energyChange),
  };

  constructor(fight: BattleResultData, report: BattleInfo) {
    super();
    this._isSceneMainSummonWinCfg = mainLineAlly(report.mapId);
    if (this._isSceneMainSummonWinCfg) addAlly(fight, this._isSceneMainSummonWinCfg);
    this.battleData = copyJson(fight);
    for (const side of SIDES) this.arrange(side);
    this.recordMapToArray();
    this.initReinforceCD();
  }

  // ---- The steps

  /** The next step, with all that it changes done; none when the fight has ended. */
  getNextStepRecord(): BattleStepRecord | undefined {
    const step = this.bEnd ? undefined : this.getCurRecord();
    if (!step) {
      this.bEnd = true;
      return undefined;
    }
    this.prepareAction(step);
    this.curRecordIndex++;
    for (const kind in step) this.passing[kind as 'round']?.(step[kind as 'round']!);
    if (this.curRecordIndex === this.recordArr.length) this.modifySceneMainRecord();
    return step;
  }

  /** The step that comes next, left where it is. */
  getCurRecord(): BattleStepRecord | undefined {
    return this.recordArr[this.curRecordIndex];
  }

  isEnd(): boolean {
    return this.bEnd;
  }

  toEnd(): void {
    this.bEnd = true;
    this.curRecordIndex = this.recordArr.length;
  }

  /** Goes on where a battle was left: so many actions pass without being shown. */
  setPlaySkillCount(count: number): void {
    while (this.playSkillCount < count && !this.bEnd) {
      const action = actionOf(this.getNextStepRecord());
      // What the sides share is used up by hits as they are shown, and these won't be.
      for (const { teamId, hpShield = 0, hpArmor = 0 } of withShares(action?.defHeroInfoArr)) {
        this.subTeamShield(teamId, hpShield);
        this.subTeamArmor(teamId, hpArmor);
      }
    }
  }

  getCurSkillStep(): number {
    return this.playSkillCount;
  }

  getCurRound(): number {
    return this.curRound;
  }

  getBattleData(): BattleResultData {
    return this.battleData;
  }

  /** The skills that the fight shows, for loading their effects. */
  getAllSkillId(): number[] {
    this.allSkillId ??= [...new Set(this.recordArr.map((step) => this.shownSkill(step)))].filter((id) => id !== null);
    return this.allSkillId;
  }

  /** The moves that the current action causes. They are done now; the steps still come. */
  getModifyPosListBeforeSkillEnd(): BattleStepRecord[] {
    return consequencesFrom(this.recordArr, this.curRecordIndex).filter(
      ({ modifyPos }) => modifyPos && this.moveMecha(modifyPos.id, modifyPos.pos),
    );
  }

  /** The summoned units that the current action lets appear. */
  getShowHeroListBeforeSkillEnd(): BattleStepRecord[] {
    return consequencesFrom(this.recordArr, this.curRecordIndex).filter(
      ({ summonShow }) => summonShow && this.findMecha(summonShow.id),
    );
  }

  /** Whether a summoned unit is still to become visible, before it is summoned again. */
  isShownLater(id: number): boolean {
    const next = this.recordArr.find(
      ({ summonShow, summonSkill }, i) =>
        i >= this.curRecordIndex &&
        (summonShow?.id === id || summonSkill?.heroInfoArr?.some((summoned) => summoned.id === id)),
    );
    return Boolean(next?.summonShow);
  }

  /** What a side has lost in the steps that have passed. */
  lossUntilNow(side: Side): number {
    const changes = this.recordArr.slice(0, this.curRecordIndex).flatMap((step) => {
      const { defHeroInfoArr, c_afterModifyHp: late = [] } = actionOf(step) ?? {};
      return [...withShares(defHeroInfoArr), ...[step, ...late].flatMap(({ modifyHp }) => modifyHp ?? [])];
    });
    return lossOf(changes.filter(({ id }) => this.getHeroTeamIdById(id) === side));
  }

  /** Reports don't say how it grows: it rises with each action, and is full for the unit's unique skill. */
  override getRageById(id: number): number {
    const actions = (steps: readonly BattleStepRecord[]): boolean[] =>
      steps.flatMap(({ skill }) => (skill?.id === id && !skill.bPassiveSkill ? isUniqueSkill(skill.skillId) : []));
    const past = actions(this.recordArr.slice(0, this.curRecordIndex));
    const ahead = actions(this.recordArr.slice(this.curRecordIndex));
    const from = past.includes(true) ? 0 : super.getRageById(id);
    const since = past.length - 1 - past.lastIndexOf(true);
    const until = ahead.includes(true) ? ahead.indexOf(true) : ahead.length + 1;
    return from + (this.getRageMaxById(id) - from) * (until ? since / (since + until) : 1);
  }

  /** Casters of EX skills count the rounds to their first turn, too, as support units do. */
  override getExCDById(id: number): number {
    return this.exCDMap.get(id) ?? this.restUntil(({ exSkill }) => exSkill?.id === id);
  }

  // ---- Summoned units

  addSummonMecha(body: SummonBody, i: number): void {
    const { id, heroId, teamId, hp, hpMax, level, copyId, job, race, pos } = body.heroInfoArr![i];
    const summoner = this.getHeroData(body.id);
    const totals = { atkHurt: 0, defHurt: 0, atkAddHp: 0, defAddHp: 0 };
    for (const key in totals) totals[key as keyof typeof totals] = summoner?.[key as keyof typeof totals] ?? 0;
    this.enter({
      id,
      idAlias: String(id),
      heroId,
      teamId,
      hp,
      hpMax,
      ...totals,
      pos: pos || (summoner?.pos ?? 0) + BESIDE,
      driverId: 0,
      type: 3,
      level: level || summoner?.level || 1,
      syncLevel: summoner?.syncLevel ?? 0,
      star: summoner?.star ?? 1,
      steps: summoner?.steps ?? 1,
      rage: 0,
      rageMax: 100,
      c_heroType: (copyId && this.getHeroData(copyId)?.c_heroType) || BD_HeroType.summon_monster,
      c_summonerId: body.id,
      c_followSummoner: !pos,
      c_modifyJob: job,
      c_modifyRace: race,
      c_copyId: copyId,
    });
  }

  /** By the ids of the summoned units. */
  getSummonHeroMap(): Map<number, SummonLook> {
    const looks = new Map<number, SummonLook>();
    for (const { summonSkill, index } of this.recordArr) {
      for (const { id, heroId, copyId } of summonSkill?.heroInfoArr ?? []) {
        if (!copyId) looks.set(id, { heroId: null, monsterId: heroId, index });
        else {
          const look = looks.get(copyId) ?? this.lookOf(copyId);
          if (look) looks.set(id, { heroId: look.heroId, monsterId: look.monsterId });
          else if (look === undefined) {
            logger.error(this, `getSummonHeroMap heroData is null. index:${index}, summon hero id:${id}`);
          }
        }
      }
    }
    return looks;
  }

  // ---- Skins

  /** The skill to show for a unit, which may wear a skin. */
  replaceSkinSkillId(id: number, skillId: number): number {
    const unit = this.getHeroData(id);
    if (unit?.c_summonerId) return this.replaceSummonSkinSkillId(id, skillId);
    return bySkin(unit?.skin, 'skill', skillId);
  }

  /** The summoner's skin decides. */
  replaceSummonSkinSkillId(id: number, skillId: number): number {
    const summoner = this.getHeroData(this.getHeroData(id)?.c_summonerId ?? 0);
    return bySkin(summoner?.skin, 'summonSkill', skillId);
  }

  replaceSkinBuffId(id: number, buffId: number): number {
    return bySkin(this.getHeroData(id)?.skin, 'buff', buffId);
  }

  // ---- The ally of the main line

  /** Where the stage has an ally, and the player's side still stands after the last step, it ends the fight. */
  modifySceneMainRecord(): void {
    const ally = this._isSceneMainSummonWinCfg;
    if (!ally || ally.isAddRecord || this.curRecordIndex < this.recordArr.length - 1) return;
    if (!this.getMechaListByTeamId(1).some(({ heroData, curHP }) => curHP > 0 && isFighter(heroData))) return;
    ally.isAddRecord = true;
    const taken = units(this.battleData.heroDataArr1).map(({ pos }) => pos);
    const pos = SLOTS.find((slot) => !taken.includes(slot)) ?? 0;
    const standing = units(this.battleData.heroDataArr2).filter(({ id }) => !this.isDieMecha(id));
    const struck = standing.map(
      (unit): SkillTarget => ({ id: unit.id, teamId: unit.teamId, pos: unit.pos, hp: -ally.damage, surplusHp: 0 }),
    );
    const actor = { id: ally.id, teamId: 1, pos };
    this.append({ reserveHero: actor });
    this.append({ skill: { ...actor, skillId: ally.skill_id, surplusHp: 100, defHeroInfoArr: struck } });
  }

  // ---- Beginning

  /** Puts the units of a side on the field. */
  private arrange(side: Side): void {
    const fight = this.battleData;
    const heroes = units(fight[`heroDataArr${side}`]).filter(({ hp }) => hp > 0);
    const casters = units(fight[`exSkillDataArr${side}`]);
    const reserve = fight[`reserveHeroDataArr${side}`] ?? [];
    const reinforces = fight[`reinforceDataArr${side}`] ?? [];
    fight[`heroDataArr${side}`] = heroes;
    fight[`exSkillDataArr${side}`] = casters;
    fight[`reserveHeroDataArr${side}`] = reserve;
    fight[`reinforceDataArr${side}`] = reinforces;

    for (const unit of [...heroes, ...units(reserve)]) {
      unit.c_heroType = unit.type === 0 ? BD_HeroType.hero : BD_HeroType.monster;
    }
    for (const unit of units(reinforces)) unit.c_heroType = BD_HeroType.reinforce;
    for (const unit of casters) {
      const { exSkillHero } = BD_HeroType;
      Object.assign(unit, { c_heroType: exSkillHero, c_exSkillHero: true, hp: EX_SKILL_HP, hpMax: EX_SKILL_HP });
    }
    for (const unit of [...heroes, ...units(reinforces), ...casters]) this.enter(unit);
    this[`ship${side}Energy`] = fight[`shipData${side}`]?.energy ?? 0;
  }

  /** The server sends the steps as a list or as a map by position. */
  private recordMapToArray(): void {
    this.recordArr = Object.values(this.battleData.recordArr ?? []);
  }

  private initReinforceCD(): void {
    for (const side of SIDES) {
      for (const { id } of units(this.battleData[`reinforceDataArr${side}`])) {
        const rest = this.restUntil(({ reinforceSkill }) => reinforceSkill?.id === id);
        this.reinforceCDMap.set(id, rest);
      }
    }
  }

  private shownSkill(step: BattleStepRecord): number | null {
    const action = actionOf(step);
    if (!action) return null;
    return step.shipSkill ? action.skillId : this.replaceSkinSkillId(action.id, action.skillId);
  }

  // ---- Handing out an action

  /** Gathers what is shown together with it. */
  private prepareAction(step: BattleStepRecord): void {
    const action = actionOf(step);
    if (!action) return;
    if (!step.shipSkill) this._parseReinforceDefSegment();
    const chain = step.skill ? this._mergeDoubleHitRecord(this.curRecordIndex) : [];
    if (chain.length > 0) action.mergeDoubleHitRecord = chain;
    const causes = consequencesFrom(this.recordArr, this.curRecordIndex + 1);
    const late = causes.filter(({ modifyHp }) => modifyHp?.hitCount);
    if (late.length === 0) return;
    // They are shown with the hits, and not once more as steps of their own.
    action.c_afterModifyHp = late;
    this.recordArr = this.recordArr.filter((other) => !late.includes(other));
  }

  private _parseReinforceDefSegment(): void {
    const action = actionOf(this.getCurRecord());
    if (action && (action.hitNum ?? 1) > 1) action.c_defSegmentArr = segmentsOf(action);
  }

  private _mergeDoubleHitRecord(index: number): BattleStepRecord[][] {
    return chainFrom(this.recordArr, index);
  }

  private append(step: BattleStepRecord): void {
    this.recordArr.push({ ...step, index: this.recordArr.length });
  }

  // ---- What passing steps change

  private passAction(body: SkillBody): void {
    this.playSkillCount++;
    const targets = body.defHeroInfoArr ?? [];
    for (const target of targets) {
      for (const share of target.shareDefHeroInfoArr ?? []) if (share.id !== target.id) this.hurt(share);
    }
    for (const target of targets) {
      this.hurt(target);
      this.setHp(target.id, target.surplusHp);
      const mecha = this.mechaMap.get(target.id);
      if (!mecha) continue;
      mecha.curHPShield = target.surplusHpShield ?? mecha.curHPShield;
      mecha.curHPArmor = target.surplusHpArmor ?? mecha.curHPArmor;
    }
    this.setHp(body.id, body.surplusHp);
    for (const { modifyHp } of body.c_afterModifyHp ?? []) this.setHp(modifyHp!.id, modifyHp!.surplusHp);
  }

  private enterRound(round: number): void {
    const passed = Math.max(0, round - this.curRound);
    this.curRound = round;
    for (const map of [this.reinforceCDMap, this.shipSkillCDMap, this.exCDMap] as Map<unknown, number>[]) {
      for (const [key, rest] of map) map.set(key, Math.max(0, rest - passed));
    }
  }

  private restUntil(comes: (step: BattleStepRecord) => boolean): number {
    return roundsUntil(this.recordArr, this.curRecordIndex, this.curRound, comes);
  }

  private enterReserve(id: number, pos: number): void {
    const { reserveHeroDataArr1, reserveHeroDataArr2 } = this.battleData;
    const unit = [...units(reserveHeroDataArr1), ...units(reserveHeroDataArr2)].find((entry) => entry.id === id);
    if (unit) this.enter(Object.assign(unit, { pos }));
    else logger.error(this, `unit ${id} is not in the reserve`);
  }

  /** Takes along the summons that stand beside it. */
  private moveMecha(id: number, pos: number): boolean {
    const mecha = this.findMecha(id);
    if (!mecha) return false;
    mecha.heroData.pos = pos;
    for (const { heroData } of this.mechaMap.values()) {
      if (heroData.c_summonerId === id && heroData.c_followSummoner) heroData.pos = BESIDE + pos;
    }
    return true;
  }

  private findMecha(id: number): MechaState | undefined {
    const mecha = this.mechaMap.get(id);
    if (!mecha) logger.warn(this, `unit ${id} is not on the field, before step ${this.curRecordIndex}`);
    return mecha;
  }

  /** A hero of the player's kind or a monster; null for units that can't be copied, nothing for unknown ones. */
  private lookOf(id: number): SummonLook | null | undefined {
    const { reserveHeroDataArr1, reserveHeroDataArr2 } = this.battleData;
    const waiting = [...units(reserveHeroDataArr1), ...units(reserveHeroDataArr2)];
    const unit = this.getHeroData(id) ?? waiting.find((entry) => entry.id === id);
    if (!unit) return undefined;
    switch (unit.c_heroType) {
      case BD_HeroType.hero:
      case BD_HeroType.summon_hero:
        return { heroId: unit.heroId, monsterId: null };
      case BD_HeroType.monster:
      case BD_HeroType.summon_monster:
        return { heroId: null, monsterId: unit.heroId };
      default:
        return null;
    }
  }
}

/** Casters of EX skills and support units never fall. */
const isFighter = ({ c_heroType }: BattleUnitData): boolean =>
  c_heroType !== BD_HeroType.exSkillHero && c_heroType !== BD_HeroType.reinforce;

function addAlly(fight: BattleResultData, ally: MainLineAlly): void {
  fight.reserveHeroDataArr1 ??= [];
  if (fight.reserveHeroDataArr1.some((unit) => unit?.id === ally.id)) return;
  fight.reserveHeroDataArr1.push(allyData(ally));
}
