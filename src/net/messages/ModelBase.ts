import { log } from '#platform/log';
import type { GroupDef } from './group';
import type { InBuffer } from './InBuffer';
import { type Reader, readerOf } from './layout';
import { OutBuffer } from './OutBuffer';
import { type ICMDHandler, wire } from './wire';

/** Hears of the messages of a model: a Control, or a window while it is open. */
export interface IObserver {
    update(id: number, data?: unknown): void;
}

const output = new OutBuffer();

/** What every message model does: it turns bodies into records for its observers, and requests into bodies. */
export class ModelBase implements ICMDHandler {
    private readonly observers: IObserver[] = [];
    private readonly readers = new Map<number, Reader>();

    constructor(private readonly def: GroupDef) {
        for (const [id, codec] of Object.entries(def.in)) {
            this.readers.set(Number(id), readerOf(codec));
            wire.registerHandler(Number(id), this);
        }
    }

    addObserver(observer: IObserver): void {
        if (!this.observers.includes(observer)) this.observers.push(observer);
    }

    removeObserver(observer: IObserver): void {
        const at = this.observers.indexOf(observer);
        if (at >= 0) this.observers.splice(at, 1);
    }

    /** One observer that throws does not keep the message from the others. */
    sendNotif(id: number, data?: unknown): void {
        for (const observer of [...this.observers]) {
            try {
                observer.update(id, data);
            } catch (error) {
                log.error(error);
            }
        }
    }

    /** Reads the body and tells the observers. */
    dealBufferMessage(id: number, buffer: InBuffer): void {
        const read = this.readers.get(id);
        if (!read) return;
        const data = read(buffer);
        const rest = buffer.length - buffer.position;
        if (rest > 0) log.once(`rest of ${id}`, `Message ${id}: nobody reads its last ${rest} bytes`);
        this.sendNotif(id, data);
    }

    protected request(id: number, args: readonly unknown[]): void {
        output.clear();
        this.def.out[id]?.forEach((codec, at) => {
            codec.write(output, args[at]);
        });
        wire.send(id, output.getBuffer());
    }
}
