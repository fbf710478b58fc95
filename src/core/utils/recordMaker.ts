/** Makes empty records. Those of one maker that are filled alike take less memory than `{}`, and less time. */
export function recordMaker<T extends object>(prototype: object = Object.prototype): new () => T {
  const maker = function () {} as unknown as new () => T;
  maker.prototype = prototype;
  return maker;
}
