import { Group } from './Group';
import type { Node } from './Node';
import type { Skin } from './skin';
import { build, defineKind, theme } from './theme';

/** What views read to centre themselves, and write to stretch their layout to the screen. */
class SkinSize {
  constructor(
    private readonly owner: { resizeSkin(): void },
    readonly name = '',
    private w = NaN,
    private h = NaN,
  ) {}
  get width(): number {
    return this.w || 0;
  }
  set width(value: number) {
    this.w = value;
    this.owner.resizeSkin();
  }
  get height(): number {
    return this.h || 0;
  }
  set height(value: number) {
    this.h = value;
    this.owner.resizeSkin();
  }
}

/**
 * A group whose parts come from a skin. Setting `skinName` builds them at once: each part with an id is a member from
 * then on. Parts that the skin lacks stay undefined.
 */
export class Component extends Group {
  skin: SkinSize = new SkinSize(this);
  #parts = new Map<string, Node>();
  #layoutSkin: Skin | null = null;
  #own: Node[] = [];
  #state = '';
  #shownState = '';
  /** Values that the shown state has replaced. */
  #replaced: { node: Node; key: string; old: unknown; shown: unknown }[] = [];
  #created = false;

  constructor(skinName = '') {
    super();
    if (skinName) this.skinName = skinName;
  }

  get skinName(): string {
    return this.skin.name;
  }
  set skinName(name: string) {
    if (name === this.skin.name) return;
    const found = name ? theme.find(name) : undefined;
    this.#clearSkin();
    this.#layoutSkin = found ?? null;
    this.skin = new SkinSize(this, name, found?.size.width, found?.size.height);
    found?.parts.forEach((part, at) => {
      const node = build(part, (id, inner) => {
        this.#parts.set(id, inner);
        (this as unknown as Record<string, unknown>)[id] = inner;
        this.partAdded(id, inner);
      });
      if (!node) return;
      this.#own.push(node);
      this.addChildAt(node, at);
    });
    this.#shownState = '';
    this.refreshState();
    this.changed();
    if (!this.#created && found) {
      this.#created = true;
      this.createChildren();
    }
  }

  resizeSkin(): void {
    this.changed();
  }

  override get measuredWidth(): number {
    return this.skin.width || super.measuredWidth;
  }
  override get measuredHeight(): number {
    return this.skin.height || super.measuredHeight;
  }

  #clearSkin(): void {
    this.#replaced = [];
    for (const node of this.#own) node.parent?.removeChild(node);
    this.#own = [];
    for (const [id, node] of this.#parts) {
      this.partRemoved(id, node);
      delete (this as unknown as Record<string, unknown>)[id];
    }
    this.#parts.clear();
  }

  /** Called once, when the parts of the first skin stand. */
  protected createChildren(): void {}
  protected partAdded(_id: string, _part: Node): void {}
  protected partRemoved(_id: string, _part: Node): void {}

  /** The part with this id, if the skin has it. */
  part(id: string): Node | undefined {
    return this.#parts.get(id);
  }

  get enabled(): boolean {
    return !this.muted;
  }
  set enabled(value: boolean) {
    if (value === !this.muted) return;
    this.muted = !value;
    this.refreshState();
  }

  /** A state set here stays until it is set to "" again. One that the skin doesn't know changes nothing. */
  get skinState(): string {
    return this.#state;
  }
  set skinState(name: string) {
    this.#state = name;
    this.refreshState();
  }

  get states(): string[] {
    return Object.keys(this.#layoutSkin?.states ?? {});
  }

  /** The state that is due while none has been set. */
  protected stateToShow(): string {
    return this.enabled ? 'up' : 'disabled';
  }

  protected refreshState(): void {
    const name = this.#state || this.stateToShow();
    if (name === this.#shownState) return;
    this.#shownState = name;
    for (const { node, key, old, shown } of this.#replaced.reverse()) {
      // What code has set in the meantime stays.
      const now = (node as unknown as Record<string, unknown>)[key];
      if (Object.is(now, shown)) (node as unknown as Record<string, unknown>)[key] = old;
    }
    this.#replaced = [];
    for (const [id, changes] of Object.entries(this.#layoutSkin?.states?.[name] ?? {})) {
      const node = id === 'this' ? this : this.#parts.get(id);
      if (!node) continue;
      for (const [key, value] of Object.entries(changes)) {
        const values = node as unknown as Record<string, unknown>;
        const measured = (key === 'width' && !node.hasOwnWidth) || (key === 'height' && !node.hasOwnHeight);
        const old = measured ? NaN : values[key];
        values[key] = value;
        this.#replaced.push({ node, key, old, shown: values[key] });
      }
    }
  }
}

defineKind('group', Group);
defineKind('component', Component);
