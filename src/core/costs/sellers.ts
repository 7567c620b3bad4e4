import type { Dict } from '../Dict';
import type { Row } from '../tables/Row';
import { readNumbers } from '../text/lists';

type Pack = Partial<Row<'purchase'> & Row<'actFreeEquip'>>;
/** Activity -> what it sells. */
type Shelf = Dict<Dict<Pack> | Pack[]>;

/** The tables that name what activities sell for real money. */
interface Shelves extends Partial<Record<(typeof SHELVES)[number], Shelf>> {
    activitys: Dict<Partial<Row<'activitys'>>>;
    global: Dict<{ value?: string | number }>;
}

const SHELVES = ['purchase', 'm_spbox', 'libaozixuan', 'activitytouzi', 'actFreeEquip'] as const;

/** Show types of cards, passes and a wheel: the activity itself names its product, first in its `param`. */
const NAMING: readonly number[] = [166, 1004, 1006, 1007, 20029, 100209];
/** Show types that share one pass, and the row of `global` that names it. */
const [SHARING, PASS]: [readonly number[], number] = [[511, 100224], 43151];

/** The ids of the activities that sell a product, on their own page or on that of another one. */
export function sellersOf(product: number, tables: Shelves): string[] {
    const { activitys, global } = tables;
    const sells = (id: string | number): boolean => {
        const { showType = 0, param = '' } = activitys[id] ?? {};
        if (NAMING.includes(showType) && readNumbers(String(param))[0] === product) return true;
        if (SHARING.includes(showType) && Number(global[PASS]?.value) === product) return true;
        const packs = SHELVES.flatMap(shelf => Object.values<Pack>(tables[shelf]?.[id] ?? {}));
        return packs.some(({ recharge, rechargeId = recharge }) => rechargeId === product);
    };
    return Object.keys(activitys).filter(id => [id, ...readNumbers(activitys[id]?.showGroup ?? '')].some(sells));
}
