/*
 * Feeds a fresh XunBaoData the messages a server would send and checks what it keeps, what it
 * tells its observers and, in one case, what requests follow. The store and the list of heard news
 * are new for each test of the second group. The tables in cm and the player in gd are shared, and
 * stay as a test leaves them. The placing of things by scatter needs no store and is checked by
 * itself.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { scatter } from './scatter';
import { XunBaoData } from './XunBaoData';

const long = (value: number): Long => Long.createLongFromNumber(value);

describe('where things fall', () => {
    it.each([
        { count: 1, last: [-1, -1] },
        { count: 2, last: [0, -2] },
        { count: 11, last: [-1, -2] },
        { count: 12, last: [-1, -3] },
        { count: 29, last: [-2, -3] },
    ])('the last one of $count', ({ count, last }) => {
        const cells = scatter(count);
        // A Set tells arrays apart by identity, so the cells become text first: [-1, -2] turns
        // into '-1,-2'. With a count of 11, a size of 11 then means that no two things fall on one
        // cell.
        expect([cells.length, new Set(cells.map(String)).size, cells[count - 1]]).toEqual([count, count, last]);
    });
});

describe('what the server says of hunts', () => {
    let hunts: XunBaoData;
    let heard: [id: number, data: unknown][];

    beforeEach(() => {
        hunts = new XunBaoData();
        heard = [];
        hunts.addObserver({ update: (id, data) => void heard.push([id, data]) });
        // The kind, 3, comes back in the link 'item|3|5', between the word and the item's id.
        cm.item[5] = row('item', { [ITEM.name]: '玄铁', [ITEM.kind]: 3 });
    });

    it('shows the newest find first, and names as they were typed', () => {
        const find = (name: string, itemId = 5) => ({ id: long(1), itemId, name });
        // The finds go in oldest first and come out reversed. The null and the find of item 6,
        // which gets no row here, are left out. The '<u>' typed into a name has to stay text and
        // must not be read as markup.
        hunts.updateXunbao8888Log({
            activityId: 7,
            records: [find('甲'), null, find('乙', 6), find('<u>丙')],
            recordByPrivate: [],
        });
        const texts = hunts.records.map(({ desc }) => Html.toEle(desc));
        expect(texts.map(runs => runs.map(({ text }) => text).join(''))).toEqual(['<u>丙 寻到 玄铁', '甲 寻到 玄铁']);
        expect(texts[0]?.at(-1)?.link).toBe('item|3|5');
    });

    it('counts draws only once it knows the counts', () => {
        const draw = { activityId: 7, item: [], count: 1, todayCount: 4, summaryCount: 9, specialList: [] };
        // Nothing is known of activity 7 yet, so this draw must not be told to observers.
        hunts.updateXunbao8888Info(draw);
        expect(heard).toEqual([]);
        hunts.setXunbao8888Info({
            activityId: 7,
            todayCount: 3,
            summaryCount: 8,
            specialList: [{ treasureId: 2, count: 1 }],
        });
        // Now the same draw counts: today's number goes from 3 to 4, and its empty specialList
        // leaves the known { 2: 1 } as it was.
        hunts.updateXunbao8888Info(draw);
        expect([hunts.Xunbao8888Info?.todayCount, hunts.Xunbao8888List]).toEqual([4, { 2: 1 }]);
    });

    it('adds up what came into the warehouse while nobody played', () => {
        const thing = { uniqueId: long(9), itemId: 5, count: 2, jiPinBean: null };
        // Two entries with the same uniqueId become one with 2 + 3 = 5, kept under the id as text;
        // the null between them is skipped.
        hunts.updateLixianWarehouseInfo({ warehouseType: 3, item: [thing, null, { ...thing, count: 3 }] });
        expect(hunts.lixianWarehouses['9']).toMatchObject({ itemId: 5, count: 5 });
    });

    it('leads to the more precious find, and starts only one flight', () => {
        const spot = (fortreasureId: number, pos: string, empty = 0) => ({
            fortreasureId,
            pos,
            itemId: 0,
            isShow: 0,
            empty,
        });
        // The three spots belong to one map, 103, under its plain key and two keys with a suffix.
        // The last spot is marked empty.
        cm.activityxunbaomap = {
            '103': [spot(1, '10#11')],
            '103_2': [spot(2, '20#21')],
            '103_3': [spot(3, '30#31', 1)],
        };
        // Treasure 2 has the higher subPriority, 8 against 5, so its spot at 20, 21 is where the
        // player should be led.
        for (const [id, subPriority] of [
            [1, 5],
            [2, 8],
        ] as const)
            cm.fortreasures[id] = row('fortreasures', { subPriority });
        Object.assign(gd.player, { uid: long(42) });
        gd.map.curMapId = 103;
        const flights: unknown[][] = [];
        // Takes the place of the real sending, so requests are decoded into flights instead of
        // going out. Ids that are no requests are passed over.
        wire.send = (id, bytes) =>
            void (isRequest(id) && flights.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
        const all = (treasureId: number, count: number, roleId = 42) =>
            hunts.udpateShenjiaXunbaoQuanfu({
                specialList: [{ treasureId, count }],
                summaryCount: 5,
                roleId: long(roleId),
            });
        all(3, 1, 7); // somebody else: the treasures are put on the map
        expect([hunts.FortreasureItems.length, flights]).toEqual([3, []]);

        hunts.xunbaomsg = { item: [] };
        hunts.udpateShenjiaXunbaoPerson({ specialList: [{ treasureId: 2, count: 1 }], personCount: 1 }, 1);
        // The player's own number is 42, the default here, so this message starts the flight that
        // the one from player 7 did not. It goes to treasure 2, though the message names treasure
        // 1.
        all(1, 1);
        expect([flights, hunts.xunbaomsg, hunts.xunbaoIndex]).toEqual([[[72004, 20, 21, 0]], null, 2]);
        // The count rises again, yet the list must still hold one flight.
        all(1, 2);
        expect(flights).toHaveLength(1);
    });

    it('has the sum of all counts', () => {
        hunts.setChangeRecord({ groupCounts: [{ count: 3 }, null, { count: 5 }] });
        expect(hunts.xunbaoCounts).toBe(8);
        hunts.setActivityRecordsInfo({ activityId: 7, huntCount: 6 });
        // The news is compared whole, so the two calls together may raise these two and no more,
        // in this order.
        expect(heard).toEqual([
            [Notif.huntDayCountChanged, 6],
            [Notif.huntRecordsChanged, undefined],
        ]);
    });
});
