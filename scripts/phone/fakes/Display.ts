import type { ScriptEngine } from '../ScriptEngine';
import { lenient } from './lenient';

type Props = Record<string, unknown>;

export interface NativeView {
  tag: number;
  type: string;
  props: Props;
  children: NativeView[];
  /** What React wants back with an event of this view. */
  handle: unknown;
}

export const FRAME = { x: 0, y: 0, width: 390, height: 800 };
export const INSETS = { top: 24, bottom: 24, left: 0, right: 0 };

const withDescendants = (views: NativeView[]): NativeView[] =>
  views.flatMap(view => [view, ...withDescendants(view.children)]);

/** The native half of React Native's renderer. It keeps the tree of views and draws nothing. */
export class Display {
  private roots: NativeView[] = [];
  private readonly laidOut = new Set<number>();
  private dispatch?: (handle: unknown, event: string, payload: object) => void;
  private readonly byNode = new WeakMap<object, NativeView>();
  private isLayoutDue = false;

  constructor(private readonly engine: ScriptEngine) {}

  /** The script holds a view as an empty object, which it may hand on to other threads. */
  private nodeOf(view: NativeView): object {
    const node = new this.engine.global.Object();
    this.byNode.set(node, view);
    return node;
  }

  private viewOf = (node: object) => this.byNode.get(node)!;

  private clone(node: object, props: Props, keepsChildren = false): object {
    const view = this.viewOf(node);
    const children = keepsChildren ? [...view.children] : [];
    return this.nodeOf({ ...view, props: { ...view.props, ...props }, children });
  }

  readonly uiManager = lenient({
    createNode: (tag: number, type: string, _root: number, props: Props | null, handle: unknown) =>
      this.nodeOf({ tag, type, props: props ?? {}, children: [], handle }),
    cloneNodeWithNewProps: (node: object, props: Props) => this.clone(node, props, true),
    cloneNodeWithNewChildren: (node: object) => this.clone(node, {}),
    cloneNodeWithNewChildrenAndProps: (node: object, props: Props) => this.clone(node, props),
    appendChild: (parent: object, child: object) => this.viewOf(parent).children.push(this.viewOf(child)),
    createChildSet: () => [],
    appendChildToSet: (set: NativeView[], child: object) => set.push(this.viewOf(child)),
    completeRoot: (_root: number, views: NativeView[]) => {
      this.roots = views;
      if (!this.isLayoutDue) this.engine.startTimer(() => this.layOut(), 0);
      this.isLayoutDue = true;
    },
    registerEventHandler: (dispatch: Display['dispatch']) => (this.dispatch = dispatch),
    unstable_DiscreteEventPriority: 0,
    unstable_DefaultEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
  });

  /** Without a size, pages and lists draw nothing. Each new view is told that it fills the display. */
  private layOut(): void {
    this.isLayoutDue = false;
    for (const view of this.views().filter(({ tag }) => !this.laidOut.has(tag))) {
      this.laidOut.add(view.tag);
      if (view.type === 'RNCSafeAreaProvider')
        this.send(view, 'topInsetsChange', { frame: FRAME, insets: INSETS });
      else if (view.props.onLayout) this.send(view, 'topLayout', { layout: FRAME });
    }
  }

  views = (): NativeView[] => withDescendants(this.roots);

  find = (testID: string): NativeView | undefined =>
    this.views().findLast(view => view.props.testID === testID);

  send(view: NativeView, event: string, payload: object): void {
    this.engine.call(() => this.dispatch!(view.handle, event, { target: view.tag, ...payload }));
  }

  /** Texts that stand outside a `Text`. A browser shows them, and the phone does not. */
  looseTexts(): string[] {
    return this.views()
      .filter(view => !/Text/.test(view.type))
      .flatMap(view => view.children.filter(child => child.type === 'RCTRawText'))
      .map(child => String(child.props.text));
  }
}
