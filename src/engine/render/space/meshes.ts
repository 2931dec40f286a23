import { type BufferGeometry, type Material, Mesh, type Object3D, Texture } from 'three';
import { type GLTF, GLTFLoader, type GLTFParser } from 'three/examples/jsm/loaders/GLTFLoader.js';
import { beside } from '../../assets/files';
import type { ModelData } from '../../space/ModelData';

/** A piece of a mesh that has one material. */
export interface Shell {
  readonly geometry: BufferGeometry;
  readonly material: Material;
}

/** What the graphics processor needs of a model file; each mesh is read when it is first shown. */
class ModelMeshes {
  private readonly parser: Promise<GLTFParser>;
  private readonly meshes = new Map<number, Promise<readonly Shell[]>>();

  constructor(data: ModelData) {
    this.parser = open(data);
  }

  shells(mesh: number): Promise<readonly Shell[]> {
    let found = this.meshes.get(mesh);
    if (!found) {
      found = this.parser.then(async (parser) => shellsIn(await parser.getDependency('mesh', mesh)));
      this.meshes.set(mesh, found);
    }
    return found;
  }

  destroy(): void {
    for (const mesh of this.meshes.values()) {
      mesh.then(
        (shells) => {
          for (const { geometry, material } of shells) {
            geometry.dispose();
            for (const value of Object.values(material)) if (value instanceof Texture) value.dispose();
            material.dispose();
          }
        },
        () => {},
      );
    }
  }
}

function shellsIn(mesh: Object3D): Shell[] {
  const shells: Shell[] = [];
  mesh.traverse((object) => {
    if (object instanceof Mesh) shells.push({ geometry: object.geometry, material: object.material });
  });
  return shells;
}

/** The loader is given the numbers that are here already, and no tree: that is made of nodes. */
async function open({ file, buffers, url }: ModelData): Promise<GLTFParser> {
  const loader = new GLTFLoader();
  const views = (file.bufferViews ?? []) as { buffer: number; byteOffset?: number; byteLength: number }[];
  loader.register(() => ({
    name: 'own buffers',
    loadBufferView: async (index: number) => {
      const { buffer, byteOffset = 0, byteLength } = views[index];
      const { buffer: bytes, byteOffset: start } = buffers[buffer];
      return bytes.slice(start + byteOffset, start + byteOffset + byteLength) as ArrayBuffer;
    },
  }));
  const { images = [] } = file as { images?: { uri?: string }[] };
  const rest = {
    ...file,
    images: images.map((image) => (image.uri ? { ...image, uri: beside(url, image.uri) } : image)),
    scene: 0,
    scenes: [{}],
    nodes: [],
    skins: [],
    animations: [],
  };
  const loaded: GLTF = await loader.parseAsync(rest as unknown as ArrayBuffer, '');
  return loaded.parser;
}

/** The pieces of one of the file's meshes, shared by all models that show it. */
export function shellsOf(data: ModelData, mesh: number): Promise<readonly Shell[]> {
  data.view ??= new ModelMeshes(data);
  return (data.view as ModelMeshes).shells(mesh);
}
