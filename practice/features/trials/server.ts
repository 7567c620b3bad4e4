import { payOf } from '../../../content/tables/instanceBoxes';
import { ITEM } from '../../../content/tables/items/ids';
import { feature } from '../../game/feature';
import type { RunKind } from '../../game/instances/RunKind';
import { shares } from '../../sample/items';
import { IN_PACKET, PACKET, TRIALS } from './content';
import { strawGuards } from './strawGuards';

const PLACE = { x: 22, y: 24 };
/** Kinds in which what counts is which boss is next, and those whose boss is alone. */
const BOSS_AFTER_BOSS = 108;
const ALONE: readonly number[] = [114, 117, 118, 131, 134, 135];
const PER_DAY = 2;
const STRAW_GUARDS = 122;

const kindOf = ({ kind, box }: (typeof TRIALS)[number]): RunKind => ({
    perDay: PER_DAY,
    wavesFrom: PLACE,
    won: shares(payOf(box)),
    ...(kind === STRAW_GUARDS && strawGuards(box)),
    tell(run, { session }) {
        if (ALONE.includes(kind)) session.send(71060, Number(run.foes.size === 0));
        else
            session.send(71056, {
                monsterTimes: run.wave,
                monsterCount: kind === BOSS_AFTER_BOSS ? run.wave : run.foes.size,
            });
    },
});

/** Small instances for one player. */
export default feature({
    uses: {
        [PACKET](_, { bag }, times) {
            bag.give(ITEM.lingfu, IN_PACKET * times, false);
            return times;
        },
    },
    runs: Object.fromEntries(Object.entries(TRIALS).map(([id, trial]) => [id, kindOf(trial)])),
});
