import { log } from '#platform/log';
import type { NotifData } from './Notif';

/** Who hears of changes: windows, HUD parts, map controllers. */
export interface Observer {
    update(id: number, data?: unknown): void;
}

/** Notifications that carry nothing may be sent without data. */
type Payload<Id extends keyof NotifData> = undefined extends NotifData[Id]
    ? [data?: NotifData[Id]]
    : [data: NotifData[Id]];

/** Base of the data models: keeps what the server last said and tells its observers. */
export class DataBase {
    /** Grows with each notification: whoever derives something from the model keeps it while this stands still. */
    changes = 0;
    private readonly observers: Observer[] = [];

    /** An observer that is there already stays where it is. */
    addObserver(observer: Observer): void {
        if (!this.observers.includes(observer)) this.observers.push(observer);
    }

    removeObserver(observer: Observer): void {
        const at = this.observers.indexOf(observer);
        if (at >= 0) this.observers.splice(at, 1);
    }

    /** Tells everyone who observes now; one that throws does not keep the news from the others. */
    sendNotif<Id extends keyof NotifData>(id: Id, ...[data]: Payload<Id>): void {
        this.changes++;
        for (const observer of [...this.observers]) {
            if (!this.observers.includes(observer)) continue; // left because of this very notification
            try {
                observer.update(id, data);
            } catch (error) {
                log.error(error);
            }
        }
    }

    /** Stores `values` in the model's own fields, then sends `id`. */
    protected store<Id extends keyof NotifData>(values: Partial<this>, id: Id, ...payload: Payload<Id>): void {
        Object.assign(this, values);
        this.sendNotif(id, ...payload);
    }

    /** Asks the server for what the model needs after the login; most models need nothing. */
    sendLoginReq(): void {}
}
