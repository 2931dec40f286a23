import type { NodeProps, Piece } from '@/engine';
import { pvpElite123Item } from '@/modes/elite/pvpElite123Item';
import { IconButton, TextButton } from './buttons';
import { Frame } from './frames';
import { Row } from './layout';
import { Figure } from './ranks';
import { Head } from './shared';
import { Text } from './text';
import { color, font } from './theme';

/** The first three of a championship; fill it with `showPodium`. */
export const ElitePodium = (props: NodeProps): Piece => (
  <Row name="_layoutRank123" gap={14} {...props}>
    {[2, 1, 3].map((place) => (
      <Figure name={`pvpElite123Item_${place}`} is={pvpElite123Item}>
        <Text name="_labLike" size={font.small} tint={color.gold} align="right" x={-2} y={-82} width={60} />
        <IconButton name="_btnLike" icon="iconLike" width={36} height={36} x={26} y={-84} />
      </Figure>
    ))}
  </Row>
);

export const ELITE_MATCH = { width: 560, height: 112, space: 120 } as const;
const SIZE = { width: ELITE_MATCH.width, height: ELITE_MATCH.height };

const Side = ({ place }: { place: 1 | 2 }): Piece => {
  const out = place === 1 ? -1 : 1;
  const text = { align: place === 1 ? 'left' : 'right', x: out * 184, width: 130 } as const;
  return (
    <>
      <Head name={place === 1 ? '_headPrefab' : '_headPrefab1'} x={out * 230} scaleX={0.76} scaleY={0.76} />
      <Text name={`_labNick_${place}`} size={font.small} bold {...text} y={24} />
      <Text name={`_labServerId_${place}`} lan="" size={font.tiny} tint={color.soft} {...text} y={0} />
    </>
  );
};

/** One of the player's own matches; the look of an `EliteMatchRow`. */
export const EliteMatchRow = ({ children, ...props }: NodeProps): Piece => (
  <Frame look="row" {...props} {...SIZE}>
    <Frame name="_imgBgWin" look="row" tint={color.accent} {...SIZE}>
      <Text lan="record_won" bold tint={color.good} y={12} width={90} />
    </Frame>
    <Frame name="_imgBgLose" look="row" {...SIZE}>
      <Text lan="record_lost" bold tint={color.bad} y={12} width={90} />
    </Frame>
    <Text name="_labRound" lan="" size={font.tiny} tint={color.gold} y={38} width={200} />
    <TextButton name="_btnVideo" lan="record_watch" size={font.tiny} width={88} height={38} x={-48} y={-30} />
    <TextButton name="_btnStatistics" lan="record_figures" size={font.tiny} width={88} height={38} x={48} y={-30} />
    <Side place={1} />
    <Side place={2} />
    {children}
  </Frame>
);
