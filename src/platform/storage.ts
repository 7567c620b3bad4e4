import { log } from './log';

/** Texts that outlive the page. Where the browser refuses (private mode, no room) they live until it closes. */
class LocalTexts {
    private readonly own = new Map<string, string>();

    get(key: string): string | null {
        const own = this.own.get(key);
        if (own !== undefined) return own;
        try {
            return localStorage.getItem(key);
        } catch {
            return null;
        }
    }

    set(key: string, text: string): void {
        try {
            localStorage.setItem(key, text);
            this.own.delete(key);
        } catch {
            this.own.set(key, text);
            log.once('storage', 'The browser keeps nothing: settings are lost when the page closes');
        }
    }

    remove(key: string): void {
        this.own.delete(key);
        try {
            localStorage.removeItem(key);
        } catch {
            // nothing was kept, so nothing is left
        }
    }
}

export const storage = new LocalTexts();
