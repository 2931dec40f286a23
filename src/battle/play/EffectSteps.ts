import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { BattleStepRecord, BuffBody, SkillBody, StepBodies } from '../BattleStepRecord';
import { isAreaBuffByBuffId } from '../battleTables';
import { endsAction } from '../stepList';
import type { battle3dPlay } from './battle3dPlay';
import type { Done } from './flow';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.motherShip_changeEnergy]: [change: { teamId: number; energyChange: number }];
  }
}

/** How many steps are shown at the hit that causes them; the rest follows the action. */
const AT_ONCE = 200;
const MOVE_SECONDS = 0.2;

type Carried = Pick<BuffBody, 'buffId' | 'uniqueId' | 'id' | 'teamId'>;

/** Shows the steps in which nobody acts: what actions cause, and what rounds bring. */
export class EffectSteps {
  constructor(private readonly play: battle3dPlay) {}

  /** What each kind shows; the others change nothing that can be seen. */
  private readonly shows: { [K in keyof StepBodies]?: (body: StepBodies[K]) => void } = {
    buffAdd: (buff) => this.addBuff(buff),
    buffRemove: (buff) => this.removeBuff(buff),
    buffFlush: () => this.buffsChanged(),
    subHeroBuffTurn: () => this.buffsChanged(),
    modifyHp: ({ id, hp, bHpCache, surplusHp }) => {
      if (hp) this.play.units.view(id)?.playDamage({ hp, bHpCache, isBuffDamage: 1, surplusHp });
    },
    changeEnergy: (change) => EventManager.Event.emit(EventKeyEnum.motherShip_changeEnergy, change),
    summonSkill: (summonSkill) => this.play.units.playSkillSummon({ summonSkill }, () => {}),
    reserveHero: (reserveHero) => this.play.units.playReserveHero({ reserveHero }, () => {}),
    modifyPos: ({ id }) => this.move(id),
    summonShow: ({ id }) => this.appear(id),
  };

  playBuffAndOther(step: BattleStepRecord, done?: Done): void {
    for (const kind in step) this.shows[kind as 'modifyHp']?.(step[kind as 'modifyHp']!);
    done?.();
  }

  /** The buffs that an action leaves are shown first. */
  hitEndAddBuff(): void {
    this.playWhile((step) => !!step.buffAdd);
  }

  /** At its last hit an action shows all that it causes. */
  hitEndPlayBuff(): void {
    this.hitEndAddBuff();
    this.playWhile((step) => !endsAction(step));
  }

  /** With each segment come the buffs of those whom no further one hits. */
  comboPlayBuff({ c_defSegmentArr: segments = [] }: SkillBody, index: number): void {
    const later = new Set(segments.slice(index + 1).flatMap((targets) => targets.map(({ id }) => id)));
    this.playWhile(({ buffAdd }) => !!buffAdd && !later.has(buffAdd.id));
  }

  /** Has units move and appear in the middle of the action that makes them; the steps that say so still come. */
  advance(): void {
    const { fight } = this.play;
    for (const { modifyPos } of fight?.getModifyPosListBeforeSkillEnd() ?? []) this.move(modifyPos!.id, true);
    for (const { summonShow } of fight?.getShowHeroListBeforeSkillEnd() ?? []) this.appear(summonShow!.id);
  }

  /** Shows the area buffs of a fight that goes on. */
  addReconnectAreaBuff(): void {
    const { fight, areaBuffs } = this.play;
    for (const teamId of [1, 2] as const) {
      for (const { buffId, uniqueId } of fight?.[`areaBuffIdList${teamId}`] ?? []) {
        areaBuffs.playAreaBuffEffect(teamId, buffId, uniqueId);
      }
    }
  }

  private playWhile(belongs: (step: BattleStepRecord) => boolean): void {
    const { fight } = this.play;
    for (let i = 0; fight && i < AT_ONCE; i++) {
      const next = fight.getCurRecord();
      if (!next || !belongs(next)) return;
      const step = fight.getNextStepRecord();
      if (!step || fight.isEnd()) return;
      this.playBuffAndOther(step);
    }
  }

  private addBuff({ buffId, uniqueId, id, teamId }: Carried): void {
    if (isAreaBuffByBuffId(buffId)) this.play.areaBuffs.playAreaBuffEffect(teamId, buffId, uniqueId);
    else {
      const view = this.play.units.view(id);
      view?.addBuff(buffId, uniqueId);
      view?.playBuffEffect(buffId, uniqueId);
    }
    this.buffsChanged();
  }

  private removeBuff({ buffId, uniqueId, id, teamId }: Carried): void {
    if (isAreaBuffByBuffId(buffId)) this.play.areaBuffs.delAreaBuffEffect(teamId, buffId, uniqueId);
    else this.play.units.view(id)?.delBuff(buffId, uniqueId);
    this.buffsChanged();
  }

  private buffsChanged(): void {
    EventManager.Event.emit(EventKeyEnum.battle_buff_change);
  }

  /** The unit goes to its new place, and with it those that stand beside it. Who acts goes there in the end. */
  private move(id: number, isNow = false): void {
    const { units, curSkillData } = this.play;
    for (const { heroData, view, mecha } of units.mechaMap.values()) {
      if (!isNow && heroData.id === curSkillData?.id) continue;
      if (heroData.id !== id && !(heroData.c_followSummoner && heroData.c_summonerId === id)) continue;
      const to = units.getPositionById(heroData.id);
      if (to && (mecha.x !== to.x || mecha.z !== to.z)) view.playMove(MOVE_SECONDS, to);
    }
  }

  /** A summoned unit that was there unseen. */
  private appear(id: number): void {
    const view = this.play.units.view(id);
    if (!view) return;
    view.setOpacity(255);
    view.setHeadBarActive(true);
    view.updateHp();
  }
}
