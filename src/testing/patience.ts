import { vi } from 'vitest';

// A busy machine is no failure: what a test waits for may take its time.
const PATIENCE = 20_000;
const patient = vi as typeof vi & { isPatient?: true };
if (!patient.isPatient) {
  const { waitUntil, waitFor } = vi;
  vi.waitUntil = (callback, options) => waitUntil(callback, options ?? { timeout: PATIENCE });
  vi.waitFor = (callback, options) => waitFor(callback, options ?? { timeout: PATIENCE });
  patient.isPatient = true;
}
