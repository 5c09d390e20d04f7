import { Dispatcher, reportFailure } from './events';
import type { Node } from './Node';
import type { Part, Skin } from './skin';

const skins = new Map<string, Skin>();
const kinds = new Map<string, new () => Node>();

/** Says which class a kind of part becomes. */
export function defineKind(kind: string, type: new () => Node): void {
  kinds.set(kind, type);
}

/** All layouts by name, read once from the theme file. */
class Theme extends Dispatcher {
  add(list: readonly Skin[]): void {
    for (const one of list) skins.set(one.name, one);
  }

  /** Takes the text of the theme file, then announces "complete" or, with the reason, "error". */
  read(text: string): void {
    try {
      this.add(JSON.parse(text) as Skin[]);
    } catch (error) {
      this.dispatchEventWith('error', false, error);
      return;
    }
    this.dispatchEventWith('complete');
  }

  find(name: string): Skin | undefined {
    const found = skins.get(name);
    // Its parts would be undefined, and fail far from here.
    if (!found && skins.size)
      reportFailure(new Error(`There is no layout "${name}". Layouts stand in files whose names end in Skin or Skins`));
    return found;
  }

  get names(): string[] {
    return [...skins.keys()];
  }
}

export const theme = new Theme();

/** Makes a part with everything inside it. Each part with an id is handed on. */
export function build(part: Part, found: (id: string, node: Node) => void): Node | null {
  const Type = kinds.get(part.kind);
  if (!Type) {
    reportFailure(new Error(`The skins ask for "${part.kind}", which no component stands for`));
    return null;
  }
  const node = new Type();
  node.name = part.id;
  Object.assign(node, part.props);
  for (const inner of part.parts ?? []) {
    const child = build(inner, found);
    if (child) (node as unknown as { addChild(child: Node): void }).addChild(child);
  }
  if (part.id) found(part.id, node);
  return node;
}
