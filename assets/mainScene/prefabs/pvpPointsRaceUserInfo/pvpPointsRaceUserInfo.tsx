/*
 * Lays out a player's card: profile on the left, line-up with ship and tactics on the right, then
 * showcase and action buttons along the bottom. Four kinds of list cell are defined first, three
 * with components of their own, and handed to the lists that repeat them. The ship row and the
 * tactics row share one piece, Support, which takes the node names as arguments.
 * pvpPointsRaceUserInfo on the dialog drives the whole, for the player's own card and for others,
 * as both edit and friend buttons are present.
 */
import {
  color,
  Dialog,
  Frame,
  font,
  HERO_CELL,
  Head,
  HeroCard,
  HeroHead,
  HeroState,
  IconButton,
  Image,
  ItemIcon,
  List,
  ScienceIcon,
  Tab,
  Text,
  TextButton,
} from '@kit';
import { Layout, type NodeProps, type Piece, Sprite, ToggleGroup } from '@/engine';
import { userInfoTacticsSkill } from '@/fleet/carrier/tactics/userInfoTacticsSkill';
import { embattleHeroUnity } from '@/formation/embattle/embattleHeroUnity';
import { pvpPointsRaceUserInfo } from '@/modes/card/pvpPointsRaceUserInfo';
import { pvpPointsRaceUserInfoSkill } from '@/modes/card/pvpPointsRaceUserInfoSkill';

/**
 * Side of a skill cell; the skill lists take their height and their step of 64 + 10 = 74 from it,
 * so cells and lists change together.
 */
const ICON = 64;
/**
 * Width of the right-hand column. The line-up, its frames and the row of buttons all use it, and
 * with their centre at 170 they reach from -200 to 540.
 */
const RIGHT = 740;

/**
 * Card, head and state lie on top of each other in one cell, under names that begin alike. The
 * bare _btn node comes last and covers the whole cell.
 */
const Unit = (
  <node name="embattleHeroUnity" {...HERO_CELL} is={embattleHeroUnity}>
    <HeroCard name="_embattleHero_0" />
    <HeroHead name="_embattleHero_1" />
    <HeroState name="_embattleHero" />
    <node name="_btn" {...HERO_CELL} />
  </node>
);

/**
 * The _nodeTouch node has the full size of the icon, so the whole icon can be pressed and not just
 * a part.
 */
const ShipSkill = (
  <node name="pvpPointsRaceUserInfoSkill" width={ICON} height={ICON} is={pvpPointsRaceUserInfoSkill}>
    <ScienceIcon size={ICON} />
    <node name="_nodeTouch" width={ICON} height={ICON} />
  </node>
);

/**
 * The icon is 10 smaller than the slot, which leaves 5 of the slot's gold edge showing on each
 * side.
 */
const TacticsSkill = (
  <node name="userInfoTacticsSkill" width={ICON} height={ICON} is={userInfoTacticsSkill}>
    <Image path="kit/slotBack" tint={color.gold} width={ICON} height={ICON} />
    <node name="_img_icon" width={ICON - 10} height={ICON - 10}>
      <Sprite />
    </node>
    <Text name="_txt_skillLv" size={font.tiny} bold outline={color.deep} y={-22} width={ICON} />
  </node>
);

/** The ship or the tactic of a line-up, with its skills beside it. */
const Support = ({
  icon,
  level,
  skills,
  cell,
  ...props
}: NodeProps & { icon: string; level?: string; skills: string; cell: Piece }): Piece => (
  <Frame look="row" {...props} width={RIGHT} height={84}>
    <node name={icon} width={76} height={76} x={-310}>
      <Sprite />
    </node>
    {level !== undefined && (
      <Text name={level} size={font.small} bold outline={color.deep} x={-310} y={-28} width={90} />
    )}
    <List name={skills} width={600} height={ICON} x={50} space={ICON + 10} horizontal cell={cell} />
  </Frame>
);

/**
 * Each edit button sits beside what it changes: the first at the lower right of the head, 40
 * across and 40 down, the second at the end of the name. The guild name has a wrapper of its own,
 * so the whole line can be switched off there.
 */
const Profile = (
  <node width={300} height={560} x={-420} y={-8}>
    <Frame look="row" width={290} height={300} y={134}>
      <node name="_imgSkind" width={250} height={290}>
        <Sprite />
      </node>
    </Frame>
    <Head x={-96} y={-68} />
    <IconButton name="_btnHeadEdit" icon="iconSet" width={34} height={34} x={-56} y={-108} />
    <Text name="_labUserName" bold align="left" x={-34} y={-40} width={144} />
    <IconButton name="_btnNameEdit" icon="iconSet" width={34} height={34} x={128} y={-40} />
    <Text name="_labLevel" lan="" size={font.small} tint={color.gold} align="left" x={-34} y={-70} width={170} />
    <Text name="_labServerId" lan="" size={font.tiny} tint={color.soft} align="left" x={-34} y={-96} width={170} />
    <node name="_nodeGuildInfo" width={280} height={26} y={-142}>
      <Text name="_labGuildName" lan="" size={font.small} align="left" x={-132} width={270} />
    </node>
    <node name="_carrierJx101" width={44} height={44} x={-118} y={-184}>
      <Sprite />
    </node>
    <Text name="_labUserTitle" lan="" size={font.small} align="left" x={-88} y={-184} width={230} />
    <Image path="kit/iconLike" tint={color.accent} width={26} height={26} x={-118} y={-228} />
    <Text name="_labLike" size={font.small} bold align="left" x={-96} y={-228} width={90} />
    <Text lan="card_ship" size={font.small} tint={color.soft} align="left" x={4} y={-228} width={60} />
    <Text name="_labShipLevel" size={font.small} bold align="left" x={68} y={-228} width={76} />
  </node>
);

/**
 * Places count from 1, and place * 126 - 252 centres the three tabs at -126, 0 and 126 with 6
 * between them. The same number completes both the node name and the text key, so _queue2 carries
 * embattle_queue2.
 */
const Queues = (
  <node name="_toggleContainerQueue" width={376} height={44} x={182} y={182}>
    <ToggleGroup />
    {[1, 2, 3].map((place) => (
      <Tab
        name={`_queue${place}`}
        lan={`embattle_queue${place}`}
        size={font.small}
        width={120}
        height={40}
        x={place * 126 - 252}
      />
    ))}
  </node>
);

/**
 * Only the tactics row passes a level, and Support draws no level label without one. Support sets
 * its width and height after the passed properties, so a size given here would have no effect,
 * while name and y get through. The two rows are 84 high and 92 apart, which keeps a gap of 8.
 */
const LineUp = (
  <node width={RIGHT} height={420} x={170} y={56}>
    <Image path="kit/iconPower" tint={color.gold} width={26} height={26} x={-352} y={182} />
    <Text name="_txtCombat" size={font.head} bold tint={color.gold} align="left" x={-330} y={182} width={180} />
    {Queues}
    <Frame look="row" width={RIGHT} height={136} y={82}>
      <List name="_scrollview" width={700} height={HERO_CELL.height} space={116} horizontal cell={Unit} />
    </Frame>
    <Support name="_nodeShip" icon="_iconShip" skills="_scrollviewSkill" cell={ShipSkill} y={-36} />
    <Support
      name="_nodeShipTactics"
      icon="_iconShipTactics"
      level="_labShipTacticsLv"
      skills="_scrollviewTacticsSkill"
      cell={TacticsSkill}
      y={-128}
    />
  </node>
);

/**
 * Shared look of the four buttons in the bottom row: together they take 4 * 160 + 3 * 16 = 688 of
 * the 740 available.
 */
const small = { width: 160, height: 50, size: font.small };

/**
 * The settings button is centred on the same point as the row of four, so it should be shown
 * instead of them and not along with them. Those four have no x because the Layout spaces them.
 * Inside the help button, _labHelped lies across the caption and the count in the same way and
 * stands in for both.
 */
export default (
  <Dialog title="card_title" width={1180} height={660} is={pvpPointsRaceUserInfo}>
    {Profile}
    {LineUp}
    <node name="_showcase" width={540} height={76} x={70} y={-176}>
      <Text lan="card_showcase" size={font.small} tint={color.soft} align="left" x={-254} width={96} />
      <List
        name="_shown"
        width={440}
        height={76}
        x={50}
        space={74}
        horizontal
        cell={<ItemIcon name="itemIconPrefab" size={68} />}
      />
    </node>
    <TextButton name="_btnHelpChallenge" width={190} height={50} kind="main" x={445} y={-196}>
      <Text name="_labHelp" lan="card_help" size={font.small} bold tint={color.dark} x={-26} width={110} />
      <Text name="_labHelpNum" size={font.small} bold tint={color.dark} x={58} width={60} />
      <Text name="_labHelped" lan="card_helped" size={font.small} bold tint={color.dark} width={160} />
    </TextButton>
    <node name="_LayoutBtn" width={RIGHT} height={50} x={170} y={-262}>
      <Layout type="horizontal" spacingX={16} />
      <TextButton name="_btnBlackUser" lan="card_block" kind="danger" {...small} />
      <TextButton name="_btnAddFriend" lan="friend_ask" {...small} />
      <TextButton name="_btnPrivateChat" lan="friend_talk" {...small} />
      <TextButton name="_btnPractice" lan="friend_fight" kind="main" {...small} />
    </node>
    <TextButton name="_btnSetting" lan="card_settings" width={220} x={170} y={-262} />
  </Dialog>
);
