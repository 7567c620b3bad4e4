/*
 * Measures how fast a made-up fight is read in three ways: by written readers, by the codecs
 * themselves, and by protobufjs with equivalent types. `busyFight` encodes the messages once, and
 * each way then becomes a list of functions that read one message each. Encoding, building types
 * and finding readers happen before the clock starts, so `compare` times the reading alone.
 */
import long from 'long';
import { configure, Field, Root, Type, util } from 'protobufjs/light.js';
import { type Answer, blankAnswer, encodeAnswer, type InId, MODELS } from './catalogue';
import type { Codec } from './codecs';
import { InBuffer } from './InBuffer';
import { Long } from './Long';
import { type Reader, readerOf, useWrittenReaders, type WrittenReaders } from './layout';
import type { ModelClass } from './messageModel';

const ENTITIES = 200;

type Message = { codec: Codec<unknown>; bytes: Uint8Array };

/** What arrives in a busy moment: everybody comes into view, moves, hits three others, is hurt and gets a buff. */
function busyFight(): Message[] {
    const codecs = (MODELS as readonly ModelClass[]).flatMap(({ def }) => Object.entries(def.in));
    const byId = new Map(codecs.map(([id, codec]) => [Number(id), codec]));
    // Encodes one message as a list of one, or as an empty list if no model has the id, so that
    // the results can be spread. The cast to `never` is needed because the argument type of
    // `encodeAnswer` stays undecided while `Id` is open.
    const message = <Id extends InId>(id: Id, answer: Answer<Id>): Message[] => {
        const codec = byId.get(id);
        return codec ? [{ codec, bytes: encodeAnswer(id, ...([answer] as never)) }] : [];
    };
    const view = blankAnswer(67102);
    // These ids lie beyond 32 bits, so both halves of a `Long` are in use, yet they are small
    // enough to be exact as numbers.
    const everybody = Array.from({ length: ENTITIES }, (_, n) => 7 * 2 ** 32 + n);
    // Wraps around at the end: the last one, 199, has number 0 as its target.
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

/** Best of some rounds for each way to read all messages, in ms; by turns, since machines change their speed. */
function compare(...ways: readonly (readonly (() => unknown)[])[]): number[] {
    // Infinity lets the first round set the value; later rounds can only lower it, which drops
    // rounds slowed by warming up or by other work.
    const best = ways.map(() => Number.POSITIVE_INFINITY);
    for (let round = 0; round < 40; round++)
        for (const [way, reads] of ways.entries()) {
            const start = performance.now();
            for (let pass = 0; pass < 20; pass++) for (const read of reads) read();
            // Twenty passes are timed together, as one may be too short for the clock; the
            // division brings the result back to one pass.
            best[way] = Math.min(best[way] ?? 0, (performance.now() - start) / 20);
        }
    return best;
}

const SCALARS: Readonly<Record<string, string>> = {
    vint: 'int32',
    byte: 'int32',
    bool: 'bool',
    long: 'int64',
    string: 'string',
    nothing: 'bool',
};

/** The baseline: the same records in Protocol Buffers, read by the usual library. */
class Protobuf {
    private readonly root = new Root();
    /**
     * Keyed by the shape object, so codecs that share a shape share a type.
     */
    private readonly types = new Map<Codec<unknown>['shape'], Type>();

    /** A message whose only value is no record becomes a record with one field. */
    of(codec: Codec<unknown>): { type: Type; wrap(value: unknown): object } {
        const { shape } = codec;
        const isRecord = typeof shape === 'object' && 'rec' in shape;
        // A value that is no record is put under the single field `all`; `wrap` below must use the
        // same name for the data.
        const type = this.typeOf(isRecord ? codec : ({ shape: { rec: { all: codec } } } as unknown as Codec<unknown>));
        return { type, wrap: value => (isRecord ? (value as object) : { all: value }) };
    }

    private typeOf({ shape }: Codec<unknown>): Type {
        const known = this.types.get(shape);
        if (known) return known;
        const type = new Type(`Record${this.types.size}`);
        // Entered before the fields are looked at: a nested record then counts one type more and
        // gets another name, and a shape that contains itself finds this type instead of recursing
        // without end.
        this.types.set(shape, type);
        this.root.add(type);
        const fields = typeof shape === 'object' && 'rec' in shape ? Object.entries(shape.rec) : [];
        fields.forEach(([name, field], at) => {
            let [element, rule] = [field.shape, 'optional'];
            // The list is opened before the optional part, so a list of optional records becomes a
            // repeated field of the record.
            if (typeof element === 'object' && 'list' in element) [element, rule] = [element.list.shape, 'repeated'];
            if (typeof element === 'object' && 'opt' in element) element = element.opt.shape;
            const kind =
                typeof element === 'string'
                    ? (SCALARS[element] ?? 'int32')
                    : this.typeOf({ shape: element } as Codec<unknown>).name;
            // Field numbers start at 1 in Protocol Buffers. A nested record is given by name,
            // which the library looks up through `root`.
            type.add(new Field(name, at + 1, kind, rule));
        });
        return type;
    }
}

/** How long one pass over a busy fight takes, in ms: with the written readers, the codecs, and the baseline. */
export function benchCodecs(readers: WrittenReaders): { written: number; codecs: number; baseline: number } {
    const fight = busyFight();
    util.Long = long; // in a page the library does not find it by itself, and gives numbers that are not exact
    // protobufjs takes up a changed `util.Long` when it is configured, so this follows the
    // assignment and precedes the first type.
    configure();
    const protobuf = new Protobuf();
    const baseline = fight.map(({ codec, bytes }) => {
        const { type, wrap } = protobuf.of(codec);
        // The record is read back from our own bytes, so that both formats carry the same data.
        const record = type.fromObject(plain(wrap(codec.read(new InBuffer(bytes)))) as object);
        const own = type.encode(record).finish();
        return () => type.decode(own);
    });
    const readWith = (read: (codec: Codec<unknown>) => Reader): (() => unknown)[] =>
        fight.map(({ codec, bytes }) => {
            const reader = read(codec);
            // A new `InBuffer` each time, since reading moves its position; its cost is part of
            // the measured time.
            return () => reader(new InBuffer(bytes));
        });
    useWrittenReaders(readers);
    // `readWith` asks for all readers at once, so it must run while the written ones are
    // installed. The reset after it comes before anything is timed.
    const written = readWith(readerOf);
    useWrittenReaders({});
    // The results come in the order of the arguments: written readers, codecs, baseline.
    const [own = 0, codecs = 0, usual = 0] = compare(
        written,
        readWith(codec => codec.read),
        baseline,
    );
    return { written: own, codecs, baseline: usual };
}

/** Ids as decimal text, which the library takes for 64 bits; what is absent stays out. */
function plain(value: unknown): unknown {
    // Must come before the test for objects, or a `Long` would be taken apart into its fields
    // `high` and `low`.
    if (value instanceof Long) return value.toLongString();
    if (Array.isArray(value)) return value.map(plain);
    if (typeof value !== 'object' || value === null) return value;
    const fields = Object.entries(value).filter(([, field]) => field !== null && field !== undefined);
    return Object.fromEntries(fields.map(([name, field]) => [name, plain(field)]));
}
