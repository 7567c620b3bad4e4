import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { EventScores } from '../../game/instances/eventScores';
import type { Run } from '../../game/instances/Run';
import { shares } from '../../sample/items';
import { BY_PLACE, BY_SCORE, FROM_LEVEL, LAND, rewards, STRONGHOLDS } from './content';
import { Flags, flagsOf } from './Flags';

const STARTED = 1;
const [PAYS_EVERY, DAY] = [5, 86_400_000];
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
    /** Guild -> its score today. */
    guilds: Map<number, number>;
}

/** Run -> today's fight for its flags. */
const lands = new WeakMap<Run, Land>();
function landOf(run: Run): Land {
    const day = Math.floor(run.server.date / DAY);
    const land = lands.get(run);
    if (land?.day === day) return land;
    const flags = new Flags(run, ({ role }) => run.server.guilds.of(role));
    const fresh = { day, flags, guilds: new Map<number, number>() };
    lands.set(run, fresh);
    return fresh;
}

const runOf = (server: GameServer): Run | null | undefined => server.world.fields.get(LAND)?.run;

function tell(server: GameServer, player: Player): void {
    const run = runOf(server);
    const guilds = run ? landOf(run).guilds : new Map<number, number>();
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
    const { flags, guilds } = landOf(run);
    for (const { id, add } of STRONGHOLDS) {
        const guild = flags.holderOf(id)?.id;
        if (!guild) continue;
        guilds.set(guild, (guilds.get(guild) ?? 0) + add);
        for (const { role } of run.people)
            if (server.guilds.of(role)?.id === guild) scores.today(server, role).score += add;
    }
    server.saves.changed();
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
            const run = player && server.instances.of(player);
            if (run) flagsOf.get(run)?.seize(player, Number(npc), started === STARTED);
        },
    },
});
