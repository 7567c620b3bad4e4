import { Long } from '#net/messages/Long';
import type { Spot } from '../../game/data';
import { distance } from '../../game/field/Grid';
import type { Player } from '../../game/field/Player';
import type { Run } from '../../game/instances/Run';
import { REACH, STRONGHOLDS } from './content';

/** The client's bar takes five seconds; some of them may pass on the way. */
const TAKES = 4000;
const [HELD, FREE] = [1, 0];

export interface Holder {
    readonly id: number;
    readonly name: string;
}

interface Flag {
    holder: Holder | null;
    /** Who is seizing it, and since when. */
    by: { uid: number; since: number } | null;
}

/** Run -> its flags. */
export const flagsOf = new WeakMap<Run, Flags>();

/** The flags of one land: whoever stands by one long enough takes it for his guild. */
export class Flags {
    private readonly all = new Map(STRONGHOLDS.map(({ id }): [number, Flag] => [id, { holder: null, by: null }]));

    constructor(
        private readonly run: Run,
        private readonly guildOf: (player: Player) => Holder | undefined,
    ) {
        flagsOf.set(run, this);
    }

    holderOf(id: number): Holder | null {
        return this.all.get(id)?.holder ?? null;
    }

    /** `by`: who has changed something. */
    tell(by: number, people = this.run.people): void {
        const npcunionName = [...this.all].map(([id, { holder, by: taker }]) =>
            [id, holder?.name ?? '', holder && !taker ? HELD : FREE, holder?.id ?? 0].join('#'),
        );
        for (const { session } of people) session.send(218004, { npcunionName, rid: Long.createLongFromNumber(by) });
    }

    /** Somebody begins to seize a flag, or has waited long enough. */
    seize(player: Player, id: number, hasStarted: boolean): void {
        const flag = this.all.get(id);
        const place = STRONGHOLDS.find(one => one.id === id);
        const guild = this.guildOf(player);
        if (!flag || !place) return;
        if (!guild) return player.session.refuse('请先加入行会');
        if (player.hp <= 0 || distance(player, place.at) > REACH + 1) return;
        // somebody of the same guild was quicker
        if (flag.holder?.id === guild.id) return this.tell(player.lid, [player]);
        const { now } = this.run.server.clock;
        if (hasStarted) flag.by = { uid: player.lid, since: now };
        else if (flag.by?.uid === player.lid && now >= flag.by.since + TAKES)
            Object.assign(flag, { holder: guild, by: null });
        else return;
        this.tell(player.lid);
    }

    /** Who has left a flag, or has fallen, doesn't seize it any more. */
    giveUp(): void {
        for (const { id, at } of STRONGHOLDS) {
            const flag = this.all.get(id);
            const taker = flag?.by && this.run.field.players.get(flag.by.uid);
            if (!flag?.by || (taker && taker.hp > 0 && distance(taker, at) <= REACH + 1)) continue;
            flag.by = null;
            this.tell(0);
        }
    }

    /** Champions have no client that seizes flags for them. */
    helpChampions(): void {
        const champions = [...this.run.seats.values()].flatMap(({ player, isBot }) => (player && isBot ? player : []));
        for (const { id, at } of STRONGHOLDS)
            for (const champion of champions) {
                const flag = this.all.get(id);
                const isTheirs = flag?.holder?.id === this.guildOf(champion)?.id;
                if (isTheirs || distance(champion, at) > REACH) continue;
                if (!flag?.by || flag.by.uid === champion.lid) this.seize(champion, id, !flag?.by);
            }
    }

    /** Where a champion should go: the nearest flag that isn't his guild's. */
    goalOf(champion: Player): Spot | undefined {
        const guild = this.guildOf(champion)?.id;
        const open = STRONGHOLDS.filter(({ id }) => this.holderOf(id)?.id !== guild);
        return [...open].sort((a, b) => distance(a.at, champion) - distance(b.at, champion))[0]?.at;
    }
}
