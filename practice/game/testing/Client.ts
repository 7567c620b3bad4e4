import { type In, type InId, MODELS, type OutId, type Request } from '#net/messages/catalogue';
import { blank, type Codec } from '#net/messages/codecs';
import { FrameCutter, frameOf } from '#net/messages/frames';
import type { ModelClass } from '#net/messages/messageModel';
import { OutBuffer } from '#net/messages/OutBuffer';
import { tokenOf } from '../../web/settings';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Session } from '../Session';

const IN = new Map<number, Codec<unknown>>();
const OUT = new Map<number, readonly Codec<unknown>[]>();
for (const { def } of MODELS as readonly ModelClass[]) {
    for (const [id, codec] of Object.entries(def.in)) IN.set(Number(id), codec);
    for (const [id, codecs] of Object.entries(def.out)) OUT.set(Number(id), codecs);
}

export type Heard = { readonly [Id in InId]: { readonly id: Id; readonly data: In<Id> } }[InId];

/** A client as the server sees one: bytes go in, messages come out. */
export class Client {
    /** Everything since this was last emptied, in order. */
    readonly heard: Heard[] = [];
    isCut = false;
    /** As it was made on the role screen. */
    self = { career: 1, sex: 1 };
    private readonly session: Session;
    private readonly output = new OutBuffer();

    constructor(readonly server: GameServer) {
        const frames = new FrameCutter();
        this.session = server.connect({
            deliver: frame =>
                frames.push(frame, (id, body) => {
                    const message = { id, data: IN.get(id)?.read(body) } as Heard;
                    this.heard.push(message);
                    this.took(message);
                }),
            cut: () => {
                this.isCut = true;
            },
        });
    }

    /** The player, as the server keeps it. */
    get player(): Player {
        if (!this.session.player) throw new Error('It is not in the game');
        return this.session.player;
    }

    /** The server puts the player somewhere; whatever that brings is forgotten. */
    stand(map: number, x: number, y: number): void {
        this.server.world.moveTo(this.player, map, x, y);
        this.server.clock.advance(200);
        this.heard.length = 0;
    }

    /** Leaves the game without a word. */
    leave(): void {
        this.session.close();
    }

    /** For players that act on what they hear. */
    protected took(_message: Heard): void {}

    send<Id extends OutId>(id: Id, ...args: Request<Id>): void {
        this.output.clear();
        for (const [at, codec] of (OUT.get(id) ?? []).entries()) codec.write(this.output, args[at]);
        this.session.received(frameOf(id, this.output.getBuffer()));
    }

    /** Arguments that say nothing. */
    blankArgs<Id extends OutId>(id: Id): Request<Id> {
        return (OUT.get(id) ?? []).map(blank) as Request<Id>;
    }

    /** Sends a request, waits, and answers with what came of it. */
    ask<Id extends OutId>(id: Id, ...args: Request<Id>): Heard[] {
        this.heard.length = 0;
        this.send(id, ...args);
        this.server.clock.advance(200);
        return [...this.heard];
    }

    /** Buys a product for money, and pays at the operator's. */
    pay(product: number): void {
        this.ask(44009, product);
        this.server.payments.paid(this.last(44010).order_id);
        this.server.clock.advance(200);
    }

    /** What all messages of a kind carried since `heard` was last emptied. */
    all<Id extends InId>(id: Id): In<Id>[] {
        return this.heard.flatMap(message => (message.id === id ? [message.data as In<Id>] : []));
    }

    last<Id extends InId>(id: Id): In<Id> {
        const found = this.all(id).at(-1);
        if (found === undefined) throw new Error(`No ${id} among ${this.heard.map(one => one.id)}`);
        return found;
    }

    /** Logs in, with a new role if there is none yet, and enters. */
    enter(user: string, { career = 1, sex = 1, name = user } = {}): this {
        const { clock } = this.server;
        this.self = { career, sex };
        const token = tokenOf(user);
        this.send(1106, [{ key: 'uid', value: user }], '');
        this.send(1001, user, 1, 1, 1, '', '127.0.0.1', 0, '', '100', 1, token);
        clock.advance(100);
        let uid = this.last(1002).lastLoginUid;
        if (uid.isZero()) {
            this.send(1003, name, sex, career);
            clock.advance(100);
            uid = this.last(1018).uid;
        }
        this.send(1028, uid);
        this.send(1008);
        clock.advance(200);
        return this;
    }
}
