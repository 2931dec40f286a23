/*
 * Lays out the page of shared line-ups as three layers of equal size in one place: the list, the
 * details of one line-up and the form for sharing. The list layer starts active and the other two
 * inactive, and each of those two has its own component besides the page's. Whoever opens one
 * layer has to hide the others, since they overlap completely.
 */
import { color, Frame, font, Image, Input, ItemIcon, List, Row, SavedQueue, Text, TextButton } from '@kit';
import { Button, part } from '@/engine';
import { heroIntroductionBattleItemPrefab } from '@/social/introduction/heroIntroductionBattleItemPrefab';
import {
  heroIntroductionFormation1Prefab,
  heroIntroductionFormationItemPrefab,
  heroIntroductionFormationPrefab,
} from '@/social/introduction/heroIntroductionFormationPrefab';
import { heroIntroductionSharePrefab } from '@/social/introduction/heroIntroductionSharePrefab';
import { PAGE, Page } from './page';
import { Nothing, PostHead, ReturnButton } from './post';

/**
 * Five icons of 76 with gaps of 10 take 420, centred on -120, so they end at 90 and stay clear of
 * the button, which starts at 189. The icons are named `unit0` to `unit4`, counted from zero.
 */
const lineup = (
  <Frame
    name="heroIntroductionFormationItemPrefab"
    look="row"
    width={724}
    height={140}
    is={heroIntroductionFormationItemPrefab}
  >
    <PostHead lan="" y={44} />
    <Row name="_units" gap={10} x={-120} y={-22}>
      {[0, 1, 2, 3, 4].map((i) => (
        <ItemIcon name={`unit${i}`} size={76} />
      ))}
    </Row>
    <TextButton name="_btnDetail" lan="heroIntroduction_details" width={150} height={48} x={264} y={-22} />
  </Frame>
);

/**
 * One square of a saved formation, used by both the details and the sharing layer, so a change
 * here shows in both. The parts stack from back to front: backing, frame, icon. At 52 the icon
 * stays inside the frame of 56.
 */
const slot = (
  <node name="heroIntroductionBattleItemPrefab" width={58} height={58} is={heroIntroductionBattleItemPrefab}>
    {part(Button)}
    <Image path="kit/slotBack" tint={{ ...color.line, a: 90 }} width={54} height={54} />
    <Image name="_imgFrame" path="kit/slot" tint={color.accent} width={56} height={56} />
    <ItemIcon size={52} />
  </node>
);

/**
 * Both hidden layers contain a `_btnReturn` and a `SavedQueue`, so a search by name has to start
 * from the layer and not from the page. Scaling by 1.35 turns a slot of 58 into about 78. The
 * three buttons of the sharing layer differ in width, yet their positions leave equal gaps of 35.
 */
export default (
  <Page is={heroIntroductionFormationPrefab}>
    <node name="_listLayer" {...PAGE}>
      <List name="_scrollview" width={732} height={456} y={40} space={148} cell={lineup} />
      <Nothing />
      <Text name="_tipLab" lan="" size={font.small} tint={color.soft} align="left" x={-350} y={-236} width={400} />
      <TextButton
        name="_btnRecommend"
        kind="main"
        lan="heroIntroduction_share"
        width={200}
        height={52}
        x={250}
        y={-236}
      />
    </node>
    <node name="_details" {...PAGE} active={false} is={heroIntroductionFormation1Prefab}>
      <PostHead lan="" y={236} />
      <SavedQueue slot={slot} scaleX={1.35} scaleY={1.35} y={60} />
      <Text name="_labDesc" y={-146} width={680} height={90} />
      <ReturnButton y={-236} />
    </node>
    <node name="_share" {...PAGE} active={false} is={heroIntroductionSharePrefab}>
      <Text lan="heroIntroduction_choose" size={font.small} tint={color.soft} y={246} width={680} />
      <SavedQueue slot={slot} scaleX={1.35} scaleY={1.35} y={94} />
      <Input
        name="_noticeEditbox"
        hint="heroIntroduction_remark"
        maxLength={120}
        multiline
        width={680}
        height={100}
        y={-120}
      />
      <ReturnButton x={-220} y={-236} />
      <TextButton name="_btnChoose" lan="heroIntroduction_chooseTeam" width={200} height={52} y={-236} />
      <TextButton name="_btnCommit" kind="main" lan="heroIntroduction_share" width={170} height={52} x={220} y={-236} />
    </node>
  </Page>
);
