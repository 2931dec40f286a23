/*
 * Lays out the main screen of the fantasy mode: the boss with its stars and remaining health on
 * the left, time, buffs, rewards and the fight buttons on the right. `Boss` and `Facts` are plain
 * constants placed into one `Screen`, whose `pveFantasy` component serves them all. The boss
 * pieces come from `boss.tsx`, which other fantasy panels share, so a change there shows up in
 * those too.
 */
import { color, Frame, font, HomeButton, IconButton, Image, ItemList, Screen, Text, TextButton } from '@kit';
import { Skeleton } from '@/engine';
import { pveFantasy } from '@/modes/pve/fantasy/pveFantasy';
import { Reminder } from '@/player/Reminder';
import { Buffs, HpLeft, StarRows } from './boss';

/**
 * The star row and the three buttons under the panel keep to this width; it spans x 110 to 590
 * around its centre at 350.
 */
const PANEL = { width: 480, height: 400 } as const;

const bar = (
  <>
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 84, top: 12 }} />
    <HomeButton />
  </>
);

/**
 * The glow and `_sp` share y -110, so move them together or the figure leaves its light. `_beaten`
 * comes after the figure to draw over it, and starts inactive.
 */
const Boss = (
  <node name="_boss" width={620} height={560} x={-270} y={-10}>
    <Image path="kit/glow" tint={{ ...color.accent, a: 90 }} width={540} height={150} y={-110} />
    <node name="_sp" width={10} height={10} y={-110} scaleX={1.3} scaleY={1.3}>
      <Skeleton />
    </node>
    <Text name="_bossNmae" lan="" size={font.title} bold outline={color.deep} y={262} width={420} />
    <StarRows y={214} />
    <Frame
      name="_beaten"
      look="plate"
      border={8}
      tint={{ ...color.deep, a: 210 }}
      width={260}
      height={56}
      active={false}
    >
      <Text lan="fantasy_beaten" size={font.head} bold tint={color.good} width={240} />
    </Frame>
    <HpLeft y={-196} />
  </node>
);

/**
 * Texts and buffs use the panel width less 40, which leaves a margin of 20 on each side.
 */
const Facts = (
  <Frame name="_facts" {...PANEL} x={350} y={70}>
    <Text name="_labTime" lan="" bold tint={color.gold} y={168} width={PANEL.width - 40} />
    <Text lan="fantasy_buffs" size={font.small} tint={color.soft} y={134} width={PANEL.width - 40} />
    <Buffs width={PANEL.width - 40} y={74} />
    <Text lan="fantasy_reward" size={font.small} tint={color.soft} y={12} width={PANEL.width - 40} />
    <ItemList name="_rewards" columns={4} lines={1} size={84} y={-46} />
    <TextButton name="_btnAsk" lan="" label="_labAsk" width={200} x={-112} y={-148} />
    <TextButton name="_btnFight" lan="fantasy_fight" kind="main" width={200} x={112} y={-148} />
  </Frame>
);

/**
 * The lower buttons are 164 apart and 152 wide, so they run from 186 - 76 = 110 to 514 + 76 = 590,
 * flush with the panel above.
 */
export default (
  <Screen title="12_pveFantasy10" background="public/img/bg/space" bar={bar} is={pveFantasy}>
    {Boss}
    {Facts}
    <Frame look="row" width={480} height={52} x={350} y={-170}>
      <Text lan="fantasy_stars" size={font.small} tint={color.soft} align="left" x={-220} width={300} />
      <Image path="kit/iconStar" tint={color.gold} width={26} height={26} x={140} />
      <Text name="_labStars" bold tint={color.gold} align="left" x={162} width={70} />
    </Frame>
    <TextButton name="_btnMap" lan="fantasy_map" size={font.small} width={152} x={186} y={-240} is={Reminder} />
    <TextButton name="_btnTask" lan="fantasy_tasks" size={font.small} width={152} x={350} y={-240} is={Reminder} />
    <TextButton name="_btnHelpList" lan="fantasy_help" size={font.small} width={152} x={514} y={-240} is={Reminder} />
  </Screen>
);
