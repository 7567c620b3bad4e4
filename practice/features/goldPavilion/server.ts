/*
 * Lets a player use each kind of hall once a day, either by entering its instance or by a sweep
 * that pays the hall's box at once. The used kinds and the sweep's activation share one kept
 * record per role, and each change to the used kinds is followed by a message to the client.
 */
import { payOf } from '../../../content/tables/instanceBoxes';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { RunKind } from '../../game/instances/RunKind';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { ACTIVATION, HALLS } from './content';

const PLACE = { x: 22, y: 24 };
/** Kinds of the halls that were entered today. */
const visitOf = kept('goldPavilion', () => ({ used: [] as number[], isActive: false }));

/**
 * Any number may come from a client, so the type admits undefined and callers have to check.
 */
const hallOf = (id: number) => HALLS[id as keyof typeof HALLS] as (typeof HALLS)[keyof typeof HALLS] | undefined;

const tell = ({ role, session }: Player, sweep = false): void =>
    session.send(206012, { param: visitOf(role).used.map(kind => `${kind}#1`), sweep });

/**
 * In tell, the wave being fought is not counted: wave 3 reports 2, and wave 0 gives 0 instead of
 * -1.
 */
const kindOf = ({ box }: { box: number }): RunKind => ({
    wavesFrom: PLACE,
    won: shares(payOf(box)),
    // waves that have fallen
    tell: (run, { session }) =>
        session.send(71056, { monsterTimes: Math.max(0, run.wave - 1), monsterCount: run.foes.size }),
});

export default feature({
    runs: Object.fromEntries(Object.entries(HALLS).map(([id, hall]) => [id, kindOf(hall)])),
    welcome: (_server, player) => tell(player),
    newDay(_server, player) {
        visitOf(player.role).used = [];
        tell(player);
    },
    owns: ({ role }, product) => product === ACTIVATION && visitOf(role).isActive,
    paid(_server, { role }, product) {
        if (product === ACTIVATION) visitOf(role).isActive = true;
    },
    requests: {
        206011({ server, player }, id, isSweep) {
            const hall = hallOf(id);
            if (!player || !hall) return;
            const visit = visitOf(player.role);
            if (visit.used.includes(hall.kind)) return player.session.refuse('今日副本次数已上限');
            if (isSweep && !visit.isActive) return player.session.refuse('尚未激活扫荡');
            // A failed entry returns before the kind is noted, so it doesn't use up the day.
            if (isSweep) server.instances.pay(player, shares(payOf(hall.box)));
            else if (!server.instances.enter(player, id)) return;
            visit.used.push(hall.kind);
            tell(player, isSweep);
        },
    },
});
