import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { ResultView } from '@/ui/screens/ResultView';
import type { ChipRow } from '@/units/gear/chipData';
import type { SkillChoice } from './SkillChoice';
import '@/ui/widgets/starsMaxPrefab';
import { chipRowOf } from '../chipIconPrefab';
import { chipAttrGrowth, growthSince } from './chipAttrGrowth';
import { type ChosenSlot, choiceScreen } from './skillSlots';

interface Opened {
  notice: string;
  /** What the player can choose now. */
  slot?: ChosenSlot;
}

/** What a star has opened, most important first. */
export function openedBy(before: ChipRow, now: ChipRow): Opened | null {
  const opens = (pool: 'skill' | 'skill2' | 'cp_skill'): boolean => !before[pool]?.length && Boolean(now[pool]?.length);
  if (opens('skill')) return { notice: '5_chip_16', slot: 'primarySkill1' };
  if (opens('skill2')) return { notice: '5_chip_16', slot: 'primarySkill2' };
  if (opens('cp_skill')) return { notice: '5_chip_23', slot: 'cpSkill' };
  return now.skill_start && now.skill_start !== before.skill_start ? { notice: '5_chip_17' } : null;
}

/** Celebrates a chip's new star; then the player chooses the skill that it has opened. */
@component('chipUpStarSucc')
export class chipUpStarSucc extends ResultView<{ idAlias: string; oldId: number }> {
  private slot?: ChosenSlot;

  protected show({ idAlias, oldId }: { idAlias: string; oldId: number }): void {
    const chip = Invoke.chipData.getDataByIdAlias(idAlias, true);
    const [before, now] = [chipRowOf(oldId), chip && chipRowOf(chip.id)];
    if (!before || !now) return;
    const { _chipIconPrefab, _starsMaxPrefab, _labNotice, _attrs } = this.$ui;
    _chipIconPrefab.$chipIconPrefab.setItemId(now.id);
    _starsMaxPrefab.$starsMaxPrefab.setData({ star: now.star, max: now.star_max || now.star });
    const opened = openedBy(before, now);
    _labNotice.active = opened !== null;
    if (opened) _labNotice.$i18nLabel.init(opened.notice);
    this.slot = opened?.slot;
    const growth = growthSince(oldId, now.id);
    for (const [i, line] of _attrs.children.entries()) {
      line.active = growth[i] !== undefined;
      line.getComponent(chipAttrGrowth)!.setData(growth[i]);
    }
  }

  _onMaskTouchEnd(): void {
    super._onMaskTouchEnd();
    const { idAlias } = this.data!;
    const chip = Invoke.chipData.getDataByIdAlias(idAlias, true);
    if (!chip || !this.slot) return;
    const isReady = this.slot !== 'cpSkill' || Boolean(chip.primarySkill && chip.primarySkill2);
    if (isReady) openScreen<SkillChoice>(choiceScreen(this.slot), 'Canvas', { idAlias, selectPrimaryType: this.slot });
  }
}
