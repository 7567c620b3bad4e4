import { beforeEach, describe, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { StoreConst } from '#core/contracts/StoreContract';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { StoreBuyItemAlert } from '#ui/purchases/StoreBuyItemAlert';
import { watchScene } from '../../../tests/harness/scene';
import { Store } from './Store';
import type { StoreItemRender } from './StoreItemRender';
import type { StorePop } from './StorePop';
import { list } from './StorePop.scene';

/** The last one has no rule of its own. */
const { Store_handbook, Store_ShengHuoLing, Store_Mystery, Store_Fengyun } = StoreConst;
const scene = await watchScene('StorePop');
const HIGH_LEVEL = '99999';
const [FIRST, SECOND, THIRD] = [901, 902, 903];

beforeEach(() => scene.show('ingots'));

const window = (): StorePop => uim.getUI(UIType.StorePop) as StorePop;

/** The page of a store that offers these rows; `bought`: row -> how many. */
function openStore(store: number, rows: Record<number, Partial<Row<'store'>>>, bought?: Record<number, number>): Store {
    for (const [id, columns] of Object.entries(rows))
        cm.store[id] = row('store', {
            id: Number(id),
            sellId: store,
            itemId: '2001#1',
            moneyType: 20,
            price: '10',
            ...columns,
        });
    const page = window().group_page.addChild(new Store());
    page.show(new UIData(store));
    list(store, bought);
    scene.frame();
    for (const id of Object.keys(rows)) delete cm.store[id];
    return page;
}
const shown = (page: Store): number[] =>
    page.list_item.items.source.map(item => (item as { cfg: Row<'store'> }).cfg.id);
const cellOf = (page: Store, at = 0): StoreItemRender => page.list_item.getCell(at) as StoreItemRender;

describe('what a store lists', () => {
    const group = {
        [FIRST]: { singleLimit: '7#2', index: 2 },
        [SECOND]: { singleLimit: '7#1', storeGroup: FIRST, index: 1 },
    };

    it.each<
        [
            why: string,
            store: number,
            rows: Record<number, Partial<Row<'store'>>>,
            bought: Record<number, number>,
            ids: number[],
        ]
    >([
        [
            'in the order of the table, not of the ids',
            Store_Fengyun,
            { [FIRST]: { index: 9 }, [SECOND]: { index: 8 } },
            {},
            [SECOND, FIRST],
        ],
        [
            'without what its condition hides',
            Store_Fengyun,
            { [FIRST]: { showCondition: HIGH_LEVEL }, [SECOND]: {} },
            {},
            [SECOND],
        ],
        ['sold out, too', Store_Fengyun, { [FIRST]: { singleLimit: '7#1' } }, { [FIRST]: 1 }, [FIRST]],
        [
            'for good: gone',
            Store_ShengHuoLing,
            { [FIRST]: { singleLimit: '7#1' }, [SECOND]: { singleLimit: '1#1' } },
            { [FIRST]: 1, [SECOND]: 1 },
            [SECOND],
        ],
        [
            'what can be unlocked',
            Store_handbook,
            { [FIRST]: { showCondition: HIGH_LEVEL, buyCondition: '1' }, [SECOND]: { showCondition: HIGH_LEVEL } },
            {},
            [FIRST],
        ],
        ['the first of a group', Store_handbook, group, { [FIRST]: 1 }, [FIRST]],
        ['the second of a group, once the first is sold out', Store_handbook, group, { [FIRST]: 2 }, [SECOND]],
        [
            'no unlimited row of a group',
            Store_handbook,
            { ...group, [SECOND]: { storeGroup: FIRST } },
            { [FIRST]: 2 },
            [],
        ],
    ])('%s', (_why, store, rows, bought, ids) => expect(shown(openStore(store, rows, bought))).toEqual(ids));
});

describe('a tap on a ware', () => {
    it('asks how many, at most as many as are left', () => {
        scene.tap(cellOf(openStore(Store_Fengyun, { [FIRST]: { singleLimit: '1#5', count: 2 } }, { [FIRST]: 2 })));
        expect((uim.getUI(UIType.StoreBuyItemAlert) as StoreBuyItemAlert).opd.data).toEqual({
            storeId: FIRST,
            initNum: 2,
            limitNum: 3,
        });
    });

    it('tells what is missing', () => {
        const cell = cellOf(openStore(Store_Fengyun, { [FIRST]: { buyCondition: HIGH_LEVEL } }));
        expect(scene.tap(cell)).toEqual([[], ['暂未开放']]);
        const both = cellOf(openStore(Store_Fengyun, { [FIRST]: { buyCondition: `1&${HIGH_LEVEL}` } }));
        expect(scene.tap(both)).toEqual([[], [expect.stringContaining('暂未开放')]]);
    });

    it('buys one at once in the mystery store, which tells of no limit', () => {
        const cell = cellOf(openStore(Store_Mystery, { [FIRST]: { singleLimit: '1#5' } }));
        expect(cell.txt_limit.text).toBe('');
        expect(scene.tap(cell)[0]).toEqual([[16001, FIRST, 1, 0]]);
    });
});

it.each([
    { bought: 0, price: '50' },
    { bought: 2, price: '100' },
    { bought: 3, price: '100' }, // sold out
])('shows the price after $bought of a day', ({ bought, price }) => {
    const rows = { [THIRD]: { singleLimit: '5#3#50#75#100', price: '100', moneyType: 2 } };
    expect(cellOf(openStore(Store_Fengyun, rows, { [THIRD]: bought })).txt_price.text).toBe(price);
});

it('has a title of its own for wishes, and no tabs beside them', async () => {
    expect([window().txt_title.text, window().radioList?.visible]).toEqual(['元宝', true]);
    await scene.show('wishes');
    expect([window().txt_title.text, window().radioList?.visible]).toEqual(['许愿商店', false]);
});
