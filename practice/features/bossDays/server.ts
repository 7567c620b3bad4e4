import { ITEM } from '../../../content/tables/items/ids';
import { calendar, dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import { distance } from '../../game/field/Grid';
import type { Monster } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { levelIn } from '../../sample/ascents';
import { FEAST, INGOTS, LANDS, LAST_DAY, TIMED } from './content';

const [A_SECOND, A_MINUTE] = [1000, 60_000];
/** Who stands no farther from a fallen boss gets a share of what he hid. */
const NEAR = 15;
const NEVER = -1;
const WHOLE = 10_000;

type Timed = (typeof TIMED)[number];

/** World -> since when the boss is there who has a sign on the main screen, in seconds; 0: he has gone. */
const signs = new WeakMap<GameServer, number>();

/** One boss that comes each day at his hours: he appears once, and is gone when he has fallen or his time is up. */
class Visit {
    private monster: Monster | null = null;
    /** The last day on which he came. */
    private day = NEVER;

    constructor(
        private readonly server: GameServer,
        private readonly boss: Timed,
    ) {}

    look(): void {
        const { server, boss, monster } = this;
        const field = server.world.fields.get(boss.map);
        const minutes = (server.date - new Date(server.date).setHours(0, 0, 0, 0)) / A_MINUTE;
        const isTime = minutes >= boss.from && minutes < boss.to;
        const today = dayNumber(server.date);
        if (!field) return;
        if (monster && monster.hp <= 0) {
            this.monster = null;
            this.showSign(0);
            this.share(monster);
        } else if (monster && (!isTime || field.monsters.get(monster.lid) !== monster)) {
            field.remove(monster);
            this.monster = null;
            this.showSign(0);
            if (isTime) this.day = NEVER; // the world has begun anew
        } else if (!monster && isTime && this.day !== today) {
            const breed = server.data.breed(boss.breed);
            if (!breed) return;
            this.day = today;
            this.monster = server.world.spawn(field, breed, boss.at);
            this.monster.isGuest = true;
            server.chat.announce(boss.announce);
            this.showSign(server.seconds);
        }
    }

    private showSign(since: number): void {
        if (!this.boss.hasSign) return;
        signs.set(this.server, since);
        for (const { session } of this.server.players()) session.send(4125, since);
    }

    private share(monster: Monster): void {
        const { packet = [], map } = this.boss;
        for (const player of this.server.players())
            if (player.role.map === map && !player.field && player.hp > 0 && distance(player, monster) <= NEAR)
                this.server.instances.pay(player, packet);
    }
}

const isOn = ({ date }: GameServer, { role }: Player): boolean => calendar(role, date).day <= LAST_DAY;

export default feature({
    spoils: (server, player) => (player.role.map === FEAST && isOn(server, player) ? 2 : 1),
    did(server, player, deed, what) {
        if (deed !== 'kill' || !TIMED.some(({ breed }) => breed === what) || !isOn(server, player)) return;
        const { rate = 0 } = LANDS.filter(({ conditions }) => levelIn(conditions) <= player.role.level).at(-1) ?? {};
        const count = Math.ceil((INGOTS * rate) / WHOLE);
        const { world } = server;
        if (count) world.drops.drop(world.fieldOf(player), player, { itemId: ITEM.ingots, count, ownerId: player.lid });
    },
    welcome(server, { session }) {
        session.send(4125, signs.get(server) ?? 0);
    },
    start(server) {
        const visits = TIMED.map(boss => new Visit(server, boss));
        server.clock.every(A_SECOND, () => {
            for (const visit of visits) visit.look();
        });
    },
});
