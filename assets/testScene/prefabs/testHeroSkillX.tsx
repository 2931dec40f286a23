/*
 * Plays a unit's skeleton by the name typed in, with a scrolling list of choices at the right.
 * testHeroSkillX fills in the labels and works with the nodes by name.
 */
import { color, Fill, Frame, font, IconButton, Image, Input, Text, TextButton } from '@kit';
import { testHeroSkillX } from '@/devtools/layout/testHeroSkillX';
import { Layout, Mask, ref, ScrollView, Skeleton, Toggle, ToggleGroup } from '@/engine';

/**
 * One choice of the list. The mark for the chosen one lies under the label and is see-through,
 * with alpha 60 of 255.
 */
const choice = (
  <Frame name="_toggle" look="row" width={240} height={36}>
    <Toggle checkMark={ref('chosen')} />
    <Image name="chosen" path="kit/white" tint={{ ...color.accent, a: 60 }} width={236} height={32} />
    <Text name="label" size={font.tiny} />
  </Frame>
);

/**
 * The list's content hangs from its top edge: anchorY = 1 at y = 290, half the view's 580, so
 * added rows extend it downwards. The mask on the view cuts off what runs past it. Rows of 36 with
 * a spacing of 4 take 40 each.
 */
export default (
  <node width={1280} height={720} is={testHeroSkillX}>
    <Image path="kit/white" tint={color.deep} width={1280} height={720}>
      <Fill />
    </Image>
    <node name="_spineRoot" width={300} height={400} y={-160} anchorY={0}>
      <node name="_spine">
        <Skeleton />
      </node>
    </node>
    <Input name="_editbox" width={320} x={-440} y={310} />
    <TextButton name="_btnSpinePlay" text="播放" kind="main" width={120} x={-210} y={310} />
    <TextButton name="_btnAnimation" text="动画" width={120} x={-80} y={310} />
    <Text name="_labSpineName" size={font.small} align="left" x={-600} y={262} />
    <Text name="_labAnimationName" size={font.small} align="left" x={-600} y={236} />
    <Text name="_lab_offsetXY" size={font.small} align="left" x={-600} y={210} />
    <Frame name="_bgSelect" width={280} height={600} x={480} y={-20}>
      <ScrollView vertical view={ref('view')} content={ref('_toggleContainer')} />
      <node name="view" width={260} height={580}>
        <Mask />
        <node name="_toggleContainer" width={260} height={580} anchorY={1} y={290}>
          <Layout type="vertical" spacingY={4} />
          <ToggleGroup />
          {choice}
        </node>
      </node>
    </Frame>
    <IconButton name="_btnClose" icon="iconClose" x={600} y={320} />
  </node>
);
