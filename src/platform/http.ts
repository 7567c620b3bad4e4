import { clock } from './clock';
import { log } from './log';

interface RequestOptions {
    /** Sent as a form (an object) or as it is (a text); a request with a body is a POST. */
    body?: string | Record<string, string>;
    /** In ms. */
    timeout?: number;
}

const TIMEOUT = 15_000;

/** Requests to the operator's web services. `done` gets `null` when no proper answer came; the log says why. */
class Http {
    text(address: string, done?: (answer: string | null) => void, options?: RequestOptions): void {
        this.request(address, text => text, done, options);
    }

    json<T = unknown>(address: string, done: (answer: T | null) => void, options?: RequestOptions): void {
        this.request(address, text => JSON.parse(text) as T, done, options);
    }

    private async request<T>(
        address: string,
        parse: (text: string) => T,
        done: (answer: T | null) => void = () => {},
        { body, timeout = TIMEOUT }: RequestOptions = {},
    ): Promise<void> {
        const control = new AbortController();
        const timer = clock.after(timeout, () => control.abort());
        let answer: T | null = null;
        try {
            const form = typeof body === 'object' ? new URLSearchParams(body) : body;
            const method = body === undefined ? 'GET' : 'POST';
            const response = await fetch(address, { method, body: form, signal: control.signal });
            if (!response.ok) throw new Error(`status ${response.status}`);
            answer = parse(await response.text());
        } catch (error) {
            const [where] = address.split('?'); // what follows may hold a player's token
            log.warn(`No answer from ${where}: ${error instanceof Error ? error.message : error}`);
        }
        clock.cancel(timer);
        try {
            done(answer);
        } catch (error) {
            log.error(error);
        }
    }
}

export const http = new Http();
