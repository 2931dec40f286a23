/*
 * Gives the rows of the trade lists their shared frame.
 */
import { Frame } from '@kit';
import type { NodeProps, Piece } from '@/engine';

/**
 * Exported because tradeCityPrefab derives its list step from the height.
 */
export const ROW = { width: 640, height: 64 };

/** A row of goods. */
export const CityRow = ({ children, ...props }: NodeProps): Piece => (
  <Frame look="row" {...ROW} {...props}>
    {children}
  </Frame>
);
