/** Code reads these to find out what kind of object it has, so they must not be stubbed with functions. */
const PROBES = ['then', '__esModule', 'toJSON', '$$typeof'];

/** An object with the given members. Any other is made when first asked for: by default a function that does nothing. */
export function lenient<Known extends object>(
  known = {} as Known,
  make: (name: string) => unknown = () => () => undefined,
): Known {
  return new Proxy(known, {
    get(target, name) {
      if (typeof name === 'string' && !(name in target) && !PROBES.includes(name))
        Reflect.set(target, name, make(name));
      return Reflect.get(target, name);
    },
  });
}
