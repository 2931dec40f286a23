/*
 * Builds the draw screen of the collection: tabs at the left, four shown pieces in the middle,
 * side buttons at the right, draw buttons below them and a strip of rewards at the bottom.
 * collectBuild runs the screen, while the shown pieces and the reward cells have components of
 * their own.
 */
import {
  Bar,
  CheckBox,
  Claimed,
  color,
  DrawButton,
  Frame,
  font,
  HelpAndHome,
  Image,
  ItemIcon,
  ItemNum,
  List,
  Screen,
  Tab,
  Text,
  TextButton,
} from '@kit';
import { collectBuild } from '@/economy/draws/collections/collectBuild';
import { collectBuildReward } from '@/economy/draws/collections/collectBuildReward';
import { collectBuildShow } from '@/economy/draws/collections/collectBuildShow';
import { type Piece, part, Skeleton, Sprite, ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * Centres of the four shown pieces, measured from their parent node, which itself stands at y =
 * 90.
 */
const SHOWN = [
  [-200, 110],
  [200, 110],
  [-200, -80],
  [200, -80],
] as const;
/**
 * Six reward steps of 110 make 660. The list is 300 wider than this, so it spans 960.
 */
const STRIP = 660;
const SPACE = 110;

/**
 * k counts from 1, so k = 3 reads SHOWN[2] and stands at (-200, -80). A k outside 1 to 4 finds no
 * pair, and taking it apart would throw.
 */
const Shown = ({ k }: { k: number }): Piece => {
  const [x, y] = SHOWN[k - 1];
  return (
    <node name={`_show${k}`} width={170} height={170} x={x} y={y} is={collectBuildShow}>
      <Image path="kit/glow" tint={{ ...color.accent, a: 120 }} width={190} height={150} />
      <node name="_icon" width={130} height={130} y={10}>
        <Sprite />
      </node>
      <Text name="_labName" lan="" bold outline={color.deep} y={-72} width={180} />
    </node>
  );
};

/**
 * Later nodes are drawn on top, so the claimed mark covers the icon, and the dot and number stay
 * visible over both.
 */
const reward = (
  <node name="collectBuildReward" width={96} height={100} is={collectBuildReward}>
    <node name="_light" width={96} height={96}>
      <Frame look="select" tint={color.gold} width={80} height={80} y={10} />
    </node>
    <ItemIcon size={68} y={10} />
    <Claimed name="_gou" scaleX={0.72} scaleY={0.72} y={10} />
    <Image name="_red" path="kit/dot" width={20} height={20} x={36} y={42} />
    <Text name="_labNum" size={font.small} bold outline={color.deep} y={-38} width={90} />
  </node>
);

const bar = (
  <>
    <ItemNum x={300} y={-36} />
    <HelpAndHome />
  </>
);

/**
 * _btnOne and _btnFree share one place, and choosing between them is left to collectBuild. The bar
 * has its anchor at the left and starts at -400, the left edge of the list (80 - 960 / 2). Its
 * width is 660 - 55 = 605, half a step short of STRIP, which is the middle of a sixth cell when
 * cells are packed from that edge.
 */
export default (
  <Screen title="collect_draws" background="public/img/bg/vault" bar={bar} is={collectBuild}>
    <node x={-520} y={200}>
      <ToggleGroup />
      <Tab name="_tab1" side label="_labTab1" lan="" width={200} height={64} />
      <Tab name="_tab2" side label="_labTab2" lan="" width={200} height={92} y={-90}>
        <Text name="_labTheme" lan="" size={font.tiny} tint={color.gold} y={-34} width={180} />
        {part(Reminder)}
      </Tab>
    </node>
    <node x={0} y={90}>
      {[1, 2, 3, 4].map((k) => (
        <Shown k={k} />
      ))}
      <node name="_light" scaleX={2.4} scaleY={2.4} active={false}>
        <Skeleton />
      </node>
    </node>
    <TextButton name="_btnGift" lan="collect_packs" width={170} height={54} x={530} y={210}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btnCollect" lan="collect_title" width={170} height={54} x={530} y={142}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btnPool" lan="collect_pool" width={170} height={54} x={530} y={74} />
    <TextButton name="_btnShop" lan="collect_shop" width={170} height={54} x={530} y={6} />
    <DrawButton name="_btnOne" lan="collect_one" money="_labOne" icon="_iconOne" x={-130} y={-150}>
      {part(Reminder)}
    </DrawButton>
    <TextButton name="_btnFree" lan="collect_free" size={font.head} width={204} height={62} x={-130} y={-150}>
      {part(Reminder)}
    </TextButton>
    <DrawButton name="_btnFive" lan="collect_five" money="_labFive" icon="_iconFive" isMain x={130} y={-150}>
      {part(Reminder)}
    </DrawButton>
    <CheckBox name="_skip" lan="collect_skip" x={290} y={-150} />
    <Frame look="row" width={1180} height={130} y={-272}>
      <Text lan="collect_times" size={font.small} tint={color.soft} x={-510} y={30} width={150} />
      <Text name="_labTimes" lan="" bold tint={color.gold} x={-510} y={0} width={150} />
      <Text name="_labReset" lan="" size={font.tiny} tint={color.soft} x={-510} y={-30} width={160} />
      <List name="_rewards" horizontal width={STRIP + 300} height={104} x={80} y={4} space={SPACE} cell={reward} />
      <Bar name="_bar" width={STRIP - SPACE / 2} height={6} anchorX={0} x={-400} y={-56} />
    </Frame>
  </Screen>
);
