/*
 * Compares the sizes of units in two views: a formation of ten on a battlefield, and a gallery of
 * skeletons that starts hidden. Each view has a component of its own, which is handed its nodes by
 * reference. testHeroScale on the root has the buttons to work with.
 */
import { color, Fill, IconButton, Image, TextButton } from '@kit';
import { addAllHeroSpine } from '@/devtools/layout/addAllHeroSpine';
import { battlefield_test1 } from '@/devtools/layout/battlefield_test';
import { testHeroScale } from '@/devtools/layout/testHeroScale';
import { Layout, part, ref, Skeleton } from '@/engine';

/** Two columns of five, the lower the nearer. */
const units = Array.from({ length: 10 }, (_, i) => (
  <node name={`spine${i + 1}`} x={(i < 5 ? -150 : 150) - (i % 5) * 20} y={160 - (i % 5) * 90}>
    <Skeleton path="$bundleBattle/spine/heroSpine/20401" animation="idle" loop />
  </node>
));

/**
 * The units run down the left column first, each 20 further left and 90 lower: spine5 is at (-230,
 * -200), spine8 at (110, -20). The gallery's entry is inactive and stands beside the grid, not in
 * it, so that it takes up no cell there.
 */
export default (
  <node width={1280} height={720} is={testHeroScale}>
    <Image path="kit/white" tint={color.deep} width={1280} height={720}>
      <Fill />
    </Image>
    <node name="_battlefield">
      {part(battlefield_test1, { _formation1: ref('formation') })}
      <node name="formation">{units}</node>
    </node>
    <node name="_gallery" active={false} width={1200} height={600}>
      {part(addAllHeroSpine, { _layout: ref('entries'), _node: ref('entry') })}
      <node name="entries" width={1200} height={600}>
        <Layout type="grid" />
      </node>
      <node name="entry" active={false} width={150} height={240}>
        <node name="_spine" y={-110}>
          <Skeleton animation="idle" loop />
        </node>
      </node>
    </node>
    <TextButton name="_btnPrint" text="打印位置" width={150} x={-540} y={320} />
    <TextButton name="_btnGallery" text="所有机体" width={150} x={-370} y={320} />
    <IconButton name="_btnClose" icon="iconClose" x={600} y={320} />
  </node>
);
