import { log } from '#platform/log';
import type { InBuffer } from './InBuffer';

/** Takes the messages of the ids that it registered. */
export interface ICMDHandler {
    dealBufferMessage(id: number, buffer: InBuffer): void;
}

const MOST_STRANGE = 100;

/** Joins the message models to whatever connection is open. */
class Wire {
    /** Writes one message to the server; set by the owner of the connection. */
    send: (id: number, bytes: Uint8Array) => void = () => {};
    private readonly handlers = new Map<number, ICMDHandler>();
    /** Ids without a model that were logged. */
    private readonly strange = new Set<number>();

    /** Of two models that want the same message the later one gets it. */
    registerHandler(id: number, model: ICMDHandler): void {
        this.handlers.set(id, model);
    }

    /** Hands one message to its model. Whatever is wrong with it is logged, and the next one is not touched by it. */
    received(id: number, buffer: InBuffer): void {
        const model = this.handlers.get(id);
        if (!model) {
            if (this.strange.size < MOST_STRANGE && !this.strange.has(id)) {
                this.strange.add(id);
                log.warn(`消息错误${id}`);
            }
            buffer.position = buffer.length;
            return;
        }
        try {
            model.dealBufferMessage(id, buffer);
        } catch (error) {
            log.error(new Error(`Message ${id}: ${error instanceof Error ? error.message : error}`));
        }
    }
}

export const wire = new Wire();
