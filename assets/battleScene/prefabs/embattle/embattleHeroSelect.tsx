/*
 * Builds the side panel for choosing units or saved presets. Two buttons at the top belong to two
 * pages in the same place, and the preset page starts hidden. The unit page holds three lists with
 * different cells on one spot, plus race and job filters whose choices open over the lists.
 * `embattleHeroSelect` drives the panel, while presets and the units in them have scripts of their
 * own.
 */
import {
  color,
  Frame,
  font,
  HERO_CELL,
  HeroCard,
  HeroHead,
  HeroState,
  IconButton,
  Image,
  ItemIcon,
  List,
  QueueBadge,
  Tag,
  Text,
  TextButton,
} from '@kit';
import { BlockInput, type NodeProps, type Piece, picture, ref, Sprite, Toggle, ToggleGroup } from '@/engine';
import { embattleFormationHero } from '@/formation/embattle/embattleFormationHero';
import { embattleFormationItem } from '@/formation/embattle/embattleFormationItem';
import { embattleHeroSelect } from '@/formation/embattle/embattleHeroSelect';

const WIDTH = 348;
const HEIGHT = 566;
/**
 * Shared by the three unit lists, so switching between them does not move anything. The list spans
 * from y 199 down to -271, within the panel's lower edge at -283. Rows are 6 further apart than a
 * cell is high.
 */
const LIST = { width: 320, height: 470, y: -36, columns: 3, space: HERO_CELL.height + 6 };
/**
 * Size of one filter choice and also the step between choices, so they touch without gaps.
 */
const ICON = 44;

/** One of several to choose from; the first one lets all pass. */
const Choice = ({ name, icon, ...props }: NodeProps & { icon?: string }): Piece => (
  <node name={name} {...props} width={ICON} height={ICON}>
    <Toggle checkMark={ref(`${name}_on`)} isChecked={!icon} />
    {icon ? <Image path={icon} width={32} height={32} /> : <Text lan="embattle_all" size={font.tiny} width={ICON} />}
    <node name={`${name}_on`} width={ICON} height={ICON}>
      <Sprite spriteFrame={picture('kit/select')} />
    </node>
  </node>
);

/**
 * Puts an entry without a picture first; it shows the "all" text and starts checked. This keeps
 * index and picture number equal: `_toggleRace_3` shows picture 3. Four fit in a row, at x -66,
 * -22, 22 and 66, in two rows at y 24 and -24. Six races make seven entries, four and three. A
 * ninth entry would land on the fifth, so more than seven icons need another row.
 */
const Choices = ({ name, toggle, icons, x }: NodeProps & { toggle: string; icons: readonly string[] }): Piece => (
  <Frame name={name} width={ICON * 4 + 12} height={104} x={x} y={143} active={false}>
    <BlockInput />
    <ToggleGroup />
    {['', ...icons].map((icon, i) => (
      <Choice name={`${toggle}_${i}`} icon={icon} x={-66 + (i % 4) * ICON} y={i < 4 ? 24 : -24} />
    ))}
  </Frame>
);

/** Tells, also while the choices are hidden, that not all units are shown. */
const Chosen = ({ name }: NodeProps): Piece => (
  <Frame name={name} look="select" tint={color.accent} width={104} height={42} active={false} />
);

/**
 * Counts from 1, so `numbered('race', 2)` gives the paths ending in `race/1` and `race/2`.
 */
const numbered = (folder: string, count: number): string[] =>
  Array.from({ length: count }, (_, i) => `$bundleRes/public/preload/${folder}/${i + 1}`);

/**
 * One unit of a preset. At a step of 61, five fit into the 310 wide list.
 */
const PresetHero = (
  <node name="embattleFormationHero" width={60} height={76} is={embattleFormationHero}>
    <ItemIcon size={54} y={9} />
    <Tag name="_imgTry" lan="embattle_try" tint={color.gold} width={40} height={16} y={-9} active={false} />
    <Image name="_imgSelect" path="kit/iconCheck" width={26} height={26} y={9} active={false} />
    <QueueBadge scaleX={0.7} scaleY={0.7} y={-28} />
  </node>
);

/**
 * The node's height of 112 equals the step of the list that shows it; the frame inside is 106,
 * which leaves a gap of 6 between presets.
 */
const Preset = (
  <node name="embattleFormationItem" width={320} height={112} is={embattleFormationItem}>
    <Frame name="_btnClick" look="row" width={320} height={106}>
      <Frame name="_imgSelect" look="select" tint={color.accent} width={320} height={106} active={false} />
      <Text name="_labName" size={font.small} bold align="left" x={-148} y={39} width={290} />
      <List name="_scrollViewFormationHeros" horizontal width={310} height={76} y={-11} space={61} cell={PresetHero} />
    </Frame>
  </node>
);

/**
 * The panel's centre is at 814, so its left edge lies exactly on the screen's right edge at 640
 * and it starts out of view. Only the handle, from 602 to 642, reaches into the screen. The
 * choices follow the lists in the tree, so they appear above them.
 */
export default (
  <node name="embattleHeroSelect" width={1280} height={720} is={embattleHeroSelect}>
    <Frame name="_ui" width={WIDTH} height={HEIGHT} x={640 + WIDTH / 2} y={4}>
      <BlockInput />
      <node name="_handle" width={40} height={72} x={-WIDTH / 2 - 18} y={64}>
        <IconButton name="_btn_select" icon="iconPerson" width={40} height={72} />
      </node>
      <TextButton name="_btnHeroList" lan="embattle_units" size={font.small} width={156} height={42} x={-82} y={254} />
      <TextButton
        name="_btnFormationList"
        lan="embattle_presets"
        size={font.small}
        width={156}
        height={42}
        x={82}
        y={254}
      />
      <node name="_nodeHeroList" width={WIDTH} height={HEIGHT}>
        <List name="_scrollviewMecha_0" {...LIST} cell={<HeroCard />} />
        <List name="_scrollviewMecha_1" {...LIST} cell={<HeroHead />} />
        <List name="_scrollviewMecha" {...LIST} cell={<HeroState />} />
        <TextButton
          name="_btnSelectRace"
          lan="embattle_race"
          size={font.small}
          width={100}
          height={38}
          x={-108}
          y={216}
        >
          <Chosen name="_imgRaceChosen" />
        </TextButton>
        <TextButton name="_btnSelectJob" lan="embattle_job" size={font.small} width={100} height={38} y={216}>
          <Chosen name="_imgJobChosen" />
        </TextButton>
        <TextButton name="_btnAllHero" lan="embattle_all" size={font.small} width={100} height={38} x={108} y={216} />
        <Choices name="_imgSelectRace" toggle="_toggleRace" icons={numbered('race', 6)} x={-60} />
        <Choices name="_imgSelectJob" toggle="_toggleJob" icons={numbered('jobIcon', 5)} x={40} />
      </node>
      <node name="_nodeFormationList" width={WIDTH} height={HEIGHT} active={false}>
        <List name="_scrollviewFormation" width={324} height={510} y={-20} space={112} cell={Preset} />
      </node>
    </Frame>
  </node>
);
