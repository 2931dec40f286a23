/*
 * Lays out the chip change dialog: three slot tabs in one toggle group above a centred row of
 * chips.
 */
import { Dialog, List, Row, Tab } from '@kit';
import { ToggleGroup } from '@/engine';
import { simulatePreviewChipPrefab } from '@/modes/challenge/simulate/simulatePreviewChipPrefab';
import { ChipSkillCell } from './chipSkillCell';

/**
 * The Row places the tabs with a gap of 10, so they carry no x. Chips 112 wide at a spacing of 125
 * leave 13 between them.
 */
export default (
  <Dialog title="simulate_change" width={620} height={380} is={simulatePreviewChipPrefab}>
    <Row name="_tabs" gap={10} y={84}>
      <ToggleGroup />
      <Tab name="_slot1" lan="simulate_slot1" />
      <Tab name="_slot2" lan="simulate_slot2" />
      <Tab name="_slot3" lan="simulate_slot3" />
    </Row>
    <List
      name="_scrollview"
      horizontal
      width={560}
      height={130}
      y={-50}
      space={125}
      settings={{ center: true }}
      cell={<ChipSkillCell />}
    />
  </Dialog>
);
