/*
 * Builds the study screen in three parts: the entries in the middle, the attribute totals on the
 * left and the actions on the right. The middle is drawn from `commanderStudyData`, which gives
 * each entry its place and scale, and the left from `TYPES`. Both number their nodes by type, as
 * in `_study3` or `_attr3`, so a new entry in either list gets its node without a change here.
 */
import { Column, color, Frame, font, HomeButton, Image, ItemNum, Rich, SlidingScreen, Text, TextButton } from '@kit';
import { Widget } from '@/engine';
import { commanderStudy, commanderStudyData } from '@/fleet/commander/study/commanderStudy';
import { TYPES } from '@/fleet/commander/studyRows';
import { StudyAttr } from './commanderAttrItem';
import { StudyItem } from './commanderStudyItem';

/**
 * Shared by both side panels to keep them equal. A `StudyAttr` is 248 wide by default, which
 * leaves 8 on each side of the 264.
 */
const PANEL = { width: 264, height: 520 };

/**
 * The side panels set no x, since their `Widget` holds them 16 from the screen's edge. In the
 * right panel, `_img_maxTips` and the rich text take up nearly the same spot, at y -130 and -120.
 */
export default (
  <SlidingScreen
    title="command_camps"
    background="public/img/bg/deck"
    back="_btnClose"
    bar={
      <>
        <ItemNum name="_itemNumGold" x={-336} y={-36} />
        <ItemNum name="_itemNumDiamond" x={-166} y={-36} />
        <HomeButton />
      </>
    }
    is={commanderStudy}
  >
    <node name="_centerLayer" width={700} height={600} x={8} y={-24}>
      <Image path="kit/glow" tint={{ ...color.accent, a: 70 }} width={720} height={560} />
      {commanderStudyData.map(({ type, pos: [x, y], scale }) => (
        <StudyItem name={`_study${type}`} x={x} y={y} scaleX={scale} scaleY={scale} />
      ))}
    </node>
    <Text name="_labGuild" lan="command_needsGuild" size={font.small} tint={color.bad} x={8} y={262} width={600} />
    <Frame name="_leftLayer" {...PANEL} y={-24}>
      <Widget left={16} />
      <Text name="_txt_tips" lan="" size={font.head} bold tint={color.gold} y={226} width={244} />
      <Column name="_layout_node" gap={8} y={-24}>
        {TYPES.map((type) => (
          <StudyAttr name={`_attr${type}`} />
        ))}
      </Column>
    </Frame>
    <Frame name="_rightLayer" {...PANEL} y={-24}>
      <Widget right={16} />
      <TextButton name="_btnAttr" lan="command_attributes" width={220} y={206} />
      <TextButton name="_btnReset" lan="command_reset" width={220} y={138} />
      <Text name="_img_maxTips" lan="command_complete" tint={color.soft} y={-130} width={230} />
      <node name="_txt_richtextLayer" width={250} height={60} y={-120}>
        <Rich name="_txt_richtext" size={font.small} width={252} />
      </node>
      <TextButton name="_btnStudy" lan="command_learn" kind="main" width={220} height={60} y={-206} />
    </Frame>
  </SlidingScreen>
);
