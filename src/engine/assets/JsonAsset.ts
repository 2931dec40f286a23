/*
 * Wraps what files.json delivers as an asset, so that assets.load can share one copy per path.
 */
import { Asset, type AssetFile } from './asset';
import { files } from './files';

/** Any JSON file. */
export class JsonAsset extends Asset {
  static readonly extension = 'json';

  constructor(readonly json: unknown) {
    super();
  }

  static async read({ url, need }: AssetFile): Promise<JsonAsset> {
    return new JsonAsset(await files.json(url, need));
  }
}
