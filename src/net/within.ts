/**
 * Lets `callback` run once: with the first outcome, or with `late` when there is none after `ms`.
 *
 *     const done = within(5000, callback, 'time out');
 *     ask((reply) => done(null, reply));
 */
export function within<A extends unknown[]>(
  ms: number,
  callback: (...outcome: A) => void,
  ...late: NoInfer<A>
): (...outcome: A) => void {
  let open = true;
  const settle = (...outcome: A) => {
    if (!open) return;
    open = false;
    clearTimeout(timer);
    callback(...outcome);
  };
  const timer = setTimeout(settle, ms, ...late);
  return settle;
}
