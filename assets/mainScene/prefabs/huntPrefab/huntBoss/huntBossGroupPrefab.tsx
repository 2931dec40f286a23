/*
 * Lays out the dialog of hunt teams: a list of team rows, a text for when there are none and a
 * button to create one. Each row holds two Member places, a countdown and three buttons on nearly
 * the same spot, of which the layout hides none.
 */
import { color, Dialog, Frame, font, Head, Image, List, Text, TextButton } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { huntBossGroupItemPrefab, huntBossHeadPrefab } from '@/modes/challenge/hunt/huntBossGroupItemPrefab';
import { huntBossGroupPrefab } from '@/modes/challenge/hunt/huntBossGroupPrefab';

const ROW = { width: 780, height: 116 } as const;
const left = -ROW.width / 2;
const HEAD = 76;
/**
 * Centre 300 gives a span from 230 to 370, 20 short of the row's right edge at 390.
 */
const button = { width: 140, height: 48, x: -left - 90 } as const;

/**
 * The empty slot comes before Head so that a head covers it. Head is scaled by 76 / 100 to match
 * the slot's 76, so both follow HEAD.
 */
const Member = (props: NodeProps): Piece => (
  <node {...props} width={220} height={90} is={huntBossHeadPrefab}>
    <Frame name="_imgEmptgy" look="slot" tint={color.line} width={HEAD} height={HEAD} x={-66}>
      <Image path="kit/iconPerson" tint={color.line} width={36} height={36} />
    </Frame>
    <Head x={-66} scaleX={HEAD / 100} scaleY={HEAD / 100} />
    <Frame name="_imgCaptain" look="plate" border={8} tint={color.gold} width={48} height={20} x={-80} y={36}>
      <Text lan="hunt_captain" size={font.tiny} tint={color.dark} bold width={44} />
    </Frame>
    <Text name="_labName" size={font.small} bold align="left" x={-18} y={10} width={126} />
    <Text
      name="_txtSelf"
      lan="hunt_self"
      size={font.tiny}
      tint={color.accent}
      align="left"
      x={-18}
      y={-16}
      width={80}
    />
  </node>
);

/**
 * The members span -370 to -150 and -140 to 80. Dissolve and exit sit 12 lower than join to leave
 * room for the countdown above them.
 */
const Team = (
  <Frame name="huntBossGroupItemPrefab" look="row" {...ROW} is={huntBossGroupItemPrefab}>
    <Member name="_head1" x={left + 130} />
    <Member name="_head2" x={left + 360} />
    <Text name="_countTime" lan="" size={font.small} tint={color.gold} x={button.x - 20} y={34} width={230} />
    <TextButton name="_btnJoin" lan="hunt_joinTeam" kind="main" {...button} />
    <TextButton name="_btnDissolve" lan="hunt_dissolveTeam" {...button} y={-12} />
    <TextButton name="_btnExit" lan="hunt_exitTeam" {...button} y={-12} />
  </Frame>
);

export default (
  <Dialog title="hunt_teams" width={860} height={620} is={huntBossGroupPrefab}>
    <List name="_teams" width={ROW.width} height={420} y={10} space={ROW.height + 8} cell={Team} />
    <Text name="_none" lan="hunt_noTeams" tint={color.soft} width={600} />
    <TextButton name="_btnCreate" lan="hunt_createTeam" kind="main" width={240} y={-250} />
  </Dialog>
);
