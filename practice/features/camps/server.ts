import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { GuildRecord } from '../../game/guilds/records';
import type { Role } from '../../game/Role';
import { ascend, levelsOf } from '../../game/role/ascents';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { begin } from '../../game/tasks/progress';
import { attributesIn, shares } from '../../sample/items';
import { renewTasks } from '../matching/renewTasks';
import {
    BEST_PRICE,
    BONUS,
    CAMP_GROUND,
    COIN,
    COOL_DOWN,
    COURT,
    CRY,
    LAKES,
    PRESTIGE_TASKS,
    RUNS,
    RUNS_A_DAY,
    ranks,
    WEAKER,
} from './content';

const PRESTIGE = 'campPrestige';
const REJOIN = { after: 60_000, price: { itemId: 20, count: 100 } };
/** Power of each camp without its guilds, and of a guild's members. */
const [POWER, OF_MEMBER] = [{ [COURT]: 300, [LAKES]: 260 }, 10];
const CALLS_EVERY = 300_000;
const DELIVERIES = new Set(RUNS.flatMap(({ things }) => things.map(({ task }) => task)));

const campLife = kept('camp', () => ({ bricks: 0, spying: 0, readyAt: {} as Record<number, number>, isPaid: false }));

/** The camp of a role's guild; 0: none. */
export const campOf = (server: GameServer, role: Role): number => server.guilds.of(role)?.camp?.type ?? 0;

function powerOf({ guilds }: GameServer, camp: number): { power: number; count: number } {
    const own = guilds.all.filter(guild => guild.camp?.type === camp);
    const members = own.reduce((sum, guild) => sum + guild.members.length, 0);
    return { power: (POWER[camp] ?? 0) + OF_MEMBER * members, count: own.length };
}

function tell(server: GameServer, { role, session }: Player): void {
    const { type = 0, exitAt = 0 } = server.guilds.of(role)?.camp ?? {};
    const [court, lakes] = [powerOf(server, COURT), powerOf(server, LAKES)];
    session.send(262002, { type, lastExit: Long.createLongFromNumber(exitAt) });
    session.send(262004, {
        jingYun: court.power,
        jingYunCount: court.count,
        shenFeng: lakes.power,
        shenFengCount: lakes.count,
        buffer: court.power === lakes.power ? 0 : WEAKER,
    });
}

/** Without a camp there is no rank, and no pay that waits. */
function tellPrestige(server: GameServer, { role, session }: Player): void {
    const level = campOf(server, role) && 1 + (levelsOf(role, PRESTIGE)[0] ?? 0);
    session.send(261002, { level, isRequired: !level || campLife(role).isPaid, isLevelUp: false });
}

function tellCounts({ role, session }: Player): void {
    const { bricks, spying } = campLife(role);
    session.send(262012, { bzCount: bricks, ctCount: spying });
}

/** Why a guild can't choose this camp. */
function whyNot(server: GameServer, guild: GuildRecord, camp: number): string | undefined {
    if (camp !== COURT && camp !== LAKES) return '请求参数有误';
    if (guild.camp?.type) return '行会已经加入阵营';
    const other = camp === COURT ? LAKES : COURT;
    return powerOf(server, camp).power > 2 * powerOf(server, other).power ? '该阵营已饱和' : undefined;
}

function choose(server: GameServer, player: Player, camp: number, isPaid: boolean): void {
    const guild = server.guilds.leads(player);
    if (!guild) return;
    if (camp === 0) {
        if (guild.camp?.type) guild.camp = { type: 0, exitAt: server.date };
    } else {
        const why = whyNot(server, guild, camp);
        if (why) return player.session.refuse(why);
        const exitAt = guild.camp?.exitAt;
        const waits = Boolean(exitAt) && server.date < (exitAt ?? 0) + REJOIN.after;
        if (waits && !isPaid) return player.session.refuse('尚在冷却时间内');
        if (waits && !server.charge(player, REJOIN.price.itemId, REJOIN.price.count)) return;
        guild.camp = { type: camp, exitAt: 0 };
    }
    for (const member of server.guilds.members(guild)) {
        tell(server, member);
        tellPrestige(server, member);
    }
}

/** `draw`: from 0 to 100. */
function drawn<T extends { chance: number }>(things: readonly T[], draw: number): T | undefined {
    let sum = 0;
    for (const thing of things) {
        sum += thing.chance;
        if (draw < sum) return thing;
    }
    return things.at(-1);
}

/** A run is over, or its best thing bought: it replaces what the player holds of its kind. */
function finish(server: GameServer, player: Player, row: number, isBest: boolean): void {
    const { role, session, bag } = player;
    const run = RUNS.find(one => one.row === row);
    if (!run) return session.refuse('请求参数有误');
    const camp = campOf(server, role);
    if (!camp || (camp === COURT) !== (row % 2 === 1)) return session.refuse('请先加入阵营');
    if (role.map !== CAMP_GROUND) return session.refuse('请先前往阵营驻地');
    const life = campLife(role);
    const count = run.key === 2 ? 'bricks' : 'spying';
    if (life[count] >= RUNS_A_DAY) return session.refuse('今日完成次数已达上限');
    if (server.date < (life.readyAt[run.key] ?? 0)) return session.refuse('正在冷却中，请等待冷却时间结束');
    const held = run.things.find(({ item }) => bag.total(item) > 0);
    if (!held && !bag.takes([{ itemId: run.things[0]?.item ?? 0, count: 1 }], true))
        return session.refuse('背包空间不足');
    if (isBest && !server.charge(player, BEST_PRICE.itemId, BEST_PRICE.count)) return;
    const thing = isBest ? run.things[0] : drawn(run.things, 100 * server.random());
    const task = server.data.lines.get(run.type)?.find(({ id }) => id === thing?.task);
    if (!thing || !task) return;
    life[count]++;
    life.readyAt[run.key] = server.date + 1000 * COOL_DOWN;
    role.tasks[run.type] = begin(task);
    for (const { item } of run.things) bag.pay(item, bag.total(item));
    bag.give(thing.item, 1, true);
    server.bagChanged(player, REASON.plain);
    session.send(262010, { cfgId: row, state: 1 });
    tellCounts(player);
}

/** Only those who belong to a camp have its tasks. */
function dealTasks(server: GameServer, player: Player): void {
    const { role, bag, session } = player;
    for (const id of PRESTIGE_TASKS) delete role.tasks[id];
    for (const { type, things } of RUNS) {
        if (!role.tasks[type] || things.some(({ item }) => bag.total(item) > 0)) continue;
        delete role.tasks[type];
        session.send(102027, type);
    }
    if (campOf(server, role)) renewTasks(server, player, PRESTIGE_TASKS);
}

/** Somebody is hard pressed: the own guild is called, the own camp, and whoever belongs to none. */
function callForHelp(server: GameServer): void {
    const [, caller] = server.neighbours?.all ?? []; // the one who hunts
    const other = caller?.player;
    if (!other) return;
    const guild = server.guilds.of(other.role);
    if (guild) other.session.request(73048);
    const call = { rid: Long.createLongFromNumber(other.lid), roleName: other.name, x: other.x, y: other.y };
    for (const player of server.players()) {
        const camp = campOf(server, player.role);
        const { map } = other.role;
        if (!player.session.isPerson || player.field || player.role.map === map) continue; // whoever fights is left alone
        if (guild && server.guilds.of(player.role) === guild) continue;
        if (camp) player.session.send(262014, { ...call, mapId: map, zhenYing: camp });
        else player.session.send(6008, [CRY, other.name, map, other.x, other.y].map(String));
    }
}

export default feature({
    ladders: {
        [PRESTIGE]: {
            step: (_, level) => {
                const attributes = attributesIn(ranks[level + 1]?.attribute);
                return { cost: shares(ranks[level + 2]?.cost), attributes };
            },
        },
    },
    /** The guilds of the neighbours stand on both sides. */
    start(server) {
        for (const [at, { name }] of server.data.guilds.founded.entries()) {
            const guild = server.guilds.all.find(one => one.name === name);
            if (guild) guild.camp ??= { type: at % 2 ? LAKES : COURT, exitAt: 0 };
        }
        server.clock.every(CALLS_EVERY, () => callForHelp(server));
    },
    welcome(server, player) {
        tell(server, player);
        tellCounts(player);
    },
    newDay(server, player) {
        Object.assign(campLife(player.role), { bricks: 0, spying: 0, isPaid: false });
        dealTasks(server, player);
        tellCounts(player);
        tellPrestige(server, player);
    },
    guildChanged(server, player) {
        tell(server, player);
        tellPrestige(server, player);
    },
    finished(server, player, id) {
        if (!DELIVERIES.has(id)) return;
        const camp = campOf(server, player.role);
        const other = camp === COURT ? LAKES : COURT;
        if (!camp || powerOf(server, camp).power >= powerOf(server, other).power) return;
        player.bag.give(COIN, BONUS, true);
        server.bagChanged(player, REASON.plain);
    },
    requests: {
        261001({ server, player }) {
            if (!player) return;
            if (PRESTIGE_TASKS.some(id => !player.role.tasks[id])) dealTasks(server, player);
            tellPrestige(server, player);
        },
        261003({ server, player }) {
            if (!player) return;
            if (!campOf(server, player.role)) return player.session.refuse('请先加入阵营');
            if (ascend(server, player, PRESTIGE)) tellPrestige(server, player);
        },
        261004({ server, player }) {
            if (!player) return;
            const life = campLife(player.role);
            if (life.isPaid || !campOf(server, player.role)) return player.session.refuse('当前不能领取');
            life.isPaid = true;
            server.instances.pay(player, shares(ranks[1 + (levelsOf(player.role, PRESTIGE)[0] ?? 0)]?.reward));
            tellPrestige(server, player);
        },
        262001({ server, player }, camp, payNow) {
            if (player?.session.understands(payNow === 0 || payNow === 1)) choose(server, player, camp, payNow === 1);
        },
        262003({ server, player }) {
            if (player) tell(server, player);
        },
        262008({ server, player }, row) {
            if (player) finish(server, player, row, false);
        },
        262009({ server, player }, row) {
            if (player) finish(server, player, row, true);
        },
        262011({ player }) {
            if (player) tellCounts(player);
        },
        262013({ server, player }, rid) {
            const caller = server.find(rid.toNumber());
            if (!player || player.hp <= 0) return;
            if (caller && !caller.field) server.world.moveTo(player, caller.role.map, caller.x, caller.y);
            else player.session.refuse('对方已经离开');
        },
    },
});
