/*
 * Builds the unit hub as one window with a shared background and unit viewer under three pages.
 * The first page shows the unit's facts and the ways to develop it, the second holds empty
 * full-size nodes and a row of tabs, and the third is the unit list from `UnitLayer`. The tabs
 * come from `hubPanels`, so a panel registered there with a `tab` gets one without a change here.
 * The title bar comes last and lies over the pages.
 */
import {
  Background,
  color,
  Fill,
  Frame,
  font,
  IconButton,
  Image,
  ItemNum,
  Row,
  Stars,
  Tab,
  Tag,
  Text,
  TextButton,
  TitleBar,
} from '@kit';
import { BlockInput, Button, Layout, type NodeProps, type Piece, part, ToggleGroup, Widget } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { hubPanels } from '@/units/hub/hubPanels';
import { varkonPrefab } from '@/units/hub/varkonPrefab';
import { Navigation } from '../navigationPrefab';
import { RaceAndJob } from './raceAndJob';
import { UnitViewer } from './unitViewer';
import { UnitLayer } from './varkonSelectHeroLayerPrefab';

/**
 * The pages and their empty nodes take this size, so positions inside them are measured from the
 * same centre.
 */
const WINDOW = { width: 1280, height: 720 };
/**
 * Takes a bare file name: `art('star')` gives `mainScene/img/varkon/star`.
 */
const art = (name: string): string => `mainScene/img/varkon/${name}`;
/**
 * Shared by `Way`, `Small` and `Arrow`, so a part added here reaches every button built from them,
 * arrows included.
 */
const pressable: Piece = [part(Button), part(ButtonScaler), part(Reminder)];

/**
 * Handed to `TitleBar` as its `bar`; the widget keeps it 20 from the right and 12 from the top as
 * the row's width changes.
 */
const bar = (
  <Row gap={12} height={48}>
    <Widget right={20} top={12} />
    <ItemNum name="_itemNumExp" />
    <ItemNum name="_itemNumGold" />
    <IconButton name="_btnHome" icon="iconHome" width={48} height={48} />
  </Row>
);

/** A way to develop the unit, with its picture. */
const Way = ({ name, icon, lan, ...props }: NodeProps & { icon: string; lan: string }): Piece => (
  <Frame name={name} look="mainScene/img/city/glass" border={18} {...props} width={136} height={78}>
    {pressable}
    <Image path={icon} width={42} height={42} x={-40} />
    <Text lan={lan} size={font.body} bold outline={color.deep} x={20} width={72} />
  </Frame>
);

/** Something small to do for the unit. */
const Small = ({ name, icon, lan }: { name: string; icon: string; lan: string }): Piece => (
  <node name={name} width={54} height={62}>
    {pressable}
    <Frame look="mainScene/img/city/glass" border={18} width={46} height={44} y={8}>
      <Image path={art(icon)} width={28} height={28} />
    </Frame>
    <Text lan={lan} size={14} outline={color.deep} y={-24} width={60} height={18} />
  </node>
);

/**
 * The widget sets the place: 164 above the centre and 24 from the right edge. The plate's lower
 * edge is then at 164 + 4 - 103 = 65, just above the buttons of `Entries`, whose top is at 51, so
 * move the two together.
 */
const About = (): Piece => (
  <node name="_node_content" width={300} height={220}>
    <Widget right={24} centerY={164} />
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 120 }} width={300} height={206} y={4} />
    <Text name="_txt_name" lan="" size={34} bold outline={color.deep} align="left" x={-136} y={78} width={270} />
    <Text name="_txt_nickname" lan="" size={font.small} tint={color.soft} align="left" x={-136} y={42} width={180} />
    <Text name="_txt_level" size={font.head} bold tint={color.accent} align="right" x={136} y={46} width={110} />
    <Stars size={25} anchorX={0} x={-136} y={14} />
    <RaceAndJob x={0} y={-24} />
    <Image path="kit/iconPower" width={30} height={30} x={-120} y={-66} />
    <Text name="_txt_combat" size={font.title} bold tint={color.gold} align="left" x={-98} y={-66} width={230} />
  </node>
);

/**
 * Six small buttons fill the lower row: 6 × 54 + 5 × 7 = 359 of 360. Seven at once would need 420.
 * The row is wider than its parent and is shifted by -42, so it grows out to the left while its
 * right edge stays inside at 138.
 */
const Entries = (): Piece => (
  <node name="_node_right" width={300} height={180}>
    <Widget right={24} centerY={-34} />
    <Row gap={16} y={46}>
      <Way name="_btn_starUp" icon={art('star')} lan="varkon_starUp" />
      <Way name="_btn_handbook" icon="mainScene/img/city/handbook" lan="varkon_handbook" />
    </Row>
    <node width={360} height={64} x={-42} y={-44}>
      <Layout type="horizontal" spacingX={7} />
      <Small name="_btn_refit" icon="refit" lan="varkon_refit" />
      <Small name="_btn_dress" icon="dress" lan="varkon_dress" />
      <Small name="_btn_lock" icon="unlock" lan="varkon_lock" />
      <Small name="_btn_lockCheck" icon="locked" lan="varkon_locked" />
      <Small name="_btn_starReset" icon="starReset" lan="varkon_starReset" />
      <Small name="_btn_levelReset" icon="levelReset" lan="varkon_levelReset" />
      <Small name="_btn_share" icon="share" lan="varkon_share" />
    </node>
  </node>
);

/**
 * A `side` of -1 mirrors the icon to point left. The flip is on the image, so the button node
 * keeps its own scale.
 */
const Arrow = ({ name, x, side }: { name: string; x: number; side: 1 | -1 }): Piece => (
  <node name={name} width={56} height={80} x={x}>
    {pressable}
    <Image path="kit/iconNext" tint={color.accent} width={40} height={40} scaleX={side} />
  </node>
);

/**
 * The arrows stand at -220 and 220 around a node at x 16, which puts them at -204 and 236 in the
 * page. The trial notice starts inactive.
 */
const FirstPage = (): Piece => (
  <node name="_node_Page1" {...WINDOW}>
    <Fill />
    <About />
    <Entries />
    <TextButton
      name="_btn_develop"
      lan="varkon_develop"
      kind="main"
      size={font.title}
      label="_txt_develop"
      width={292}
      height={76}
    >
      {part(Reminder)}
      <Widget right={28} centerY={-184} />
    </TextButton>
    <node name="_btn_leftRight" width={480} height={80} x={16} y={0}>
      <Arrow name="_btn_left" x={-220} side={-1} />
      <Arrow name="_btn_right" x={220} side={1} />
    </node>
    <node name="_imgTryTimeOut" x={16} y={246} active={false}>
      <Tag lan="embattle_try" tint={color.accent} width={150} height={28} />
      <Text name="_txt_tryTime" lan="" size={font.small} outline={color.deep} y={-26} />
    </node>
    <Navigation />
  </node>
);

/** Five of them share the width of a panel. */
const TAB = 91;
/**
 * Read once when the module loads, so later changes to the panels don't reach the tabs. `filter`
 * makes a new array, so `sort` leaves the source order alone, and it also makes the `!` valid.
 * Names are compared as text: an ending of 10 comes before an ending of 2.
 */
const tabs = hubPanels()
  .filter(({ tab }) => tab)
  .sort((a, b) => a.tab!.localeCompare(b.tab!));

/**
 * The empty nodes come before the tabs and arrows, so whatever is put in them stays below these.
 * `_toggle1` is fixed and comes first; a panel must not use that name for its `tab`. Five tabs
 * take 5 × 91 + 4 × 4 = 471, about the width of the group, so one more calls for a smaller `TAB`.
 */
const SecondPage = (): Piece => (
  <node name="_node_Page2" {...WINDOW}>
    <Fill />
    <node name="_layout_node" {...WINDOW} />
    <node name="_node_upStar" {...WINDOW} />
    <node name="_node_reform" {...WINDOW} />
    <node name="_node_awake" {...WINDOW} />
    <node name="_node_handbook" {...WINDOW} />
    <node name="_node_handbookInfo" {...WINDOW} />
    <node name="_node_group" width={470} height={52} x={382} y={252}>
      <ToggleGroup />
      <Layout type="horizontal" spacingX={4} />
      <Tab name="_toggle1" lan="varkon_develop" size={font.body} width={TAB} height={50}>
        {part(Reminder)}
      </Tab>
      {tabs.map(({ tab, lan }) => (
        <Tab name={tab} lan={lan} size={font.body} width={TAB} height={50}>
          {part(Reminder)}
        </Tab>
      ))}
    </node>
    <Arrow name="_btn_hdfront" x={-410} side={-1} />
    <Arrow name="_btn_hdnext" x={-62} side={1} />
    <IconButton name="_btnHelp" icon="iconHelp" width={46} height={46} x={-420} y={262} active={false} />
  </node>
);

/**
 * Order is depth here: background, viewer, pages, title bar. None of the three pages starts
 * inactive, so this layout alone doesn't choose between them.
 */
export default (
  <node {...WINDOW} is={varkonPrefab}>
    <Fill />
    <BlockInput />
    <Background name="bg" path={art('bay')} />
    <UnitViewer name="_hero3d_002" x={0} />
    <FirstPage />
    <SecondPage />
    <UnitLayer name="_node_Page3" />
    <node name="_titleBar" {...WINDOW}>
      <Fill />
      <TitleBar title="varkon_title" bar={bar} />
    </node>
  </node>
);
