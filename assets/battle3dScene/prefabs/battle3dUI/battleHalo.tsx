/*
 * Explains the halo in a dialog: the present one with its bonus at the top, and below it three
 * parts that battleHaloPart fills.
 */
import { color, Dialog, Frame, font, Halo, Text } from '@kit';
import { battleHalo } from '@/battle/ui/hud/battleHalo';
import { battleHaloPart } from '@/battle/ui/hud/battleHaloPart';
import { Layout, nodesOf, type Piece, part } from '@/engine';

const WIDTH = 640;
/**
 * Not shown itself, but handed to each part as the template for its lines of text.
 */
const line = <Text name="_lab_1" lan="" size={font.small} align="left" width={WIDTH - 240} />;

/**
 * The lines begin at -100 and are 400 wide, so they end at 300, inside the part's edge at 320.
 */
const Part = ({ name, y }: { name: string; y: number }): Piece => (
  <node name={name} width={WIDTH} height={112} y={y} is={part(battleHaloPart, { lab_1: nodesOf(line)[0] })}>
    <Frame name="_bgHalo1" look="row" width={188} height={96} x={-214}>
      <Halo name="embattleHalo" />
    </Frame>
    <node name="_layout" width={WIDTH - 240} height={112} x={-100} anchorX={0}>
      <Layout type="vertical" spacingY={0} resize={false} />
    </node>
  </node>
);

export default (
  <Dialog title="battle_halo" width={720} height={580} is={battleHalo}>
    <Halo x={-180} y={190} />
    <Text name="_txtAdd" lan="" size={font.body} bold tint={color.gold} align="left" x={-70} y={190} />
    <Part name="_battleHaloPart1" y={98} />
    <Part name="_battleHaloPart2" y={-30} />
    <Part name="_battleHaloPart3" y={-158} />
  </Dialog>
);
