import type { TitleRecord } from '#net/messages/groups/TitleModel';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { REASON } from './Bag';
import { cardLevel } from './lookCards';
import { chooseMount, MOUNT } from './mount';

const [SECONDS_A_DAY, A_MINUTE] = [86_400, 60_000];

/** Titles and other looks: what somebody owns of them, and what is worn over the gear. */
export class Looks {
    constructor(private readonly server: GameServer) {
        server.clock.every(A_MINUTE, () => {
            for (const player of server.players()) this.takeBack(player);
        });
    }

    /** All that is owned, and what of it is worn. */
    tell(player: Player): void {
        const { session, role } = player;
        this.takeBack(player);
        session.send(33005, Object.keys(role.looks).map(Number).map(recordIn(player)));
        session.send(33016, Object.values(role.wornLooks).map(recordIn(player)));
        this.tellLevels(player);
    }

    /** Gives a look, which is worn at once. Answers whether that was any use. */
    give(player: Player, id: number, days: number): boolean {
        const { session, role } = player;
        const look = this.server.data.look(id);
        const now = this.server.seconds;
        const endsAt = role.looks[id];
        if (!look || endsAt === 0) {
            session.refuse('已拥有该外观');
            return false;
        }
        role.looks[id] = days && Math.max(now, endsAt ?? 0) + days * SECONDS_A_DAY;
        role.wornLooks[look.kind] = id;
        session.send(33003, recordIn(player)(id));
        if (look.kind === MOUNT) chooseMount(player, id);
        this.tellLevels(player);
        this.tellFigure(player, look.kind, id);
        this.server.growth.shape(player);
        return true;
    }

    wear(player: Player, id: number): void {
        const { session, role } = player;
        const look = this.server.data.look(id);
        const endsAt = role.looks[id];
        if (!look || endsAt === undefined) return session.refuse('尚未拥有该外观');
        if (isOver(endsAt, this.server)) return session.refuse('该外观已过期');
        role.wornLooks[look.kind] = id;
        session.send(33007, recordIn(player)(id));
        this.tellFigure(player, look.kind, id);
    }

    /** Raises a look to its next level, for a price. */
    raise(player: Player, id: number): void {
        const { session, role, bag } = player;
        const level = levelOfLook(role, id);
        const next = this.server.data.look(id)?.levels[level];
        if (role.looks[id] === undefined || !next) return session.refuse('无法继续升级');
        if (role.level < next.level) return session.refuse(`需要达到${next.level}级`);
        if (next.cost.some(({ itemId, count }) => bag.total(itemId) < count)) return session.refuse('材料不足');
        for (const { itemId, count } of next.cost) bag.pay(itemId, count);
        role.lookLevels = { ...role.lookLevels, [id]: level + 1 };
        this.server.bagChanged(player, REASON.plain);
        this.tellLevels(player);
        this.server.growth.shape(player);
    }

    takeOff(player: Player, id: number): void {
        const kind = this.server.data.look(id)?.kind ?? -1;
        if (player.role.wornLooks[kind] !== id) return;
        delete player.role.wornLooks[kind];
        player.session.send(33009, id);
        this.tellFigure(player, kind, 0);
    }

    private tellLevels({ session, role }: Player): void {
        session.send(
            33022,
            Object.keys(role.looks).map(id => `${id}#${levelOfLook(role, Number(id))}`),
        );
    }

    /** What was lent, and whose time is over. */
    private takeBack(player: Player): void {
        const { session, role } = player;
        for (const [key, endsAt] of Object.entries(role.looks)) {
            const id = Number(key);
            if (!isOver(endsAt, this.server)) continue;
            this.takeOff(player, id);
            delete role.looks[id];
            session.send(33004, id);
            this.server.growth.shape(player);
        }
    }

    private tellFigure(player: Player, fashionType: number, fashionId: number): void {
        const { world } = this.server;
        world.tell(world.fieldOf(player), player, 67111, { lid: player.lid, fashionType, fashionId });
    }
}

/** What has never been raised has the first level. */
export const levelOfLook = ({ lookLevels }: Role, id: number): number => lookLevels?.[id] ?? 1;

const isOver = (endsAt: number, { seconds }: GameServer): boolean => endsAt > 0 && endsAt <= seconds;

const recordIn =
    ({ role }: Player) =>
    (titleId: number): TitleRecord => ({
        titleId,
        level: cardLevel(role, titleId),
        timeout: role.looks[titleId] ?? 0,
    });
