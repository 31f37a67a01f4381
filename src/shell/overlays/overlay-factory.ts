import { type ComponentType, createElement } from 'react';
import type { OverlaySpec } from './overlay-handle.tsx';

interface OverlayTag<TData> {
  readonly factory: unknown;
  readonly data: TData;
}

interface OverlayFactoryOptions {
  readonly keepOnLocationChange?: boolean;
}

/** Creates overlays of one kind, which can later be found among the open ones. */
export class OverlayFactory<TProps extends object, TData = undefined> {
  constructor(
    private readonly component: ComponentType<TProps>,
    /** Returns the data that distinguishes two overlays of the same kind. */
    private readonly toTagData?: (props: TProps) => TData,
    private readonly options: OverlayFactoryOptions = {},
  ) {}

  create(props: TProps): OverlaySpec {
    const tag: OverlayTag<TData | undefined> = { factory: this, data: this.toTagData?.(props) };
    return { view: createElement(this.component, props), tag, ...this.options };
  }

  getFilter(accepts: (data: TData) => boolean = () => true) {
    return (tag: unknown): tag is OverlayTag<TData> => this.isOwnTag(tag) && accepts(tag.data);
  }

  private isOwnTag(tag: unknown): tag is OverlayTag<TData> {
    return typeof tag === 'object' && tag !== null && (tag as Partial<OverlayTag<TData>>).factory === this;
  }
}
