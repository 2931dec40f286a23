/*
 * Lays out the revenge dialog: the opponent on top, then a line with combat and floor, three rows
 * of units, and the button that starts the revenge.
 */
import { color, Dialog, Frame, font, TeamUnits, Text, TextButton } from '@kit';
import { pveMineRevenge } from '@/modes/pve/mine/pveMineRevenge';
import { Holder } from './parts';

const WIDE = 640;

/**
 * Places count from 1 because the number goes into both the node names and the language keys. The
 * rows lie at 154 - 96 * place, so at 58, -38 and -134, and being 90 high they leave gaps of 6.
 */
export default (
  <Dialog title="mine_revenge" width={720} height={640} is={pveMineRevenge}>
    <Holder name="_userInfo" width={WIDE} y={204} />
    <Text lan="embattle_combat" size={font.small} tint={color.soft} align="left" x={-310} y={128} width={100} />
    <Text name="_labCombat" bold tint={color.gold} align="left" x={-200} y={128} width={140} />
    <Frame look="row" tint={color.white} width={250} height={36} x={194} y={128}>
      <Text lan="mine_atFloor" size={font.small} align="left" x={-114} width={120} />
      <Frame look="row" width={110} height={28} x={62}>
        <Text name="_labFloor" lan="" size={font.small} bold width={100} />
      </Frame>
    </Frame>
    {[1, 2, 3].map((place) => (
      <Frame name={`_queue${place}`} look="row" width={WIDE} height={90} y={154 - 96 * place}>
        <Text lan={`embattle_queue${place}`} size={font.small} tint={color.soft} x={-264} width={90} />
        <TeamUnits name={`_units${place}`} width={510} x={52} />
      </Frame>
    ))}
    <TextButton name="_btnRevenge" lan="mine_revenge" kind="main" width={220} y={-264} />
  </Dialog>
);
