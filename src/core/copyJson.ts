/** A deep copy of plain JSON data; several times faster than a general deep copy. */
export function copyJson<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(copyJson) as T;
  const copy = {} as T;
  for (const key in value) copy[key] = copyJson(value[key]);
  return copy;
}
