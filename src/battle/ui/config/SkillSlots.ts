import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { McSkillSlot } from '@/player/EmbattleQueueData';
import { TooltipText } from '@/ui/overlays/TooltipText';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.embattle_updateCombat]: [isTold: boolean];
    [EventKeyEnum.MCSKILLREFRESH]: [what: 'updateCarrierExSkill'];
  }
}

type Slots<E> = (E | null)[];

interface SlotKind<E> {
  read(queueId: number): Slots<E>;
  /** Also takes from the other queues what this one gets. */
  write(queueId: number, slots: Slots<E>): void;
  isSame(a: E, b: E): boolean;
  /** Tells the panel. */
  changed: EventKeyEnum.EXSKILLREFRESH | EventKeyEnum.MCSKILLREFRESH;
  /** The toast when there is no room. */
  full: string;
}

/** Tells a panel that its slots have changed. */
export const SLOTS_CHANGED = 'updateCarrierExSkill';
export const PAIR = [0, 1] as const;

/** The two places of the current queue for skills of a kind. */
export class SkillSlots<E> {
  constructor(readonly kind: SlotKind<E>) {}

  get list(): Slots<E> {
    const slots = this.kind.read(CurEmbattleMgr.getCurEmbattleQueueId());
    return PAIR.map((i) => slots[i] ?? null);
  }

  private write(slots: Slots<E>): void {
    this.kind.write(CurEmbattleMgr.getCurEmbattleQueueId(), slots);
  }

  /** Puts a skill into the first free slot. */
  put(skill: E): void {
    const { list } = this;
    const free = list.indexOf(null);
    if (free < 0) {
      TooltipText.i18nShow(this.kind.full);
      return;
    }
    this.write(list.with(free, skill));
    this.tell();
  }

  remove(skill: E): void {
    this.write(this.list.map((held) => (held && this.kind.isSame(held, skill) ? null : held)));
    this.tell();
  }

  clear(index: number): void {
    this.replace(index, null);
  }

  replace(index: number, skill: E | null): void {
    this.write(this.list.with(index, skill));
    this.tell();
  }

  swap(): void {
    this.write(this.list.toReversed());
    Invoke.Event.emit(this.kind.changed, SLOTS_CHANGED);
  }

  private tell(): void {
    Invoke.Event.emit(EventKeyEnum.embattle_updateCombat, true);
    Invoke.Event.emit(this.kind.changed, SLOTS_CHANGED);
  }
}

export const exSkillSlots = new SkillSlots<number>({
  read: (queueId) => CurEmbattleMgr.getCurBattleData_exSkillIdList(queueId),
  write: (queueId, slots) => CurEmbattleMgr.setCurBattleData_exSkillIdList(queueId, slots),
  isSame: (a, b) => a === b,
  changed: EventKeyEnum.EXSKILLREFRESH,
  full: '5_embattle_18',
});

export const academySlots = new SkillSlots<McSkillSlot>({
  read: (queueId) => CurEmbattleMgr.getCurBattleData_mcSkillIdList(queueId),
  write: (queueId, slots) => CurEmbattleMgr.setCurBattleData_mcSkillIdList(queueId, slots),
  isSame: (a, b) => a.type === b.type && a.positionLevel === b.positionLevel,
  changed: EventKeyEnum.MCSKILLREFRESH,
  full: '6_militaryCollege_10045',
});
