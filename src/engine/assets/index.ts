export * from './asset';
export * from './assets';
export { type Files, type Picture, provideFiles } from './files';
export * from './JsonAsset';
export * from './Prefab';
export * from './SpriteFrame';
export { Need, whenFree } from './turns';
