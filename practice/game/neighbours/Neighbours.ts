import type { Player } from '../field/Player';
import type { Fighter } from '../field/things';
import type { GameServer } from '../GameServer';
import { Avenger } from './Avenger';
import { Chatterer } from './Chatterer';
import { Hunter } from './Hunter';
import type { Neighbour } from './Neighbour';
import { Wanderer } from './Wanderer';

const BEAT = 100;

/** The four who play, too. */
export class Neighbours {
    readonly all: readonly Neighbour[];

    constructor(private readonly server: GameServer) {
        const { neighbours } = server.data;
        const [stroll, hunt, chat, guard] = neighbours;
        this.all = [
            new Wanderer(server, stroll),
            new Hunter(server, hunt),
            new Chatterer(server, chat),
            new Avenger(server, guard),
        ];
        server.clock.every(BEAT, () => {
            if (server.neighbours === this && server.isWatched) for (const neighbour of this.all) neighbour.tick();
        });
    }

    /** One of them, by chance. */
    any(): Player {
        const at = Math.floor(this.all.length * this.server.random());
        return (this.all[at] ?? (this.all[0] as Neighbour)).player;
    }

    isNamed(name: string): boolean {
        return this.all.some(({ player }) => player.name === name);
    }

    struck(target: Fighter, attacker: Fighter): void {
        this.of(target)?.struckBy(attacker);
    }

    heard(speaker: Player, channel: number, text: string, hearers: readonly Player[]): void {
        if (this.of(speaker)) return; // they would never stop
        for (const hearer of hearers) this.of(hearer)?.heard(speaker, channel, text);
    }

    private of(player: Fighter): Neighbour | undefined {
        return this.all.find(neighbour => neighbour.player === player);
    }
}
