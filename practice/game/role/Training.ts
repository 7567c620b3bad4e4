/*
 * Gives experience at a fixed interval to living players of real sessions who stand near the place
 * of a training room. Each round looks up the room afresh from map and position, so nothing is
 * remembered between rounds.
 */
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { rules } from '../rules';
import { REASON } from './Bag';

/** The training rooms: whoever stays there gains experience. */
export class Training {
    constructor(private readonly server: GameServer) {
        server.clock.every(rules.training.every, () => {
            for (const player of server.players()) if (player.session.isPerson && player.hp > 0) this.train(player);
        });
    }

    private train(player: Player): void {
        const { map, x, y, level } = player.role;
        const room = this.server.data.trainingRooms.find(
            ({ place }) =>
                place.map === map && Math.max(Math.abs(place.x - x), Math.abs(place.y - y)) <= rules.training.range,
        );
        // A room with a price takes it every round; whoever cannot pay gets nothing and hears
        // nothing.
        if (!room || (room.price && !player.bag.pay(room.price.itemId, room.price.count))) return;
        this.server.bagChanged(player, REASON.plain);
        // The rows must ascend by level, as the last one reached counts: with rows from 1, 50 and
        // 80, level 60 gets that of 50.
        const reached = room.experience.filter(([from]) => from <= level);
        this.server.growth.gain(player, reached.at(-1)?.[1] ?? 0);
    }
}
