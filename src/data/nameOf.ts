import { definedClasses } from '#core/classes';

/** The name under which an object's class, or a class itself, is registered: the build shortens the names of classes. */
export function nameOf(owner: object): string {
  const type = typeof owner === 'function' ? owner : owner.constructor;
  for (const [name, one] of definedClasses()) if (one === type) return name;
  return type.name;
}
