import { dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { EventScores } from '../../game/instances/eventScores';
import type { Run } from '../../game/instances/Run';
import { shares } from '../../sample/items';
import { BY_GUILD, BY_PLACE, BY_SCORE, FROM_LEVEL, LAND, rewards, STRONGHOLDS } from './content';
import { Flags, flagsOf } from './Flags';

const STARTED = 1;
const PAYS_EVERY = 5;
const OWN_SERVER = 1;
/** Guilds of other servers, and what they have reached. */
const STRANGERS = [
    { unionName: '西凉铁骑', score: 900, sid: 2 },
    { unionName: '江东水师', score: 500, sid: 3 },
    { unionName: '荆襄豪杰', score: 200, sid: 4 },
];

const scores = new EventScores('occupation');
interface Land {
    day: number;
    flags: Flags;
}

const dayOf = (server: GameServer): number => dayNumber(server.date);

/** Day -> guild -> what it has reached, until that is paid. */
const daysOf = ({ saves }: GameServer) =>
    saves.shared<Record<number, Record<number, number>>>('occupation', () => ({}));

function guildScores(server: GameServer, day = dayOf(server)): Record<number, number> {
    const days = daysOf(server);
    days[day] ??= {};
    return days[day];
}

/** The guilds of all servers on a day, the best first. */
function standings(server: GameServer, day?: number) {
    const reached = guildScores(server, day);
    const ours = server.guilds.all
        .filter(({ id }) => reached[id] !== undefined)
        .map(({ id, name }) => ({ id, unionName: name, score: reached[id] ?? 0, sid: OWN_SERVER }));
    return [...ours, ...STRANGERS.map(one => ({ ...one, id: 0 }))]
        .sort((a, b) => b.score - a.score)
        .map((one, at) => ({ ...one, rank: at + 1 }));
}

/** Run -> today's fight for its flags. */
const lands = new WeakMap<Run, Land>();
function landOf(run: Run): Land {
    const day = dayOf(run.server);
    const land = lands.get(run);
    if (land?.day === day) return land;
    const flags = new Flags(run, ({ role }) => run.server.guilds.of(role));
    const fresh = { day, flags };
    lands.set(run, fresh);
    return fresh;
}

function tell(server: GameServer, player: Player): void {
    const own = server.guilds.of(player.role);
    const { score, taken } = scores.today(server, player.role);
    player.session.send(218002, {
        unionBean: standings(server).map(({ id: _, ...guild }) => guild),
        personBean: scores
            .ranked(server, 'score')
            .map(one => ({ roleName: one.name, score: one.score, rank: one.ranking, sid: OWN_SERVER })),
        selfScore: score,
        selfUnionScore: guildScores(server)[own?.id ?? 0] ?? 0,
        hasReward: taken,
    });
}

/** Each flag pays its guild, and every member who is there. */
function pay(run: Run): void {
    const { server } = run;
    const { flags } = landOf(run);
    const guilds = guildScores(server);
    for (const { id, add } of STRONGHOLDS) {
        const guild = flags.holderOf(id)?.id;
        if (!guild) continue;
        guilds[guild] = (guilds[guild] ?? 0) + add;
        for (const { role } of run.people)
            if (server.guilds.of(role)?.id === guild) scores.today(server, role).score += add;
    }
}

export default feature({
    events: {
        [LAND]: {
            whyNot: ({ role }) => (role.level < FROM_LEVEL ? `需要达到${FROM_LEVEL}级` : undefined),
            revival: { after: 10, at: 'start' },
            tell(run, player) {
                tell(run.server, player);
                landOf(run).flags.tell(0, [player]);
            },
            everySecond(run) {
                if (run.server.seconds % PAYS_EVERY === 0) pay(run);
                landOf(run).flags.giveUp();
            },
        },
    },
    due(server, player) {
        const goals = Object.values(rewards[BY_SCORE] ?? {});
        return scores.due(
            server,
            player,
            'score',
            goals.map(({ id = 0, giftid }) => ({ id, needs: id, reward: giftid })),
        );
    },
    midnight(server) {
        for (const { role, day, score } of scores.settle(server)) {
            const guild = server.guilds.of(role)?.id;
            const place = standings(server, day).find(({ id }) => id !== 0 && id === guild)?.rank ?? 0;
            const prizes = [
                ['个人排名奖励。', rewards[BY_PLACE]?.[score]?.giftid],
                ['行会排名奖励。', rewards[BY_GUILD]?.[place]?.giftid],
            ] as const;
            for (const [content, items] of prizes)
                if (items) server.mails.post(role.uid, { title: '跨服夺旗', sender: '系统', content, items });
        }
        const days = daysOf(server);
        for (const day of Object.keys(days).map(Number)) if (day < dayOf(server)) delete days[day];
    },
    requests: {
        218001({ server, player }, id) {
            const reward = rewards[BY_SCORE]?.[id];
            if (!player) return;
            const today = scores.today(server, player.role);
            if (!reward || today.score < id || today.taken.includes(id)) return player.session.refuse('当前不能领取');
            today.taken.push(id);
            server.instances.pay(player, shares(reward.giftid));
            tell(server, player);
        },
        218003({ server, player }, npc, _guild, started) {
            const run = player && server.instances.of(player);
            if (run) flagsOf.get(run)?.seize(player, Number(npc), started === STARTED);
        },
    },
});
