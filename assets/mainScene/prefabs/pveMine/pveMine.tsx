/*
 * Lays out the mine screen: an information panel on the left, a strip of areas on top, the points
 * of the chosen area in the middle and a button to the next floor. Areas are repeated by a list,
 * but points are not: their template is handed to pveMine as pfbMineItem, and _mineItemRoot starts
 * empty to receive them. Area and point each have a logic class of their own. The information
 * panel has no class, so its texts and buttons belong to pveMine.
 */
import { Bar, color, Frame, font, Head, HelpAndHome, Image, Line, List, Screen, Text, TextButton } from '@kit';
import { Button, nodesOf, part, Sprite } from '@/engine';
import { pveMine, pveMineAreaItem } from '@/modes/pve/mine/pveMine';
import { pveMineItem } from '@/modes/pve/mine/pveMineItem';
import { Reminder } from '@/player/Reminder';
import { Fact } from './parts';

const POINT = { width: 150, height: 130 } as const;
const AREA = { width: 96, height: 46 } as const;
/**
 * Width of the information panel; its rows, margins and the tip bubble are derived from it.
 */
const INFO = 300;

/**
 * _mineUser0 is the look of a free point and _mineUser1 that of a held one. They fill the same
 * box, so exactly one should be active, and the held one starts hidden. The protection timer is
 * hidden separately within it and reaches y = 81, above the box top at 65, so points need some
 * space between rows.
 */
const Point = (
  <node name="pveMineItem" {...POINT} is={pveMineItem}>
    <Image path="kit/glow" tint={{ ...color.accent, a: 110 }} width={140} height={60} y={-34} />
    <node name="_mineUser0" {...POINT}>
      <Image path="kit/iconSet" tint={color.soft} width={58} height={58} y={16} />
      <Text lan="5_pveMine_60" size={font.small} outline={color.deep} y={-32} width={140} />
    </node>
    <node name="_mineUser1" {...POINT} active={false}>
      <Head y={22} scaleX={0.7} scaleY={0.7} />
      <Text name="_labNickname" size={font.small} bold outline={color.deep} y={-28} width={140} />
      <Text name="_labCombat" lan="" size={font.tiny} tint={color.gold} outline={color.deep} y={-50} width={140} />
      <Image name="_sameGameId" path="kit/iconPerson" tint={color.accent} width={24} height={24} x={48} y={40} />
      <node name="_imgProtectTime" width={120} height={30} y={66} active={false}>
        <Bar name="_progressBarProtectTime" width={110} height={8} y={-8} tint={color.good} />
        <Text name="_labProtectTime" size={font.tiny} bold outline={color.deep} y={7} width={110} />
      </node>
    </node>
  </node>
);

/**
 * _areaSelect covers the plain button completely, including _labArea, and therefore repeats the
 * number in its own dark label. Both labels need the same text. The marker _myMinePoint comes
 * after it and stays visible in either state.
 */
const Area = (
  <node name="pveMineAreaItem" {...AREA} is={pveMineAreaItem}>
    <Frame name="_btnArea" look="buttonPlain" {...AREA}>
      {part(Button)}
      <Text name="_labArea" bold width={60} />
      <Frame name="_areaSelect" look="button" {...AREA} active={false}>
        <Text name="_labAreaSelect" bold tint={color.dark} width={60} />
      </Frame>
      <Image name="_myMinePoint" path="kit/iconPerson" tint={color.gold} width={22} height={22} x={32} />
    </Frame>
  </node>
);

/** An income with the picture of what it brings. */
const Income = ({ icon, label, lan, y }: { icon: string; label: string; lan: string; y: number }) => (
  <node width={INFO - 30} height={36} y={y}>
    <Text lan={lan} size={font.small} tint={color.soft} align="left" x={15 - INFO / 2} width={130} />
    <node name={icon} width={32} height={32} x={18}>
      <Sprite />
    </node>
    <Text name={label} bold align="right" x={INFO / 2 - 15} width={90} />
  </node>
);

/**
 * _labPointNull has the same right edge, 150 - 15 = 135, and the same y as the point income, and
 * its 120 width also reaches the income's icon. The income and this text are alternatives. Paired
 * buttons span 128 + 8 + 128 = 264, the width of the single ones. The bubble starts at 310 - 150 =
 * 160, which is 10 outside the panel.
 */
const Info = (
  <Frame width={INFO} height={500} x={-470} y={10}>
    <Text name="_labMineName" lan="" size={font.head} bold y={216} width={INFO - 30} />
    <Text name="_labMineTime" lan="" size={font.small} tint={color.gold} y={184} width={INFO - 30} />
    <Line width={INFO - 30} y={164} />
    <Income icon="_iconRes" label="_labResSpeed" lan="mine_floorIncome" y={138} />
    <Income icon="_iconRes1" label="_labPointSpeed" lan="mine_pointIncome" y={100} />
    <Text
      name="_labPointNull"
      lan="mine_noPoint"
      size={font.small}
      align="right"
      x={INFO / 2 - 15}
      y={100}
      width={120}
    />
    <Fact name="_labTodayRobCount" lan="mine_robLeft" width={INFO - 30} y={62} />
    <Frame name="_bgBuff" look="row" width={INFO - 24} height={44} y={18}>
      {part(Button)}
      <Text name="_labBuffLv" bold tint={color.good} align="left" x={-122} width={64} />
      <Text name="_labBuffUp" lan="" size={font.small} tint={color.good} align="right" x={126} width={176} />
    </Frame>
    <TextButton name="_btnHang" lan="mine_collect" kind="main" width={264} height={52} y={-44}>
      <node name="_redHang" width={20} height={20} x={124} y={20} is={Reminder} />
    </TextButton>
    <TextButton name="_btnFloor" lan="mine_floors" size={font.small} width={128} height={48} x={-68} y={-104} />
    <TextButton name="_btnFloorInfo" lan="mine_incomes" size={font.small} width={128} height={48} x={68} y={-104} />
    <TextButton name="_btnRank" lan="rank_title" size={font.small} width={128} height={48} x={-68} y={-160} />
    <TextButton name="_btnRankReward" lan="rank_rewards" size={font.small} width={128} height={48} x={68} y={-160} />
    <TextButton name="_btnRecord" lan="mine_records" size={font.small} width={264} height={48} y={-216}>
      <node name="_redRecord" width={20} height={20} x={124} y={18} is={Reminder} />
    </TextButton>
    <Frame name="_buffTips" look="bubble" border={16} width={300} height={90} x={INFO + 10} y={18}>
      <Text lan="mine_buffTip" size={font.small} width={260} />
    </Frame>
  </Frame>
);

/**
 * The frame is the button, and its texts end before the arrow: the label runs from -146 to 104,
 * and the arrow node starts at 116. A longer floor name has to fit within these 250.
 */
const NextFloor = (
  <Frame name="_btnNextFloor" look="button" width={330} height={68} x={420} y={-310}>
    {part(Button)}
    <Text name="_labChallengeFloor" lan="" bold tint={color.dark} align="left" x={-146} y={13} width={250} />
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={250} height={26} x={-25} y={-15}>
      <Text name="_labNextCombat" lan="" size={font.tiny} bold width={240} />
    </Frame>
    <node name="_nodeNextTip" width={40} height={40} x={136}>
      <Image path="kit/iconNext" tint={color.dark} width={34} height={34} />
    </node>
  </Frame>
);

/**
 * nodesOf turns the Point template into nodes, and [0] takes its single root. Info comes last
 * because its bubble reaches from -310 to -10 on the screen, over the points, whose root starts at
 * -280. The area strip is 832 wide, which is 8 steps of 96 + 8.
 */
export default (
  <Screen
    title="5_pveMine_63"
    background="public/img/bg/deck"
    bar={<HelpAndHome />}
    is={part(pveMine, { pfbMineItem: nodesOf(Point)[0] })}
  >
    <node name="_rootFit" width={1280} height={720}>
      <node name="_contentAreaW" width={832} height={AREA.height} x={160} y={246}>
        <List name="_scrollView" horizontal width={832} height={AREA.height} space={AREA.width + 8} cell={Area} />
      </node>
      <node name="_mineItemRoot" width={880} height={440} x={160} y={-20} />
      {NextFloor}
      {Info}
    </node>
  </Screen>
);
