/*
 * Fades out the units that a skill leaves aside and brings them back after it. Which units those
 * are is worked out from the body on both calls and not remembered, so fadeInOtherHero needs the
 * same body that fadeOutOtherHero had. A skill whose targets are all on the actor's side hides the
 * other team at once; with any other skill, the units not involved fade.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { BattleStepRecord, SkillBody } from '../BattleStepRecord';
import type { battle3dPlay } from '../play/battle3dPlay';
import type { Done, UnitViewEntry } from '../play/roles';

/**
 * Adds the payloads of the two events to the event manager's types; it has no effect at run time.
 */
declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.battle_fadeOutOtherHero]: [ids: readonly number[]];
    [EventKeyEnum.battle_fadeInOtherHero]: [ids: readonly number[]];
  }
}

const FADE = 0.2;
/** In real time, a hair longer than the fade. */
const FADED = 0.21;

/** Has everybody who takes no part in a great skill step back from it. */
export class Spotlight {
  constructor(private readonly play: battle3dPlay) {}

  fadeOutOtherHero(step: BattleStepRecord, body: SkillBody, keepShips = false): void {
    const isOwn = this.isSkillHideOtherTeamHero(body);
    const others = isOwn ? this.otherTeam(body) : this.bystanders(body);
    for (const { view } of others) view.fadeOutHero(isOwn ? 0 : FADE, isOwn || Boolean(step.exSkill));
    // Nor do their numbers show.
    const ids = others.map(({ heroData }) => heroData.id);
    EventManager.Event.emit(EventKeyEnum.battle_fadeOutOtherHero, ids);
    if (!keepShips) this.showShips(false);
    this.play.$ui._areaBuffRoot.active = false;
  }

  /**
   * Calls done either way: after 0.21 seconds when somebody fades in, or at once when ids is
   * empty, as it stays for a skill on the own side.
   */
  fadeInOtherHero(body: SkillBody, done: Done): void {
    const ids: number[] = [];
    if (this.isSkillHideOtherTeamHero(body)) for (const { view } of this.otherTeam(body)) view.fadeInHero(0);
    else {
      for (const { view, heroData } of this.bystanders(body)) {
        // The fallen stay faded out, and are left out of the event as well.
        if (this.play.fight?.isDieMecha(heroData.id)) continue;
        view.fadeInHero(FADE);
        ids.push(heroData.id);
      }
    }
    // Runs even if keepShips was set on the way out; setting a shown ship active again changes
    // nothing.
    this.showShips(true);
    this.play.$ui._areaBuffRoot.active = true;
    EventManager.Event.emit(EventKeyEnum.battle_fadeInOtherHero, ids);
    if (ids.length > 0) this.play.scheduleOnce(done, FADED);
    else done();
  }

  setAllHerosVisableShadow(visible: boolean): void {
    for (const { view } of this.play.units.fighters()) view.setVisableShadow(visible);
  }

  /** Of those who stand beside this unit. */
  setOpacityFollowSummon(id: number, opacity: number): void {
    const { fight } = this.play;
    for (const { view, heroData } of this.play.units.fighters()) {
      if (!heroData.c_followSummoner || heroData.c_summonerId !== id) continue;
      // Who has fallen, or is still to appear, stays out of sight.
      if (opacity === 0 || !(fight?.isDieMecha(heroData.id) || fight?.isShownLater(heroData.id)))
        view.setOpacity(opacity);
    }
  }

  /** Skills that are about the own side only. */
  private isSkillHideOtherTeamHero({ teamId, defHeroInfoArr = [], defIdArr = [] }: SkillBody): boolean {
    const { fight } = this.play;
    const ids = [...defHeroInfoArr.map(({ id }) => id), ...defIdArr];
    // `every` is true for an empty list, so without the length check a skill with no targets would
    // hide the other team.
    return ids.length > 0 && ids.every((id) => fight?.getHeroTeamIdById(id) === teamId);
  }

  private otherTeam({ teamId }: SkillBody): UnitViewEntry[] {
    return this.play.units.fighters().filter(({ heroData }) => heroData.teamId !== teamId);
  }

  private bystanders({ id, defHeroInfoArr = [], defIdArr = [] }: SkillBody): UnitViewEntry[] {
    const involved = new Set([id, ...defIdArr]);
    // Those who take a share of the damage count as involved too, or they would be faded out while
    // their numbers show.
    for (const { id: target, shareDefHeroInfoArr = [], otherDefHeroInfoArr = [] } of defHeroInfoArr) {
      for (const one of [{ id: target }, ...shareDefHeroInfoArr, ...otherDefHeroInfoArr]) involved.add(one.id);
    }
    return this.play.units.fighters().filter(({ heroData }) => !involved.has(heroData.id));
  }

  private showShips(shown: boolean): void {
    for (const ship of [this.play.ship1, this.play.ship2]) if (ship) ship.active = shown;
  }
}
