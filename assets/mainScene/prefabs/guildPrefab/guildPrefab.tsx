/*
 * Builds the guild hall screen: an information panel on the left, a two by four grid of entry
 * cards on the right, a currency row in the top bar and the navigation. The cards come from one
 * table, and each card derives its node names and text keys from its entry name. Controls carry
 * names such as `_btnWar` or `_labName` beside the `guildPrefab` component on the root, so
 * renaming one means checking that component.
 */
import {
  Bar,
  color,
  Frame,
  font,
  GuildBanner,
  IconButton,
  Image,
  ItemNum,
  Line,
  Row,
  Screen,
  Tag,
  Text,
  TextButton,
} from '@kit';
import { Button, type Piece, part, Widget } from '@/engine';
import { guildPrefab } from '@/guild/core/guildPrefab';
import { HALL_ENTRIES } from '@/guild/core/hallBadges';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { Navigation } from '../navigationPrefab';

const CARD = { width: 204, height: 262 };

/**
 * Order sets the position: the first four fill the upper row, the last four the lower one.
 */
const CARDS = [
  // entry, picture
  ['Build', 'base'],
  ['Welfare', 'redGift'],
  ['Boss', 'pve'],
  ['Adventure', 'survey'],
  ['Interior', 'task'],
  ['Lab', 'academy'],
  ['War', 'pvp'],
  ['SeasonWar', 'mainline'],
] as const;

/**
 * The Lab card alone gets a `Reminder`. The red tag is built when the entry is listed in
 * `HALL_ENTRIES`; other cards have no such node at all.
 */
const Card = ({ entry, picture }: { entry: string; picture: string }): Piece => {
  // Lowers the first letter only: `SeasonWar` gives `seasonWar`, hence `guild_seasonWar` and
  // `guild_seasonWarTip`, while the node stays `_btnSeasonWar`.
  const badge = entry.charAt(0).toLowerCase() + entry.slice(1);
  return (
    <Frame name={`_btn${entry}`} {...CARD}>
      {[part(Button), part(ButtonScaler), ...(entry === 'Lab' ? [part(Reminder)] : [])]}
      <Image path="kit/glow" tint={{ ...color.accent, a: 60 }} width={190} height={190} y={26} />
      <Image name={`_icon${entry}`} path={`mainScene/img/city/${picture}`} width={104} height={104} y={30} />
      <Text lan={`guild_${badge}`} size={font.head} bold y={-72} width={184} />
      <Text lan={`guild_${badge}Tip`} size={font.tiny} tint={color.soft} y={-102} width={184} />
      {HALL_ENTRIES.some((known) => known === badge) && (
        <Tag name={`_red_${badge}`} label={`_labRed_${badge}`} tint={color.bad} width={96} height={28} x={50} y={112} />
      )}
    </Frame>
  );
};

/**
 * Returns two sibling texts without a wrapper, so `y` places both. The label starts at -148 and
 * the value ends at 148; their widths, 90 and 196, leave 10 between them.
 */
const Fact = ({ lan, name, y }: { lan: string; name: string; y: number }): Piece => [
  <Text lan={lan} size={font.small} tint={color.soft} align="left" x={-148} y={y} width={90} />,
  <Text name={name} size={font.small} bold align="right" x={148} y={y} width={196} />,
];

const Info = (): Piece => (
  <Frame name="_info" width={336} height={538} x={-452} y={6}>
    <GuildBanner x={-96} y={182} />
    <Text name="_labName" size={font.head} bold align="left" x={-32} y={212} width={186} />
    <Text name="_labLevel" tint={color.gold} align="left" x={-32} y={176} width={186} />
    <Bar name="_barExp" width={300} height={14} y={104} />
    <Text name="_labExp" size={font.tiny} tint={color.soft} y={86} width={300} />
    <Fact lan="guild_master" name="_labMaster" y={52} />
    <Fact lan="guild_members" name="_labMembers" y={20} />
    <Line width={300} y={-4} />
    <Text
      name="_labNotice"
      size={font.small}
      width={296}
      height={148}
      y={-86}
      align="left"
      x={-148}
      verticalAlign="top"
      overflow="clamp"
    />
    <Row gap={12} y={-226}>
      <TextButton name="_btnMembers" lan="guild_manage" width={168} height={50}>
        {part(Reminder)}
      </TextButton>
      <IconButton name="_btnLog" icon="iconNews" width={50} height={50} />
      <IconButton name="_btnSet" icon="iconSet" width={50} height={50} />
    </Row>
  </Frame>
);

const top = (
  <Row name="_top" gap={12} width={340} height={48} y={-36}>
    <Widget right={0} />
    <ItemNum name="_itemNumGold" />
    <ItemNum name="_itemNumDiamond" />
  </Row>
);

/**
 * Each row slices four cards from the table, starting at 0 and 4, at y 138 and -138. The step of
 * 276 is the card height 262 plus the gap of 14, and two rows fill exactly 538. Four cards with
 * gaps take 858 of the 860 width, so a fifth column would not fit.
 */
export default (
  <Screen title="guild_title" background="public/img/bg/deck" bar={top} is={guildPrefab}>
    <Info />
    <node name="_center" width={860} height={538} x={176} y={6}>
      {[0, 4].map((first, line) => (
        <Row gap={14} y={138 - line * 276}>
          {CARDS.slice(first, first + 4).map(([entry, picture]) => (
            <Card entry={entry} picture={picture} />
          ))}
        </Row>
      ))}
    </node>
    <Navigation />
  </Screen>
);
