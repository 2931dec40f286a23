/*
 * Builds the server dialog from two lists, narrow tabs on the left and servers in two columns on
 * the right. Both kinds of cell hold the nodes of their different states at once, on the same
 * spot, with none switched off in the markup. Which of them show is therefore up to
 * `serverTabItem` and `serverItem`.
 */
import { color, Dialog, Frame, Image, List, Tag, Text } from '@kit';
import { serverItem } from '@/app/login/serverItem';
import { serverListPrefab } from '@/app/login/serverListPrefab';
import { serverTabItem } from '@/app/login/serverTabItem';
import { hex, picture, Sprite } from '@/engine';

const TAB = { width: 190, height: 56 };
const SERVER = { width: 276, height: 62 };
/**
 * Full, fluent and maintain share this place, so two of them shown together would cover each
 * other. The new tag has its own corner and can stand with any of the three.
 */
const tag = { x: 97, width: 74 };

const Tab = (
  <node {...TAB} is={serverTabItem}>
    <node name="_imgNormal" {...TAB}>
      <Text name="_labName" tint={color.soft} width={166} />
    </node>
    <node name="_imgSelect" {...TAB}>
      <Sprite spriteFrame={picture('kit/tabSide')} type="sliced" border={[6, 0, 0, 0]} />
      <Text name="_labNameSelect" bold width={166} />
    </node>
  </node>
);

const Server = (
  <node {...SERVER} is={serverItem}>
    <Frame name="_imgServerBg_0" look="plate" border={8} tint={hex('#1c2a38')} {...SERVER} />
    <Frame name="_imgServerBg_1" look="row" {...SERVER} />
    <Text name="_labName" bold align="left" x={-98} width={156} />
    <Image name="_img_register" path="kit/iconPerson" tint={hex('#1f7f9c')} width={26} height={26} x={-118} />
    <Tag name="_imgTagFull" lan="3_login18" tint={color.bad} {...tag} />
    <Tag name="_imgTagFluent" lan="3_login17" tint={color.good} {...tag} />
    <Tag name="_imgTagMaintain" lan="3_login19" tint={color.soft} {...tag} />
    <Tag name="_imgTagNew" lan="3_login20" tint={color.gold} width={44} height={20} x={112} y={28} />
  </node>
);

/**
 * Two columns of 276 take 552 of the 576 in the right list, which leaves 24 for gaps.
 */
export default (
  <Dialog title="3_login16" width={880} height={560} is={serverListPrefab}>
    <List name="_scrollViewL" {...TAB} height={420} x={-315} y={-34} space={64} cell={Tab} />
    <Frame look="row" width={600} height={436} x={110} y={-34} />
    <List name="_scrollViewR" width={576} height={412} x={110} y={-34} space={76} columns={2} cell={Server} />
  </Dialog>
);
