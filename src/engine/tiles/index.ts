export * from './TiledMap';
export * from './TileMapAsset';
