/*
 * Builds the wishing screen: a ring of twelve item slots around the score, two tabs and a refresh
 * button on the left, a track of score rewards on the right and two draw buttons below. The pieces
 * are constants assembled at the end, while `wishPrefab` drives the screen and the slots and
 * reward steps have components of their own.
 */
import {
  Bar,
  Claimed,
  color,
  DrawButton,
  Frame,
  font,
  IconButton,
  Image,
  ItemIcon,
  ItemNum,
  List,
  Row,
  Screen,
  Tab,
  Text,
  TextButton,
} from '@kit';
import { wishItemPrefab } from '@/economy/wishing/wishItemPrefab';
import { wishPrefab } from '@/economy/wishing/wishPrefab';
import { wishRewardItemPrefab } from '@/economy/wishing/wishRewardItemPrefab';
import { BlockInput, part, Sprite, ToggleGroup, UIOpacity, Widget } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * Distance from the ring's centre to the centre of a slot. With slots 92 wide, a much smaller
 * radius would make neighbours overlap.
 */
const RADIUS = 232;
const CELL = 92;

/** The first slot lies a little right of the top; they go on clockwise. */
const slots = Array.from({ length: 12 }, (_, i) => {
  // Degrees fall by 30 per slot, which runs clockwise because y points up: slot 0 is at 75, slot 3
  // at -15. The factor turns degrees into the radians that `Math.cos` expects.
  const angle = ((75 - 30 * i) * Math.PI) / 180;
  // Slot 0 lands at (60, 224) and slot 3 at (224, -60). The name is the bare index, "0" to "11",
  // so the order of the array fixes which node is which.
  return { name: `${i}`, x: Math.round(RADIUS * Math.cos(angle)), y: Math.round(RADIUS * Math.sin(angle)) };
});

/**
 * The arrow sits 136 above the centre of `_rewardAni`, so turning that node swings the arrow
 * around inside the slots.
 */
const Ring = (
  <node name="ring" x={-60} y={-4}>
    <Image name="_hua" path="kit/ring" width={560} height={560}>
      <UIOpacity opacity={90} />
    </Image>
    <node name="_nodeItems">
      {slots.map((slot) => (
        <Frame look="row" {...slot} width={CELL} height={CELL} is={wishItemPrefab}>
          <node name="_itemSp" width={70} height={70} y={6}>
            <Sprite />
          </node>
          <Text name="_itemNum" size={font.tiny} bold outline={color.deep} y={-34} width={CELL} />
        </Frame>
      ))}
    </node>
    <node name="_rewardAni">
      <Image path="kit/guideArrow" tint={color.gold} width={64} height={64} y={136} angle={90} />
    </node>
    <Text name="_currenScore" size={48} bold y={14} width={220} />
    <Text lan="wish_points" size={font.small} outline={color.deep} y={-28} width={220} />
  </node>
);

/**
 * Icon, claimed mark and `_btn` frame share x 36 and overlap. `_currenScore` is also the name of
 * the ring's score, so look it up from this cell.
 */
const Step = (
  <node name="wishRewardItemPrefab" width={170} height={82} is={wishRewardItemPrefab}>
    <Text name="_currenScore" bold x={-46} width={80} />
    <ItemIcon size={76} x={36} />
    <Claimed name="_item_mask" scaleX={0.78} scaleY={0.78} x={36} />
    <node name="_btn" width={80} height={80} x={36}>
      <Frame look="select" tint={color.accent} width={80} height={80} />
    </node>
  </node>
);

/**
 * The free label and the price occupy the same strip above the button; showing both at once would
 * overlap them.
 */
const Refresh = (
  <TextButton name="_refresh" lan="wish_refresh" width={190} x={-480} y={-200}>
    <Text name="_freeSp" lan="wish_free" size={font.small} tint={color.good} y={44} width={180} />
    <node name="_freshMoneyBg" width={180} height={34} y={46}>
      <node name="_freshSp" width={30} height={30} x={-26}>
        <Sprite />
      </node>
      <Text name="_freshMoney" size={font.small} align="left" x={-6} width={80} />
    </node>
  </TextButton>
);

/**
 * The widget pins the row 20 from the right and 12 from the top, so no x or y is given.
 */
const bar = (
  <Row name="bar" gap={10}>
    <Widget right={20} top={12} />
    <ItemNum name="_itemNum1" />
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} />
    <IconButton name="_btnHome" icon="iconHome" width={48} height={48} />
  </Row>
);

/**
 * `_aniMask` comes last, so it lies over everything else, and it starts inactive. While active it
 * blocks input to the screen below; leaving it on would lock the buttons. The track's list is 410
 * high at a pitch of 82, exactly five steps.
 */
export default (
  <Screen title="wish_title" background="public/img/bg/deck" bar={bar} is={wishPrefab}>
    {Ring}
    <node name="tabs" width={200} height={140} x={-480} y={190}>
      <ToggleGroup />
      <Tab name="_toggle1" lan="wish_normal" side size={font.body} width={190} height={60} y={34}>
        {part(Reminder)}
      </Tab>
      <Tab name="_toggle2" lan="wish_high" side size={font.body} width={190} height={60} y={-34}>
        {part(Reminder)}
      </Tab>
    </node>
    {Refresh}
    <Frame name="track" width={200} height={470} x={400} y={50}>
      <Bar name="_progressBar" width={180} height={10} y={216} />
      <List name="_iconLayer" width={180} height={410} space={82} y={-16} cell={Step} />
    </Frame>
    <DrawButton name="_wishOne" lan="4_wish61" money="_oneMoney" icon="_oneSp" x={290} y={-296} />
    <DrawButton name="_wishTen" lan="4_wish60" money="_tenMoney" icon="_tenSp" isMain x={510} y={-296} />
    <node name="_aniMask" width={1760} height={960} active={false}>
      <BlockInput />
    </node>
  </Screen>
);
