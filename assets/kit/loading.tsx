import { type NodeProps, type Piece, ref, Slider } from '@/engine';
import { Image } from './frames';
import { Text } from './text';
import { font } from './theme';
import { Bar } from './widgets';

/** How far something has loaded, with a light at the end of the bar; `showLoading` moves it. */
export const LoadingBar = ({ width = 860, children, ...props }: NodeProps): Piece => {
  const size = { width, height: 8 };
  return (
    <node {...props} {...size}>
      <Bar name="_progressLoad" {...size} />
      <node name="_slider" {...size}>
        <Slider handle={ref('_progressLight')} interactable={false} />
        <Image name="_progressLight" path="kit/glow" width={160} height={64} />
      </node>
      <Text name="_lblProcessLoad" size={font.body} bold align="right" x={width / 2} y={26} />
      {children}
    </node>
  );
};
