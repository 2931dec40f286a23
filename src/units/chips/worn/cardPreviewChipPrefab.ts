import { orderBy } from 'es-toolkit';
import '@/core/ConfigManager';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import type { ChipSkillRow } from '@/units/gear/chipData';
import './cardPreviewChipListItem';

const [PLAIN, CHOSEN] = [hex('#636363'), hex('#8FFF4B')];

/** The rare ones first, then the newest. */
const sorted = (rows: readonly JsonTableRow<ChipSkillRow>[]): readonly ChipSkillRow[] =>
  orderBy(
    rows.map((row) => row.getInfo()),
    [({ rare }) => Number(rare === 1), 'skill'],
    ['desc', 'desc'],
  );

/** All skills that chips can have, at one of their levels. */
@component('cardPreviewChipPrefab')
export class cardPreviewChipPrefab extends Popup {
  start(): void {
    const { _tabs } = this.$ui;
    useTabs(_tabs, '1', (level) => this.showLevel(Number(level)));
  }

  private showLevel(lv: number): void {
    const { _tabs, _items } = this.$ui;
    for (const tab of _tabs.children) {
      tab.getChildByName('label')!.$Label.color = tab.name === `${lv}` ? CHOSEN : PLAIN;
    }
    _items.$ScrollViewE.setScrollviewDatas(Invoke.Config.get('tactics_chip_skill')?.derive(sorted) ?? [], { lv });
  }
}
