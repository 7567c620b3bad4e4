import type { In } from '#net/messages/catalogue';
import type { Spot } from '../../game/data';
import { distance } from '../../game/field/Grid';
import type { Player } from '../../game/field/Player';
import type { Run } from '../../game/instances/Run';
import { STRONGHOLDS } from './content';

const TARGET = 6000;
const SECOND = 1000;
/** How near one must stand to take part. */
const NEAR = 3;
/** What a stronghold brings to those who have taken it. */
const TAKEN = 20;

interface Stronghold extends Spot {
    readonly id: number;
    /** The side that holds it; 0: nobody. */
    owner: number;
    /** The side that is taking it, how far it is, in ms, and who has begun. */
    taker: number;
    process: number;
    takers: Player[];
}

/** The places of one battle: a side that stands alone at one takes it, and each pays its owners every second. */
export class Strongholds {
    readonly all: Stronghold[] = STRONGHOLDS.map(({ id, x, y }) => ({
        id,
        x,
        y,
        owner: 0,
        taker: 0,
        process: 0,
        takers: [],
    }));

    constructor(private readonly run: Run) {}

    get beans(): In<144001> {
        return this.all.map(bean);
    }

    /** Where somebody of a side should go: the nearest place that isn't its own yet. */
    goalOf(champion: Player): Spot | undefined {
        const far = (place: Stronghold): number =>
            distance(place, champion) +
            (place.owner === champion.side ? 100 : 0) +
            (champion.lid % 3 === place.id % 3 ? 0 : 12);
        return [...this.all].sort((a, b) => far(a) - far(b))[0];
    }

    everySecond(): void {
        for (const place of this.all) {
            this.besiege(place);
            if (place.owner) this.run.scoreFor(place.owner, 1);
        }
    }

    private besiege(place: Stronghold): void {
        const near = [...this.run.field.players.values()].filter(one => one.hp > 0 && distance(one, place) <= NEAR);
        const sides = new Set(near.map(({ side }) => side));
        const [side = 0] = sides.size === 1 ? sides : [];
        if (!side || side === place.owner) return this.giveUp(place);
        if (side !== place.taker) {
            this.giveUp(place);
            place.taker = side;
        }
        for (const player of near) {
            if (place.takers.includes(player)) continue;
            place.takers.push(player);
            player.session.send(144010, { belong: place.owner, targetProcess: TARGET, process: place.process });
        }
        place.process += SECOND;
        if (place.process >= TARGET) this.take(place);
        this.tell(place);
    }

    private take(place: Stronghold): void {
        place.owner = place.taker;
        for (const { lid, session } of place.takers) {
            const seat = this.run.seats.get(lid);
            if (seat) seat.points += TAKEN;
            session.send(144012);
        }
        Object.assign(place, { taker: 0, process: 0, takers: [] });
    }

    private giveUp(place: Stronghold): void {
        if (!place.process) return;
        for (const { session } of place.takers) session.send(144011);
        Object.assign(place, { taker: 0, process: 0, takers: [] });
        this.tell(place);
    }

    private tell(place: Stronghold): void {
        for (const { session } of this.run.people) session.send(144002, bean(place));
    }
}

const bean = ({ id, owner, process }: Stronghold) => ({ lid: id, belong: owner, process, targetProcess: TARGET });
