import { InBuffer } from './InBuffer';

/** A frame's head: its whole length and the message's id in four bytes each, and two bytes that always say 1. */
const HEAD = 10;
/** No frame is longer; a head that claims more is no head. */
const LONGEST = 1 << 22;

/** One message as it travels, either way. */
export function frameOf(id: number, body?: Uint8Array): Uint8Array<ArrayBuffer> {
    const frame = new Uint8Array(HEAD + (body?.length ?? 0));
    const view = viewOf(frame);
    view.setInt32(0, frame.length);
    view.setInt32(4, id);
    view.setInt16(8, 1);
    if (body) frame.set(body, HEAD);
    return frame;
}

const viewOf = (bytes: Uint8Array): DataView => new DataView(bytes.buffer, bytes.byteOffset, bytes.length);

/** The length of the frame that begins at `at`; 0: no frame does. */
function lengthAt(view: DataView, at: number): number {
    const length = view.getInt32(at);
    return length >= HEAD && length <= LONGEST && view.getInt16(at + 8) === 1 ? length : 0;
}

/** Whether `bytes` are nothing but whole frames. */
function isWhole(bytes: Uint8Array): boolean {
    const view = viewOf(bytes);
    let at = 0;
    while (at + HEAD <= bytes.length) at += lengthAt(view, at) || LONGEST;
    return at > 0 && at === bytes.length;
}

/** Cuts what arrives into messages, wherever the pieces begin and end. */
export class FrameCutter {
    /** The pieces of a frame whose end has not arrived. */
    private begun: Uint8Array[] = [];
    private size = 0;
    /** How long they must be together before there is anything to read. */
    private needed = 0;

    /** Hands on each message that is complete, in order. Throws at bytes that are no frame, and drops them. */
    push(piece: Uint8Array, take: (id: number, body: InBuffer) => void): void {
        if (this.size && isWhole(piece)) this.clear(); // what was begun will never end: its length was wrong
        this.begun.push(piece);
        this.size += piece.length;
        if (this.size < this.needed) return;
        const bytes = this.begun.length > 1 ? this.join() : piece;
        this.clear();
        const view = viewOf(bytes);
        let at = 0;
        while (at + HEAD <= bytes.length) {
            const length = lengthAt(view, at);
            if (!length) throw new RangeError('Bytes that are no frame');
            if (at + length > bytes.length) break;
            take(view.getInt32(at + 4), new InBuffer(bytes, at + HEAD, at + length));
            at += length;
        }
        if (at === bytes.length) return;
        this.begun = [bytes.slice(at)];
        this.size = bytes.length - at;
        this.needed = this.size < HEAD ? HEAD : lengthAt(view, at);
    }

    private clear(): void {
        this.begun = [];
        this.size = 0;
        this.needed = 0;
    }

    private join(): Uint8Array {
        const bytes = new Uint8Array(this.size);
        let at = 0;
        for (const piece of this.begun) {
            bytes.set(piece, at);
            at += piece.length;
        }
        return bytes;
    }
}
