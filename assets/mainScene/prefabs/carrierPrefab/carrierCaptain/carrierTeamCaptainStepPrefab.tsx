/*
 * Lays out the dialog for a step in rank: two badges with an arrow between them, their titles, the
 * attribute rows, a limit line, a cost and the button. The tree holds only named nodes with places
 * and styles, and carrierTeamCaptainStepPrefab is the component attached to its root. Steps is
 * exported, so its badge names come in as arguments.
 */
import { AttrLine, Column, color, Dialog, font, Image, OwnedCost, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { carrierTeamCaptainStepPrefab } from '@/fleet/carrier/captain/carrierTeamCaptainStepPrefab';

/** The badges and titles of two steps of the career. */
export const Steps = ({ left, right }: { left: string; right: string }): Piece => (
  <>
    <node name={left} width={110} height={110} x={-150}>
      <Sprite />
    </node>
    <Image name="_img_arrow" path="kit/iconNext" tint={color.good} width={44} height={44} />
    <node name={right} width={110} height={110} x={150}>
      <Sprite />
    </node>
  </>
);

/**
 * _labTop stands outside _next, yet within the height that _next covers (-220 to 220), so the two
 * can be shown in turn. The badges also lie outside _next and do not go away with it.
 */
export default (
  <Dialog title="captain_promote" width={700} height={600} is={carrierTeamCaptainStepPrefab}>
    <Text name="_txt_left" lan="" bold x={-150} y={92} width={260} />
    <Text name="_labTop" lan="captain_topStep" size={font.head} tint={color.soft} y={-60} />
    <node name="_next" width={660} height={440}>
      <Text name="_txt_right" lan="" bold tint={color.gold} x={150} y={92} width={260} />
      <Column gap={6} y={-12}>
        {[0, 1, 2, 3].map((i) => (
          <AttrLine name={`_node_attr${i}`} grows width={520} />
        ))}
      </Column>
      <Text name="_txt_limit" lan="" size={font.small} tint={color.soft} y={-122} />
      <node name="_cost" width={150} height={36} y={-156}>
        <OwnedCost icon="_img_cost_icon" count="_txt_cost_num" />
      </node>
    </node>
    <node y={160}>
      <Steps left="_img_left" right="_img_right" />
    </node>
    <TextButton name="_btnStep" lan="captain_stepUp" kind="main" width={220} y={-222} />
  </Dialog>
);
