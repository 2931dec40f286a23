import {
  AttrLine,
  color,
  Dialog,
  Frame,
  font,
  Image,
  ItemIcon,
  Layer,
  List,
  NeedNum,
  Rich,
  Stars,
  Text,
  TextButton,
} from '@kit';
import { Layout, part, Sprite } from '@/engine';
import { pilotListItemPrefab } from '@/fleet/pilot/pilotListItemPrefab';
import { pilotListPrefab } from '@/fleet/pilot/pilotListPrefab';
import { Reminder } from '@/player/Reminder';

/** Those of his stars and those of his level. */
const ATTRS = 5;
const ROW = { width: 590, height: 104 };

const row = (
  <Frame name="pilotListItemPrefab" look="row" {...ROW} is={pilotListItemPrefab}>
    <node name="_imgColor" width={84} height={84} x={-242}>
      <Sprite />
    </node>
    <node name="_icon" width={72} height={72} x={-242}>
      <Sprite />
    </node>
    <Image name="_common_mask" path="kit/white" tint={{ ...color.deep, a: 150 }} width={84} height={84} x={-242} />
    <Text name="_labName" lan="" bold align="left" x={-186} y={30} width={180} />
    <Rich name="_descrip" size={font.tiny} tint={color.soft} align="left" anchorY={1} x={-186} y={14} width={270} />
    <node name="_cell" width={10} height={10} />
    <ItemIcon name="_itemIconPrefab1" size={64} x={124} />
    <NeedNum x={96} y={30} />
    <TextButton name="_btn" label="_btnLabel" lan="" size={font.small} width={114} height={48} x={228}>
      {part(Reminder)}
    </TextButton>
  </Frame>
);

const button = { width: 150, height: 52, y: -226 };

export default (
  <Dialog title="pilot_crew" width={1080} height={640} stays is={pilotListPrefab}>
    <Frame look="panel" width={400} height={520} x={-312} y={-30}>
      <Text lan="pilot_aboard" size={font.small} bold tint={color.gold} y={234} width={360} />
      <Layer name="_pilotLayer">
        <node name="_imgPilot" width={150} height={196} x={-106} y={112}>
          <Sprite />
        </node>
        <Text name="_labName" lan="" size={font.head} bold align="left" x={-16} y={186} width={200} />
        <Text name="_labLevel" bold tint={color.accent} align="left" x={-16} y={150} width={100} />
        <Stars size={22} anchorX={0} x={-16} y={116} />
        <Rich name="_labSkill" size={font.small} align="left" anchorY={1} x={-16} y={92} width={204} />
        <node name="_attrs" width={364} anchorY={1} y={10}>
          <Layout type="vertical" spacingY={3} />
          {Array.from({ length: ATTRS }, () => (
            <AttrLine width={364} height={28} />
          ))}
        </node>
        <Rich lan="pilot_effect" size={font.tiny} tint={color.soft} y={-172} width={360} />
        <TextButton name="_btnLevel" lan="6_pilot_10019" {...button} x={-90}>
          {part(Reminder)}
        </TextButton>
        <TextButton name="_btnStar" lan="revStudy_starUp" {...button} x={90}>
          {part(Reminder)}
        </TextButton>
      </Layer>
      <Text name="_emptyLayer" lan="pilot_nobody" tint={color.soft} width={340} />
    </Frame>
    <List name="_scrollview" width={ROW.width} height={520} x={212} y={-30} space={ROW.height + 8} cell={row} />
  </Dialog>
);
