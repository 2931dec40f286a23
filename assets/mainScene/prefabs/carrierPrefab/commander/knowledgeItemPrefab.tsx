/*
 * Lays out a knowledge card: picture, name, level and main value, with a smaller tip and value in
 * the row at the bottom. The selection frame and the arrow above the card start hidden.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { knowledgeItemPrefab } from '@/fleet/commander/knowledge/knowledgeItemPrefab';

/**
 * Exported so that the list in `knowledgePrefab` can work out its step from the card's width. The
 * selection frame has its own 140 by 278, a rim of 4 on each side, and must be changed along with
 * this.
 */
export const KNOWLEDGE_CARD = { width: 132, height: 270 };

/** A kind of knowledge. */
export const KnowledgeItem = ({ name = 'knowledgeItemPrefab', ...props }: NodeProps): Piece => (
  <Frame name={name} {...props} {...KNOWLEDGE_CARD} is={knowledgeItemPrefab}>
    <Frame name="_knowItem2" look="select" tint={color.accent} width={140} height={278} active={false} />
    <Image name="_jiantou" path="kit/iconDown" tint={color.accent} width={30} height={30} y={154} active={false} />
    <node name="_sp" width={84} height={84} y={76}>
      <Sprite />
    </node>
    <Text name="_knowleName" lan="" size={font.small} bold y={18} width={120} />
    <Text name="_level" size={font.small} tint={color.gold} y={-8} width={120} />
    <Text name="_add" size={font.head} bold y={-44} width={120} />
    <Frame look="row" width={116} height={54} y={-98}>
      <Text name="_tip" lan="" size={font.tiny} tint={color.soft} y={12} width={104} />
      <Text name="_add1" size={font.small} bold y={-12} width={104} />
    </Frame>
  </Frame>
);

export default <KnowledgeItem />;
