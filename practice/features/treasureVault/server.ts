import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import { distance } from '../../game/field/Grid';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Run } from '../../game/instances/Run';
import { BOOK, CHEST, COSTS, TREASURES, VAULT } from './content';

const TAKES = 2000;
/** As far as skills go: clients strike what they want to open. */
const REACH = 8;
const PLACES = [16, 22, 28].flatMap(x => [20, 26].map(y => ({ x, y })));
const long = Long.createLongFromNumber;

/** The chests of a run that are open, by their number. */
const opened = new WeakMap<Run, number[]>();

/** Who is opening one just now. */
const busy = new WeakSet<Player>();

const tell = (run: Run | null, { session }: Player): void =>
    session.send(71059, {
        bookItemid: run ? BOOK : 0,
        bookDugIndexs: (run && opened.get(run)) ?? [],
        bookReward: run ? TREASURES.map(({ itemId, count }) => ({ itemId: [itemId], count: [count] })) : [],
    });

/** Opens a chest of the vault, if nothing comes between. */
function open(server: GameServer, player: Player, lid: number): void {
    const run = server.instances.of(player);
    const chest = run?.field.monsters.get(lid);
    if (run?.id !== VAULT || chest?.breed.id !== CHEST || distance(player, chest) > REACH) return;
    if (busy.has(player)) return;
    busy.add(player);
    server.world.send(player, 67128, { lid: long(player.lid), targetId: long(lid), totalTime: TAKES });
    const { x, y } = player;
    server.clock.after(TAKES, () => {
        busy.delete(player);
        if (player.x !== x || player.y !== y || player.hp <= 0 || !run.field.monsters.has(lid)) return;
        const done = opened.get(run) ?? [];
        const cost = COSTS[done.length];
        const treasure = TREASURES[done.length];
        if (!cost || !treasure || (cost.count && !server.charge(player, cost.itemId, cost.count))) return;
        run.field.remove(chest);
        opened.set(run, [...done, done.length]);
        server.instances.pay(player, [treasure]);
        tell(run, player);
        if (done.length + 1 === TREASURES.length) run.end(1);
    });
}

export default feature({
    runs: {
        [VAULT]: {
            stands: PLACES.map(at => ({ breed: CHEST, at, side: 0, role: 'ward' as const })),
            struck(run, chest, { player }) {
                chest.hp = chest.maxHp;
                if (player) open(run.server, player, chest.lid);
            },
            tell,
            left: player => tell(null, player),
            ended(run, player, hasWon) {
                const found = TREASURES.slice(0, opened.get(run)?.length ?? 0);
                run.tellOutcome(player, hasWon, found, hasWon ? '宝箱已全部开启' : '时间已到');
            },
        },
    },
    uses: {
        [BOOK]: (server, player) => (server.instances.enter(player, VAULT) ? 1 : 0),
    },
    requests: {
        67041({ server, player }, _always, lid) {
            if (player) open(server, player, lid.toNumber());
        },
    },
});
