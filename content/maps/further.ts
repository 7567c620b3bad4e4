import type { Row } from '#core/tables/Row';
import { ofFeatures } from '../features';
import { ARENA, LAIRS } from './lands';
import type { MapPlan } from './plan';
import { plans } from './plans';

/** Land on which many maps can lie. */
const LANDS = { arena: ARENA, camp: LAIRS.camp, ruins: LAIRS.ruins } as const;

/** One more map on land that stands already. */
export interface FurtherMap {
    on: keyof typeof LANDS;
    name: string;
    /** Who lives there, and returns like anywhere. */
    monsters?: readonly (readonly [monster: number, x: number, y: number])[];
    /** Where one arrives, if not where the land begins. */
    start?: MapPlan['start'];
    /** Columns of its row that differ from the usual ones of an instance. */
    more?: Partial<Row<'map'>>;
}

export type Further = Pick<MapPlan, 'id' | 'columns' | 'rows' | 'start'> & {
    /** The map whose cells and pictures it shares. */
    like: number;
};

export const furtherMaps = (): readonly Further[] =>
    ofFeatures('maps').flatMap(([key, { on, start }]) => {
        const [id, like] = [Number(key), LANDS[on]];
        const plan = planOf(like);
        return id === like ? [] : { ...plan, start: start ?? plan.start, id, like };
    });

/** All maps on a land, which share its pictures. */
export const idsOn = ({ id }: MapPlan): number[] => [
    id,
    ...furtherMaps().flatMap(one => (one.like === id ? one.id : [])),
];

const planOf = (like: number): MapPlan => plans.find(({ id }) => id === like) ?? plans[0];

const CELL = { width: 48, height: 32 };
/** After death one comes back in the instance, after a countdown. */
const RISES_THERE = 4;

/** Their rows in the table `map`. */
export const furtherRows = (): Record<number, Partial<Row<'map'>>> =>
    Object.fromEntries(
        ofFeatures('maps').map(([key, { on, name, start, more }]) => {
            const id = Number(key);
            const plan = planOf(LANDS[on]);
            const row = {
                id,
                name,
                img: key,
                width: CELL.width * plan.columns,
                height: CELL.height * plan.rows,
                homeXY: (start ?? plan.start).join('#'),
                automatic: 3,
                deathDrop: '0#0',
                random: 1,
                serverType: 1,
                landid: 1,
                canBuyRelive: RISES_THERE,
                duplicate: 1,
                alert: 1,
                banFlyingShoes: 1,
                mapquit: 1,
            };
            return [id, { ...row, ...more }];
        }),
    );
