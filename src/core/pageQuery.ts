import { device } from '@/engine/platform/device';

/**
 * The value of a query parameter of the page address, or null. The name's case doesn't matter; escapes of reserved
 * characters (such as %26) stay as they are.
 */
export function pageQuery(name: string): string | null {
  if (!device.isBrowser) return null;
  const wanted = `${name.toLowerCase()}=`;
  const query = globalThis.location?.search ?? '';
  const found = query
    .replace(/^\?/, '')
    .split('&')
    .find((part) => part.toLowerCase().startsWith(wanted));
  if (found === undefined) return null;
  const value = found.slice(wanted.length);
  try {
    return decodeURI(value);
  } catch {
    return value;
  }
}

/** The same as its sender wrote it, without any escapes. */
export function pageText(name: string): string | null {
  if (!device.isBrowser) return null;
  const query = [...new URLSearchParams(globalThis.location?.search)];
  return query.find(([key]) => key.toLowerCase() === name.toLowerCase())?.[1] ?? null;
}

/** Takes a parameter out of the address: neither restarts find it there nor those with whom the player shares it. */
export function dropQuery(name: string, state: unknown = globalThis.history?.state): void {
  const { history, location } = globalThis;
  const rest = location.search.replace(new RegExp(`([?&])${name}=[^&]*&?`, 'i'), '$1');
  history?.replaceState(state, '', location.pathname + rest + location.hash);
}
