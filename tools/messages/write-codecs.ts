import { MODELS } from '#net/messages/catalogue';
import type { Codec } from '#net/messages/codecs';
import { layoutKey, layoutOf } from '#net/messages/layout';
import type { ModelClass } from '#net/messages/messageModel';
import { writeChanged } from '../files';

const READ = {
    vint: 'i.readVarInt()',
    byte: 'i.readByte()',
    bool: 'i.readBoolean()',
    long: 'i.readLong()',
    string: 'i.readString()',
    nothing: 'undefined',
};

/** Writes readers out as plain source: one function for each record and list, one object literal for each record. */
class Writer {
    private readonly names = new Map<string, string>();
    private readonly functions: string[] = [];

    /** The expression that reads what `codec` reads. */
    read(codec: Codec<unknown>): string {
        const { shape } = codec;
        if (typeof shape === 'string') return READ[shape];
        if ('opt' in shape) return `i.readByte() ? ${this.read(shape.opt)} : null`;
        const layout = layoutOf(codec);
        const known = this.names.get(layout);
        if (known) return `${known}(i)`;
        const body =
            'list' in shape
                ? `{ const a = []; for (let n = i.readCount(${shape.list.least}); n > 0; n--) a.push(${this.read(shape.list)}); return a; }`
                : `({ ${Object.entries(shape.rec).map(([name, field]) => `${name}: ${this.read(field)}`)} })`;
        const name = `r${this.names.size}`;
        this.names.set(layout, name);
        this.functions.push(`const ${name} = i => ${body};`);
        return `${name}(i)`;
    }

    source(codecs: Iterable<Codec<unknown>>): string {
        const readers = new Map<string, string>();
        for (const codec of codecs) {
            const body = this.read(codec);
            readers.set(layoutKey(codec), /^(r\d+)\(i\)$/.exec(body)?.[1] ?? `i => ${body}`);
        }
        const entries = [...readers].map(([key, reader]) => `    '${key}': ${reader},`);
        return [...this.functions, 'export default {', ...entries, '};', ''].join('\n');
    }
}

/** The source of the readers of everything that the server sends. */
export function readersSource(): string {
    const models: readonly ModelClass[] = MODELS;
    // What is no record or list is read as fast by its codec.
    const codecs = models.flatMap(({ def }) => Object.values(def.in)).filter(({ shape }) => typeof shape !== 'string');
    return new Writer().source(codecs);
}

/** Writes the readers to where the pages' build finds them; call it before each build. */
export async function writeCodecs(): Promise<void> {
    writeChanged('.cache/messages/readers.js', readersSource());
}
