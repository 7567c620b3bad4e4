import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { Run } from '../../game/instances/Run';
import type { RunKind } from '../../game/instances/RunKind';
import type { Seat } from '../../game/instances/Seat';
import { shares } from '../../sample/items';
import { GIANT, GUILD_LORD, PLACES, prizes, WORLD_BOSS } from './content';

const SEATS = 8;
const PLACE = { x: 22, y: 18 };
const LONERS = '江湖散人';
const long = Long.createLongFromNumber;

/** Whoever has dealt something, the strongest first. */
const strikers = ({ seats }: Run): Seat[] =>
    [...seats.values()].filter(({ damage }) => damage > 0).sort((a, b) => b.damage - a.damage);

const players = (run: Run) =>
    strikers(run).map(({ uid, name, damage }, at) => ({
        rank: at + 1,
        rId: long(uid),
        roleName: name,
        totalHurt: long(damage),
    }));

const worldBoss = (run: Run, { lid }: Player) => ({
    playerRankList: players(run),
    selfHurt: long(run.seats.get(lid)?.damage ?? 0),
});

function guildLord(run: Run) {
    const totals = new Map<number, { unionName: string; damage: number }>();
    for (const { uid, damage } of strikers(run)) {
        const role = run.server.roleOf(uid);
        const guild = role && run.server.guilds.of(role);
        const total = totals.get(guild?.id ?? 0) ?? { unionName: guild?.name ?? LONERS, damage: 0 };
        totals.set(guild?.id ?? 0, { ...total, damage: total.damage + damage });
    }
    const unionRankList = [...totals]
        .sort(([, a], [, b]) => b.damage - a.damage)
        .map(([id, { unionName, damage }], at) => ({
            rank: at + 1,
            unionId: long(id),
            unionName,
            totalHurt: long(damage),
        }));
    return { unionRankList, playerRankList: players(run) };
}

/** Pays by place, also if the boss has withstood all. */
function pay(run: Run, player: Player): void {
    const place = strikers(run).findIndex(({ uid }) => uid === player.lid) + 1;
    const { reward } = prizes[place && place <= PLACES ? place : PLACES + 1] ?? {};
    run.server.instances.pay(player, shares(reward));
}

const fight = (breed: number, more: Pick<RunKind, 'tell' | 'ended'>): RunKind => ({
    sides: [{ seats: SEATS, bots: true }],
    stands: [{ breed, at: PLACE }],
    welcomes: () => true,
    leads: () => PLACE,
    ...more,
});

export default feature({
    runs: {
        [WORLD_BOSS]: fight(GIANT.world, {
            tell: (run, player) => player.session.send(209001, worldBoss(run, player)),
            ended(run, player) {
                pay(run, player);
                run.tellResult(player, 209002, worldBoss(run, player));
            },
        }),
        [GUILD_LORD]: fight(GIANT.guild, {
            tell: (run, { session }) => session.send(157002, guildLord(run)),
            ended(run, player) {
                pay(run, player);
                run.tellResult(player, 157005, guildLord(run));
            },
        }),
    },
});
