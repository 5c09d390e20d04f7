import { clock } from '#engine/clock';
import { App } from './App';
import type { BaseEuiView } from './BaseEuiView';
import type { BaseModel } from './BaseModel';
import type { BaseProxy } from './BaseProxy';
import { definedClasses } from './classes';
import { Cleanup } from './Cleanup';
import type { ShownWith, WindowAt } from './windows';

/** How long an opening may wait for the server's answer before it counts as one that showed nothing. */
const PATIENCE = 5000;
/** Taps that follow each other within this time mean the same. */
const QUICK = 1000;

type ViewClass = new (controller: BaseController, layer: unknown, dims?: boolean) => BaseEuiView;

/** What a key's view is opened with must be known by its line in `Windows`. */
interface Opens<Key> {
  open: (...args: number extends Key ? never[] : ShownWith<Key>) => void;
}

/** Views of open features whose key another feature's view holds. The next one takes over when that one goes. */
const heirs = new Map<number, BaseEuiView[]>();

/**
 * A feature. Its constructor makes its proxy and its views; `openView` shows the first of them.
 * What it registers by `addView` goes with it, as do its proxy and whatever stands in `cleanup`.
 */
export class BaseController<P extends BaseProxy = BaseProxy> {
  /** Its talk with the server. Features that only show something have none. */
  proxy!: P;
  private readonly _messages = new Map<number, { fn: (...args: never[]) => unknown; owner: unknown }>();
  protected readonly cleanup = new Cleanup(this);
  protected _model: BaseModel | null = null;
  private readonly views = new Map<number, BaseEuiView>();
  view: unknown = null;

  constructor(readonly name: string) {}

  /** Lets other features call a function by its key while this one is open. */
  registerFunc(key: number, fn: (...args: never[]) => unknown, owner: unknown = this): void {
    this._messages.set(key, { fn, owner });
  }

  /** Null when the key has no function. */
  applyFunc(key: number, ...args: unknown[]): unknown {
    const one = this._messages.get(key);
    return one ? one.fn.apply(one.owner, args as never[]) : null;
  }

  applyControllerFunc(controllerName: string, key: number, ...args: unknown[]): unknown {
    return App.ControllerManager.applyFunc(controllerName, key, ...args);
  }

  /** Called once, right after it was made, with what the opener handed over. The first view, unless it takes something. */
  openView(_arg?: unknown): void {
    const [first] = this.views.keys();
    if (first !== undefined) App.ViewManager.open(first);
  }

  protected addView<Key extends number>(key: Key, view: WindowAt<Key> & Opens<Key>): void {
    App.ViewManager.register(key, view);
    if (App.ViewManager.getView(key) !== view) heirs.set(key, [...(heirs.get(key) ?? []), view]);
    this.views.set(key, view);
  }

  /** Makes and adds the view of that class, if a file has defined it by now. */
  protected addDefined(key: number, name: string, layer: unknown, dims?: boolean): BaseEuiView | undefined {
    const View = definedClasses().get(name) as ViewClass | undefined;
    const view = View && new View(this, layer, dims);
    if (view) this.addView(key, view);
    return view;
  }

  /** The first view that it has registered: when that one closes, the feature ends. */
  isMain(view: BaseEuiView): boolean {
    return this.views.values().next().value === view;
  }

  /** It has just asked the server, and its first view waits for the answer. */
  get isComing(): boolean {
    const isNew = [...this.views].every(([key, view]) => !view.isInit() && !App.ViewManager.isShow(key));
    return this.views.size > 0 && isNew && clock.now() - (this.proxy?.askedAt ?? -Infinity) < QUICK;
  }

  /** False when it has views and shows none of them. */
  get isSeen(): boolean {
    return !this.views.size || [...this.views.keys()].some((key) => App.ViewManager.isShow(key));
  }

  /** False when nobody sees it and it waits for no answer: then it is as good as closed. */
  get isActive(): boolean {
    return this.isSeen || clock.now() - (this.proxy?.askedAt ?? -Infinity) < PATIENCE;
  }

  setModel(model: BaseModel): void {
    this._model = model;
  }

  getModel(): BaseModel | null {
    return this._model;
  }

  setProxy(proxy: P): void {
    this.proxy = proxy;
  }

  getView(): unknown {
    return this.view;
  }

  getControllerModel(controllerName: string): BaseModel | null {
    return App.ControllerManager.getControllerModel(controllerName);
  }

  dispose(): void {
    for (const [key, view] of this.views) {
      const others = (heirs.get(key) ?? []).filter((one) => one !== view);
      // Where another feature's view holds the key, that one stays.
      if (App.ViewManager.getView(key) === view) App.ViewManager.destroy(key, others.shift());
      if (others.length) heirs.set(key, others);
      else heirs.delete(key);
    }
    this.views.clear();
    this.proxy?.destroy();
    this.cleanup.run();
  }
}
