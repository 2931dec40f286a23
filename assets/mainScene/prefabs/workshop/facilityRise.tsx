/*
 * Two comparison rows, each with the old value, an arrow and the new value. The caller picks the
 * text key of the upper row through `level`; the node names are fixed, so the component around it
 * finds the same labels wherever this is used.
 */
import { color, font, Image, Text } from '@kit';
import { type Piece, Sprite } from '@/engine';

/**
 * `as const` keeps `align` the literal 'right' and not a plain string. Old values end at -40 and
 * new ones start at 40, leaving the arrow between them.
 */
const old = { size: font.head, align: 'right', x: -40, width: 160 } as const;
const now = { size: font.head, bold: true, tint: color.good, align: 'left', x: 40, width: 160 } as const;
/**
 * The lower row cuts the width to 100, since 220 would reach over the icon at x -320.
 */
const name = { size: font.small, tint: color.soft, align: 'right', x: -190, width: 220 } as const;

/** What has risen and how much faster the facility is with it; `level` says what counts. */
export const RiseRows = ({ level, y }: { level: string; y: number }): Piece => (
  <node y={y}>
    <Text lan={level} {...name} y={26} />
    <Text name="_labLastLeve" {...old} y={26} />
    <Image path="kit/iconNext" width={22} height={22} tint={color.good} y={26} />
    <Text name="_labLeve" {...now} y={26} />
    <node name="_imgIcon" width={38} height={38} x={-320} y={-26}>
      <Sprite />
    </node>
    <Text lan="workshop_bonus" {...name} width={100} y={-26} />
    <Text name="_labLastSpeed" {...old} y={-26} />
    <Image path="kit/iconNext" width={22} height={22} tint={color.good} y={-26} />
    <Text name="_labSpeed" {...now} y={-26} />
  </node>
);
