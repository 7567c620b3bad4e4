import { Long } from '#net/messages/Long';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Run } from '../../game/instances/Run';
import type { RunKind } from '../../game/instances/RunKind';
import { shares } from '../../sample/items';
import { BY_GUILD, rewards, STRONGHOLDS } from '../occupation/content';
import { Flags, flagsOf } from '../occupation/Flags';
import { battlesOf, type Entrant, entryOf } from './bracket';

const [OWN, PAYS_EVERY] = [1, 5];
/** Whoever has them first goes on; half the flags bring them in eight minutes. */
const GOAL = 2000;
const long = Long.createLongFromNumber;

/** Run -> the guilds of both sides. */
const guildsOf = new WeakMap<Run, readonly [Entrant, Entrant]>();

/** The own guild, and the strongest one of its zone that is left. */
function sidesFor(server: GameServer, player: Player): readonly [Entrant, Entrant] | undefined {
    const guild = server.guilds.of(player.role);
    const all = battlesOf(server).guilds.map(({ entrant }) => entrant);
    const own = all.find(({ id }) => id === guild?.id);
    const [rival] = all
        .filter(one => one !== own && one.zone === own?.zone && !server.guilds.all.some(({ id }) => id === one.id))
        .sort((a, b) => b.power - a.power);
    return own && rival && [own, rival];
}

/** Why somebody may not fight today. */
export function whyNoAudition(server: GameServer, { role, lid }: Player): string | undefined {
    const entry = entryOf(server, server.guilds.of(role));
    if (!entry?.members.length) return '行会没有报名';
    if (!entry.members.includes(lid)) return '您不在参赛名单中';
    return entry.audition === undefined ? undefined : '行会的海选已经结束';
}

/** The audition: two guilds fight for flags. `told`: the player must hear of his guild's new fate. */
export const auditionKind = (told: (server: GameServer, player: Player) => void): RunKind => ({
    sides: [
        { seats: 5, start: { x: 14, y: 22 }, bots: true },
        { seats: 5, start: { x: 30, y: 22 }, bots: true },
    ],
    goal: GOAL,
    welcomes: () => false,
    begun(run) {
        const [first] = run.people;
        const guilds = first && sidesFor(run.server, first);
        if (!guilds) return run.end(0);
        guildsOf.set(run, guilds);
        new Flags(run, ({ side }) => guilds[side - 1]);
    },
    leads: (run, champion) => flagsOf.get(run)?.goalOf(champion),
    tell(run, player) {
        const guilds = guildsOf.get(run);
        if (!guilds) return;
        const ranking = guilds
            .map(({ id, name, host }, at) => ({ id, name, host, score: run.points[at + 1] ?? 0 }))
            .sort((a, b) => b.score - a.score)
            .map((one, at) => ({ ...one, rank: at + 1 }));
        player.session.send(218002, {
            unionBean: ranking.map(({ name, host, score, rank }) => ({ unionName: name, score, rank, sid: host })),
            personBean: [],
            selfScore: 0,
            selfUnionScore: run.points[player.side] ?? 0,
            hasReward: [],
        });
        player.session.send(
            281032,
            ranking.map(({ id, name, host, ...place }) => ({
                unionId: long(id),
                unionName: name,
                sid: host,
                ...place,
            })),
        );
        flagsOf.get(run)?.tell(0, [player]);
    },
    everySecond(run) {
        const flags = flagsOf.get(run);
        flags?.giveUp();
        flags?.helpChampions();
        if (run.server.seconds % PAYS_EVERY) return;
        for (const { id, add } of STRONGHOLDS) {
            const side = guildsOf.get(run)?.findIndex(guild => guild.id === flags?.holderOf(id)?.id) ?? -1;
            if (side >= 0) run.scoreFor(side + 1, add);
        }
    },
    ended(run, player, hasWon) {
        const entry = entryOf(run.server, run.server.guilds.of(player.role));
        if (!entry || !guildsOf.has(run)) return run.tellOutcome(player, hasWon, [], '没有可以交战的行会');
        entry.audition = hasWon;
        const won = shares(rewards[BY_GUILD]?.[hasWon ? 1 : 2]?.giftid);
        run.server.instances.pay(player, won);
        told(run.server, player);
        run.tellOutcome(player, hasWon, won, hasWon ? '恭喜，行会通过了海选' : '行会未能通过海选，下个赛季再战');
    },
});

/** Members of a guild fight side by side. */
export function joinMates(server: GameServer, player: Player, instance: number): boolean {
    const guild = server.guilds.of(player.role);
    const run = (guild ? server.guilds.members(guild) : [])
        .map(mate => server.instances.of(mate))
        .find(one => one?.id === instance && !one.isOver);
    if (run && player.hp > 0) server.instances.join(player, run, OWN);
    return run !== undefined;
}
