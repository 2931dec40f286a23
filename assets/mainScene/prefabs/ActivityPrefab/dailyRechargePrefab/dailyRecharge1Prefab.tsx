/*
 * Lays out one day's recharge reward: a title, a centred row of items, the amount on a plate and
 * an action at the bottom. The recharge button, the claim button and the claimed label share y
 * -172, so they stand for different states and would overlap if shown together.
 */
import { color, Frame, font, List, Text, TextButton } from '@kit';
import { dailyRecharge1Prefab } from '@/economy/gifts/daily/dailyRecharge1Prefab';
import { dailyRechargeItem } from '@/economy/gifts/daily/dailyRechargeItem';
import { Sprite } from '@/engine';

/**
 * With the 12 added for the pitch, five cells take 5 × 182 - 12 = 898 and just fit the 900 wide
 * list.
 */
const CELL = { width: 170, height: 200 };

/**
 * `_listbg` and `_icon` have sprites without a picture here.
 */
const cell = (
  <node name="dailyRechargeItem" {...CELL} is={dailyRechargeItem}>
    <node name="_listbg" {...CELL}>
      <Sprite />
    </node>
    <node name="_icon" width={110} height={110} y={16}>
      <Sprite />
    </node>
    <Text name="_num" size={font.body} bold outline={color.deep} y={-72} width={150} />
  </node>
);

export default (
  <node width={1000} height={480} is={dailyRecharge1Prefab}>
    <Text name="_title" lan="" size={font.head} bold y={186} width={700} />
    <List
      name="_scrollview"
      horizontal
      width={900}
      height={CELL.height}
      y={40}
      space={CELL.width + 12}
      settings={{ center: true }}
      cell={cell}
    />
    <Frame name="_numBg" look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={260} height={40} y={-106}>
      <Text name="_num" lan="" size={font.body} bold tint={color.gold} width={240} />
    </Frame>
    <TextButton name="_btn_recharg" lan="recharge_title" kind="main" width={240} height={60} y={-172} />
    <TextButton name="_btn_linqu" lan="activity_claim" kind="main" width={240} height={60} y={-172} />
    <Text name="_ylq" lan="activity_claimed" size={font.head} bold tint={color.good} y={-172} />
  </node>
);
