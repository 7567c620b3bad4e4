/*
 * Runs the guild escort on the shared road map. A leader's request goes to start, which checks the
 * demands, launches a convoy and notes it twice: in the server's map while it is under way, and on
 * the guild's record for the day. Every second each convoy is driven on, and end closes it on
 * arrival or loss, tells the guild and pays the members on the road if it arrived.
 */
import { Long } from '#net/messages/Long';
import { dayNumber } from '../../game/activities/calendar';
import { monsterBean } from '../../game/beans';
import { feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import type { GuildRecord } from '../../game/guilds/records';
import { Convoy, HIGHWAY } from '../../game/instances/Convoy';
import { shares } from '../../sample/items';
import { DRAWN, ROAD, treasures } from './content';

const [LASTS, REVIVAL, ROBBERS] = [900, 10, 5];
const TELLS_EVERY = 3;

/** Guild -> its treasure on the road. */
const underway = new WeakMap<GameServer, Map<GuildRecord, Convoy>>();
/**
 * The map is made at first use. Each server has its own, which the weak key lets go together with
 * the server.
 */
function convoys(server: GameServer): Map<GuildRecord, Convoy> {
    const all = underway.get(server) ?? new Map<GuildRecord, Convoy>();
    underway.set(server, all);
    return all;
}

const today = ({ date }: GameServer): number => dayNumber(date);
const id = Long.createLongFromNumber;

function tell(server: GameServer, guild: GuildRecord): void {
    const { escort } = guild;
    // A lost treasure counts as none here, so the client gets 0 and 0, yet start still refuses
    // another that day.
    const isToday = escort?.day === today(server) && (escort.arrived || convoys(server).has(guild));
    const cfgId = isToday ? escort.cfgId : 0;
    const arrive = Number(isToday && escort.arrived);
    server.guilds.tell(guild, 23134, { escortUnionId: id(guild.id), cfgId, arrive });
}

/** Where the treasure is, for members on the road who don't see it. */
function tellPlace(server: GameServer, guild: GuildRecord, { cart }: Convoy): void {
    for (const { session, side, role } of server.guilds.members(guild))
        if (role.map === ROAD) session.send(67131, { monster: monsterBean(cart, side), robUnionId: Long.Zero });
}

function start(server: GameServer, guild: GuildRecord, level: number): string | undefined {
    const treasure = Object.entries(treasures).find(([, row]) => row.level === level);
    const cfgId = Number(treasure?.[0] ?? 0);
    const drawn = DRAWN[cfgId];
    const run = server.world.fields.get(ROAD)?.run;
    // Treasure 2 has a condition1 and so needs a guild of level 3 or more; treasure 1 has none.
    if (!run || !drawn || (treasure?.[1].condition1 && guild.level < level + 1)) return '无法开启护送';
    if (guild.escort?.day === today(server)) return '今日已经护送过至宝';
    const robbers = { breed: drawn.robbers, count: ROBBERS };
    const convoy = Convoy.start(run, HIGHWAY, { breed: drawn.breed, lasts: LASTS, robbers });
    // Nothing is noted before this point, so a failed start doesn't use up the day.
    if (!convoy) return '无法开启护送';
    convoy.cart.guild = guild.id;
    convoys(server).set(guild, convoy);
    guild.escort = { day: today(server), cfgId, arrived: false };
    // Reads both the map and the record, so it must follow them.
    tell(server, guild);
    tellPlace(server, guild, convoy);
    return undefined;
}

function end(server: GameServer, guild: GuildRecord, convoy: Convoy, arrived: boolean): void {
    // Taken out first, so that neither a tick nor fell can end the convoy twice.
    convoys(server).delete(guild);
    convoy.end();
    const cfgId = guild.escort?.cfgId ?? 0;
    if (guild.escort) guild.escort.arrived = arrived;
    tell(server, guild);
    server.guilds.tell(guild, 23132, { escortUnionId: id(guild.id), robEscortUnionId: Long.Zero, cfgId });
    // Members still include someone who has just lost the line, whose reward goes by mail.
    for (const player of server.world.fields.get(ROAD)?.run?.members ?? [])
        if (arrived && server.guilds.of(player.role) === guild)
            server.instances.pay(player, shares(treasures[cfgId]?.showreward));
}

export default feature({
    events: {
        [ROAD]: {
            sides: [{ seats: 200, start: HIGHWAY.start }],
            revival: { after: REVIVAL, at: 'start' },
            everySecond(run) {
                const { server } = run;
                // Copied, since end removes entries during the loop.
                for (const [guild, convoy] of [...convoys(server)]) {
                    const members = run.people.filter(({ role }) => server.guilds.of(role) === guild);
                    const outcome = convoy.drive(members);
                    // False means lost and must end the convoy, too; undefined means it is still
                    // on its way.
                    if (outcome !== undefined) end(server, guild, convoy, outcome);
                    else if (server.seconds % TELLS_EVERY === 0) tellPlace(server, guild, convoy);
                }
            },
            fell({ server }, fallen) {
                const lost = [...convoys(server)].find(([, { cart }]) => cart === fallen);
                if (lost) end(server, ...lost, false);
            },
        },
    },
    requests: {
        23133({ server, player }, level) {
            const guild = player && server.guilds.leads(player);
            const why = guild ? start(server, guild, level) : undefined;
            if (why) player?.session.refuse(why);
        },
        23135({ server, player }) {
            const guild = player && server.guilds.of(player.role);
            if (guild) tell(server, guild);
        },
    },
});
