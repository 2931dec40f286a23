/*
 * Lays out the level screen of the forgotten land: a scrolling list of levels on the left, the
 * details of one level on the right and a strip for chapters along the bottom. `Level` is the
 * list's cell with a component of its own, while `Details` and the chapter strip belong to the
 * screen's `pveForgottenLand`. Star conditions, rewards and the claimed mark are kit parts, placed
 * here by position only.
 */
import {
  Claimed,
  color,
  EmptyStar,
  Frame,
  font,
  HomeButton,
  IconButton,
  Image,
  ItemList,
  Line,
  List,
  Screen,
  StarConditions,
  Text,
  TextButton,
} from '@kit';
import { Button, part } from '@/engine';
import { pveForgottenLand } from '@/modes/pve/forgotten_land/pveForgottenLand';
import { pveForgottenLandItem } from '@/modes/pve/forgotten_land/pveForgottenLandItem';
import { Reminder } from '@/player/Reminder';

const ROW = { width: 610, height: 100 } as const;
/**
 * Left edge of a row, -305, from which the cell's contents are measured.
 */
const left = -ROW.width / 2;
const PANEL = 540;

/**
 * Each star place holds an empty star with the lit one, inactive at first, on top, so lighting a
 * star needs no change to the empty one. The places fall at `left + 40`, `left + 70` and `left +
 * 100`. `_locked` comes last because its tint has to cover the whole row.
 */
const Level = (
  <node name="pveForgottenLandItem" {...ROW} is={pveForgottenLandItem}>
    <Frame name="_btn_click" look="row" {...ROW}>
      {part(Button)}
      <Frame name="_select" look="select" tint={color.accent} {...ROW} active={false} />
      <Text name="_labName" lan="" bold align="left" x={left + 24} y={18} width={150} />
      {[1, 2, 3].map((place) => (
        <node name={`star${place}`} width={28} height={28} x={left + 10 + 30 * place} y={-20}>
          <EmptyStar width={26} height={26} />
          <Image name={`_star_${place}`} path="kit/iconStar" width={28} height={28} active={false} />
        </node>
      ))}
      <ItemList name="_scrollviewHero" columns={5} lines={1} size={70} x={95} />
      <Frame name="_locked" look="row" tint={{ ...color.deep, a: 150 }} {...ROW} active={false}>
        <Image path="kit/iconLock" width={30} height={30} x={left + 190} />
      </Frame>
    </Frame>
  </node>
);

/**
 * `_common_mask` shares y -42 with the reward list and follows it, so it covers the rewards once
 * switched on; move the two together. The stars label is a child of its button and travels with
 * it.
 */
const Details = (
  <Frame name="_details" width={PANEL} height={470} x={346} y={36}>
    <Text name="_labLevel" lan="" size={font.title} bold align="left" x={-246} y={200} width={250} />
    <IconButton name="_btnRank" icon="public/rank/rank1" width={48} height={48} x={236} y={200} />
    <Image path="kit/iconPower" tint={color.gold} width={26} height={26} x={60} y={200} />
    <Text name="_combat" size={font.head} bold tint={color.gold} align="left" x={80} y={200} width={120} />
    <Line width={PANEL - 40} y={168} />
    <StarConditions width={480} y={104} />
    <Line width={PANEL - 40} y={42} />
    <Text lan="rift_first" size={font.small} tint={color.soft} align="left" x={-246} y={20} width={300} />
    <ItemList name="_scrollviewItem" columns={5} lines={1} size={84} y={-42} />
    <Claimed name="_common_mask" width={440} y={-42} active={false} />
    <TextButton name="_btnStars" lan="rift_stars" width={150} x={-184} y={-186} is={Reminder}>
      <Text name="_labStars" size={font.small} bold tint={color.gold} outline={color.deep} y={40} width={120} />
    </TextButton>
    <TextButton name="_btnChapter" lan="rift_chapter" width={150} x={-20} y={-186} is={Reminder} />
    <TextButton name="_btnChallenge" lan="rift_fight" kind="main" width={170} x={160} y={-186} />
  </Frame>
);

/**
 * The screen's top bar, not the progress bar that the kit exports under the same name. The time
 * keeps 90 units from the right edge, clear of the home button.
 */
const Bar = (
  <>
    <Text
      name="_labTime"
      lan=""
      size={font.small}
      tint={color.soft}
      align="right"
      width={320}
      widget={{ right: 90, top: 24 }}
    />
    <HomeButton />
  </>
);

/**
 * Rows step by 108, so the height of 470 shows four and the start of a fifth. `_chapters` holds no
 * children here, only the room for them.
 */
export default (
  <Screen title="13_pveForgetLand1" background="public/img/bg/deck" bar={Bar} is={pveForgottenLand}>
    <List name="_scrollview" width={ROW.width} height={470} space={ROW.height + 8} x={-310} y={36} cell={Level} />
    {Details}
    <node name="_chapters" width={1240} height={120} y={-284} />
  </Screen>
);
