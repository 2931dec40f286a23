import {
  BossSkills,
  color,
  Formations,
  Frame,
  font,
  HomeButton,
  Image,
  ItemList,
  Line,
  List,
  SlidingScreen,
  Text,
  TextButton,
} from '@kit';
import { Button, part, Sprite, Widget } from '@/engine';
import { pveAbyssPrefab, pveAbyssTabItemPrefab } from '@/modes/pve/abyss/pveAbyssPrefab';
import { Reminder } from '@/player/Reminder';

const TAB = { width: 168, height: 64 } as const;
const DETAILS = { width: 500, height: 606 } as const;
const left = 20 - DETAILS.width / 2;
const title = { size: font.small, tint: color.soft, align: 'left', x: left, width: 220 } as const;

const Tab = (
  <node name="pveAbyssTabItemPrefab" {...TAB} is={pveAbyssTabItemPrefab}>
    <node name="_bg" {...TAB}>
      <Sprite />
      {part(Button)}
      <Text name="_labDifficulty" lan="" bold outline={color.deep} width={TAB.width - 24} />
    </node>
  </node>
);

const Details = (
  <Frame {...DETAILS} y={-20}>
    <Text name="_labDes" lan="" size={font.small} align="left" x={left} y={270} width={460} height={48} />
    <Text lan="7_abyss2" {...title} y={222} width={130} />
    <node name="_imgWeakness" width={34} height={34} x={left + 150} y={222}>
      <Sprite />
    </node>
    <Line width={DETAILS.width - 40} y={196} />
    <Text lan="7_abyss3" {...title} y={178} />
    <BossSkills width={460} y={102} />
    <Text lan="7_abyss4" {...title} y={24} />
    <ItemList name="_units" columns={5} lines={1} size={76} y={-34} />
    <Text lan="7_abyss5" {...title} y={-94} />
    <Formations width={460} y={-142} />
    <Text lan="7_abyss6" {...title} y={-194} />
    <ItemList name="_rewards" columns={4} lines={1} size={76} x={-50} y={-252} />
    <TextButton name="_btnReward" lan="abyss_details" size={font.small} width={104} height={46} x={184} y={-252} />
  </Frame>
);

export default (
  <SlidingScreen title="7_abyss1" background="public/img/bg/deck" bar={<HomeButton />} is={pveAbyssPrefab}>
    <node name="_centerLayer" width={560} height={600} x={-170} y={-10}>
      <Image path="kit/glow" tint={{ ...color.accent, a: 90 }} width={560} height={160} y={-180} />
      <node name="_imgBoss" width={430} height={430} y={20}>
        <Sprite />
      </node>
      <node name="_imgCamp" width={40} height={40} x={-240} y={258}>
        <Sprite />
      </node>
      <Text name="_labBoss" lan="" size={font.title} bold outline={color.deep} y={258} width={420} />
      <Text name="_labPower" lan="" size={font.small} tint={color.gold} outline={color.deep} y={224} width={420} />
    </node>
    <node name="_bottom" width={560} height={90} x={-170} y={-290}>
      <node name="_btnLayer" width={560} height={90}>
        <TextButton name="_btn_flip" lan="7_abyss8" width={150} x={-130} is={Reminder} />
        <TextButton name="_btnTeam" lan="7_abyss7" kind="main" width={220} x={76} is={Reminder} />
        <Text name="_labRewardNum" lan="" size={font.small} y={46} width={300} />
      </node>
      <Text name="_labTip" lan="" tint={color.gold} outline={color.deep} width={540} />
    </node>
    <node name="_leftLayer" {...TAB} height={600} x={-540}>
      <Widget left={20} />
      <List name="_tabs" width={TAB.width} height={560} y={-30} space={TAB.height + 10} cell={Tab} />
    </node>
    <node name="_rightLayer" {...DETAILS} x={366}>
      <Widget right={20} />
      {Details}
    </node>
  </SlidingScreen>
);
