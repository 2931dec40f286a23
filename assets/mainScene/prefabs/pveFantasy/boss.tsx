import { Bar, color, Frame, font, Image, Text } from '@kit';
import { type NodeProps, type Piece, picture, Sprite } from '@/engine';

const STAR = 24;
const SHARE_TINT = color.gold;

interface StarsProps extends NodeProps {
  tint?: typeof color.white;
}

/** Stars side by side, as wide as there are stars; for `setStars`. */
export const StarLine = ({ tint = color.gold, ...props }: StarsProps): Piece => (
  <node {...props} height={STAR}>
    <Sprite spriteFrame={picture('kit/star')} type="tiled" color={tint} />
  </node>
);

/** The star level of a boss in rows of ten; for `showStarRows`. */
export const StarRows = ({ anchorX, ...props }: NodeProps): Piece => (
  <node {...props} width={10} height={2 * STAR}>
    <StarLine name="_stars1" anchorX={anchorX} y={STAR / 2} />
    <StarLine name="_stars2" anchorX={anchorX} y={-STAR / 2} />
  </node>
);

/** The two buffs of a boss; for `showBuffs`. */
export const Buffs = ({ width = 400, ...props }: NodeProps): Piece => (
  <node {...props} width={width} height={88}>
    {['_labBuff1', '_labBuff2'].map((name, i) => (
      <Frame look="row" width={width} height={40} y={22 - 44 * i}>
        <Text name={name} lan="" size={font.small} align="left" x={14 - width / 2} width={width - 28} />
      </Frame>
    ))}
  </node>
);

/** What is left of a boss, with the mark below which the guild helps; for `showHpLeft`. */
export const HpLeft = ({ width = 420, ...props }: NodeProps): Piece => (
  <node {...props} width={width} height={70}>
    <Bar name="_barHp" tint={color.bad} width={width} height={18}>
      <Image name="_mark" path="kit/white" tint={SHARE_TINT} width={4} height={30} />
    </Bar>
    <Text name="_labHp" bold outline={color.deep} align="right" x={width / 2} y={26} width={100} />
    <Text name="_labShare" lan="" size={font.small} tint={SHARE_TINT} y={-30} width={width} />
  </node>
);
