import { ahead } from './ahead';
import { clock } from './clock';
import { fetchFile, readAll, STALLED } from './fetchFile';
import { log } from './log';
import type { Pixels } from './PictureSource';

export interface ResourceEntry {
    type: string;
    url: string;
    /** A sheet whose picture may come after the first map. */
    late?: boolean;
}

/** A resource configuration file: what there is, and which of it is loaded together. */
export interface ResourceConfig {
    groups: Record<string, string[]>;
    resources: Record<string, ResourceEntry>;
}

/** Gives the address to fetch for a resource's name; asked before every fetch. */
export interface VersionController {
    getVirtualUrl(name: string): string;
}

/** Loads, keeps and releases the resources of some types, such as pictures or sounds. */
export interface ResourceKeeper {
    /** Answers whether it worked; the resource stays until `release`. */
    load(name: string, entry: ResourceEntry): Promise<boolean>;
    release(name: string): void;
}

interface GroupEvents {
    /** Everything is there. */
    complete?(group: string): void;
    /** Everything has been tried, but something is missing. */
    loadError?(group: string): void;
    progress?(loaded: number, total: number, group: string): void;
    itemError?(name: string, group: string): void;
}

/** More at once only delay each other on a phone's network. */
const AT_ONCE = 8;
const RETRY_AFTER = 500;
/** What can wait looks so often whether it is its turn, and waits so long at most. */
const [BREATH, LONGEST_WAIT] = [500, 10_000];

/** Fetches files, and the resources that a configuration names, one by one or in groups. */
class Loader {
    version: VersionController = { getVirtualUrl: name => name };
    private readonly resources = new Map<string, ResourceEntry>();
    private readonly groups = new Map<string, string[]>();
    private readonly keepers = new Map<string, ResourceKeeper>();
    private readonly data = new Map<string, unknown>();
    private readonly waiting: (() => void)[] = [];
    private running = 0;

    constructor() {
        const keep = (read: (url: string) => Promise<unknown>): ResourceKeeper => ({
            load: async (name, { url }) => {
                const value = await read(url);
                if (value !== null) this.data.set(name, value);
                return value !== null;
            },
            release: name => this.data.delete(name),
        });
        this.keepers.set(
            'json',
            keep(url => this.json(url)),
        );
        this.keepers.set(
            'text',
            keep(url => this.text(url)),
        );
        this.keepers.set(
            'bin',
            keep(url => this.bytes(url)),
        );
    }

    /** How many fetches are under way or wait. */
    get pending(): number {
        return this.running + this.waiting.length;
    }

    /** Waits until nothing else is being loaded, as music does; for ten seconds at most. */
    async quiet(): Promise<void> {
        for (let turn = 0; turn < LONGEST_WAIT / BREATH; turn++) {
            await new Promise<void>(resolve => clock.after(BREATH, resolve));
            if (!this.pending) return;
        }
    }

    /** Reads a resource configuration file and adds it to what is known. */
    async config(address: string): Promise<boolean> {
        const config = await this.json<ResourceConfig>(address, 'groups', 'resources');
        if (config) this.addConfig(config);
        return config !== null;
    }

    addConfig({ groups, resources }: ResourceConfig): void {
        for (const [name, entry] of Object.entries(resources)) this.resources.set(name, entry);
        for (const [name, members] of Object.entries(groups)) this.groups.set(name, members);
    }

    /** What the configuration says of a resource, if it names it. */
    find(name: string): ResourceEntry | undefined {
        return this.resources.get(name);
    }

    /** Whether a resource or group of this name is configured. */
    has(name: string): boolean {
        return this.resources.has(name) || this.groups.has(name);
    }

    /** The data of a loaded json, text or bin resource; `undefined` when it is not loaded. */
    get(name: string): unknown {
        return this.data.get(name);
    }

    /** Makes `keeper` responsible for resources of these types. */
    keep(types: string[], keeper: ResourceKeeper): void {
        for (const type of types) this.keepers.set(type, keeper);
    }

    /** Loads a group (or a single resource) by name; it stays until `removeRes`. */
    async load(group: string, events: GroupEvents = {}): Promise<boolean> {
        const names = this.groups.get(group) ?? (this.resources.has(group) ? [group] : null);
        if (!names) log.warn(`Unknown resource group ${group}`);
        let loaded = 0;
        let complete = names !== null;
        await Promise.all(
            (names ?? []).map(async name => {
                const done = await this.loadOne(name);
                if (!done) {
                    complete = false;
                    events.itemError?.(name, group);
                }
                events.progress?.(++loaded, names?.length ?? 0, group);
            }),
        );
        if (complete) events.complete?.(group);
        else events.loadError?.(group);
        return complete;
    }

    /** Releases groups and resources by name; what is still shown stays until it is let go. */
    removeRes(...names: string[]): void {
        for (const name of names) {
            for (const member of this.groups.get(name) ?? [name]) {
                const entry = this.resources.get(member);
                if (entry) this.keepers.get(entry.type)?.release(member);
            }
        }
    }

    /** The file's JSON, or `null` when it can't be had or lacks one of `parts`; the log says why. */
    json<T = unknown>(address: string, ...parts: (keyof T & string)[]): Promise<T | null> {
        return this.fetch(address, bytes => {
            const file = JSON.parse(new TextDecoder().decode(bytes)) as T | null;
            for (const part of parts) if (!file?.[part]) throw new Error(`no ${part}`);
            return file;
        });
    }

    text(address: string): Promise<string | null> {
        return this.fetch(address, bytes => new TextDecoder().decode(bytes));
    }

    bytes(address: string): Promise<Uint8Array | null> {
        return this.fetch(address, bytes => bytes);
    }

    /** `isWanted` is asked when its turn comes: what nobody waits for any more is not fetched. */
    image(address: string, isWanted: () => boolean = () => true): Promise<Pixels | null> {
        return this.queue(address, readImage, isWanted);
    }

    private async loadOne(name: string): Promise<boolean> {
        const entry = this.resources.get(name);
        const keeper = entry && this.keepers.get(entry.type);
        if (keeper) return keeper.load(name, entry);
        log.warn(entry ? `Nothing loads resources of type ${entry.type}` : `Unknown resource ${name}`);
        return false;
    }

    /** What `parse` makes of the file, or `null` when it can't be had or `parse` throws; the log says why. */
    fetch<T>(address: string, parse: (bytes: Uint8Array) => T | null): Promise<T | null> {
        return this.queue(address, async url => parse(await readBytes(url)));
    }

    /** Takes its turn, then tries twice. */
    private async queue<T>(
        address: string,
        read: (url: string) => Promise<T>,
        isWanted: () => boolean = () => true,
    ): Promise<T | null> {
        if (this.running >= AT_ONCE) await new Promise<void>(resolve => this.waiting.push(resolve));
        else this.running++;
        try {
            return isWanted() ? await this.tryTwice(address, read) : null;
        } finally {
            const next = this.waiting.shift(); // takes over this place
            if (next) next();
            else this.running--;
        }
    }

    private async tryTwice<T>(address: string, read: (url: string) => Promise<T>): Promise<T | null> {
        const url = isInline(address) ? address : this.version.getVirtualUrl(address);
        try {
            return await read(url);
        } catch {
            await new Promise<void>(resolve => clock.after(RETRY_AFTER, resolve));
        }
        try {
            return await read(url);
        } catch (error) {
            log.warn(`Could not load ${address}: ${error instanceof Error ? error.message : error}`);
            return null;
        }
    }
}

/** Fetches a file at this very address, unless it has come ahead; `arrived` and `control` as for `fetchFile`. */
export async function readBytes(
    url: string,
    arrived?: (length: number) => void,
    control?: AbortController,
): Promise<Uint8Array> {
    return (await ahead.take(url, arrived)) ?? fetchFile(url, readAll, arrived, control);
}

/** Unpacks the picture beside the game where the browser can; otherwise that happens when it is drawn, and holds everything up. */
async function readImage(url: string): Promise<Pixels> {
    if (typeof createImageBitmap === 'undefined' || isInline(url)) return showImage(url);
    const bytes = await ahead.take(url);
    const file = bytes
        ? new Blob([bytes as Uint8Array<ArrayBuffer>])
        : await fetchFile(url, response => response.blob()); // takes less than to make one of bytes
    return createImageBitmap(file).catch(() => showImage(url));
}

function showImage(url: string): Promise<HTMLImageElement> {
    return new Promise((resolve, reject) => {
        const image = new Image();
        const timer = clock.after(STALLED, () => {
            image.src = ''; // ends in onerror
        });
        image.crossOrigin = 'anonymous';
        image.onload = () => {
            clock.cancel(timer);
            resolve(image);
        };
        image.onerror = () => {
            clock.cancel(timer);
            reject(new Error('no picture'));
        };
        image.src = url;
    });
}

const isInline = (address: string): boolean => /^(data|blob):/.test(address);

export const loader = new Loader();
