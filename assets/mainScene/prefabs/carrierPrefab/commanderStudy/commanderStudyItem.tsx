/*
 * Lays out a study entry: picture in a ring, selection ring, a star for each type, level plate,
 * lock and red dot. `commanderStudy` places and scales it through the props, while its size stays
 * fixed.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { commanderStudyItem } from '@/fleet/commander/study/commanderStudyItem';
import { TYPES } from '@/fleet/commander/studyRows';

const SIZE = 190;
const whole = { width: SIZE, height: SIZE };

/** An entry of the study, with a mark for each type that was raised in the present round. */
export const StudyItem = ({ name = 'commanderStudyItem', ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...whole} is={commanderStudyItem}>
    <node name="_itemLayer" {...whole}>
      <Image path="kit/ring" tint={color.line} {...whole} />
      <node name="_img_commander" width={116} height={116}>
        <Sprite />
      </node>
    </node>
    <Image name="_img_select" path="kit/ring" tint={color.accent} width={206} height={206} />
    {TYPES.map((type) => {
      // Type 1 sits at the top, and each next type 60 degrees further clockwise. Type 2 has 30
      // degrees, so its star lands at x 80, y 46. A seventh type would fall on the first.
      const angle = ((90 - 60 * (type - 1)) * Math.PI) / 180;
      // The radius of 92 puts the star centres just inside the ring's edge, which is 95 from the
      // middle.
      return (
        <Image
          name={`_img${type}`}
          path="kit/star"
          tint={color.gold}
          width={22}
          height={22}
          x={Math.round(92 * Math.cos(angle))}
          y={Math.round(92 * Math.sin(angle))}
        />
      );
    })}
    <Frame name="_levBg" look="plate" border={8} tint={{ ...color.deep, a: 225 }} width={92} height={32} y={-74}>
      <Text name="_txt_lev" size={font.body} bold width={84} />
    </Frame>
    <Image name="_img_mask" path="kit/iconLock" width={52} height={52} />
    <Image name="_img_red" path="kit/dot" width={26} height={26} x={66} y={66} />
  </node>
);

export default <StudyItem />;
