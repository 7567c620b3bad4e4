import type { Codec } from './codecs';
import type { InBuffer } from './InBuffer';

export type Reader = (input: InBuffer) => unknown;
/** Readers as plain source, by `layoutKey`; `tools/messages/write-codecs.ts` writes them. */
export type WrittenReaders = Readonly<Record<string, Reader>>;

/** What a codec reads, as text: "{lid:long,buffs:[?{id:vint}]}". */
export function layoutOf({ shape }: Codec<unknown>): string {
    if (typeof shape === 'string') return shape;
    if ('list' in shape) return `[${layoutOf(shape.list)}]`;
    if ('opt' in shape) return `?${layoutOf(shape.opt)}`;
    return `{${Object.entries(shape.rec).map(([name, field]) => `${name}:${layoutOf(field)}`)}}`;
}

/** A short name for a layout. Two that differ by a field, its name or its place have different ones. */
export function layoutKey(codec: Codec<unknown>): string {
    let [first, second] = [0xdeadbeef, 0x41c6ce57];
    const text = layoutOf(codec);
    for (let at = 0; at < text.length; at++) {
        const sign = text.charCodeAt(at);
        first = Math.imul(first ^ sign, 0x85ebca77);
        second = Math.imul(second ^ sign, 0xc2b2ae3d);
    }
    return (first >>> 0).toString(36) + (second >>> 0).toString(36);
}

let written: WrittenReaders = {};

/** Gives the models that are made from now on readers that are several times as fast as the codecs. */
export function useWrittenReaders(readers: WrittenReaders): void {
    written = readers;
}

/**
 * Reads what `codec` reads. Source that was written before the layout changed is not found any more,
 * so it can never read a message wrongly.
 */
export const readerOf = (codec: Codec<unknown>): Reader => written[layoutKey(codec)] ?? codec.read;
