import { clock, type Timer } from '#platform/clock';
import { log } from '#platform/log';
import type { DataBase } from './DataBase';
import { type Alias, gd, LOGIN_ORDER, MODELS } from './gd';

/** The classes of the data models by name. */
export type ModelClasses = Readonly<Record<string, (new () => DataBase) | undefined>>;

const STEP = 100;

/** What of the models is the server's, the account's or the page's: another role of the same account finds it as it is. */
export const SHARED: Kept = {
    serv: 'all',
    fuli: 'all',
    player: ['havePlayer', 'wdState', 'scState', 'sdState', 'bindMobileState'],
};
type Kept = Partial<Record<Alias, 'all' | readonly string[]>>;
type Fields = Readonly<Record<string, unknown>>;

/** Makes the data models, and lets them ask the server for their data after each login. */
export class DataManager {
    static readonly Instance = new DataManager();
    /** What each model held when it was new. */
    private readonly unlearned = new Map<Alias, Fields>();
    private position = 0;
    private timer: Timer | null = null;

    init(classes: ModelClasses): void {
        const models = gd as unknown as Record<string, DataBase>;
        for (const [alias, name] of Object.entries(MODELS) as [Alias, string][]) {
            const Model = classes[name];
            if (Model) models[alias] = new Model();
            const { observers: _, changes: __, ...fields } = { ...models[alias] } as Fields;
            this.unlearned.set(alias, copy(fields));
        }
    }

    /** Lets the models know as little as new ones do; who listens to them goes on listening. */
    forget(kept: Kept = {}): void {
        for (const [alias, fields] of this.unlearned) {
            const stays = kept[alias] ?? [];
            if (stays === 'all') continue;
            const model: DataBase = gd[alias];
            for (const [name, value] of Object.entries(fields)) {
                if (stays.includes(name)) continue;
                const last: unknown = Reflect.get(model, name);
                if (clock.isTimer(last)) clock.cancel(last);
                if (isPart(last)) last.forget();
                Reflect.set(model, name, copy(value));
            }
            model.changes++;
        }
    }

    /** One model after the other, ten a second; a new login starts from the first one. */
    addRequset(): void {
        this.position = 0;
        this.timer ??= clock.every(STEP, () => this.next());
    }

    private next(): void {
        const alias: Alias | undefined = LOGIN_ORDER[this.position++];
        if (!alias) {
            clock.cancel(this.timer);
            this.timer = null;
            return;
        }
        try {
            gd[alias].sendLoginReq();
        } catch (error) {
            log.error(error);
        }
    }
}

/** A part of a model with a class of its own, which forgets by itself. */
const isPart = (value: unknown): value is { forget(): void } =>
    typeof value === 'object' && value !== null && 'forget' in value;

/** Copies lists and records; whatever has a class of its own stays the same object. */
function copy<T>(value: T): T {
    if (Array.isArray(value)) return value.map(copy) as T;
    if (value instanceof Map) return new Map(value) as T;
    if (value instanceof Set) return new Set(value) as T;
    if (typeof value !== 'object' || value === null || Object.getPrototypeOf(value) !== Object.prototype) return value;
    return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, copy(inner)])) as T;
}
