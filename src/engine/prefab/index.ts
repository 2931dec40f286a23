export * from './data';
export * from './instantiate';
export {
  type NodeProps,
  nodesOf,
  type Parts,
  type Piece,
  part,
  picture,
  pieces,
  ref,
  type Settings,
} from './jsx-runtime';
