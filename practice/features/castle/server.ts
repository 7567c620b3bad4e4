import type { Share } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { type GuildRecord, POST } from '../../game/guilds/records';
import { everybody } from '../../game/people/boards';
import type { Role } from '../../game/Role';
import { kept } from '../../game/role/kept';
import { takeCitySpoil, tellCitySpoils } from '../citySiege/spoils';
import { figure } from '../rankings/standings';
import { CASTLE_FIGHT, citySpoils, DONATION, FIRST, GOALS, RANKS, SPOILS } from './content';
import { claimScore, fightersOf, scoreDue, siegeKind } from './siege';
import { LASTS, lastSiege, nextSiege, SHARING } from './week';

const [LIFE, TALISMANS] = [1, 2];
const LEAST = 100;
/** What the neighbours' guilds give for the castle in a week. */
const OTHERS = 2000;
const [LOCAL, CROSS_SERVER] = [1, 0];
const [CASTLE_PACKET, GUILD_PACKET] = [0, 1];

/** Donations by the week's siege (ms), those of a lifetime, and which spoils the role has given away at which siege. */
const castleOf = kept('castle', () => ({
    gifts: {} as Record<number, number>,
    total: 0,
    last: 0,
    given: [] as { siege: number; itemId: number }[],
    /** The siege whose donations were rewarded last, and whether the role has ever held the castle. */
    rewarded: 0,
    hasHeld: false,
}));

const giftsOf = (role: Role, siege: number): number => castleOf(role).gifts[siege] ?? 0;

/**
 * Whoever has fought for the castle holds it; if nobody came, the guild that gave most before the siege, or else one of
 * the neighbours' guilds.
 */
function holder(server: GameServer, siege: number): GuildRecord | undefined {
    const winner = server.guilds.all.find(({ castle }) => castle === siege);
    if (winner) return winner;
    const own = new Map<GuildRecord, number>();
    for (const role of everybody(server)) {
        const guild = server.guilds.of(role);
        if (guild) own.set(guild, (own.get(guild) ?? 0) + giftsOf(role, siege));
    }
    const [best] = [...own].sort(([, a], [, b]) => b - a);
    if (best && best[1] > OTHERS) return best[0];
    const people = new Set(server.saves.roles().map(({ uid }) => uid));
    return server.guilds.all.find(({ members }) => members.length > 1 && !members.some(({ uid }) => people.has(uid)));
}

/** Who holds it now: while a siege runs, whoever has won its last fight. */
const presentHolder = (server: GameServer): GuildRecord | undefined =>
    server.guilds.all.find(({ castle }) => castle === nextSiege(server.date)) ?? holder(server, lastSiege(server.date));

/** Its best three, as the pages of castles show them. */
export function leadersOf(server: GameServer, guild: GuildRecord | undefined) {
    const best = [...(guild?.members ?? [])].sort((a, b) => b.post - a.post).slice(0, 3);
    return best.flatMap(({ uid, post }, at) => {
        const role = server.find(uid)?.role ?? server.roleOf(uid);
        if (!role) return [];
        const { sex, weapon, cloth, fashionCloth, fashionWeapon, douLiFashionId } = figure(server, {
            rank: at + 1,
            uid,
            name: role.name,
            score: 0,
            role,
        });
        return {
            rid: uid,
            windId: 0,
            sex,
            career: role.career,
            name: role.name,
            unionName: guild?.name ?? '',
            fashionTitle: 0,
            fashionCloth,
            fashionWeapon,
            fashionWing: 0,
            cloth,
            weapon,
            douLi: 0,
            dunPai: 0,
            head: 0,
            veil: 0,
            douLiFashionId,
            position: post,
            sid: 1,
        };
    });
}

const givenAt = (server: GameServer, siege: number): number[] =>
    everybody(server).flatMap(role =>
        castleOf(role).given.flatMap(gift => (gift.siege === siege ? [gift.itemId] : [])),
    );

const spoils = (server: GameServer, siege: number) => {
    const given = givenAt(server, siege);
    return SPOILS.map(([itemId]) => ({ itemId, state: Number(given.includes(itemId)) }));
};

/** The siege whose spoils the player shares out now; `undefined`: it may not. */
function sharedBy(server: GameServer, player: Player): number | undefined {
    const siege = lastSiege(server.date);
    const guild = server.guilds.of(player.role);
    const isOn = server.date < siege + LASTS + SHARING;
    const leads = server.guilds.postOf(player.role) === POST.leader;
    return isOn && leads && guild && guild === holder(server, siege) ? siege : undefined;
}

function tellCastle(server: GameServer, player: Player): void {
    const siege = lastSiege(server.date);
    const next = nextSiege(server.date);
    const [leaderBean = null, secondBean = null, thirdBean = null] = leadersOf(server, presentHolder(server));
    player.session.send(40004, {
        state: Number(next <= server.date),
        leaderBean,
        secondBean,
        thirdBean,
        count: 1,
        nextStartTime: next / 1000,
        rewardDealLineTime: siege + LASTS + SHARING,
        rewardState: spoils(server, siege),
        fiveState: Number(sharedBy(server, player) !== undefined),
    });
    const guild = server.guilds.of(player.role);
    if (guild && sharedBy(server, player) !== undefined)
        player.session.send(40006, {
            unionInfos: [],
            personInfos: fightersOf(server, guild, siege),
            systemScoreInfos: [],
        });
}

function tellDonations(server: GameServer, { role, session }: Player): void {
    const siege = nextSiege(server.date);
    const donors = everybody(server).filter(one => giftsOf(one, siege) > 0);
    session.send(234003, {
        count: giftsOf(role, siege),
        oldcount: castleOf(role).total,
        shaChengJuanXianBean: donors
            .sort((a, b) => giftsOf(b, siege) - giftsOf(a, siege) || castleOf(a).last - castleOf(b).last)
            .map((one, at) => ({
                uid: one.uid,
                name: one.name,
                count: giftsOf(one, siege),
                time: castleOf(one).last,
                rank: at + 1,
            })),
    });
}

/** Marks a part of the spoils as given, and answers what it is; `null`: the player has been told why not. */
function takeSpoil(server: GameServer, player: Player, itemId: number): Share | null {
    const siege = sharedBy(server, player);
    const [, count] = SPOILS.find(([spoil]) => spoil === itemId) ?? [];
    if (siege === undefined || !count) player.session.refuse('只有占领王城的会长可以分配奖励');
    else if (givenAt(server, siege).includes(itemId)) player.session.refuse('道具已分配');
    else {
        castleOf(player.role).given.push({ siege, itemId });
        tellCastle(server, player);
        return { itemId, count };
    }
    return null;
}

/** Rewards the best donors of all sieges that are over, and whoever holds the castle for the first time. */
function reward(server: GameServer): void {
    const siege = lastSiege(server.date);
    const winner = holder(server, siege);
    for (const role of server.saves.roles()) {
        const castle = castleOf(role);
        const send = (title: string, content: string, items: string): void =>
            server.mails.post(role.uid, { title, sender: '王城守将', content, items });
        for (const [date, own] of Object.entries(castle.gifts)) {
            const ended = Number(date);
            if (ended <= castle.rewarded || ended > siege) continue;
            const place = everybody(server).filter(other => giftsOf(other, ended) > own).length;
            const things = RANKS[place]?.map(item => `${item}#1`).join('&');
            const day = new Date(ended);
            const content = `您在${day.getMonth() + 1}月${day.getDate()}日攻城前的捐献中名列第${place + 1}。`;
            if (things) send('王城捐献', content, things);
        }
        castle.rewarded = siege;
        if (castle.hasHeld || !winner || server.guilds.of(role) !== winner) continue;
        castle.hasHeld = true;
        send('首占王城', '恭贺贵行会占领王城！', FIRST);
    }
}

/** Everybody is rewarded as soon as a siege ends. */
function awaitEnd(server: GameServer): void {
    server.clock.after(nextSiege(server.date) + LASTS - server.date, () => {
        reward(server);
        for (const player of server.players()) tellCastle(server, player);
        awaitEnd(server);
    });
}

export default feature({
    start: awaitEnd,
    guildChanged: tellCastle, // the castle may go from the neighbours' guild that he joins to the next one
    binds: (server, guild) => (guild === presentHolder(server) ? '城主行会的成员在占领期间不能退出行会' : undefined),
    runs: { [CASTLE_FIGHT]: siegeKind(presentHolder) },
    midnight: reward,
    due: scoreDue,
    gains(role) {
        const [, life] = GOALS.filter(([goal]) => goal <= castleOf(role).total).at(-1) ?? [];
        return life ? [[[LIFE, life]]] : [];
    },
    requests: {
        40003({ server, player }) {
            if (player) tellCastle(server, player);
        },
        40008({ server, player }, id) {
            if (player) claimScore(server, player, id);
        },
        40014({ server, player }) {
            const run = player && server.instances.of(player);
            if (!player || run?.id !== CASTLE_FIGHT || player.hp <= 0) return;
            server.world.moveTo(player, run.field.id, run.middle.x, run.middle.y);
        },
        40015({ server, player }) {
            if (player) player.session.send(40016, [holder(server, lastSiege(server.date))?.name ?? '']);
        },
        40017({ server, player }, member, _guild, thing, siege) {
            if (!player?.session.understands(siege === LOCAL || siege === CROSS_SERVER)) return;
            const isMember = server.guilds.of(player.role)?.members.some(({ uid }) => uid === member.toNumber());
            if (!isMember) return player.session.refuse('该玩家不在行会中');
            const spoil = (siege === LOCAL ? takeSpoil : takeCitySpoil)(server, player, thing);
            if (!spoil) return;
            server.mails.post(member.toNumber(), {
                ...(siege === LOCAL
                    ? { title: '王城战利品', sender: '王城守将' }
                    : { title: '皇城战利品', sender: '皇城守将' }),
                content: '攻城有功，特此嘉奖。',
                items: `${spoil.itemId}#${spoil.count}`,
            });
        },
        23036({ server, player }, kind, money, wish, count) {
            if (!player?.session.understands(kind === CASTLE_PACKET || kind === GUILD_PACKET)) return;
            if (kind === GUILD_PACKET) return server.packets.give(player, money, wish, count);
            const guild = server.guilds.of(player.role);
            const most = SPOILS.find(([spoil]) => spoil === TALISMANS)?.[1] ?? 0;
            const ofCity = citySpoils.find(spoil => spoil.itemId === TALISMANS && spoil.count === money);
            if (!guild || !Number.isInteger(count) || count < 1 || count > most) return;
            const spoil = ofCity ? takeCitySpoil(server, player, ofCity.id) : takeSpoil(server, player, TALISMANS);
            if (spoil) server.packets.put(guild, player.name, spoil.count, [...wish].slice(0, 40).join(''), count);
        },
        40019({ server, player }) {
            if (player) tellCitySpoils(server, player);
        },
        234002({ server, player }, activityId) {
            if (player?.session.understands(activityId === DONATION)) tellDonations(server, player);
        },
        234001({ server, player }, activityId, amount) {
            if (!player?.session.understands(activityId === DONATION && amount > 0)) return;
            const castle = castleOf(player.role);
            if (!castle.total && amount < LEAST) return player.session.refuse(`第一次至少捐赠${LEAST}灵符`);
            if (!server.charge(player, TALISMANS, amount)) return;
            const siege = nextSiege(server.date);
            castle.gifts[siege] = (castle.gifts[siege] ?? 0) + amount;
            castle.total += amount;
            castle.last = server.seconds;
            server.growth.shape(player);
            tellDonations(server, player);
        },
    },
});
