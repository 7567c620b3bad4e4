import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { ALWAYS, HEAVEN, heavens } from './content';

const ACTIVITY = 19858;
const PLACE = { x: 22, y: 20 };
const LUCK = 0.4;

/** The heaven that a ticket has opened, and since when, in seconds; `id` 0: none. */
const heavenOf = kept('ingotHeaven', () => ({ id: 0, since: 0 }));

const endOf = ({ role }: Player): number => {
    const { id, since } = heavenOf(role);
    return since + (heavens[id]?.mapExist ?? 0);
};

function tell({ role, session }: Player): void {
    const { id, since } = heavenOf(role);
    session.send(4222, { mapCreateTime: since, cid: id });
}

function change(player: Player, id: number, since = 0): void {
    Object.assign(heavenOf(player.role), { id, since });
    tell(player);
}

function open(server: GameServer, player: Player, id: number): void {
    const row = heavens[id];
    if (!row) return;
    if (heavenOf(player.role).id && server.seconds < endOf(player)) return player.session.refuse('元宝天堂已经开启');
    if (player.role.level < Number(row.conditions)) return player.session.refuse(`需要达到${row.conditions}级`);
    if (server.charge(player, row.useItem ?? 0, 1)) change(player, id, server.seconds);
}

export default feature({
    runs: {
        [HEAVEN]: {
            whyNot: player => {
                const isOpen = heavenOf(player.role).id > 0 && player.session.server.seconds < endOf(player);
                return isOpen ? undefined : '元宝天堂已经关闭';
            },
            begun(run) {
                for (const { role } of run.people)
                    run.place({ breed: heavens[heavenOf(role).id]?.model ?? 0, at: PLACE });
            },
            everySecond(run) {
                for (const player of run.people) if (run.server.seconds >= endOf(player)) run.end(0);
            },
            ended(run, player, hasWon) {
                const { server } = run;
                const drops = hasWon ? (heavens[heavenOf(player.role).id]?.zonesRate ?? '').split('&') : [];
                const won = drops
                    .map(drop => drop.split('#').map(Number) as [number, number, number])
                    .filter(([, , mark]) => mark === ALWAYS || server.random() < LUCK)
                    .map(([itemId, count]) => ({ itemId, count }));
                server.instances.pay(player, won);
                run.tellOutcome(player, hasWon, won);
                change(player, 0);
            },
        },
    },
    requests: {
        4219({ server, player }, activity, id) {
            if (player?.session.understands(activity === ACTIVITY && id in heavens)) open(server, player, id);
        },
        4220({ server, player }, activity) {
            if (!player?.session.understands(activity === ACTIVITY)) return;
            if (server.instances.of(player)?.id === HEAVEN) player.session.refuse('您已在元宝天堂中');
            else server.instances.enter(player, HEAVEN);
        },
        4221({ player }, activity) {
            if (player?.session.understands(activity === ACTIVITY)) tell(player);
        },
    },
});
