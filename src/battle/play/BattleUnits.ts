import { logger } from '@/core/Logger';
import type { Node, Vec3 } from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';
import type { BattleUnitData } from '../BattleInfo';
import type { BattleStepRecord } from '../BattleStepRecord';
import type { PlayBattleData } from '../PlayBattleData';
import type { battle3dPlay } from './battle3dPlay';
import { type Done, UnderWay, whenAll } from './flow';
import type { SupportView, UnitView, UnitViewEntry } from './roles';

/** Teams whose units come later, with their entry. */
export interface HiddenTeams {
  hideTeamId1?: boolean;
  hideTeamId2?: boolean;
}

const FAR_AWAY = 10000;

/** The views of everybody on the field, by their ids in the fight. */
export class BattleUnits {
  /** Units, summoned ones and casters of EX skills. */
  readonly mechaMap = new Map<number, UnitViewEntry>();
  readonly heroReinforceMap = new Map<number, UnitViewEntry<SupportView>>();
  /** Who enters in the middle of an action may still be on the way after it. */
  arrivals = new UnderWay();

  constructor(private readonly play: battle3dPlay) {}

  // ---- Who is there

  getHero(id: number): Node | null {
    return this.mechaMap.get(id)?.mecha ?? null;
  }

  view(id: number): UnitView | null {
    const view = this.mechaMap.get(id)?.view;
    return view?.isValid ? view : null;
  }

  getReinforceHero(id: number): Node | null {
    return this.heroReinforceMap.get(id)?.mecha ?? null;
  }

  /** The unit's id in its table. */
  getHeroId(id: number): number {
    return (this.mechaMap.get(id) ?? this.heroReinforceMap.get(id))?.heroData.heroId ?? 0;
  }

  /** Those who stand on the field, without casters of EX skills. */
  fighters(): UnitViewEntry[] {
    return [...this.mechaMap.values()].filter(({ heroData }) => !heroData.c_exSkillHero);
  }

  getMechaNodesByTeamId(teamId: number): Node[] {
    return this.fighters().flatMap(({ heroData, mecha }) => (heroData.teamId === teamId ? [mecha] : []));
  }

  /** Where the unit belongs, wherever a skill has led it. */
  getPositionById(id: number): Vec3 | null {
    const entry = this.mechaMap.get(id);
    if (!entry) {
      logger.warn(this, `getPositionById: no unit ${id}`);
      return null;
    }
    if (entry.heroData.c_exSkillHero) return FormationCfg.getCenter3DPos();
    return FormationCfg.TEAM_POS_MAP(entry.heroData.teamId, this.fight?.getHeroPosById(id) ?? 0);
  }

  clear(): void {
    for (const { mecha } of [...this.mechaMap.values(), ...this.heroReinforceMap.values()]) mecha.destroy();
    this.mechaMap.clear();
    this.heroReinforceMap.clear();
    this.arrivals = new UnderWay();
  }

  // ---- Loading a fight

  loadHeros({ hideTeamId1, hideTeamId2 }: HiddenTeams, done: Done): void {
    const { heroDataArr1 = [], heroDataArr2 = [] } = this.fight?.getBattleData() ?? {};
    const isHidden = (teamId: number) => Boolean(teamId === 1 ? hideTeamId1 : hideTeamId2);
    whenAll(
      [...heroDataArr1, ...heroDataArr2].filter((unit) => !!unit),
      (unit, ready) =>
        this.add(unit, () => {
          if (isHidden(unit.teamId)) this.getHero(unit.id)!.active = false;
          ready();
        }),
      done,
    );
  }

  loadHeroExs(done: Done): void {
    const { exSkillDataArr1 = [], exSkillDataArr2 = [] } = this.fight?.getBattleData() ?? {};
    whenAll(
      [...exSkillDataArr1, ...exSkillDataArr2].filter((unit) => !!unit),
      (unit, ready) => this.add(unit, ready),
      done,
    );
  }

  // ---- A fight that was left goes on

  /** Those who have entered since it began stand on the field already. */
  reonnectAddSummonHero(done: Done): void {
    const { fight } = this;
    if (!fight) {
      done();
      return;
    }
    const {
      heroDataArr1 = [],
      heroDataArr2 = [],
      reserveHeroDataArr1 = [],
      reserveHeroDataArr2 = [],
    } = fight.getBattleData();
    const first = new Set([...heroDataArr1, ...heroDataArr2].map((unit) => unit?.id));
    const reserve = new Set([...reserveHeroDataArr1, ...reserveHeroDataArr2].map((unit) => unit?.id));
    const later = [...fight.getMechaMap().values()]
      .map(({ heroData }) => heroData)
      .filter(({ id, c_summonerId }) => !first.has(id) && (c_summonerId || reserve.has(id)));
    whenAll(later, (unit, ready) => this.addSummonHero(unit, ready), done);
  }

  addReconnectHeroBuff(): void {
    for (const [id, { view }] of this.mechaMap) {
      if (!view.isValid) continue;
      for (const { buffId, uniqueId } of this.fight?.getBuffIdListById(id) ?? []) {
        view.addBuff(buffId, uniqueId);
        view.playBuffEffect(buffId, uniqueId);
      }
    }
  }

  // ---- Units that enter while it runs

  playReserveHero({ reserveHero }: BattleStepRecord, done: Done): void {
    const unit = this.fight?.getHeroData(reserveHero!.id);
    if (!unit) {
      done();
      return;
    }
    const arrived = this.arrivals.begin();
    const view = this.add(unit, () =>
      view.playStart(() => {
        view.setHeadBarActive(true);
        arrived();
        done();
      }, unit.teamId),
    );
    view.setHeadBarActive(false);
  }

  playSkillSummon({ summonSkill }: BattleStepRecord, done: Done): void {
    const { fight } = this;
    const { heroInfoArr = [] } = summonSkill!;
    const summoned = heroInfoArr.flatMap(({ id }) => fight?.getHeroData(id) ?? []);
    whenAll(summoned, (unit, ready) => this.addSummonHero(unit, ready), done);
  }

  /** A unit that comes back takes over its view. One that a later step shows stays hidden until then. */
  addSummonHero(unit: BattleUnitData, done: Done): void {
    const entry = this.mechaMap.get(unit.id);
    if (!entry) {
      const arrived = this.arrivals.begin();
      const view = this.add(unit, () => {
        // Not asked before: the step may have passed while the figure was loaded.
        if (this.fight?.isShownLater(unit.id)) {
          view.setHeadBarActive(false);
          view.setOpacity(0);
        }
        arrived();
        done();
      });
      return;
    }
    entry.heroData = unit;
    this.place(entry);
    this.init(entry);
    if (unit.pos) {
      entry.view.setHeadBarActive(true);
      entry.view.setOpacity(255);
      entry.view.updateHp();
      entry.view.playAnimationIdle();
    }
    done();
  }

  // ---- A view

  /** It stays out of sight until it can be seen whole. */
  private add(heroData: BattleUnitData, ready: Done): UnitView {
    const { _mechaRoot } = this.play.$ui;
    const mecha = this.play.make(this.play.heroPrefab, _mechaRoot);
    const entry: UnitViewEntry = { mecha, view: mecha.getComponent('hero3dPfb') as UnitView, heroData };
    mecha.setScale(FormationCfg.SCALE_TO_3D, FormationCfg.SCALE_TO_3D, FormationCfg.SCALE_TO_3D);
    mecha.setPosition(FAR_AWAY, 0, 0);
    this.mechaMap.set(heroData.id, entry);
    this.init(entry);
    entry.view.setSpineLoadSuccCb(() => {
      if (!this.play.isValid || !mecha.isValid) return;
      this.place(entry);
      entry.view.setSpineLoadSuccCb(() => {});
      ready();
    });
    return entry.view;
  }

  private place({ mecha, heroData }: UnitViewEntry): void {
    mecha.position = this.getPositionById(heroData.id)!;
  }

  private init({ view, heroData }: UnitViewEntry): void {
    const { camera3d, uiCanvas } = this.play;
    const { id } = heroData;
    const fight = this.fight!;
    view.init(
      camera3d!,
      uiCanvas!,
      heroData,
      fight.getHeroSurplusHpShield(id),
      fight.getHeroSurplusHpArmor(id),
      fight.getHeroSurplusLifeShield(id),
      fight.getHeroSurplusAtkShield(id),
    );
  }

  private get fight(): PlayBattleData | null {
    return this.play.fight;
  }
}
