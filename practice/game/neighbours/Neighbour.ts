import { Long } from '#net/messages/Long';
import type { NeighbourData, Spot } from '../data';
import type { Field } from '../field/Field';
import { findWay } from '../field/findWay';
import { distance } from '../field/Grid';
import type { Player } from '../field/Player';
import type { Fighter } from '../field/things';
import type { GameServer } from '../GameServer';
import { rules, stepTime } from '../rules';

const [PEACE, EVERYBODY] = [0, 4];
const REST = 1500;

/** Another player of the practice world. It does nothing but what a client can ask for, by a session like any other. */
export abstract class Neighbour {
    readonly player: Player;
    protected nextMoveAt = 0;
    private way: Spot[] = [];

    constructor(
        protected readonly server: GameServer,
        private readonly self: NeighbourData,
    ) {
        const { level, home, worn, pet } = self;
        const session = server.connect(null);
        const role = Object.assign(
            server.newRole(self),
            home,
            { level, uid: server.saves.idOf(self.name) },
            pet && { pet },
        );
        for (const { id, level: from } of server.data.skillsOf(role.career)) if (from <= level) role.skills[id] = 1;
        for (const itemId of worn) {
            const position = server.data.item(itemId)?.slot;
            if (position) role.worn[position] = { lid: server.saves.newId(), itemId, count: 1, bound: true, cell: 0 };
        }
        server.enter(session, role);
        if (!session.player) throw new Error('A neighbour could not enter');
        this.player = session.player;
        this.player.hp = this.player.maxHp;
        role.mp = this.player.maxMp;
    }

    /** Some times a second. */
    tick(): void {
        if (this.player.hp > 0 && this.server.clock.now >= this.nextMoveAt) this.act();
    }

    /** Somebody has struck it. */
    struckBy(_attacker: Fighter): void {}

    /** Somebody has said something that it could hear. */
    heard(_speaker: Player, _channel: number, _text: string): void {}

    protected abstract act(): void;

    /** Whether it is on another map than it should be; then it takes the usual way back. */
    protected isAway(): boolean {
        const { self, player } = this;
        if (player.role.map === self.home.map) return false;
        player.session.request(72001, self.way);
        this.wait(REST);
        return true;
    }

    protected get home(): Spot {
        return this.self.home;
    }

    protected get field(): Field {
        return this.server.world.fieldOf(this.player);
    }

    protected chance(share: number): boolean {
        return this.server.random() < share;
    }

    protected wait(ms: number): void {
        this.nextMoveAt = this.server.clock.now + ms;
    }

    /** One step nearer to a place; false: it is near enough, or can't get there. */
    protected goTo(goal: Spot, near = 0): boolean {
        const { player, field } = this;
        const end = this.way.at(-1);
        const isOld = !end || distance(end, goal) > near || !field.isFree(this.way[0]?.x ?? -1, this.way[0]?.y ?? -1);
        if (isOld) this.way = findWay(field, player, goal, near);
        const [first, second] = this.way;
        if (!first) return false;
        const canRun = second && isStraight(player, first, second) && field.isFree(second.x, second.y);
        const to = canRun ? second : first;
        this.way.splice(0, canRun ? 2 : 1);
        const { x, y } = player;
        player.session.request(canRun ? 68002 : 68001, to.x, to.y, 0);
        this.wait(stepTime(to.x - x, to.y - y, canRun ? rules.runSpeed : rules.walkSpeed));
        if (player.x !== to.x || player.y !== to.y) this.way = [];
        return true;
    }

    /** Walks up to somebody and strikes with the best skill that is ready. */
    protected attack(target: Fighter): void {
        const { player, server } = this;
        const { now } = server.clock;
        const ready = server.data
            .skillsOf(player.role.career)
            .filter(
                ({ id, mp }) =>
                    player.role.skills[id] && mp <= player.role.mp && now >= (player.cooldowns.get(id) ?? 0),
            )
            .sort((a, b) => b.factor - a.factor);
        const [skill] = ready;
        if (!skill || this.goTo(target, skill.range)) return;
        player.session.request(69001, skill.id, Long.createLongFromNumber(target.lid), target.x, target.y);
        this.wait(rules.attackInterval);
    }

    /** Players can only be struck by those who have said so. */
    protected makeWar(isWar: boolean): void {
        const mode = isWar ? EVERYBODY : PEACE;
        if (this.player.fightMode !== mode) this.player.session.request(67029, mode);
    }
}

const isStraight = (from: Spot, by: Spot, to: Spot): boolean =>
    by.x - from.x === to.x - by.x && by.y - from.y === to.y - by.y;
