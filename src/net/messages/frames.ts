import { InBuffer } from './InBuffer';

/** A frame's head: its whole length and the message's id in four bytes each, and two bytes that always say 1. */
const HEAD = 10;
/** No message is longer; a head that claims more is no head. */
const LONGEST = 1 << 24;

/** One message as it travels, either way. */
export function frameOf(id: number, body?: Uint8Array): Uint8Array<ArrayBuffer> {
    const frame = new Uint8Array(HEAD + (body?.length ?? 0));
    const view = new DataView(frame.buffer);
    view.setInt32(0, frame.length);
    view.setInt32(4, id);
    view.setInt16(8, 1);
    if (body) frame.set(body, HEAD);
    return frame;
}

/** Cuts what arrives into messages, wherever the pieces begin and end. */
export class FrameCutter {
    /** Bytes of a frame whose end has not arrived. */
    private rest = new Uint8Array(0);

    /** Hands on each message that is complete, in order. Throws when the bytes can't be frames any more. */
    push(piece: Uint8Array, take: (id: number, body: InBuffer) => void): void {
        let bytes = piece;
        if (this.rest.length) {
            bytes = new Uint8Array(this.rest.length + piece.length);
            bytes.set(this.rest);
            bytes.set(piece, this.rest.length);
            this.clear(); // whatever is wrong with this piece, the next one begins anew
        }
        const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
        let at = 0;
        while (at + HEAD <= bytes.length) {
            const end = at + view.getInt32(at);
            if (end < at + HEAD || end > at + LONGEST) throw new RangeError(`A frame of ${end - at} bytes can't be`);
            if (end > bytes.length) break;
            take(view.getInt32(at + 4), new InBuffer(bytes, at + HEAD, end));
            at = end;
        }
        this.rest = bytes.slice(at);
    }

    clear(): void {
        this.rest = new Uint8Array(0);
    }
}
