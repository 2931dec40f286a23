import { EventKeyEnum } from '@/core/EventKeyEnum';
import { holdsBack } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { PlayerEvent } from '@/net/PlayerEvent';
import { Diza } from '@/ui/screens/Diza';
import { PAIR, type SkillSlots, SLOTS_CHANGED } from './SkillSlots';

/** What a slot shows of its skill. */
interface SlotLook {
  /** A text key. */
  name: string;
  picture: string;
  level?: number;
}

/** The base of panels that fill the two slots of the current queue from a list of skills. */
export abstract class SkillSlotsPanel<E> extends Diza {
  protected abstract readonly slots: SkillSlots<E>;
  /** The pictures' nodes without their numbers. */
  protected abstract readonly pictures: string;

  protected abstract skills(): readonly object[];
  protected abstract lookOf(skill: E): SlotLook | null;

  start(): void {
    Invoke.Event.on(this.slots.kind.changed, this.onEventSwitchMain, this);
    Invoke.Event.on(EventKeyEnum.battleCfgChangeQueueId, this.onEventUpdateUI, this);
    // Skills are learnt on a page above.
    Invoke.Event.on(PlayerEvent.changed, this.onEventUpdateUI, this);
    this.updateUI();
  }

  onEventSwitchMain(what: string): void {
    if (what === SLOTS_CHANGED) this.updateUI();
  }

  onEventUpdateUI(): void {
    this.updateUI();
  }

  updateUI(): void {
    const { list } = this.slots;
    for (const i of PAIR) this.showSlot(i, list[i] ? this.lookOf(list[i]) : null);
    this.refreshScrollView();
  }

  private showSlot(i: number, look: SlotLook | null): void {
    const name = this.$ui[`_exSkillName${i}`];
    const picture = this.$ui[`${this.pictures}${i}`];
    const level = this.$ui[`_mcSkillLv${i}`];
    this.$ui[`_jiaIcon${i}`].active = look === null;
    name.active = picture.active = this.$ui[`_btn_resetLv${i}`].active = look !== null;
    if (level) level.active = look?.level !== undefined;
    if (!look) return;
    name.$i18nLabel.init(look.name);
    Invoke.Loader.loadSpriteFrame(look.picture, picture.$Sprite);
    if (look.level !== undefined) level?.$i18nLabel.init('6_militaryCollege_10027', [look.level]);
  }

  refreshScrollView(): void {
    const { $ScrollViewE } = this.$ui._scrollviewR;
    $ScrollViewE.setScrollviewDatas(this.skills());
    $ScrollViewE.refresh();
  }

  @holdsBack()
  _onBtn_changeTouchEnd(): void {
    this.slots.swap();
  }

  _onBtn_resetLv0TouchEnd(): void {
    this.slots.clear(0);
  }

  _onBtn_resetLv1TouchEnd(): void {
    this.slots.clear(1);
  }
}
