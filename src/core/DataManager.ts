import { clock, type Timer } from '#platform/clock';
import { log } from '#platform/log';
import type { DataBase } from './DataBase';
import { type Alias, gd, LOGIN_ORDER, MODELS } from './gd';

/** The classes of the data models by name; those that are missing are stood in for. */
export type ModelClasses = Readonly<Record<string, (new () => DataBase) | undefined>>;

const STEP = 100;

/** Makes the data models, and lets them ask the server for their data after each login. */
export class DataManager {
    static readonly Instance = new DataManager();
    private position = 0;
    private timer: Timer | null = null;

    init(classes: ModelClasses): void {
        const models = gd as unknown as Record<string, DataBase>;
        for (const [alias, name] of Object.entries(MODELS)) {
            const Model = classes[name];
            if (Model) models[alias] = new Model();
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
