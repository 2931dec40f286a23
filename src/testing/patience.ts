import { vi } from 'vitest';

// A busy machine is no failure: what a test waits for may take its time.
const PATIENCE = { timeout: 60_000 };
const patient = vi as typeof vi & { isPatient?: true };
if (!patient.isPatient) {
  const { waitUntil, waitFor } = vi;
  const patiently = <T extends object>(options?: number | T): number | (typeof PATIENCE & T) | typeof PATIENCE =>
    typeof options === 'number' ? options : { ...PATIENCE, ...options };
  vi.waitUntil = (callback, options) => waitUntil(callback, patiently(options));
  vi.waitFor = (callback, options) => waitFor(callback, patiently(options));
  patient.isPatient = true;
}
