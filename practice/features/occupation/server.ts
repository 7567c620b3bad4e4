import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import { distance } from '../../game/field/Grid';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { EventScores } from '../../game/instances/eventScores';
import type { Run } from '../../game/instances/Run';
import { shares } from '../../sample/items';
import { BY_PLACE, BY_SCORE, FROM_LEVEL, LAND, REACH, rewards, STRONGHOLDS } from './content';

const STARTED = 1;
/** The client's bar takes five seconds; some of them may pass on the way. */
const TAKES = 4000;
const [PAYS_EVERY, DAY] = [5, 86_400_000];
const [OWN_SERVER, HELD, FREE] = [1, 1, 0];
/** Guilds of other servers, and what they have reached. */
const STRANGERS = [
    { unionName: '西凉铁骑', score: 900, sid: 2 },
    { unionName: '江东水师', score: 500, sid: 3 },
    { unionName: '荆襄豪杰', score: 200, sid: 4 },
];

const scores = new EventScores('occupation');
interface Flag {
    /** 0: nobody's. */
    guild: number;
    name: string;
    /** Who is seizing it, and since when. */
    by: { uid: number; since: number } | null;
}
interface Land {
    day: number;
    flags: Map<number, Flag>;
    /** Guild -> its score today. */
    guilds: Map<number, number>;
}

const lands = new WeakMap<GameServer, Land>();
function landOf(server: GameServer): Land {
    const day = Math.floor(server.date / DAY);
    const land = lands.get(server);
    if (land?.day === day) return land;
    const flags = new Map(STRONGHOLDS.map(({ id }): [number, Flag] => [id, { guild: 0, name: '', by: null }]));
    const fresh = { day, flags, guilds: new Map<number, number>() };
    lands.set(server, fresh);
    return fresh;
}

/** `by`: who has changed something. */
function tellFlags(run: Run, by: number, people = run.people): void {
    const npcunionName = [...landOf(run.server).flags].map(([id, { guild, name, by: taker }]) =>
        [id, name, guild && !taker ? HELD : FREE, guild].join('#'),
    );
    for (const { session } of people) session.send(218004, { npcunionName, rid: Long.createLongFromNumber(by) });
}

function tell(server: GameServer, player: Player): void {
    const { guilds } = landOf(server);
    const own = server.guilds.of(player.role);
    const ours = server.guilds.all
        .filter(({ id }) => guilds.has(id))
        .map(({ id, name }) => ({ unionName: name, score: guilds.get(id) ?? 0, sid: OWN_SERVER }));
    const { score, taken } = scores.today(server, player.role);
    player.session.send(218002, {
        unionBean: [...ours, ...STRANGERS]
            .sort((a, b) => b.score - a.score)
            .map((one, at) => ({ ...one, rank: at + 1 })),
        personBean: scores
            .ranked(server, 'score')
            .map(one => ({ roleName: one.name, score: one.score, rank: one.ranking, sid: OWN_SERVER })),
        ...{ selfScore: score, selfUnionScore: guilds.get(own?.id ?? 0) ?? 0, hasReward: taken },
    });
}

/** Each flag pays its guild, and every member who is there. */
function pay(run: Run): void {
    const { server } = run;
    const { flags, guilds } = landOf(server);
    for (const { id, add } of STRONGHOLDS) {
        const guild = flags.get(id)?.guild;
        if (!guild) continue;
        guilds.set(guild, (guilds.get(guild) ?? 0) + add);
        for (const { role } of run.people)
            if (server.guilds.of(role)?.id === guild) scores.today(server, role).score += add;
    }
    server.saves.changed();
}

/** Who has left a flag, or has fallen, doesn't seize it any more. */
function giveUp(run: Run): void {
    for (const { id, at } of STRONGHOLDS) {
        const flag = landOf(run.server).flags.get(id);
        const taker = run.people.find(({ lid }) => lid === flag?.by?.uid);
        if (!flag?.by || (taker && taker.hp > 0 && distance(taker, at) <= REACH + 1)) continue;
        flag.by = null;
        tellFlags(run, 0);
    }
}

export default feature({
    events: {
        [LAND]: {
            whyNot: ({ role }) => (role.level < FROM_LEVEL ? `需要达到${FROM_LEVEL}级` : undefined),
            revival: { after: 10, at: 'start' },
            tell(run, player) {
                tell(run.server, player);
                tellFlags(run, 0, [player]);
            },
            everySecond(run) {
                if (run.server.seconds % PAYS_EVERY === 0) pay(run);
                giveUp(run);
            },
        },
    },
    newDay(server, player) {
        const items = rewards[BY_PLACE]?.[scores.settle(server, player)?.score ?? 0]?.giftid;
        if (items)
            server.mails.send(player, { title: '跨服夺旗', sender: '系统', content: '昨日夺旗排名奖励。', items });
    },
    requests: {
        218001({ server, player }, id) {
            const reward = rewards[BY_SCORE]?.[id];
            if (!player) return;
            const today = scores.today(server, player.role);
            if (!reward || today.score < id || today.taken.includes(id)) return player.session.refuse('当前不能领取');
            today.taken.push(id);
            server.instances.pay(player, shares(reward.giftid));
            server.saves.changed();
            tell(server, player);
        },
        218003({ server, player }, npc, _guild, started) {
            const run = server.world.fields.get(LAND)?.run;
            const place = STRONGHOLDS.find(({ id }) => id === Number(npc));
            const flag = landOf(server).flags.get(Number(npc));
            if (!player || !run || !place || !flag || player.role.map !== LAND) return;
            const guild = server.guilds.of(player.role);
            if (!guild) return player.session.refuse('请先加入行会');
            if (player.hp <= 0 || distance(player, place.at) > REACH + 1 || flag.guild === guild.id) return;
            if (started === STARTED) flag.by = { uid: player.lid, since: server.clock.now };
            else if (flag.by?.uid === player.lid && server.clock.now >= flag.by.since + TAKES)
                Object.assign(flag, { guild: guild.id, name: guild.name, by: null });
            else return;
            tellFlags(run, player.lid);
        },
    },
});
