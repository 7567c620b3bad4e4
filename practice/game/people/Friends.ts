import type { Answer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';

/** Lists of people, by their numbers in messages. */
export const LIST = { friends: 1, recent: 2, enemies: 3, blacklist: 4, applicants: 5 } as const;
type List = (typeof LIST)[keyof typeof LIST];

const MOST = 100;
const MOST_RECENT = 20;
const AGREED = 0;
/** How long a neighbour thinks. */
const THINKS = 3000;

/** Whom players know. */
export class Friends {
    constructor(private readonly server: GameServer) {}

    show(player: Player): void {
        const list = (kind: List) => this.listOf(player.role, kind).map(uid => this.bean(uid));
        player.session.send(100001, {
            friendList: list(LIST.friends),
            zuijinList: list(LIST.recent),
            choudiList: list(LIST.enemies),
            hmdList: list(LIST.blacklist),
            applyList: list(LIST.applicants),
        });
    }

    /** Those who have somebody on a list see whether he is there. */
    moved({ lid }: Player): void {
        for (const other of this.server.players())
            if (other.lid !== lid && Object.values(other.role.people ?? {}).some(list => list.includes(lid)))
                this.show(other);
    }

    /** Asks somebody for friendship, or hears nothing of him any more. Who is named is found by the name. */
    add(player: Player, kind: number, id: number, name: string): void {
        const { server } = this;
        const { role, session } = player;
        const other = id ? server.roleOf(id) : server.roleNamed(name);
        if (!other) return session.refuse('没有找到该玩家');
        if (other.uid === role.uid) return session.refuse('不能添加自己');
        if (kind === LIST.blacklist) {
            this.drop(role, LIST.friends, other.uid);
            return this.put(role, LIST.blacklist, other.uid);
        }
        if (kind !== LIST.friends) return;
        if (this.listOf(role, LIST.friends).includes(other.uid)) return session.refuse('对方已经是你的好友');
        if (this.listOf(role, LIST.friends).length >= MOST) return session.refuse('好友数量已达上限');
        if (this.listOf(other, LIST.blacklist).includes(role.uid)) return session.refuse('对方拒绝了你的请求');
        this.put(other, LIST.applicants, role.uid);
        session.confirm('已发送好友申请');
        const neighbour = server.find(other.uid);
        if (neighbour && !neighbour.session.isPerson)
            server.clock.after(THINKS, () => neighbour.session.request(100007, AGREED, Long.from(role.uid)));
    }

    answer({ role }: Player, isFriend: boolean, uid: number): void {
        if (!this.listOf(role, LIST.applicants).includes(uid)) return;
        this.drop(role, LIST.applicants, uid);
        const other = this.server.roleOf(uid);
        if (!isFriend || !other) return;
        this.put(role, LIST.friends, uid);
        this.put(other, LIST.friends, role.uid);
    }

    remove({ role }: Player, kind: number, uid: number): void {
        const list = Object.values(LIST).find(known => known === kind);
        if (list) this.drop(role, list, uid);
    }

    /** They have talked in private, or one has felled the other. */
    met(player: Player, other: Player, kind: typeof LIST.recent | typeof LIST.enemies): void {
        this.drop(player.role, kind, other.lid);
        this.put(player.role, kind, other.lid);
        const oldest = this.listOf(player.role, kind)[MOST_RECENT];
        if (oldest) this.drop(player.role, kind, oldest);
    }

    /** Whether somebody wants to hear nothing of the player. */
    shuns(other: Player, { lid }: Player): boolean {
        return this.listOf(other.role, LIST.blacklist).includes(lid);
    }

    private listOf(role: Role, kind: List): number[] {
        role.people ??= {};
        role.people[kind] ??= [];
        return role.people[kind];
    }

    private put(role: Role, kind: List, uid: number): void {
        const list = this.listOf(role, kind);
        if (list.includes(uid)) return;
        list.unshift(uid);
        this.tell(role, kind, uid, false);
    }

    private drop(role: Role, kind: List, uid: number): void {
        const list = this.listOf(role, kind);
        if (!list.includes(uid)) return;
        list.splice(list.indexOf(uid), 1);
        this.tell(role, kind, uid, true);
    }

    private tell({ uid }: Role, type: List, other: number, removed: boolean): void {
        this.server.find(uid)?.session.send(100005, { type, removed, friend: this.bean(other) });
    }

    private bean(uid: number): NonNullable<Answer<100005>['friend']> {
        const role = this.server.roleOf(uid);
        const { name = '', level = 1, career = 1, sex = 1, leftAt = 0 } = role ?? {};
        return { uid, name, level, career, sex, offline: this.server.find(uid) ? 0 : leftAt * 1000 };
    }
}
