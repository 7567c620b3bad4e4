import { PAY, payOf } from '../../../content/tables/instanceBoxes';
import { feature } from '../../game/feature';
import type { RunKind } from '../../game/instances/RunKind';
import { shares } from '../../sample/items';
import { strawGuards } from '../trials/strawGuards';
import { BEASTS, HUNTS, ZOMBIES } from './content';

const [SEATS, PER_DAY] = [4, 3];
const PLACE = { x: 22, y: 24 };

const hunt = (id: number, tell: RunKind['tell']): RunKind => ({
    sides: [{ seats: SEATS, bots: true }],
    perDay: PER_DAY,
    wavesFrom: PLACE,
    leads: () => PLACE,
    welcomes: () => true,
    won: shares(payOf(HUNTS[id]?.box ?? 0)),
    tell,
});

export default feature({
    runs: {
        [BEASTS]: {
            ...hunt(BEASTS, (run, { session }) =>
                session.send(71056, { monsterTimes: run.wave, monsterCount: run.foes.size }),
            ),
            ...strawGuards(PAY.small),
        },
        // their leader comes last
        [ZOMBIES]: hunt(ZOMBIES, (run, { session }) =>
            session.send(71060, Number(run.wave === run.plan.waves.length && !run.foes.size)),
        ),
    },
});
