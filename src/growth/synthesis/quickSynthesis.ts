import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { type Amount, readCost } from '#core/text/lists';

/** What making one of something in one go takes. */
interface QuickPlan {
    /** How many can be made of all that is there. */
    count: number;
    /** What it takes, or else what lacks. */
    items: Amount[];
}

interface Lower {
    id: number;
    held: number;
    /** How much of both materials one of it stands for. */
    main: number;
    second: number;
}

/** `null`: the recipe can't be made in one go. */
export function planQuick(recipeId: number): QuickPlan | null {
    const row = cm.quicksynthesis[recipeId];
    if (!row || row.quickGrouping < 1) return null;
    const [main, second, more] = readCost(row.quickSynthesis);
    if (!main || !second) return null;
    const need = { main: main.count, second: second.count + (more?.count ?? 0) };
    const used = new Map<number, number>();
    const covered = { main: 0, second: 0 };
    for (const { id, held, ...worth } of lowerOf(row).reverse())
        for (let unit = 0; unit < held && covered.main + worth.main <= need.main; unit++) {
            covered.main += worth.main;
            covered.second += worth.second;
            used.set(id, (used.get(id) ?? 0) + 1);
        }
    const has = {
        main: gd.bag.getCount(main.id, true) + covered.main,
        second: gd.bag.getCount(second.id, true) + covered.second,
    };
    const count = Math.min(Math.floor(has.main / need.main), Math.floor(has.second / need.second));
    const rest: Amount[] = [
        { id: main.id, count: need.main - (count ? covered : has).main },
        { id: second.id, count: need.second - (count ? covered : has).second },
    ];
    const products = count ? [...used].map(([id, units]) => ({ id, count: units })) : [];
    return { count, items: [...products, ...rest.filter(amount => amount.count > 0)] };
}

/** What the player has of the cheaper products of its chain, the cheapest first. */
function lowerOf({ quickGrouping, page2, page3 }: Row<'quicksynthesis'>): Lower[] {
    return Object.values(cm.quicksynthesis)
        .filter(row => row.quickGrouping === quickGrouping && row.page2 === page2 && row.page3 < page3)
        .flatMap(row => {
            const [{ id } = { id: 0 }] = readCost(row.product);
            const [main, second] = readCost(row.quickSynthesis);
            const isWorn = gd.player.getEquipByPos(cm.item[id]?.[ITEM.slot] ?? 0)?.itemId === id;
            const held = gd.bag.getCount(id, true) + Number(isWorn);
            return held && main ? [{ id, held, main: main.count, second: second?.count ?? 0 }] : [];
        });
}
