/*
 * Draws a guild member as a row with head, name and position, and leaves the right side free for
 * what a caller adds. The commander applicants reuse it with two buttons.
 */
import { Frame, font, Head, Text } from '@kit';
import { type Parts, type Piece, Sprite } from '@/engine';
import { guildWarTeamItemPrefab } from '@/guild/war/guildWarTeamItemPrefab';

interface MemberProps {
  name: string;
  is: Parts;
  /**
   * Inner offsets are fixed and the name ends 262 from the left edge, so a narrower row would let
   * it run out.
   */
  width: number;
  /**
   * Placed by the row's centre, unlike the member's own parts.
   */
  children?: Piece;
}

/** A member with the position in the guild. */
export const WarMember = ({ width, children, ...props }: MemberProps): Piece => {
  // Parts hang on the left edge: the head stands at -104 in a row of 300 and at -234 in one of
  // 560.
  const left = -width / 2;
  return (
    <Frame look="row" {...props} width={width} height={76}>
      <Head x={left + 46} scaleX={0.6} scaleY={0.6} />
      <Text name="_userName" lan="" bold align="left" x={left + 92} y={14} width={170} />
      <node name="_img_carrierJx" width={26} height={26} x={left + 106} y={-16}>
        <Sprite />
      </node>
      <Text name="_profession" lan="" size={font.small} align="left" x={left + 126} y={-16} width={130} />
      {children}
    </Frame>
  );
};

export default <WarMember name="guildWarTeamItemPrefab" width={300} is={guildWarTeamItemPrefab} />;
