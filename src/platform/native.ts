import { log } from './log';

/** What the phone app puts into its page. */
interface AndroidShell {
    /** Takes a request by name; the answer comes through the page's `nativeCallback`. */
    send?(name: string, text: string): void;
    /** Left, top, right and bottom as fractions of the screen, joined by commas. */
    getSafeArea?(): string;
}

declare global {
    interface Window {
        Android?: AndroidShell;
        /** Called by the phone app with a callback's name and a text. */
        nativeCallback?: (name: string, text?: string) => void;
    }
}

/** The phone app around the page: requests and callbacks by name, each with a text. Outside the app nothing happens. */
class Native {
    private readonly callbacks = new Map<string, (text: string) => void>();

    /** Answers whether there is an app to take the request. */
    send(name: string, text = ''): boolean {
        const shell = globalThis.window?.Android;
        if (!shell?.send) return false;
        try {
            shell.send(name, text); // a method of the app: it must be called on its own object
            return true;
        } catch (error) {
            log.error(error);
            return false;
        }
    }

    /** Registers what a callback of this name does; a later one takes its place. */
    on(name: string, callback: (text: string) => void): void {
        this.callbacks.set(name, callback);
        if (typeof window !== 'undefined') window.nativeCallback = (called, text = '') => this.call(called, text);
    }

    /** What the screen covers as fractions: left, top, right, bottom; `null` outside the app. */
    safeArea(): [number, number, number, number] | null {
        const shell = globalThis.window?.Android;
        if (!shell?.getSafeArea) return null;
        try {
            const parts = String(shell.getSafeArea() ?? '').split(',');
            const [left = 0, top = 0, right = 0, bottom = 0] = parts.map(part => Number(part) || 0);
            return [left, top, right, bottom];
        } catch (error) {
            log.error(error);
            return null;
        }
    }

    private call(name: string, text: string): void {
        const callback = this.callbacks.get(name);
        if (!callback) {
            log.warn(`The app called ${name}, which nobody awaits`);
            return;
        }
        try {
            callback(text);
        } catch (error) {
            log.error(error);
        }
    }
}

export const native = new Native();
