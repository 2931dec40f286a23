/*
 * Lays out the research screen: plots over the background, a task panel, and a bottom panel for
 * choosing what to research. The plots come from the PLOTS table, whose names become node names.
 * The reserchPrefab component drives it all.
 */
import {
  color,
  Frame,
  font,
  HelpAndHome,
  IconButton,
  Image,
  ItemIcon,
  ItemNum,
  List,
  NeedNum,
  Row,
  Screen,
  Text,
  TextButton,
} from '@kit';
import { Widget } from '@/engine';
import { PLOTS } from '@/units/research/plots';
import { reserchPrefab } from '@/units/research/reserchPrefab';
import { Plot } from './reserchItemPrefab';
import field from './reserchTypePrefab';

/**
 * The right inset of 140 leaves the corner to the help and home buttons.
 */
const bar = (
  <>
    <Row gap={10} height={48}>
      <Widget right={140} top={12} />
      <ItemNum name="_itemNumGold" />
      <ItemNum name="_itemNumDiamond" />
    </Row>
    <HelpAndHome />
  </>
);

/**
 * A caption with its value below; n ends the value's name, so 2 gives `_descrip2`. At 100 wide and
 * 100 apart, the three stand edge to edge.
 */
const Chance = ({ n, lan, x }: { n: number; lan: string; x: number }) => (
  <>
    <Text lan={lan} size={font.tiny} tint={color.soft} x={x} y={4} width={100} />
    <Text name={`_descrip${n}`} size={font.small} bold x={x} y={-20} width={100} />
  </>
);

/**
 * The bottom panel starts out of sight: its centre at -435 plus half its height gives a top edge
 * of -365, below the holder's edge at -360. The holder is pinned to the bottom of the screen, so
 * this holds on taller screens too. `_blockBtn` starts inactive and lies between map and panel, so
 * that once active it covers the plots but not the panel.
 */
export default (
  <Screen title="spacePort_research" background="public/img/bg/research" bar={bar} is={reserchPrefab}>
    <node name="_centerNode" width={1280} height={560} x={-40} y={20}>
      {PLOTS.map(({ name, x, y }) => (
        <Plot name={name} x={x} y={y} />
      ))}
    </node>
    <Frame name="_task" look="panel" width={430} height={104} x={-400} y={226}>
      <ItemIcon size={74} x={-160} />
      <Text name="_descrip" lan="" size={font.small} align="left" x={-108} y={20} width={300} />
      <TextButton name="_see" label="_seeLabel" lan="" size={font.small} width={140} height={42} x={-38} y={-22} />
      <Image name="_redNode" path="kit/dot" width={18} height={18} x={32} y={-4} />
    </Frame>
    <TextButton name="_img_heroData" lan="reserch_units" size={font.small} width={170} height={46} x={530} y={252} />
    <node name="_blockBtn" width={1760} height={960} active={false} />
    <node width={1280} height={720}>
      <Widget bottom={0} />
      <Frame name="_bottomLayer" look="panel" width={1280} height={140} y={-435}>
        <List name="_left" width={500} height={96} space={100} horizontal x={-370} cell={field} />
        <Text name="_itemName" lan="" bold align="left" x={-100} y={44} width={230} />
        <IconButton name="_help" icon="iconHelp" width={38} height={38} x={170} y={44} />
        <Chance n={1} lan="7_reserch6" x={-56} />
        <Chance n={2} lan="7_reserch7" x={44} />
        <Chance n={3} lan="7_reserch8" x={144} />
        <NeedNum name="_needNum" x={306} y={42} />
        <TextButton name="_btnReserch" lan="reserch_one" kind="main" width={190} x={306} y={-16} />
        <NeedNum name="_needNum1" x={514} y={42} />
        <TextButton name="_btnReserchAll" lan="reserch_all" width={190} x={514} y={-16} />
      </Frame>
    </node>
  </Screen>
);
