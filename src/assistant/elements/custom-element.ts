import {
  ApplicationRef,
  ComponentRef,
  EnvironmentInjector,
  OutputRef,
  Signal,
  Type,
  createComponent,
  reflectComponentType,
} from '@angular/core';

/** Elements that are only moved within the page keep their component. */
const REMOVAL_DELAY_MS = 10;

const toAttribute = (input: string) => input.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/**
 * Makes a component an element of the page. Its inputs are signals; the page sets them as properties or attributes.
 * Its outputs are events of the element.
 */
export function toElement(component: Type<unknown>, injector: EnvironmentInjector): CustomElementConstructor {
  const { inputs, outputs } = reflectComponentType(component)!;
  const inputOf = new Map(inputs.map(({ templateName: name }) => [toAttribute(name), name]));

  class AssistantElement extends HTMLElement {
    static readonly observedAttributes = [...inputOf.keys()];
    private readonly values = new Map<string, unknown>();
    private view?: ComponentRef<Record<string, unknown>>;
    private removal?: ReturnType<typeof setTimeout>;
    private lastFocused?: HTMLElement;

    connectedCallback(): void {
      clearTimeout(this.removal);
      if (this.view) return;
      this.view = createComponent(component as Type<Record<string, unknown>>, {
        hostElement: this,
        environmentInjector: injector,
      });
      for (const { templateName: name } of inputs) {
        // What the page has set before the element was defined hides the property of the class.
        const early = Object.getOwnPropertyDescriptor(this, name);
        if (early && Reflect.deleteProperty(this, name)) this.values.set(name, early.value);
        if (this.values.has(name)) this.view.setInput(name, this.values.get(name));
      }
      for (const { propName, templateName: name } of outputs)
        (this.view.instance[propName] as OutputRef<unknown>).subscribe((value) => this.report(name, value));
      injector.get(ApplicationRef).attachView(this.view.hostView);
    }

    disconnectedCallback(): void {
      this.removal = setTimeout(() => {
        this.view?.destroy();
        this.view = undefined;
      }, REMOVAL_DELAY_MS);
    }

    attributeChangedCallback(attribute: string, _old: string | null, value: string | null): void {
      this.setInput(inputOf.get(attribute)!, value);
    }

    /** The browser gives an element one shadow root for life, so a component that comes back finds it emptied. */
    override attachShadow(options: ShadowRootInit): ShadowRoot {
      if (this.shadowRoot) {
        this.shadowRoot.replaceChildren();
        return this.shadowRoot;
      }
      const root = super.attachShadow(options);
      root.addEventListener('focusin', ({ target }) => (this.lastFocused = target as HTMLElement));
      return root;
    }

    /** To the page the focus is on this element, whatever has it within. So a dialog of the page gives it back here. */
    override focus(options?: FocusOptions): void {
      if (this.lastFocused?.isConnected) this.lastFocused.focus(options);
      else super.focus(options);
    }

    getInput(name: string): unknown {
      return this.view ? (this.view.instance[name] as Signal<unknown>)() : this.values.get(name);
    }

    setInput(name: string, value: unknown): void {
      this.values.set(name, value);
      this.view?.setInput(name, value);
    }

    private report(name: string, detail: unknown): void {
      // Angular would ignore an old value that the page sets anew after the component has changed it itself.
      const input = name.replace(/Change$/, '');
      if (this.values.has(input)) this.setInput(input, detail);
      this.dispatchEvent(new CustomEvent(name, { detail }));
    }
  }

  for (const { templateName: name } of inputs)
    Object.defineProperty(AssistantElement.prototype, name, {
      get(this: AssistantElement) {
        return this.getInput(name);
      },
      set(this: AssistantElement, value: unknown) {
        this.setInput(name, value);
      },
    });
  return AssistantElement;
}
