import { download, Refused } from './download';
import type { Need } from './turns';

/** A picture; its pixels go to whoever uses them first, as they take too much memory to be kept twice. */
export interface Picture {
  /** In units of the layout. */
  readonly width: number;
  readonly height: number;
  /** Pixels that nobody has used yet. */
  source: ImageBitmap | null;
  /** Makes them anew; a drawing gets so many for a unit of its size. Without it nothing is drawn. */
  readonly decode?: (density: number) => Promise<ImageBitmap>;
  /** More pixels show more of it. */
  readonly isDrawing?: boolean;
}

/** How this platform gets at files. Somebody waits for them, unless their `need` says otherwise. */
export interface Files {
  json(url: string, need?: Need): Promise<unknown>;
  bytes(url: string, need?: Need): Promise<Uint8Array>;
  picture(url: string, need?: Need): Promise<Picture>;
}

/** Says why nothing is fetched from an address of another host; nothing if it may be. */
let refusalOf: (url: string) => string | null = () => null;
export function refuseFiles(rule: typeof refusalOf): void {
  refusalOf = rule;
}

export async function fetchFile(kind: 'image' | 'file', url: string, need?: Need): Promise<Response> {
  const refusal = url.includes('://') && refusalOf(url);
  if (refusal) throw new Refused(`${url}: ${refusal}`);
  return download(kind, url, need);
}

/** Without a page there is nothing to draw on: every picture is an empty one. */
export const files: Files = {
  json: async (url, need) => (await fetchFile('file', url, need)).json(),
  bytes: async (url, need) => new Uint8Array(await (await fetchFile('file', url, need)).arrayBuffer()),
  picture: async () => ({ width: 100, height: 100, source: null }),
};

/** The page replaces what it does better. */
export function provideFiles(own: Partial<Files>): void {
  Object.assign(files, own);
}

/** The address of a file that the one at `url` names: in the same folder, of the same version. */
export function beside(url: string, name: string): string {
  if (name.startsWith('data:')) return name;
  const [address, version] = url.split('?');
  return address.slice(0, address.lastIndexOf('/') + 1) + name + (version ? `?${version}` : '');
}
