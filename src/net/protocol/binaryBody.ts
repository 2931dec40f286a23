import type { Bytes } from './codec';

/*
 * Bodies of routes that the handshake describes travel in the Protocol Buffers encoding: a tag (field number and wire
 * type) before each value, numbers in groups of seven bits, texts and messages after their length. A list of numbers
 * has one tag and its count; a list of texts or messages repeats the tag.
 */

export interface FieldDescription {
  option: 'required' | 'optional' | 'repeated';
  /** A number type, "string", or the name of a message. */
  type: string;
  tag: number;
}

/** Field descriptions by name; messages used by them stand under `__messages`. */
export interface MessageDescription {
  __messages?: Record<string, MessageDescription>;
  [field: string]: FieldDescription | Record<string, MessageDescription> | undefined;
}

const VARINT = 0;
const DOUBLE = 1;
const SIZED = 2;
const FLOAT = 5;

const NUMBERS: Readonly<Record<string, { wire: number; signed?: boolean }>> = {
  uInt32: { wire: VARINT },
  uInt64: { wire: VARINT },
  int32: { wire: VARINT, signed: true },
  sInt32: { wire: VARINT, signed: true },
  sInt64: { wire: VARINT, signed: true },
  bool: { wire: VARINT },
  float: { wire: FLOAT },
  double: { wire: DOUBLE },
};

type Tree = Record<string, unknown>;

/** A description made ready: its fields by tag, its messages found in the ones around it. */
class Shape {
  readonly fields: { name: string; tag: number; type: string; repeated: boolean }[] = [];
  readonly byTag = new Map<number, Shape['fields'][number]>();
  private readonly shapes = new Map<string, Shape>();

  constructor(
    private readonly description: MessageDescription,
    private readonly outer?: Shape,
  ) {
    for (const [name, field] of Object.entries(description)) {
      if (name.startsWith('__') || !field) continue;
      const { tag, type, option } = field as FieldDescription;
      const entry = { name, tag, type, repeated: option === 'repeated' };
      this.fields.push(entry);
      this.byTag.set(tag, entry);
    }
  }

  message(type: string): Shape {
    let shape = this.shapes.get(type);
    if (!shape) {
      const own = this.description.__messages?.[type];
      if (!own && !this.outer) throw new Error(`unknown message type: ${type}`);
      shape = own ? new Shape(own, this) : this.outer!.message(type);
      this.shapes.set(type, shape);
    }
    return shape;
  }
}

const scratch = new DataView(new ArrayBuffer(8));
const toText = new TextDecoder();
const fromText = new TextEncoder();

class Writer {
  readonly bytes: number[] = [];

  message(shape: Shape, value: Tree): void {
    for (const { name, tag, type, repeated } of shape.fields) {
      const content = value[name];
      if (content === undefined || content === null) continue;
      const number = NUMBERS[type];
      const key = tag * 8 + (number?.wire ?? SIZED);
      if (!repeated) {
        this.varint(key);
        this.value(shape, type, content);
      } else if (number) {
        const list = content as unknown[];
        this.varint(key);
        this.varint(list.length);
        for (const item of list) this.value(shape, type, item);
      } else {
        for (const item of content as unknown[]) {
          this.varint(key);
          this.value(shape, type, item);
        }
      }
    }
  }

  private value(shape: Shape, type: string, value: unknown): void {
    const number = NUMBERS[type];
    if (number) this.number(number, Number(value));
    else {
      let content: ArrayLike<number>;
      if (type === 'string') content = fromText.encode(String(value));
      else {
        const inner = new Writer();
        inner.message(shape.message(type), value as Tree);
        content = inner.bytes;
      }
      this.varint(content.length);
      for (let i = 0; i < content.length; i++) this.bytes.push(content[i]);
    }
  }

  private number({ wire, signed }: { wire: number; signed?: boolean }, value: number): void {
    if (wire === VARINT) {
      const whole = Math.trunc(value);
      this.varint(signed ? (whole < 0 ? -2 * whole - 1 : 2 * whole) : whole);
      return;
    }
    if (wire === FLOAT) scratch.setFloat32(0, value, true);
    else scratch.setFloat64(0, value, true);
    for (let i = 0; i < (wire === FLOAT ? 4 : 8); i++) this.bytes.push(scratch.getUint8(i));
  }

  /** By division: bit operators end at 32 bits. */
  private varint(value: number): void {
    let rest = value;
    for (; rest > 0x7f; rest = Math.floor(rest / 128)) this.bytes.push((rest % 128) | 0x80);
    this.bytes.push(rest);
  }
}

class Reader {
  private at = 0;
  private readonly view: DataView;

  constructor(
    private readonly bytes: Uint8Array,
    private readonly isWhole: boolean,
  ) {
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  }

  message(shape: Shape, end: number): Tree {
    const value: Tree = {};
    if (this.isWhole) for (const { name, repeated } of shape.fields) if (repeated) value[name] = [];
    while (this.at < end) {
      const key = this.varint();
      const field = shape.byTag.get(Math.floor(key / 8));
      if (!field) throw new Error(`unknown field ${Math.floor(key / 8)} in a binary body`);
      const { name, type, repeated } = field;
      if (!repeated) value[name] = this.value(shape, type);
      else {
        value[name] ??= [];
        for (let left = NUMBERS[type] ? this.varint() : 1; left > 0; left--) {
          (value[name] as unknown[]).push(this.value(shape, type));
        }
      }
    }
    return value;
  }

  private value(shape: Shape, type: string): unknown {
    const number = NUMBERS[type];
    if (number?.wire === VARINT) {
      if (number.signed) return this.signedVarint();
      const value = this.varint();
      return type === 'bool' ? value !== 0 : value;
    }
    if (number?.wire === FLOAT) return this.view.getFloat32(this.skip(4), true);
    if (number) return this.view.getFloat64(this.skip(8), true);
    const length = this.varint();
    if (type !== 'string') return this.message(shape.message(type), this.at + length);
    const start = this.skip(length);
    return toText.decode(this.bytes.subarray(start, this.at));
  }

  private skip(length: number): number {
    const start = this.at;
    this.at += length;
    if (this.at > this.bytes.length) throw new Error('a binary body ends too early');
    return start;
  }

  private varint(): number {
    let value = 0;
    for (let factor = 1; ; factor *= 128) {
      const byte = this.bytes[this.skip(1)];
      value += (byte & 0x7f) * factor;
      if (byte < 0x80) return value;
    }
  }

  /** The lowest bit is the sign. It is taken off first: with it, the largest numbers have one bit too many. */
  private signedVarint(): number {
    const first = this.bytes[this.skip(1)];
    const rest = first < 0x80 ? 0 : this.varint();
    const half = ((first & 0x7f) >> 1) + rest * 64;
    return first % 2 ? -half - 1 : half;
  }
}

/** Writes and reads the bodies of one described route. Empty lists don't travel: they are there again in whole bodies. */
export class BinaryBody {
  private readonly shape: Shape;

  constructor(
    description: MessageDescription,
    private readonly isWhole = true,
  ) {
    this.shape = new Shape(description);
  }

  encode(body: object): Bytes {
    const writer = new Writer();
    writer.message(this.shape, body as Tree);
    return Uint8Array.from(writer.bytes);
  }

  decode(bytes: Uint8Array): Tree {
    return new Reader(bytes, this.isWhole).message(this.shape, bytes.length);
  }
}
