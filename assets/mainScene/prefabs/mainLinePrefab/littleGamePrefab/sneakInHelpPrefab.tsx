/*
 * Builds the help of the sneak in game, two pages of three sample cells each, shown in
 * `HelpPages`.
 */
import { color, Frame, Image, Row } from '@kit';
import type { Piece } from '@/engine';
import { sneakInHelpPrefab } from '@/mainline/events/sneakInHelpPrefab';
import { HelpPages } from './dpLineHelpPrefab';

/**
 * `light` is the alpha of the gold: 0 leaves a cell dark, while 36 and 210 equal `_gray` and
 * `_light` in sneakInItemPrefab.tsx and should change along with them.
 */
const cell = (light: number, icon?: Piece): Piece => (
  <Frame look="row" width={92} height={92}>
    <Image path="kit/white" tint={{ ...color.gold, a: light }} width={82} height={82} />
    {icon}
  </Frame>
);
const person = <Image path="kit/iconPerson" width={48} height={48} />;
const way = <Frame look="select" tint={color.accent} width={92} height={92} />;

export default (
  <HelpPages
    is={sneakInHelpPrefab}
    pages={[
      <Row gap={12}>{[cell(0, person), cell(0, way), cell(210)]}</Row>,
      <Row gap={12}>{[cell(36), cell(0, person), cell(210)]}</Row>,
    ]}
  />
);
