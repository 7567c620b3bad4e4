/** Where the client says what went wrong; keeps the last lines for the debug panel and for tests. */
class Log {
    readonly lines: string[] = [];
    private readonly seen = new Set<string>();
    private readonly errors = new Map<string, number>();

    info(text: string): void {
        this.keep(text);
        console.log(text);
    }

    warn(text: string): void {
        this.keep(text);
        console.warn(text);
    }

    /** An error that comes back in every frame is written ever more rarely: the 1st, 10th, 100th … time. */
    error(error: unknown): void {
        const text = error instanceof Error ? `${error.name}: ${error.message}` : String(error);
        const times = (this.errors.get(text) ?? 0) + 1;
        this.errors.set(text, times);
        if (!Number.isInteger(Math.log10(times))) return;
        this.keep(times > 1 ? `${text} (${times} times)` : text);
        console.error(error);
    }

    /** Warns once for each `key`, however often it is called. */
    once(key: string, text = key): void {
        if (this.seen.has(key)) return;
        this.seen.add(key);
        this.warn(text);
    }

    private keep(line: string): void {
        this.lines.push(line);
        if (this.lines.length > MOST_LINES) this.lines.splice(0, MOST_LINES / 2);
    }
}

const MOST_LINES = 400;

export const log = new Log();
