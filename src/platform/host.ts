import { type HostFiles, PageFiles } from './files';
import { log } from './log';

interface DialogOptions {
    title: string;
    text: string;
    /** The button's label. */
    confirm: string;
    /** Adds a second button that answers false. */
    cancel?: string;
}

interface ScreenBox {
    left: number;
    top: number;
    right: number;
    bottom: number;
}

/** What the game asks of whatever it runs in. A mini-game host's start code brings its own with `useHost`. */
interface Host {
    readonly files: HostFiles;
    /** Answers true when the player confirms. */
    dialog(options: DialogOptions): Promise<boolean>;
    /** A sign of waiting that blocks touches. */
    showLoading(title: string): void;
    hideLoading(): void;
    /** Starts the game anew; some hosts show `text` meanwhile. */
    reload(text?: string): void;
    /** Where the host's own menu button lies on the screen, in its points; `null`: there is none. */
    menuButton(): ScreenBox | null;
    /** Puts a text on the clipboard; answers whether it is there. */
    copy(text: string): Promise<boolean>;
    /** Opens a web page beside the game; answers false for an address that is none. */
    openPage(address: string): boolean;
}

/** A web page's address (http or https), or `null`: anything else could run code in the game's page. */
export function webAddress(address: string): string | null {
    try {
        const url = new URL(address, document.baseURI);
        return /^https?:$/.test(url.protocol) ? url.href : null;
    } catch {
        return null;
    }
}

const COVER = 'position:fixed;inset:0;z-index:900;display:flex;align-items:center;justify-content:center;';
const PANEL =
    'min-width:240px;max-width:80vw;padding:18px 24px;border:1px solid #a8843c;border-radius:6px;background:#1d1310;color:#eadfc4;font:16px sans-serif,"Noto Sans SC";text-align:center';
const BUTTON =
    'margin:14px 8px 0;padding:8px 22px;border:1px solid #a8843c;border-radius:4px;background:#5a2418;color:#ffe9b0;font:inherit';

function element(parent: Element, name: string, style: string, text = ''): HTMLElement {
    const made = document.createElement(name);
    made.style.cssText = style;
    made.textContent = text;
    return parent.appendChild(made);
}

/** A browser's page as host. */
class PageHost implements Host {
    private own: HostFiles | null = null;
    private loading: Element | null = null;

    get files(): HostFiles {
        this.own ??= new PageFiles();
        return this.own;
    }

    dialog({ title, text, confirm, cancel }: DialogOptions): Promise<boolean> {
        const cover = element(document.body, 'div', `${COVER}background:rgba(0,0,0,.6)`);
        const panel = element(cover, 'div', PANEL);
        element(panel, 'b', 'display:block;margin-bottom:10px;color:#e8bc62', title);
        element(panel, 'div', '', text);
        return new Promise(resolve => {
            const button = (label: string, answer: boolean): void => {
                element(panel, 'button', BUTTON, label).onclick = () => {
                    cover.remove();
                    resolve(answer);
                };
            };
            if (cancel) button(cancel, false);
            button(confirm, true);
        });
    }

    showLoading(title: string): void {
        this.hideLoading();
        this.loading = element(document.body, 'div', COVER);
        element(this.loading, 'div', PANEL, title);
    }

    hideLoading(): void {
        this.loading?.remove();
        this.loading = null;
    }

    reload(): void {
        try {
            (window.top ?? window).location.reload();
        } catch {
            window.location.reload(); // the page around us belongs to somebody else
        }
    }

    menuButton(): ScreenBox | null {
        return null;
    }

    async copy(text: string): Promise<boolean> {
        try {
            await navigator.clipboard.writeText(text);
            return true;
        } catch {
            return copyOldWay(text); // old browsers, and pages without https
        }
    }

    openPage(address: string): boolean {
        const url = webAddress(address);
        if (url) window.open(url, '_blank', 'noopener');
        return url !== null;
    }
}

function copyOldWay(text: string): boolean {
    const field = document.createElement('textarea');
    field.value = text;
    field.style.cssText = 'position:fixed;opacity:0';
    document.body.appendChild(field);
    field.select();
    try {
        return document.execCommand('copy');
    } finally {
        field.remove();
    }
}

/** Where the game runs. */
export let host: Host = new PageHost();

/** For the start code of another host; what it leaves out stays as in a page. */
export function useHost(other: Partial<Host>): void {
    host = Object.create(host, Object.getOwnPropertyDescriptors(other)) as Host;
}

/** Answers whether all went well. A fault of the operator's is logged; it never stops the game. */
type PageFunction = (...args: unknown[]) => Promise<boolean>;

/** A function that the operator's page offers under this name, such as `apiPay`; `null`: it has none. */
export const pageFunction = (name: string): PageFunction | null => functionOf(globalThis, name);

/** A function of the page's adapter object `platform`; `null`: it has none. */
export const adapterFunction = (name: string): PageFunction | null =>
    functionOf((globalThis as { platform?: object }).platform, name);

function functionOf(owner: object | undefined, name: string): PageFunction | null {
    const member = (owner as Record<string, unknown> | undefined)?.[name];
    if (typeof member !== 'function') return null;
    return async (...args) => {
        try {
            await Reflect.apply(member, owner, args);
            return true;
        } catch (error) {
            log.error(error);
            return false;
        }
    };
}
