/** A component in a prefab: its registered name and the properties to set. */
export interface ComponentData {
  type: string;
  props?: Record<string, unknown>;
}

/** Stands for a node of the same prefab, or for its component of the named type. */
export interface Ref {
  $ref: string;
  type?: string;
}

/** The plain numbers and marks of a node that a prefab may set. */
export interface NodeSettings {
  name?: string;
  active?: boolean;
  x?: number;
  y?: number;
  z?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  scaleX?: number;
  scaleY?: number;
  scaleZ?: number;
  angle?: number;
  rotationX?: number;
  rotationY?: number;
  layer?: string;
  opacity?: number;
}

/** A node tree as plain data: what a prefab module evaluates to, and what a remote bundle holds as JSON. */
export interface NodeData extends NodeSettings {
  /** A place in a 3D world: no size, no anchor. */
  space?: true;
  components?: ComponentData[];
  children?: NodeData[];
}

export const isNodeData = (piece: NodeData | ComponentData): piece is NodeData => !('type' in piece);
export const isRef = (value: unknown): value is Ref => typeof value === 'object' && value !== null && '$ref' in value;

/** Stands for a picture of that path, loaded together with the prefab. */
export interface AssetRef {
  $asset: string;
}

export const isAssetRef = (value: unknown): value is AssetRef =>
  typeof value === 'object' && value !== null && '$asset' in value;
