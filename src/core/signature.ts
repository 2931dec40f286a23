import { hashes, verify } from '@noble/ed25519';
import { sha512 } from '@noble/hashes/sha2.js';
import { hexToBytes } from '@noble/hashes/utils.js';

hashes.sha512 = sha512;

/** Whether the holder of an Ed25519 key has signed the content; `publicKey` is given in hexadecimal digits. */
export function isSignedBy(publicKey: string, content: Uint8Array, signature: Uint8Array): boolean {
  try {
    return verify(signature, content, hexToBytes(publicKey));
  } catch {
    return false;
  }
}
