import type { TitleRecord } from '#net/messages/groups/TitleModel';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';

const SECONDS_A_DAY = 86_400;

/** Titles and other looks: what somebody owns of them, and what is worn over the gear. */
export class Looks {
    constructor(private readonly server: GameServer) {}

    /** All that is owned, and what of it is worn. */
    tell(player: Player): void {
        const { session, role } = player;
        for (const [id, endsAt] of Object.entries(role.looks))
            if (isOver(endsAt, this.server)) this.remove(player, Number(id));
        session.send(33005, Object.keys(role.looks).map(Number).map(recordIn(player)));
        session.send(33016, Object.values(role.wornLooks).map(recordIn(player)));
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

    takeOff(player: Player, id: number): void {
        const kind = this.server.data.look(id)?.kind ?? -1;
        if (player.role.wornLooks[kind] !== id) return;
        delete player.role.wornLooks[kind];
        player.session.send(33009, id);
        this.tellFigure(player, kind, 0);
    }

    private remove(player: Player, id: number): void {
        this.takeOff(player, id);
        delete player.role.looks[id];
        this.server.growth.shape(player);
    }

    private tellFigure(player: Player, fashionType: number, fashionId: number): void {
        const { world, saves } = this.server;
        world.tell(world.fieldOf(player), player, 67111, { lid: player.lid, fashionType, fashionId });
        saves.changed();
    }
}

const isOver = (endsAt: number, { seconds }: GameServer): boolean => endsAt > 0 && endsAt <= seconds;

const recordIn =
    ({ role }: Player) =>
    (titleId: number): TitleRecord => ({ titleId, level: 1, timeout: role.looks[titleId] ?? 0 });
