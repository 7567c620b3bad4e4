import { payOf } from '../../../content/tables/instanceBoxes';
import type { RunKind } from '../../game/instances/RunKind';
import { shares } from '../../sample/items';
import { DIAMOND, PACKET } from './content';

/** Seconds until the first of them come: players see them count down. */
const ARRIVAL = 10;

/** What clients that follow guards of straw expect: when these come, and what they leave. */
export const strawGuards = (box: number): Pick<RunKind, 'waits' | 'everySecond' | 'won'> => ({
    waits: true,
    everySecond(run) {
        if (!run.hasBegun && run.server.seconds >= run.startedAt + ARRIVAL) run.begin();
    },
    won: [...shares(payOf(box)), ...[DIAMOND, PACKET].map(itemId => ({ itemId, count: 1 }))],
});
