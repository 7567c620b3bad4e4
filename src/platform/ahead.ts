import { clock, type Timer } from './clock';
import { fetchFile, readAll } from './fetchFile';

/** Ms after which the memory is given back: who needs a file later finds it in the browser's cache. */
const KEPT = 180_000;

interface Coming {
    /** `null`: it could not be had. */
    bytes: Promise<Uint8Array | null>;
    isHere: boolean;
    received: number;
    arrived(length: number): void;
    control: AbortController;
}

/**
 * Files that are fetched before somebody needs them. `readBytes` and `loader` take from here what has come, and join what is
 * still under way; what failed is fetched as if nobody had tried.
 */
class Ahead {
    private readonly files = new Map<string, Coming>();
    /** What others have asked for meanwhile: it is theirs, and not fetched again. */
    private readonly taken = new Set<string>();
    private end: Timer | null = null;

    /** `isFixed`: another file never takes its place. Others are only joined: later the browser asks whether there is a new one. */
    async fetch(url: string, isFixed = true): Promise<Uint8Array | null> {
        this.end ??= clock.after(KEPT, () => this.forgetOld());
        if (this.taken.has(url)) return null;
        let file = this.files.get(url);
        if (!file) {
            file = this.start(url);
            this.files.set(url, file);
        }
        const bytes = await file.bytes;
        if (!isFixed && this.files.get(url) === file) this.files.delete(url);
        return bytes;
    }

    /** For whoever needs the file now; `null`: he has to fetch it himself. */
    async take(url: string, arrived: (length: number) => void = () => {}): Promise<Uint8Array | null> {
        const file = this.files.get(url);
        if (this.end) this.taken.add(url);
        if (!file) return null;
        this.files.delete(url);
        if (file.received) arrived(file.received);
        file.arrived = arrived;
        return file.bytes;
    }

    /** Gives the memory back. `isWrong`: nobody will need what is under way. */
    forget(isWrong = false): void {
        clock.cancel(this.end);
        this.end = null;
        if (isWrong) for (const { control } of this.files.values()) control.abort();
        this.files.clear();
        this.taken.clear();
    }

    /** What is still under way can be joined until it has come. */
    private forgetOld(): void {
        for (const [url, { isHere }] of this.files) if (isHere) this.files.delete(url);
        this.end = null;
        if (this.files.size) this.end = clock.after(KEPT, () => this.forgetOld());
        else this.taken.clear();
    }

    private start(url: string): Coming {
        const file: Coming = {
            bytes: Promise.resolve(null),
            isHere: false,
            received: 0,
            arrived() {},
            control: new AbortController(),
        };
        const hear = (length: number): void => {
            file.received += length;
            file.arrived(length);
        };
        file.bytes = fetchFile(url, readAll, hear, file.control, 'low')
            .catch(() => null)
            .finally(() => {
                file.isHere = true;
            });
        return file;
    }
}

export const ahead = new Ahead();

/** Whether the device asks pages to fetch no more than they must. */
export const savesData = (): boolean =>
    (globalThis.navigator as Navigator & { connection?: { saveData?: boolean } }).connection?.saveData === true;
