type FaultHandler = (where: string, error: unknown) => void;

let handler: FaultHandler = (where, error) => console.error(`Fault in ${where}:`, error);

/** Reports an error that the engine caught so that the rest can go on. */
export function fault(where: string, error: unknown): void {
  handler(where, error);
}

export function onFault(next: FaultHandler): void {
  handler = next;
}
