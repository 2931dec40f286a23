/*
 * The byte layouts of the game server's socket protocol. A WebSocket message carries one package:
 *
 *     type (1) | body length (3, big-endian) | body
 *
 * and the body of a data package is one message:
 *
 *     flag (1) | id (1-5, requests and responses) | route (all but responses) | body
 */

export const PKG_HEAD_BYTES = 4;
export const MSG_FLAG_BYTES = 1;
export const MSG_ROUTE_CODE_BYTES = 2;
export const MSG_ID_MAX_BYTES = 5;
export const MSG_ROUTE_LEN_BYTES = 1;
export const MSG_ROUTE_CODE_MAX = 0xffff;
export const MSG_COMPRESS_ROUTE_MASK = 0x1;
export const MSG_TYPE_MASK = 0x7;

export type Bytes = Uint8Array<ArrayBuffer>;

export interface PackageRecord {
  type: number;
  /** Absent when the package is a head alone. */
  body?: Bytes;
}

export interface MessageRecord {
  /** 0 for notifies and pushes. */
  id: number;
  type: number;
  /** 1 when the route is a code of the handshake's dictionary. */
  compressRoute: number;
  /** The code, the name, or nothing for a response. */
  route?: number | string;
  body: Bytes;
}

const encoder = new TextEncoder();

export const strencode = (text: string): Bytes => encoder.encode(text);

/** Text from UTF-8 of at most three bytes a character: others travel as numeric entities. */
export function strdecode(bytes: Uint8Array): string {
  let text = '';
  for (let at = 0; at < bytes.length; ) {
    const first = bytes[at++];
    if (first < 128) text += String.fromCharCode(first);
    else if (first < 224) text += String.fromCharCode(((first & 0x3f) << 6) | (bytes[at++] & 0x3f));
    else text += String.fromCharCode(((first & 0x0f) << 12) | ((bytes[at++] & 0x3f) << 6) | (bytes[at++] & 0x3f));
  }
  return text;
}

export const Package = {
  TYPE_HANDSHAKE: 1,
  TYPE_HANDSHAKE_ACK: 2,
  TYPE_HEARTBEAT: 3,
  TYPE_DATA: 4,
  TYPE_KICK: 5,

  encode(type: number, body?: Uint8Array): Bytes {
    const length = body?.length ?? 0;
    const bytes = new Uint8Array(PKG_HEAD_BYTES + length);
    bytes.set([type, length >> 16, length >> 8, length]);
    if (body) bytes.set(body, PKG_HEAD_BYTES);
    return bytes;
  },

  decode(bytes: Bytes): PackageRecord {
    const length = (bytes[1] << 16) | (bytes[2] << 8) | bytes[3];
    const type = bytes[0];
    return length ? { type, body: bytes.slice(PKG_HEAD_BYTES, PKG_HEAD_BYTES + length) } : { type };
  },
} as const;

const hasId = (type: number) => type === Message.TYPE_REQUEST || type === Message.TYPE_RESPONSE;

/** Ids are written in groups of seven bits. */
function caculateMsgIdBytes(id: number): number {
  let bytes = 1;
  for (let rest = id >>> 7; rest > 0; rest >>>= 7) bytes++;
  return bytes;
}

const encodeMsgBody = (target: Uint8Array, at: number, body: Uint8Array) => target.set(body, at);

export const Message = {
  TYPE_REQUEST: 0,
  TYPE_NOTIFY: 1,
  TYPE_RESPONSE: 2,
  TYPE_PUSH: 3,

  /** A route given as a number is a dictionary code; a response takes none. */
  encode(id: number, type: number, route: number | string | undefined, body: Uint8Array): Bytes {
    const isCode = typeof route === 'number';
    const name = isCode || type === Message.TYPE_RESPONSE ? undefined : strencode(route ?? '');
    if (isCode ? route > MSG_ROUTE_CODE_MAX : name && name.length > 0xff) throw new RangeError(`bad route: ${route}`);
    const idBytes = hasId(type) ? caculateMsgIdBytes(id) : 0;
    const routeBytes = isCode ? MSG_ROUTE_CODE_BYTES : name ? MSG_ROUTE_LEN_BYTES + name.length : 0;
    const bytes = new Uint8Array(MSG_FLAG_BYTES + idBytes + routeBytes + body.length);

    bytes[0] = (type << 1) | (isCode ? MSG_COMPRESS_ROUTE_MASK : 0);
    let at = MSG_FLAG_BYTES;
    for (let i = idBytes; i > 0; i--, id >>>= 7) bytes[at++] = (id & 0x7f) | (i > 1 ? 0x80 : 0);
    if (isCode) bytes.set([route >> 8, route], at);
    else if (name) {
      bytes[at] = name.length;
      bytes.set(name, at + MSG_ROUTE_LEN_BYTES);
    }
    encodeMsgBody(bytes, at + routeBytes, body);
    return bytes;
  },

  decode(bytes: Bytes): MessageRecord {
    const flag = bytes[0];
    const compressRoute = flag & MSG_COMPRESS_ROUTE_MASK;
    const type = (flag >> 1) & MSG_TYPE_MASK;
    let at = MSG_FLAG_BYTES;
    let id = 0;
    if (hasId(type)) {
      let byte: number;
      let shift = 0;
      do {
        byte = bytes[at++]!;
        id |= (byte & 0x7f) << shift;
        shift += 7;
      } while (byte > 0x7f && shift < 7 * MSG_ID_MAX_BYTES);
    }
    let route: number | string | undefined;
    if (type !== Message.TYPE_RESPONSE) {
      if (compressRoute) {
        route = (bytes[at] << 8) | bytes[at + 1];
        at += MSG_ROUTE_CODE_BYTES;
      } else {
        const length = bytes[at];
        at += MSG_ROUTE_LEN_BYTES;
        route = strdecode(bytes.subarray(at, at + length));
        at += length;
      }
    }
    return { id, type, compressRoute, route, body: bytes.slice(at) };
  },
} as const;
