/*
 * Checks the fate stone model without any taps: which stone an answer from the server changes,
 * when the player is called to wear something else, and which stones count as better. Before each
 * test a few small table rows are written, so the results rest on numbers that can be read here.
 * put fills the slots through the server's message, hold fills the bag directly.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import { type Row, row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import { blank } from '#net/messages/codecs';
import { type EquipItemBean, equipItemBean } from '#net/messages/records/EquipItemBean';
import { piece } from '../../../tests/harness/petThings';
import { watchScene } from '../../../tests/harness/scene';

const scene = await watchScene('TianMingPop');
await scene.show('unlit'); // with it, tables and models are there
const [WAR, PEACE, BETTER_WAR, EXPERIENCE] = [701, 702, 703, 704];

const stone = (useType: number, rank: number): Row<'item'> => {
    const fields: unknown[] = [];
    // Keys come from ITEM and land in the array as columns; those not named stay undefined. Power
    // follows rank, so BETTER_WAR with 20 beats WAR with 10 at the same use 601.
    Object.assign(fields, { [ITEM.kind]: 12, [ITEM.useType]: useType, [ITEM.rank]: rank, [ITEM.power]: 10 * rank });
    return fields as unknown as Row<'item'>;
};

beforeEach(() => {
    Object.assign(cm.item, {
        [WAR]: stone(601, 1),
        [PEACE]: stone(602, 1),
        [BETTER_WAR]: stone(601, 2),
        [EXPERIENCE]: stone(612, 9),
    });
    cm.liemingcankong[1] = row('liemingcankong', { id: 1 });
    cm.liemingcankong[2] = row('liemingcankong', { id: 2 });
    // WAR can go from level 3 to 4, where its rows end. No row is written for PEACE, which is why
    // strengthening slot 2 is refused below.
    cm.liemingshengji[1] = row('liemingshengji', { itemid: WAR, level: 3, needItem: '499#50', nextId: 2 });
    cm.liemingshengji[2] = row('liemingshengji', { itemid: WAR, level: 4 });
    gd.mingge.sendLoginReq();
    // Slot 1 gets WAR and slot 2 PEACE, both at level 3; a test that needs other stones calls put
    // again.
    put(WAR, PEACE);
});

/** Into the slots, from the first one on. */
const put = (...items: number[]): void =>
    receive(
        280011,
        items.map((itemId, at) => ({
            index: at + 1,
            equipList: [{ ...(blank(equipItemBean) as EquipItemBean), itemId, birthChartLevel: 3 }],
        })),
    );
const hold = (...stones: number[]): void => {
    // The item id doubles as the unique id, so the stones passed in should differ.
    gd.bag.MingGeEquipList = stones.map(configId => piece(configId, configId));
};

it('applies an answer to the stone that was strengthened, whatever the player looks at by then', () => {
    const levels = () => [1, 2].map(slot => gd.mingge.getEquip(slot)?.birthChartLevel);
    gd.mingge.strengthen(2); // refused
    gd.mingge.strengthen(1);
    // The player moves to slot 2 while the answer for slot 1 is still on its way. The item id in
    // the answer decides, so WAR rises to 4 and PEACE stays at 3.
    gd.mingge.curPos = 2;
    receive(280016, { level: 4, itemId: WAR });
    expect(levels()).toEqual([4, 3]);
    receive(280016, { level: 5, itemId: PEACE });
    expect(levels()).toEqual([4, 5]);
});

// A second WAR is no better than the worn one and calls for nothing. PEACE beside a lone WAR does
// call, since use 602 is not in the chart yet.
it.each([
    { bag: [BETTER_WAR], worn: [WAR, PEACE], calls: true },
    { bag: [WAR], worn: [WAR, PEACE], calls: false },
    { bag: [PEACE], worn: [WAR], calls: true },
    { bag: [], worn: [], calls: false },
])('calls for a better stone or one of a new use: $bag in the bag, $worn worn', ({ bag, worn, calls }) => {
    put(...worn);
    hold(...bag);
    delete cm.open_level[589];
    expect(gd.mingge.minggeDress).toBe(calls);
});

it('marks stones that are better than what is worn, but none that only raises others', () => {
    // EXPERIENCE has the highest rank, 9, and still gets no mark because of its use; WAR only
    // equals what is worn.
    const marks = [WAR, BETTER_WAR, EXPERIENCE].map(id => {
        const item = cm.item[id];
        return item && gd.mingge.findEquipByUseType(item);
    });
    expect(marks).toEqual([false, true, false]);
});
