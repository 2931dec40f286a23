/*
 * Lays out the dialog of collected traits and treasures. Two tabs sit above two lists that share
 * one place, so only one list should show at a time; they differ in the step between lines, 330
 * against 294.
 */
import { color, Dialog, List, Row, Tab, Text, TraitCard, TreasureCard } from '@kit';
import { ToggleGroup } from '@/engine';
import { huntTreasureHousePrefab } from '@/modes/challenge/hunt/huntTreasureHousePrefab';

const list = { width: 990, height: 440, y: -50, columns: 4 };

export default (
  <Dialog title="hunt_btnTreasure" width={1080} height={650} is={huntTreasureHousePrefab}>
    <Row name="_tabs" gap={12} y={212}>
      <ToggleGroup />
      <Tab name="_traits" lan="hunt_traits" width={190} />
      <Tab name="_treasures" lan="hunt_btnTreasure" width={190} />
    </Row>
    <List name="_listTraits" {...list} space={330} cell={<TraitCard />} />
    <List name="_listTreasures" {...list} space={294} cell={<TreasureCard />} />
    <Text name="_none" lan="hunt_noFinds" tint={color.soft} width={600} />
  </Dialog>
);
