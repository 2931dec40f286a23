/*
 * Previews a piece without leaving the current screen: the piece, its stars and scores stay at the
 * left, while two tabs at the right stand for the effects of the piece and those of its group.
 */
import { Dialog, Frame, font, List, MaxStars, Rich, Row, Tab } from '@kit';
import { ToggleGroup } from '@/engine';
import { collectPreview } from '@/units/collections/room/collectPreview';
import { collectStarEffect } from '@/units/collections/room/collectStarEffect';
import getItem, { REWARD } from '../../../../public/prefabs/getItem';
import { GROUP_STEP, GroupStep, PieceFrame, Scores } from '../pieces';

const effect = (
  <Frame name="collectStarEffect" look="row" width={560} height={48} is={collectStarEffect}>
    <Rich name="_rich" size={font.small} align="left" x={-268} width={536} />
  </Frame>
);

/**
 * _piece and _group lie at the same place and neither starts inactive, so collectPreview must show
 * one at a time. Reward cells take their pitch from REWARD, the size of the shared item.
 */
export default (
  <Dialog title="5_collect_39" width={960} height={600} is={collectPreview}>
    <PieceFrame size={130} x={-330} y={130} />
    <MaxStars size={24} x={-330} y={22} />
    <Scores width={260} x={-330} y={-70} />
    <Row name="_tabs" gap={8} x={140} y={196}>
      <ToggleGroup />
      <Tab name="1" lan="collect_piece" width={170} />
      <Tab name="2" lan="collect_groupTab" width={170} />
    </Row>
    <node name="_piece" x={140} y={-54}>
      <List name="_effects" width={560} height={420} space={54} cell={effect} />
    </node>
    <node name="_group" x={140} y={-54}>
      <List name="_pieces" horizontal width={560} height={REWARD.height} y={150} space={REWARD.width} cell={getItem} />
      <List name="_steps" width={GROUP_STEP.width} height={280} y={-70} space={60} cell={<GroupStep />} />
    </node>
  </Dialog>
);
