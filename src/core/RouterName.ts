/** Screens that are reached by name. */
export enum RouterName {
  ToastPrefab = 'ToastPrefab',
  TestPrefab = 'TestPrefab',
  ModalPrefab = 'ModalPrefab',
  LoadingPagePrefab = 'LoadingPagePrefab',
}

/** The name without its scheme: "closeUI://embattle" → "embattle". */
export function getRealRouterName(name: string): string {
  const scheme = name.indexOf('://');
  return scheme < 0 ? name : name.slice(scheme + 3);
}
