import { download, Refused } from './download';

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

/** How this platform gets at files. */
export interface Files {
  json(url: string): Promise<unknown>;
  bytes(url: string): Promise<Uint8Array>;
  picture(url: string): Promise<Picture>;
}

/** Says why nothing is fetched from an address of another host; nothing if it may be. */
let refusalOf: (url: string) => string | null = () => null;
export function refuseFiles(rule: typeof refusalOf): void {
  refusalOf = rule;
}

export async function fetchFile(url: string): Promise<Response> {
  const refusal = url.includes('://') && refusalOf(url);
  if (refusal) throw new Refused(`${url}: ${refusal}`);
  const response = await fetch(url);
  if (!response.ok) throw new Refused(`${url}: ${response.status} ${response.statusText}`);
  return response;
}

const get = <T>(url: string, read: (response: Response) => Promise<T>): Promise<T> =>
  download('file', url, async () => read(await fetchFile(url)));

/** Without a page there is nothing to draw on: every picture is an empty one. */
export const files: Files = {
  json: (url) => get(url, (response) => response.json()),
  bytes: (url) => get(url, async (response) => new Uint8Array(await response.arrayBuffer())),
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
