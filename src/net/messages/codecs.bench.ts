import { type Answer, blankAnswer, encodeAnswer, type InId, MODELS } from './catalogue';
import type { Codec } from './codecs';
import { InBuffer } from './InBuffer';
import { type Reader, readerOf, useWrittenReaders, type WrittenReaders } from './layout';
import type { ModelClass } from './messageModel';
import { OutBuffer } from './OutBuffer';

const ENTITIES = 200;

type Message = { codec: Codec<unknown>; bytes: Uint8Array };

/** What arrives in a busy moment: everybody comes into view, moves, hits three others, is hurt and gets a buff. */
function busyFight(): Message[] {
    const codecs = (MODELS as readonly ModelClass[]).flatMap(({ def }) => Object.entries(def.in));
    const byId = new Map(codecs.map(([id, codec]) => [Number(id), codec]));
    const message = <Id extends InId>(id: Id, answer: Answer<Id>): Message[] => {
        const codec = byId.get(id);
        return codec ? [{ codec, bytes: encodeAnswer(id, ...([answer] as never)) }] : [];
    };
    const view = blankAnswer(67102);
    const everybody = Array.from({ length: ENTITIES }, (_, n) => 7 * 2 ** 32 + n);
    const lidOf = (n: number): number => everybody[n % ENTITIES] ?? 0;
    const common = { masterId: 0, inner: 0, innerMax: 0, shield: 0, maxShield: 0, ownerName: '', createUnion: 0 };
    const looks = { group: 0, model: 5001, titleId: 0, nameColor: 0, maBiRate: 0, xialvguanghuan: 0 };
    return [
        ...message(67102, {
            ...view,
            addMonsters: everybody.map((lid, n) => ({
                ...common,
                ...looks,
                lid,
                mid: 1000 + (n % 20),
                x: 40 + (n % 60),
                y: 30 + (n % 50),
                dir: n % 8,
                hp: 12_000 + n,
                maxHp: 15_000,
                name: '黄巾力士',
                nextRecoverHpTime: 0,
                canSearchCorpse: false,
                performerBufferBean: [{ cfgId: 201, bid: 9 * 2 ** 32 + n, endTime: 1_700_000_000, param: '' }],
            })),
        }),
        ...everybody.flatMap((lid, n) => [
            ...message(67103, { lid, x: 50 + (n % 9), y: 60, mode: 0 }),
            ...message(69002, {
                skillId: 10101,
                attackerId: lid,
                skillLevel: 3,
                targetId: lidOf(n + 1),
                x: 50,
                y: 60,
                dir: 3,
                hurtList: [1, 2, 3].map(next => ({ id: lidOf(n + next), plus: 0, effectValue: 0, hurt: 1234 * next })),
                bufferList: [],
            }),
            ...message(69004, { lid, hp: 11_000, maxHp: 15_000, mp: 100, maxMp: 200 }),
            ...message(70002, {
                ...blankAnswer(70002),
                lid,
                buffId: 201,
                bid: 9 * 2 ** 32 + n,
                endTime: 1_700_000_000,
            }),
        ]),
    ];
}

/** Best of some rounds, in ms for one pass over all messages. */
function time(messages: readonly { read: Reader; bytes: Uint8Array }[]): number {
    let best = Number.POSITIVE_INFINITY;
    for (let round = 0; round < 40; round++) {
        const start = performance.now();
        for (let pass = 0; pass < 20; pass++) for (const { read, bytes } of messages) read(new InBuffer(bytes));
        best = Math.min(best, (performance.now() - start) / 20);
    }
    return best;
}

const SCALAR = { vint: 'VarInt', byte: 'Byte', bool: 'Boolean', long: 'Long', string: 'String', nothing: 'Byte' };

/**
 * The baseline: the same records in the form of the common serialisers, where each field has its number before it, and
 * with readers built as these build them, from source at run time.
 */
class Numbered {
    private readonly readers = new Map<object, Reader>();

    encode(codec: Codec<unknown>, value: unknown): Uint8Array {
        const output = new OutBuffer();
        const { shape } = codec;
        const fields =
            typeof shape === 'object' && 'rec' in shape ? Object.entries(shape.rec) : [['all', codec] as const];
        fields.forEach(([name, field], at) => {
            const part = 'all' === name ? value : (value as Record<string, unknown>)[name];
            this.field(output, at + 1, field, part);
        });
        return output.getBuffer();
    }

    reader(codec: Codec<unknown>): Reader {
        const { shape } = codec;
        const known = this.readers.get(codec);
        if (known) return known;
        const fields =
            typeof shape === 'object' && 'rec' in shape ? Object.entries(shape.rec) : [['all', codec] as const];
        const nested: Reader[] = [];
        const cases = fields.map(
            ([name, field], at) => `case ${at + 1}: ${this.readField(name, field, nested)}; break;`,
        );
        const blank = fields.map(
            ([name, { shape }]) => `${name}: ${typeof shape === 'object' && 'list' in shape ? '[]' : 'null'}`,
        );
        const body = `return (i, end = i.length) => {
            const m = { ${blank} };
            while (i.position < end) switch (i.readVarInt() >> 3) { ${cases.join('\n')} default: throw new Error('unknown'); }
            return m;
        }`;
        const reader = new Function('nested', body)(nested) as Reader;
        this.readers.set(codec, reader);
        return reader;
    }

    private field(output: OutBuffer, number: number, { shape }: Codec<unknown>, value: unknown): void {
        if (value === null || value === undefined) return;
        if (typeof shape === 'object' && 'list' in shape) {
            for (const element of value as unknown[]) this.field(output, number, shape.list, element);
            return;
        }
        if (typeof shape === 'object' && 'opt' in shape) {
            this.field(output, number, shape.opt, value);
            return;
        }
        output.writeVarInt(number << 3);
        if (typeof shape === 'string') {
            output[`write${SCALAR[shape]}` as 'writeVarInt'](value as number);
            return;
        }
        const bytes = this.encode({ shape } as Codec<unknown>, value);
        output.writeVarInt(bytes.length);
        for (const byte of bytes) output.writeByte(byte);
    }

    private readField(name: string, { shape }: Codec<unknown>, nested: Reader[]): string {
        let [target, element] = [`m.${name} = `, shape];
        if (typeof element === 'object' && 'list' in element)
            [target, element] = [`m.${name}.push`, element.list.shape];
        if (typeof element === 'object' && 'opt' in element) element = element.opt.shape;
        if (typeof element === 'string') return `${target}(i.read${SCALAR[element]}())`;
        nested.push(this.reader({ shape: element } as Codec<unknown>));
        return `${target}(nested[${nested.length - 1}](i, i.readVarInt() + i.position))`;
    }
}

/** How long one pass over a busy fight takes, in ms: with the written readers, the codecs, and the baseline. */
export function benchCodecs(readers: WrittenReaders): { written: number; codecs: number; baseline: number } {
    const fight = busyFight();
    const numbered = new Numbered();
    const baseline = fight.map(({ codec, bytes }) => ({
        read: numbered.reader(codec),
        bytes: numbered.encode(codec, codec.read(new InBuffer(bytes))),
    }));
    useWrittenReaders(readers);
    const written = fight.map(({ codec, bytes }) => ({ read: readerOf(codec), bytes }));
    useWrittenReaders({});
    const codecs = fight.map(({ codec, bytes }) => ({ read: codec.read, bytes }));
    return { written: time(written), codecs: time(codecs), baseline: time(baseline) };
}
