import { Image } from '@kit';
import type { NodeProps, Piece } from '@/engine';

/** What marks a square of the trade board. */
export const Marker = ({ picture, ...props }: NodeProps & { picture: string }): Piece => (
  <Image path={`mainScene/img/tradePrefab/${picture}`} width={62} height={62} {...props} />
);
