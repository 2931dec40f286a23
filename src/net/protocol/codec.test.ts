/*
 * Checks the codecs against bytes worked out by hand, not just by round trip, since an encoder and
 * decoder that shared a mistake would still agree with each other. Messages, packages and
 * described bodies are compared with literal arrays in both directions or in one. Scrambling draws
 * random masks, so there only lengths, inequality and the way back can be checked. The tests share
 * no state.
 */
import { describe, expect, test } from 'vitest';
import { DELETED } from '../mergeData';
import { BinaryBody } from './binaryBody';
import { Message, Package, strdecode, strencode } from './codec';
import { decodeOrX, encodeOrX } from './orx';

const { TYPE_REQUEST, TYPE_NOTIFY, TYPE_RESPONSE, TYPE_PUSH } = Message;
const bytes = (...values: number[]) => Uint8Array.from(values);

describe('messages', () => {
  // The first byte is the type doubled, plus 1 for a route code: a notify (1) with code 7 gives 3,
  // a push (3) with a name gives 6. Id 300 is 44 + 2 * 128, hence 0xac, 2.
  test.each([
    ['a route code', { id: 0, type: TYPE_NOTIFY, compressRoute: 1, route: 7, body: bytes(9) }, [3, 0, 7, 9]],
    ['no route in a response', { id: 128, type: TYPE_RESPONSE, compressRoute: 0, body: bytes(9) }, [4, 0x80, 1, 9]],
    [
      'an id of two bytes',
      { id: 300, type: TYPE_REQUEST, compressRoute: 1, route: 258, body: bytes() },
      [1, 0xac, 2, 1, 2],
    ],
    ['a route name', { id: 0, type: TYPE_PUSH, compressRoute: 0, route: 'é', body: bytes(9) }, [6, 2, 0xc3, 0xa9, 9]],
    ['an empty route', { id: 0, type: TYPE_PUSH, compressRoute: 0, route: '', body: bytes(9) }, [6, 0, 9]],
  ])('%s', (_, message, written) => {
    const { id, type, route, body } = { route: undefined, ...message };
    expect([...Message.encode(id, type, route, body)]).toEqual(written);
    expect(Message.decode(bytes(...written))).toEqual({ route: undefined, ...message });
  });

  test('a route that does not fit is refused, not cut', () => {
    expect(() => Message.encode(0, TYPE_PUSH, 'x'.repeat(256), bytes())).toThrow(RangeError);
    expect(() => Message.encode(0, TYPE_PUSH, 0x10000, bytes())).toThrow(RangeError);
  });
});

test('a unit holds one package, with or without a body', () => {
  // This length makes the three length bytes 1, 2 and 3, so a swapped order would show.
  const body = new Uint8Array(0x10203).fill(5);
  const unit = Package.encode(Package.TYPE_DATA, body);
  expect([...unit.subarray(0, 5)]).toEqual([4, 1, 2, 3, 5]);
  expect(Package.decode(unit).body).toHaveLength(body.length);
  // Bytes beyond the stated length are ignored, and length 0 yields no body at all.
  expect(Package.decode(bytes(4, 0, 0, 1, 7, 8, 9))).toEqual({ type: 4, body: bytes(7) });
  expect(Package.decode(bytes(3, 0, 0, 0, 9))).toEqual({ type: 3 });
});

test('route names are read from UTF-8', () => {
  expect(strdecode(strencode('a é 中文'))).toBe('a é 中文');
});

test('scrambled units are recognised, plain ones are left alone', () => {
  const payload = strencode('a payload longer than its eight masks');
  const unit = encodeOrX(payload);
  expect(unit).toHaveLength(payload.length + 16);
  // Masks run from 1 to 255; a mask of 0 would leave its bytes readable.
  expect(unit.slice(16)).not.toEqual(payload);
  expect(decodeOrX(unit)).toEqual(payload);

  // One flipped bit in a halved mask breaks the match with its full mask. An empty payload gives
  // 16 bytes, a head alone, which is also returned as the same object.
  const plain = bytes(...encodeOrX(bytes(1, 2, 3)));
  plain[3] ^= 1;
  for (const left of [plain, encodeOrX(bytes())]) expect(decodeOrX(left)).toBe(left);
});

test('described bodies travel in binary form', () => {
  const body = new BinaryBody({
    code: { option: 'required', type: 'uInt32', tag: 1 },
    delta: { option: 'optional', type: 'sInt32', tag: 2 },
    ids: { option: 'repeated', type: 'uInt32', tag: 3 },
    items: { option: 'repeated', type: 'Item', tag: 4 },
    rate: { option: 'optional', type: 'double', tag: 5 },
    __messages: { Item: { name: { option: 'required', type: 'string', tag: 1 } } },
  });
  const value = { code: 300, delta: -2, ids: [1, 128], items: [{ name: 'é' }, { name: '' }], rate: 0.5 };
  // Keys are tag * 8 + wire type: 34 is tag 4, sized. Signed -2 is written as 3.
  const written = [8, 0xac, 2, 16, 3, 24, 2, 1, 0x80, 1, 34, 4, 10, 2, 0xc3, 0xa9, 34, 2, 10, 0, 41];
  expect([...body.encode(value)]).toEqual([...written, 0, 0, 0, 0, 0, 0, 0xe0, 0x3f]);
  expect(body.decode(body.encode(value))).toEqual(value);
  // 200 has its high bit set, so the length itself lacks its next byte.
  expect(() => body.decode(bytes(34, 200))).toThrow();
});

test('the delete marker is read as it was written, though its sign makes it longer than a number can be', () => {
  const body = new BinaryBody({ guildId: { option: 'optional', type: 'sInt64', tag: 1 } });
  // The first byte gives 62 and the sign, the rest (2^47 - 1) * 64; together they make -(2^53 -
  // 1).
  expect(body.decode(bytes(8, 0xfd, 0xff, 0xff, 0xff, 0xff, 0xff, 0xff, 0x1f))).toEqual({ guildId: DELETED });
});

test('empty lists, which have no binary form, are there in whole bodies, and unchanged in changes', () => {
  const description = { ids: { option: 'repeated', type: 'uInt32', tag: 1 } } as const;
  expect(new BinaryBody(description).decode(bytes())).toEqual({ ids: [] });
  expect(new BinaryBody(description, false).decode(bytes())).toEqual({});
});
