/*
 * What the page does with the graphics processor. All of it runs in the page, so it uses nothing from outside.
 */

type Call = [name: string, given: unknown[]];

export interface Graphics {
  /** Bytes by texture. */
  readonly textures: ReadonlyMap<WebGLTexture, number>;
  readonly programs: ReadonlySet<WebGLProgram>;
  /** All calls that some work makes. */
  record(work: () => void): Call[];
  /**
   * What somebody who draws the same by hand would call: no state is set that is there already, from the frame `before`
   * or this one, or that no drawing uses.
   */
  needed(calls: readonly Call[], before: readonly Call[]): Call[];
}

declare global {
  var graphics: Graphics;
}

/** Puts `graphics` on the page; to be run before its own scripts. */
export function watchGraphics(): void {
  const context = WebGL2RenderingContext.prototype as unknown as Record<string, (...given: unknown[]) => unknown>;
  const textures = new Map<WebGLTexture, number>();
  const programs = new Set<WebGLProgram>();

  // Replaces a method of the prototype by one that makes the real call first and then hands
  // context, arguments and result to `note`. It must be a `function`, as `this` is the context
  // that was called.
  const after = (name: string, note: (gl: WebGL2RenderingContext, given: unknown[], result: unknown) => void): void => {
    const call = context[name];
    context[name] = function (...given) {
      const result = call.apply(this, given);
      note(this as unknown as WebGL2RenderingContext, given, result);
      return result;
    };
  };
  after('createTexture', (_, __, texture) => textures.set(texture as WebGLTexture, 0));
  after('deleteTexture', (_, [texture]) => textures.delete(texture as WebGLTexture));
  after('createProgram', (_, __, program) => programs.add(program as WebGLProgram));
  after('deleteProgram', (_, [program]) => programs.delete(program as WebGLProgram));

  const bound = (gl: WebGL2RenderingContext): WebGLTexture | null => gl.getParameter(gl.TEXTURE_BINDING_2D);
  const bytesOf = (format: number): number => ({ 34836: 16, 34842: 8, 33321: 1, 33323: 2 })[format] ?? 4;
  const size = (gl: WebGL2RenderingContext, bytes: (before: number) => number): void => {
    const texture = bound(gl);
    if (texture) textures.set(texture, bytes(textures.get(texture) ?? 0));
  };
  after('texImage2D', (gl, given) => {
    const [target, level, format, width, height, , , , source] = given as number[];
    // Only level 0 of a 2D texture sets its size here; the smaller levels are added by
    // `generateMipmap`.
    if (target !== gl.TEXTURE_2D || level !== 0) return;
    const picture = (given.length === 6 ? given[5] : source) as { width?: number; height?: number } | null;
    // The call has a short form of six arguments that ends with the picture, and a longer one with
    // width and height in fourth and fifth place. 256 by 256 pixels of 4 bytes give 262,144.
    const [wide, high] = given.length === 6 ? [picture!.width!, picture!.height!] : [width, height];
    size(gl, () => wide * high * bytesOf(format));
  });
  after('texStorage2D', (gl, given) => {
    const [target, levels, format, width, height] = given as number[];
    // A full chain of levels adds 1/4 + 1/16 and so on, which comes to a third; more than one
    // level is counted as a full chain.
    if (target === gl.TEXTURE_2D) size(gl, () => width * height * bytesOf(format) * (levels > 1 ? 4 / 3 : 1));
  });
  after('generateMipmap', (gl, [target]) => {
    if (target === gl.TEXTURE_2D) size(gl, (before) => before * (4 / 3));
  });

  const copyOf = (value: unknown): unknown => (ArrayBuffer.isView(value) ? (value as Float32Array).slice() : value);
  const record = (work: () => void): Call[] => {
    const calls: Call[] = [];
    // Descriptors are read because getters such as `drawingBufferWidth` throw when asked of the
    // prototype itself. The functions found include the wrappers of `after`, so textures and
    // programs are still counted while recording.
    const originals = Object.entries(Object.getOwnPropertyDescriptors(context)).filter(
      ([name, { value }]) => typeof value === 'function' && name !== 'constructor',
    );
    for (const [name, { value }] of originals) {
      context[name] = function (...given) {
        // Most values are handed over in the same array.
        calls.push([name, name.startsWith('uniform') ? given.map(copyOf) : given]);
        return value.apply(this, given);
      };
    }
    try {
      work();
    } finally {
      for (const [name, { value }] of originals) context[name] = value;
    }
    return calls;
  };

  const ASKS = /^(get|is|check|create|delete)/;
  const STATE =
    /^(useProgram|bind|activeTexture|enable$|disable$|blend|depth|color|stencil|viewport|scissor|cullFace|frontFace|clear(Color|Depth|Stencil)|lineWidth|polygonOffset|pixelStorei|uniform|drawBuffers)/;
  const ELEMENTS = 0x8893;

  // Settings wait in `wanted` until a call that isn't state, such as a draw; then `settle` keeps
  // those that differ from `current`. If `before` ended with program A and the frame sets B, then
  // A, then draws, only the draw is kept.
  const needed = (calls: readonly Call[], before: readonly Call[]): Call[] => {
    const kept: Call[] = [];
    const current = new Map<unknown, string>();
    const wanted = new Map<unknown, Call[]>();
    const ids = new Map<unknown, number>();
    // Arrays are compared by content, other objects by identity through a number given at first
    // sight, so that a whole setting can be compared as a string.
    const idOf = (value: unknown): unknown => {
      if (typeof value !== 'object' || value === null) return value;
      if (ArrayBuffer.isView(value) || Array.isArray(value)) return [...(value as Float32Array)].join();
      if (!ids.has(value)) ids.set(value, ids.size);
      return `#${ids.get(value)}`;
    };
    const settle = (): void => {
      for (const [key, setting] of wanted) {
        const value = setting.map(([name, given]) => [name, ...given.map(idOf)].join()).join();
        if (current.get(key) === value) continue;
        current.set(key, value);
        kept.push(...setting);
      }
      wanted.clear();
    };
    let unit: Call = ['activeTexture', [0x84c0]];
    for (const call of [...before, null, ...calls]) {
      if (!call) {
        settle();
        // Empties the result but not `current`: the earlier frame counts just for the state it
        // leaves behind.
        kept.length = 0;
        continue;
      }
      const [name, given] = call;
      if (ASKS.test(name)) continue;
      // A change of unit isn't kept by itself; it goes out together with the `bindTexture` that
      // needs it.
      if (name === 'activeTexture') {
        unit = call;
        continue;
      }
      if (!STATE.test(name) || (name === 'bindBuffer' && given[0] === ELEMENTS)) {
        // The buffers of a vertex array belong to it.
        settle();
        kept.push(call);
        continue;
      }
      // The key names the piece of state a call overwrites, by default the method's name. Uniforms
      // go by location, `enable` and `disable` of one capability share a key, and textures go by
      // unit and target.
      let key: unknown = name;
      let setting = [call];
      if (name.startsWith('uniform')) key = given[0];
      else if (name === 'enable' || name === 'disable') key = `switch ${given[0]}`;
      else if (name === 'bindTexture') {
        key = `texture ${unit[1][0]} ${given[0]}`;
        setting = [unit, call];
      } else if (name === 'bindBufferBase') key = `${name} ${given[0]} ${given[1]}`;
      else if (name.startsWith('blend')) key = name.replace('Separate', '');
      else if (/^(bind(Buffer|Framebuffer|Sampler)|pixelStorei|stencil\w+Separate)/.test(name)) {
        key = `${name} ${given[0]}`;
      }
      // Setting a key that exists would leave it at its old place in the Map; deleting it first
      // makes `settle` go through the settings in the order they were last made.
      wanted.delete(key);
      wanted.set(key, setting);
    }
    settle();
    return kept;
  };

  globalThis.graphics = { textures, programs, record, needed };
}
