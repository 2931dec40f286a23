import { color, font, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';

/** A unit's race and job side by side; fill it with `showRaceAndJob`. It has the nodes of its screen. */
export const RaceAndJob = (props: NodeProps): Piece => {
  const text = { lan: '', size: font.small, tint: color.soft, align: 'left', width: 92 } as const;
  return (
    <node width={270} height={34} {...props}>
      <node name="_img_race" width={32} height={32} x={-118}>
        <Sprite />
      </node>
      <Text name="_txt_race" {...text} x={-96} />
      <node name="_img_job" width={30} height={30} x={16}>
        <Sprite />
      </node>
      <Text name="_txt_job" {...text} x={38} />
    </node>
  );
};
