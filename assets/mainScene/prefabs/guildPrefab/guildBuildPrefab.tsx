/*
 * Composes the main guild screen: three tabs in the top bar, a build page laid out here, and an
 * empty holder for the other pages. The build page has a left column with level and donation and a
 * right column with activity and tasks. guildBuildPrefab on the root works the tabs and pages,
 * while guildBuild sits on the build page and has its labels, bars and lists beneath it.
 */
import { Bar, color, Frame, font, GuildBanner, ItemList, List, NeedNum, Screen, Tab, Text, TextButton } from '@kit';
import { type Piece, part, ToggleGroup } from '@/engine';
import { guildBuild } from '@/guild/core/guildBuild';
import { guildBuildPrefab } from '@/guild/core/guildBuildPrefab';
import { Reminder } from '@/player/Reminder';
import guildTaskItemPrefab from './guildTaskItemPrefab';

/**
 * Shared by the build page and the holder of the other pages.
 */
const SIZE = { width: 1280, height: 720 };

/**
 * The order counts: the index gives a tab both its node name and its position.
 */
const TABS = ['guild_build', 'guild_manage', 'guild_tabList'];

/**
 * The node names come from the attribute, so "atk" gives _atk for the present value and _atkNext
 * for the next. The two labels end at -10 and begin at 10, which keeps them from touching.
 */
const Bonus = ({ attribute, y }: { attribute: string; y: number }): Piece => [
  <Text name={`_${attribute}`} size={font.small} align="left" x={-140} y={y} width={130} />,
  <Text name={`_${attribute}Next`} size={font.small} tint={color.good} align="right" x={140} y={y} width={130} />,
];

/**
 * This box and the one for donations form the left column. It spans y 281 to -5 and donations -19
 * to -305; on the right, activity spans 281 to 111 and tasks 97 to -305. Both columns thus share
 * their top, their bottom and a gap of 14, so a change in one height needs a matching change in
 * its neighbour.
 */
const Level = (): Piece => (
  <Frame width={320} height={286} x={-456} y={138}>
    <GuildBanner x={-98} y={64} scaleX={0.95} scaleY={0.95} />
    <Text name="_labLevel" size={font.head} bold align="left" x={-36} y={92} width={180} />
    <Bar name="_barExp" width={180} height={12} x={54} y={60} />
    <Text name="_labExp" size={font.tiny} tint={color.soft} align="left" x={-36} y={40} width={180} />
    <Text lan="guild_bonus" size={font.small} tint={color.soft} align="left" x={-140} y={-22} />
    <Bonus attribute="hp_max" y={-52} />
    <Bonus attribute="atk" y={-82} />
    <Bonus attribute="def" y={-112} />
  </Frame>
);

/**
 * Two pairs share a spot: the price and the "free" label at y -38, and the donate button and the
 * _limited text at y -96. One of each pair is meant to be seen at a time.
 */
const Donation = (): Piece => (
  <Frame width={320} height={286} x={-456} y={-162}>
    <Text lan="guild_donation" size={font.head} bold align="left" x={-140} y={112} />
    <Text name="_labLimit" size={font.small} tint={color.soft} align="right" x={140} y={112} width={150} />
    <ItemList name="_donationReward" columns={3} lines={1} size={78} y={42} />
    <NeedNum x={8} y={-38} />
    <Text name="_labFree" lan="4_guild104" tint={color.good} bold y={-38} />
    <TextButton name="_btnDonate" lan="guild_donate" kind="main" width={210} y={-96} is={Reminder} />
    <node name="_limited" width={210} height={56} y={-96}>
      <Text name="_labDonate" tint={color.soft} width={210} />
    </node>
  </Frame>
);

/**
 * The bar runs from -410 to 370, well short of the right edge at 444, and has free space above and
 * below it.
 */
const Activity = (): Piece => (
  <Frame width={888} height={170} x={166} y={196}>
    <Text lan="guild_activity" size={font.head} bold align="left" x={-420} y={58} />
    <Text name="_labActive" size={font.head} bold tint={color.gold} align="right" x={420} y={58} width={200} />
    <Bar name="_barActive" width={780} height={14} x={-20} y={-22} />
  </Frame>
);

/**
 * The height of 330 shows four tasks at a spacing of 78, with the top of a fifth hinting that the
 * list scrolls.
 */
const Tasks = (): Piece => (
  <Frame width={888} height={402} x={166} y={-104}>
    <Text lan="guild_tasks" size={font.head} bold align="left" x={-420} y={170} />
    <List name="_tasks" width={860} height={330} space={78} y={-20} cell={guildTaskItemPrefab} />
  </Frame>
);

/**
 * Tabs are named "1", "2" and "3" and stand at -170, 0 and 170. With a width of 160 that leaves
 * gaps of 10. Each carries its own Reminder.
 */
const tabs = (
  <node name="_tabs" width={520} height={54} y={-36}>
    <ToggleGroup />
    {TABS.map((lan, i) => (
      <Tab name={`${i + 1}`} lan={lan} x={(i - 1) * 170} width={160}>
        {part(Reminder)}
      </Tab>
    ))}
  </node>
);

/**
 * The build page starts inactive, so nothing of it is visible until it is switched on. _pages lies
 * 36 lower and comes later, so its content is drawn over the build page.
 */
export default (
  <Screen title="guild_title" background="public/img/bg/deck" bar={tabs} is={guildBuildPrefab}>
    <node name="_build" {...SIZE} is={guildBuild} active={false}>
      <Level />
      <Donation />
      <Activity />
      <Tasks />
    </node>
    <node name="_pages" {...SIZE} y={-36} />
  </Screen>
);
