/*
 * Builds the full screen for one unit: its figure and small actions on the left, and on the right
 * a panel with level, attributes, skills and upgrading. Five tabs stand beside five pages, of
 * which `_page0` is laid out here while the other four are empty holders. The upgrade block has
 * its own component, so the screen's component shares the work with it. The tab row comes last, so
 * it stays above pages that fill the window.
 */
import {
  AttrLine,
  color,
  Fill,
  Frame,
  font,
  HomeButton,
  IconButton,
  Image,
  ItemNum,
  Line,
  List,
  RaceAndName,
  Row,
  Screen,
  SkillIcon,
  Stars,
  Tab,
  Text,
} from '@kit';
import { Button, Layout, type Piece, part, Skeleton, Sprite, ToggleGroup, Widget } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { heroInfoPrefab } from '@/units/info/heroInfoPrefab';
import { heroInfoUpgrade } from '@/units/info/heroInfoUpgrade';
import { LevelUp } from '../varkonPrefab/levelUp';
import { SIDE_PANEL } from '../varkonPrefab/sidePanel';

/**
 * The position gives the node name, counted from one: the first label belongs to `_toggle1`, the
 * fifth to `_toggle5`. The pages count from zero, `_page0` to `_page4`. Five tabs of 91 with gaps
 * of 4 already fill the row of 470, so a sixth would need narrower tabs.
 */
const TABS = ['heroInfo_attributes', 'heroInfo_gear', 'varkon_tabStar', 'varkon_tabAwake', 'varkon_dress'];
/**
 * Size of the empty pages. Pages 1 to 3 also stretch with `Fill`; page 4 does not, and is shrunk
 * to 0.9 and shifted instead.
 */
const WINDOW = { width: 1280, height: 720 };

/**
 * The widget holds the two counters 84 from the right edge and 12 from the top, whatever the width
 * of the screen.
 */
const bar = [
  <Row gap={12} height={48}>
    <Widget right={84} top={12} />
    <ItemNum name="_itemNumExp" />
    <ItemNum name="_itemNumGold" />
  </Row>,
  <HomeButton />,
];

/** Something small to do for the unit, with its picture. */
const Small = ({ name, icon, lan }: { name: string; icon: string; lan: string }): Piece => (
  <node name={name} width={64} height={68}>
    {[part(Button), part(ButtonScaler), part(Reminder)]}
    <Frame look="mainScene/img/city/glass" border={18} width={50} height={46} y={9}>
      <Image path={icon} width={28} height={28} />
    </Frame>
    <Text lan={lan} size={14} outline={color.deep} y={-24} width={64} height={18} />
  </node>
);

/**
 * Shortens paths within one folder, so `art('bay')` gives `mainScene/img/varkon/bay`. Pictures
 * from other folders, such as the handbook's, are written out in full.
 */
const art = (name: string): string => `mainScene/img/varkon/${name}`;

/**
 * The animated figure starts hidden, mirrored by its negative `scaleX`, and shares its `x` with
 * the still picture. The lock and locked buttons are separate nodes in one layout, which closes
 * the gap when one of them is switched off. The four attributes fill a grid by index: 0 and 1 go
 * in the upper row at 82, 2 and 3 in the lower at 38, with even indices on the left. Their
 * animations count from one, so `_node_attr0` belongs with `_spineAttr1`. `_node_mask` comes last
 * in the upgrade block so that it covers the controls once active.
 */
export default (
  <Screen title="heroInfo_title" background={art('bay')} bar={bar} is={heroInfoPrefab}>
    <node name="_lihuiSpine" x={-236} y={-280} scaleX={-1} active={false}>
      <Skeleton />
    </node>
    <node name="_imgHeroStand" width={520} height={600} x={-236} y={-50}>
      <Sprite />
    </node>
    <IconButton name="_btnLeft" icon="iconBack" x={-480} y={-20} />
    <IconButton name="_btnRight" icon="iconNext" x={20} y={-20} />
    <node name="_actions" width={480} height={70} x={-236} y={-312}>
      <Layout type="horizontal" spacingX={12} />
      <Small name="_btn_lock" icon={art('unlock')} lan="varkon_lock" />
      <Small name="_btn_lockCheck" icon={art('locked')} lan="varkon_locked" />
      <Small name="_btn_reborn" icon={art('levelReset')} lan="heroAltar_rebirth" />
      <Small name="_btn_awaken" icon={art('refit')} lan="varkon_refit" />
      <Small name="_btn_story" icon="mainScene/img/city/handbook" lan="heroInfo_story" />
      <Small name="_btn_view" icon={art('share')} lan="handbook_view" />
    </node>

    <Frame name="_page0" look="panel" {...SIDE_PANEL} x={382} y={-62}>
      <RaceAndName x={-60} y={240} />
      <node name="_img_grade" width={72} height={44} x={180} y={248}>
        <Sprite />
      </node>
      <Text name="_txt_level" size={font.head} bold align="left" x={-216} y={180} width={110} />
      <Stars size={24} y={180} x={-20} />
      <node name="_img_job" width={30} height={30} x={92} y={180}>
        <Sprite />
      </node>
      <Text name="_txt_location" lan="" size={font.small} tint={color.soft} align="left" x={112} y={180} width={108} />
      <Line width={440} y={152} />
      <Image path="kit/iconPower" width={28} height={28} x={-206} y={126} />
      <Text name="_txt_power" size={26} bold tint={color.gold} align="left" x={-186} y={126} width={220} />
      {[0, 1, 2, 3].map((i) => (
        <node x={i % 2 ? 112 : -112} y={i < 2 ? 82 : 38}>
          <AttrLine name={`_node_attr${i}`} width={216} />
          <node name={`_spineAttr${i + 1}`} active={false}>
            <Skeleton />
          </node>
        </node>
      ))}
      <List
        name="_skills"
        width={440}
        height={96}
        y={-54}
        space={106}
        horizontal
        settings={{ center: true }}
        cell={<SkillIcon size={80} />}
      />
      <Line width={440} y={-116} />
      <node name="_heroInfoUpgrade" width={440} height={120} y={-192} is={heroInfoUpgrade}>
        <LevelUp />
        <node name="_spineUpLv" y={0} active={false}>
          <Skeleton />
        </node>
        <node name="_node_mask" width={440} height={120} active={false} />
      </node>
    </Frame>
    <node name="_page4" {...WINDOW} x={44} y={-36} scaleX={0.9} scaleY={0.9} />
    {[1, 2, 3].map((page) => (
      <node name={`_page${page}`} {...WINDOW}>
        <Fill />
      </node>
    ))}
    <node name="_toggles" width={470} height={52} x={382} y={252}>
      <ToggleGroup />
      <Layout type="horizontal" spacingX={4} />
      {TABS.map((lan, i) => (
        <Tab name={`_toggle${i + 1}`} lan={lan} width={91} height={50}>
          {part(Reminder)}
        </Tab>
      ))}
    </node>
  </Screen>
);
