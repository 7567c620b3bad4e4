/*
 * Keeps two sets of values in memory and writes the whole set to the device's storage as JSON on
 * each change. `initGlobal` and `initRoleCache` have to run before values are set: a set that was
 * not loaded starts empty, and saving it would replace what was stored.
 */
import { storage } from '#platform/storage';

/** What the device remembers between runs: some of it for everybody, some for one role. */
export class LocalCache {
    private static instance: LocalCache | undefined;
    private global: Record<string, unknown> = {};
    private role: Record<string, unknown> = {};
    private roleKey = '';

    static getInstance(): LocalCache {
        LocalCache.instance ??= new LocalCache();
        return LocalCache.instance;
    }

    initGlobal(): void {
        this.global = read(GLOBAL);
    }

    initRoleCache(uid: string): void {
        this.roleKey = `role.${uid}`;
        this.role = read(this.roleKey);
    }

    getGlobal(key: string): unknown {
        return this.global[key];
    }

    setGlobal(key: string, value: unknown): void {
        this.global[key] = value;
        storage.set(GLOBAL, JSON.stringify(this.global));
    }

    /** The value that was kept for this role. */
    get(key: string): unknown {
        return this.role[key];
    }

    set(key: string, value: unknown): void {
        this.role[key] = value;
        // Before `initRoleCache` there is no key, so values stay in memory and are dropped once a
        // role is loaded.
        if (this.roleKey) storage.set(this.roleKey, JSON.stringify(this.role));
    }
}

const GLOBAL = 'global';

function read(key: string): Record<string, unknown> {
    try {
        const kept: unknown = JSON.parse(storage.get(key) ?? '{}');
        // `typeof null` is "object", too, hence the second test.
        return typeof kept === 'object' && kept !== null ? { ...kept } : {};
    } catch {
        return {}; // damaged: start anew
    }
}
