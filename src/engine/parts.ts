// The words that skins are written in. Only types are imported: skins are also read where nothing can be drawn.
import type { Button, ToggleButton } from './Button';
import type { Component } from './Component';
import type { Group } from './Group';
import type { Input } from './Input';
import type { Label } from './Label';
import type { LayoutData } from './layouts';
import type { List } from './List';
import type { MovieClip } from './MovieClip';
import type { Picture } from './Picture';
import type { ProgressBar, Slider } from './ProgressBar';
import type { Scroller } from './Scroller';
import type { ArcShape, RectShape } from './shapes';
import { type Place, holder, maker } from './skin';

/**
 * Chosen fields of a class, all optional, with the types the class itself gives them. When a field
 * is renamed or retyped there, the compiler points here.
 */
type Some<T, K extends keyof T> = Partial<Pick<T, K>>;

/**
 * Also the base for what components, buttons, bars and lists accept, so a field added here is open
 * to all of them.
 */
export interface GroupProps extends Place {
  layout?: LayoutData;
  childrenTakeTouch?: boolean;
  /** Lets touches by in its empty parts. */
  passThrough?: boolean;
  clips?: boolean;
}

/**
 * Inputs accept these too, so a field named here should exist on Label and make sense for typed
 * text.
 */
export type LabelProps = Place &
  Some<
    Label,
    | 'text'
    | 'msg'
    | 'size'
    | 'color'
    | 'weight'
    | 'bold'
    | 'outline'
    | 'outlineColor'
    | 'align'
    | 'valign'
    | 'lineSpacing'
    | 'wordWrap'
    | 'fit'
  >;

export type ComponentProps = GroupProps & { skinName?: string; skinState?: string; enabled?: boolean };
/**
 * `icon` is written out by hand and not picked from Button, so its type does not follow the class.
 */
export type ButtonProps = ComponentProps & Some<Button, 'label' | 'msg' | 'pressTo'> & { icon?: string };

/**
 * Merged by the compiler into the interface Kinds of ./skin, with nothing left of it at run time.
 * The key is the word of a kind, `is` the class of the finished part, and `props` what a skin may
 * write for it.
 */
declare module './skin' {
  interface Kinds {
    image: { is: Picture; props: Place & { source?: string; grid?: [number, number, number, number] } };
    rect: { is: RectShape; props: Place & Some<RectShape, 'fillColor' | 'fillAlpha'> };
    arc: { is: ArcShape; props: Place };
    label: { is: Label; props: LabelProps };
    input: {
      is: Input;
      props: LabelProps & Some<Input, 'prompt' | 'password' | 'multiline' | 'maxLength' | 'numeric'>;
    };
    group: { is: Group; props: GroupProps };
    component: { is: Component; props: ComponentProps };
    button: { is: Button; props: ButtonProps };
    toggle: { is: ToggleButton; props: ButtonProps };
    progress: { is: ProgressBar; props: ComponentProps & Some<ProgressBar, 'minimum' | 'maximum' | 'slideDuration'> };
    /**
     * Has `step` where the progress bar has `slideDuration`; the rest of the two is alike.
     */
    slider: { is: Slider; props: ComponentProps & Some<Slider, 'minimum' | 'maximum' | 'step'> };
    list: { is: List; props: GroupProps & { rowSkin?: string; virtual?: boolean } };
    scroller: { is: Scroller; props: Place & Some<Scroller, 'bounces' | 'policyX' | 'policyY'> };
    clip: { is: MovieClip; props: Place };
  }
}

/**
 * The names given to maker and holder are keys of Kinds above. A new kind therefore needs both an
 * entry there and a word here.
 */
export const image = maker('image');
export const rect = maker('rect');
export const arc = maker('arc');
export const label = maker('label');
export const input = maker('input');
export const component = maker('component');
export const button = maker('button');
export const toggle = maker('toggle');
export const progress = maker('progress');
export const slider = maker('slider');
export const list = maker('list');
export const clip = maker('clip');
/**
 * Groups and scrollers come from holder, the other words from maker.
 */
export const group = holder('group');
/** The first group or list inside is what it scrolls. */
export const scroller = holder('scroller');
export { skin, variant } from './skin';
export type { Parts, Part, Place } from './skin';
