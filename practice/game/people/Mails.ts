import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { REASON } from '../role/Bag';

const STATE = { unread: 0, read: 1, done: 2 } as const;
const PLAIN = 1;
/** Older letters go, but none that still holds something. */
const MOST = 100;

export interface Mail {
    id: number;
    state: number;
    /** In seconds. */
    sentAt: number;
    title: string;
    sender: string;
    content: string;
    /** "item#count&item#count" */
    items: string;
    /** What lies in it can be sold again. */
    isUnbound?: boolean;
}

export type Letter = Pick<Mail, 'title' | 'sender' | 'content' | 'items' | 'isUnbound'>;

/** Letters, and what lies in them. */
export class Mails {
    constructor(private readonly server: GameServer) {}

    /** A newcomer finds the first letters waiting. */
    show(player: Player): void {
        const { role, session } = player;
        if (!role.mails) {
            role.mails = [];
            for (const letter of this.server.data.letters) this.write(player, letter);
        }
        session.send(36002, role.mails.map(bean));
    }

    send(player: Player, letter: Letter): void {
        this.write(player, letter);
        player.session.send(36002, (player.role.mails ?? []).map(bean));
    }

    /** To somebody who may be away. */
    post(uid: number, letter: Letter): void {
        const player = this.server.find(uid);
        const role = this.server.roleOf(uid);
        if (player) this.send(player, letter);
        else if (role) this.write({ role }, letter);
    }

    read(player: Player, id: number): void {
        const mail = player.role.mails?.find(one => one.id === id);
        if (!mail || mail.state !== STATE.unread) return;
        mail.state = mail.items ? STATE.read : STATE.done;
        this.changed(player, mail);
    }

    claim(player: Player, ids: readonly number[]): void {
        const { bag, role, session } = player;
        const { data } = this.server;
        let hasRoom = true;
        for (const mail of role.mails ?? []) {
            if (!ids.includes(mail.id) || !mail.items || mail.state === STATE.done) continue;
            const things = mail.items.split('&').map(entry => {
                const [itemId = 0, count = 0] = entry.split('#').map(Number);
                return { itemId, count };
            });
            const isBound = !mail.isUnbound;
            if (!bag.takes(things, isBound)) {
                hasRoom = false; // money in other letters needs none
                continue;
            }
            for (const { itemId, count } of things) if (data.item(itemId)) bag.give(itemId, count, isBound);
            mail.state = STATE.done;
            this.changed(player, mail);
        }
        if (!hasRoom) session.refuse('背包空间不足');
        this.server.bagChanged(player, REASON.plain);
    }

    /** What still holds something stays. */
    remove({ role, session }: Player, ids: readonly number[]): void {
        const gone = (role.mails ?? []).filter(
            ({ id, items, state }) => ids.includes(id) && (!items || state === STATE.done),
        );
        role.mails = role.mails?.filter(mail => !gone.includes(mail));
        for (const { id } of gone) session.send(36007, id);
    }

    private write({ role }: Pick<Player, 'role'>, letter: Letter): void {
        const mail = { ...letter, id: this.server.saves.newId(), state: STATE.unread, sentAt: this.server.seconds };
        const isKept = ({ items, state }: Mail, at: number): boolean =>
            at < MOST || (items !== '' && state !== STATE.done);
        role.mails = [mail, ...(role.mails ?? [])].filter(isKept);
    }

    private changed({ session }: Player, mail: Mail): void {
        session.send(36004, bean(mail));
    }
}

const bean = ({ id, state, sentAt, title, sender, content, items }: Mail) => ({
    id,
    type: PLAIN,
    state,
    time: sentAt,
    title,
    senderName: sender,
    content,
    items,
});
