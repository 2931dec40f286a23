/*
 * Lays out the chapter map screen: a map layer that scrolls sideways at the back, with bars,
 * buttons and reward entries over it that stay put. The map picture, the dots and _people hang
 * under _content, the node the ScrollView moves, so they shift together. Most of the later
 * siblings are pinned to screen edges by a Widget, and some also carry ClearOfNotch. Several nodes
 * are empty here and serve as named holders. The dot is not placed in the tree: its first node
 * goes to mainLinePrefab as the mainLineDotItem part.
 */
import { color, Fill, Frame, font, IconButton, Image, ItemNum, Row, Text, TextButton } from '@kit';
import { BlockInput, nodesOf, part, ref, ScrollView, Skeleton, Sprite, Widget } from '@/engine';
import { chapterRewardEntry } from '@/mainline/screens/chapterRewardEntry';
import { mainLinePrefab } from '@/mainline/screens/mainLinePrefab';
import { onlineRewardEntry } from '@/mainline/screens/onlineRewardEntry';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import { HangupIcon } from '../../../battleAuto/prefabs/hangup/hangupIconPrefab';
import { RewardEntry } from '../../../battleAuto/prefabs/rewardEntry';
import dot from './mainLineDotItem2';
import newWorld from './mainLineNewWorldPrefab';
import specialReward from './mainSpecialReward';

/**
 * Half of this size is written out by hand as the -640 and -360 of _content, and the bottom bar
 * repeats the 1280, so a change here has to be carried over to those places.
 */
const WINDOW = { width: 1280, height: 720 };

/**
 * _content is anchored at its lower left corner, and x = -1280 / 2 = -640 with y = -720 / 2 = -360
 * puts that corner on the lower left corner of the view, so positions on the map count from there
 * and not from the middle. ref('_content') finds the node by its name, so a rename must be made in
 * both places. Edge offsets are tuned to each other: _node_chapterTop starts at 76, just under the
 * 72 high _topLeft, and HangupIcon starts at 96, above _btnGo, which ends at 22 + 64 = 86.
 */
export default (
  <node {...WINDOW} is={part(mainLinePrefab, { mainLineDotItem: nodesOf(dot)[0] })}>
    <Fill />
    <BlockInput />
    <Image path="kit/white" tint={color.deep} {...WINDOW}>
      <Fill />
    </Image>
    <node name="_scrollView" {...WINDOW}>
      <Fill />
      <ScrollView horizontal content={ref('_content')} />
      <node name="_content" {...WINDOW} anchorX={0} anchorY={0} x={-640} y={-360}>
        <node name="_node_mapPic" />
        <node name="_node_mapDot" />
        <node name="_people" width={74} height={74}>
          <Sprite />
        </node>
      </node>
    </node>
    <Image name="_blackMask" path="kit/shade" tint={{ ...color.deep, a: 190 }} height={120} anchorY={1}>
      <Widget left={0} right={0} top={0} />
    </Image>
    <node name="_ani" active={false}>
      <Skeleton />
    </node>

    <node name="_topLeft" width={420} height={72}>
      <Widget left={0} top={0} />
      <IconButton name="_btnBack" icon="iconBack" x={-162} />
      <Text name="_txtChapter" size={font.small} bold tint={color.accent} align="left" x={-118} y={15} width={200} />
      <Text name="_txtChapterName" size={font.head} bold align="left" x={-118} y={-11} width={300} />
    </node>
    <node name="_topRight" width={420} height={72}>
      <Widget right={0} top={0} />
      <Row gap={12} height={48} x={0}>
        <ItemNum name="_itemNumGold" />
        <ItemNum name="_itemNumDiamond" />
        <IconButton name="_btnHome" icon="iconHome" width={48} height={48} />
      </Row>
    </node>
    <node name="_node_chapterTop" width={240} height={60}>
      <Widget top={76} left={24} />
      <Row gap={12}>
        <IconButton name="_btnLast" icon="iconBack" width={44} height={44} />
        <IconButton name="_btnNext" icon="iconNext" width={44} height={44} />
      </Row>
    </node>
    <node name="_node_chapterButtom" width={1280} height={110}>
      <Widget left={0} right={0} bottom={0} />
      <Frame look="kit/shade" width={1280} height={110} scaleY={-1} tint={{ ...color.deep, a: 220 }}>
        <Widget left={0} right={0} />
      </Frame>
      <node width={440} height={40} x={70} y={-10}>
        {specialReward}
      </node>
      <Row gap={16}>
        <Widget left={28} bottom={16} />
        {part(ClearOfNotch)}
        <RewardEntry is={chapterRewardEntry} />
        <RewardEntry is={onlineRewardEntry} />
      </Row>
      <HangupIcon>
        <Widget right={67} bottom={96} />
        {part(ClearOfNotch)}
      </HangupIcon>
      <TextButton name="_btnGo" lan="mainline_go" kind="main" size={font.head} width={220} height={64}>
        <Widget right={32} bottom={22} />
        {part(ClearOfNotch)}
      </TextButton>
    </node>
    <node name="_node_mapInfo" width={300} height={400}>
      <Widget left={0} />
    </node>
    <node width={150} height={48}>
      <Widget right={32} top={88} />
      {part(ClearOfNotch)}
      {newWorld}
    </node>
  </node>
);
