/*
 * Lays out the snow secret screen: tabs on top, the map in the middle and a strip below with the
 * next floor, its rewards and the challenge button. The strip shows either that or a text saying
 * that everything is done.
 */
import { color, Frame, font, HomeButton, ItemList, Line, List, Screen, Text, TextButton } from '@kit';
import { Button, part } from '@/engine';
import { pveSnowSecret, pveSnowSecretTab } from '@/modes/pve/snow_secret/pveSnowSecret';
import { Reminder } from '@/player/Reminder';
import { SecretMap } from './map';

const TAB = { width: 170, height: 54 } as const;

/**
 * The button belongs to _bg, while the reminder lies beside it in a slightly smaller node, 158 by
 * 44.
 */
const Tab = (
  <Frame name="pveSnowSecretTab" look="row" {...TAB} is={pveSnowSecretTab}>
    <node name="_bg" {...TAB}>
      {part(Button)}
      <Frame name="_select" look="select" tint={color.accent} {...TAB} active={false} />
      <Text name="_labName" lan="" size={font.small} bold width={TAB.width - 20} />
    </node>
    <node name="_red" width={TAB.width - 12} height={TAB.height - 10} is={Reminder} />
  </Frame>
);

/**
 * The time keeps 90 from the right edge to leave room for the home button.
 */
const bar = (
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
 * The tabs come after the map on purpose: the map reaches up to y 235 and the tabs down to 219, so
 * the later node wins in the 16 they share.
 */
export default (
  <Screen title="13_snowSecret1" background="mainScene/img/pveSnowSecret/bg" bar={bar} is={pveSnowSecret}>
    <SecretMap y={20} />
    <List name="_tabs" horizontal width={560} height={TAB.height} x={-340} y={246} space={TAB.width + 10} cell={Tab} />
    <Frame width={1240} height={104} y={-296}>
      <node name="_next">
        <Text lan="snow_next" size={font.small} tint={color.soft} x={-530} y={20} width={130} />
        <Text name="_labFloor" size={font.title} bold tint={color.gold} x={-530} y={-14} width={130} />
        <Line width={2} height={70} x={-450} />
        <ItemList name="_rewards" columns={4} lines={1} size={80} x={-230} />
        <TextButton name="_btnChallenge" lan="rift_fight" kind="main" width={220} x={480} />
      </node>
      <Text name="_labDone" lan="snow_done" tint={color.good} width={600} active={false} />
    </Frame>
  </Screen>
);
