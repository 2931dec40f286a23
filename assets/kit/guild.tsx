import { type NodeProps, type Piece, Sprite } from '@/engine';
import { guildBanner } from '@/guild/core/guildBanner';
import { HIT_POINTS } from '@/guild/matched/hitPoints';
import { Frame, Image } from './frames';
import { Head } from './shared';
import { Text } from './text';
import { color, font } from './theme';

const BANNER = { width: 100, height: 120 };

/** A guild's banner; fill it with `$guildBanner.setData`. It is 100 wide: others give a scale. */
export const GuildBanner = ({ name = '_guildBanner', ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...BANNER} is={guildBanner}>
    <node name="_flagBg" {...BANNER}>
      <Sprite />
    </node>
    <node name="_flag" {...BANNER}>
      <Sprite />
    </node>
    {props.children}
  </node>
);

/** The start of every row that shows a player: head, name and last login; `showPlayer` fills it. */
export const PlayerRow = ({ width = 800, height = 84, children, ...props }: NodeProps): Piece => {
  const left = -width / 2;
  return (
    <Frame look="row" {...props} width={width} height={height}>
      <Head x={left + 50} scaleX={0.68} scaleY={0.68} />
      <Text name="_labName" bold align="left" x={left + 96} y={14} width={170} />
      <Text name="_labLogin" size={font.tiny} tint={color.soft} align="left" x={left + 96} y={-16} width={210} />
      {children}
    </Frame>
  );
};

/** The start of every row that shows a guild: banner, name, level, members, activity and server. */
export const GuildRow = ({ width = 800, height = 96, children, ...props }: NodeProps): Piece => {
  const left = -width / 2;
  const fact = { size: font.tiny, tint: color.soft, align: 'left' } as const;
  return (
    <Frame look="row" {...props} width={width} height={height}>
      <GuildBanner x={left + 50} scaleX={0.66} scaleY={0.66} />
      <Text name="_labName" bold align="left" x={left + 98} y={20} width={170} />
      <Text name="_labLevel" size={font.small} tint={color.gold} align="left" x={left + 276} y={20} width={64} />
      <Text name="_labMembers" {...fact} x={left + 98} y={-4} width={120} />
      <Text name="_labActive" {...fact} x={left + 224} y={-4} width={180} />
      <Text name="_labServer" {...fact} x={left + 98} y={-26} width={240} />
      {children}
    </Frame>
  );
};

/** The hit points of a member in the matched war; `showHitPoints` colours them. */
export const HitPoints = ({ size = 18, ...props }: NodeProps & { size?: number }): Piece => (
  <node {...props} width={3.6 * size} height={size}>
    {Array.from({ length: HIT_POINTS }, (_, i) => (
      <Image
        name={`_hp${i}`}
        path="mainScene/img/guildPrefab/guildwar2/hp1"
        width={size}
        height={size}
        x={(i - 1) * size * 1.25}
      />
    ))}
  </node>
);
