import type { NodeProps, Piece } from '@/engine';
import { TextButton } from './buttons';
import { Frame, Image } from './frames';
import { ItemIcon } from './items';
import { List } from './list';
import { Text } from './text';
import { color, font } from './theme';

export const STAGE_ROW = { width: 940, height: 104, space: 114 } as const;

interface StageRowProps extends NodeProps {
  /** The text keys of the button and of the mark of a won stage. */
  go: string;
  won: string;
  /** Those of what stands at the reward and over a lock. */
  reward?: string;
  locked?: string;
}

/** A battle in a chain, with its reward: to be fought, won or still locked. The look of a `StageView`. */
export const StageRow = ({ go, won, reward, locked, ...props }: StageRowProps): Piece => {
  const { width, height } = STAGE_ROW;
  const button = { width: 150, height: 52, x: 376 };
  return (
    <Frame look="row" width={width} height={height} {...props}>
      <Text name="_txt_title" lan="" size={font.body} bold align="left" x={-446} y={reward ? 18 : 0} width={300} />
      {reward !== undefined && (
        <Text lan={reward} size={font.small} tint={color.soft} align="left" x={-446} y={-20} width={300} />
      )}
      <List
        name="_scrollview"
        horizontal
        width={340}
        height={84}
        x={60}
        space={84}
        cell={<ItemIcon name="itemIconPrefab" size={76} />}
      />
      <TextButton name="_btnGo" lan={go} kind="main" {...button} />
      <Text name="_mask" lan={won} size={font.body} tint={color.good} {...button} />
      <node name="_img_Mask" width={width} height={height}>
        <Frame look="row" tint={{ ...color.deep, a: 170 }} width={width} height={height} />
        <Image path="kit/iconLock" tint={color.soft} width={26} height={26} x={258} />
        {locked !== undefined && <Text lan={locked} size={font.small} tint={color.soft} x={370} y={16} width={190} />}
        <Text name="_txt_unlock" lan="" size={font.small} x={370} y={locked ? -14 : 0} width={190} />
      </node>
    </Frame>
  );
};
