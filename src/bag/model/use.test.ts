/*
 * Checks what the bag does when things are used, worn, dropped, traded, made or paid with.
 * Requests, opened views, questions and refusals all go into the one list `done`, so a test
 * compares both what happened and in which order. A question also leaves its callback in `answer`,
 * which the test calls to play the player's reply. The tables and the player are set up anew
 * before each test, which then adds the items it needs before it calls the bag.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { provide } from '#core/late';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import type { UIData } from '#core/UIData';
import { decodeRequest, type OutId } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { BagData } from './BagData';

type Columns = Partial<Record<keyof typeof ITEM, string | number>>;
const item = (id: number, kind: number, columns: Columns = {}): void => {
    // `id` and `kind` come last so that no column can replace them; the name comes first and can
    // be replaced.
    const fields = Object.entries({ name: `item ${id}`, ...columns, id, kind });
    cm.item[id] = row('item', Object.fromEntries(fields.map(([name, value]) => [ITEM[name as 'id'], value])));
};

const LID = Long.from(7);
let bag: BagData;
/**
 * Null until something has been asked; `answer?.()` then does nothing, and the expectation after
 * it fails.
 */
let answer: ((answer: number) => void) | null = null;
/** What was sent, opened, asked and refused, in order. */
const done: unknown[][] = [];

beforeEach(() => {
    done.length = 0;
    answer = null;
    wire.send = (id, bytes) => {
        const fields = decodeRequest(id as OutId, new InBuffer(bytes)) as unknown[];
        // A Long becomes a plain number to compare easily. A use reads [10004, count, item id,
        // lid, 0].
        done.push([id, ...fields.map(field => (field instanceof Long ? field.toNumber() : field))]);
    };
    const ask = (id: number | string, callback: { call(answer: number): void }, values: string[] = []): void => {
        done.push(['asked', id, ...values]);
        answer = value => callback.call(value);
    };
    // These bare objects have just the members listed, so a call to any other one throws instead
    // of passing unnoticed.
    provide({
        ncm: Object.assign(Object.create(null), { err: (text: string) => done.push([text]) }),
        uim: Object.assign(Object.create(null), {
            // `data.data` is left out when undefined, so a view opened with arguments alone leaves
            // no gap in its record.
            show: (uiType: number, data?: UIData) =>
                done.push(['opened', uiType, ...(data?.data === undefined ? [] : [data.data]), ...(data?.args ?? [])]),
            showOrHide: (uiType: number, data?: UIData) => done.push(['opened', uiType, ...(data?.args ?? [])]),
            getUI: () => undefined,
        }),
        AlertDialog: Object.assign(Object.create(null), {
            AGREE: 1,
            // Answers 1 and 2 both agree; 3, 4 and 5 do not.
            isAgreed: (answer: number) => answer === 1 || answer === 2,
            AGREE_SELECT: 2,
            CANCEL: 3,
            CANCEL_SELECT: 4,
            CLOSE_SELECT: 5,
            showAlertById: ask,
            // This kind of question has no id, so its text is recorded in that place; title and
            // buttons are ignored.
            showAlert: (text: string, _title: string, _buttons: string[], callback: never) => ask(text, callback),
        }),
    });
    bag = gd.bag = new BagData();
    // These tables are shared by all tests, so rows of an earlier case have to go. `killVip` and
    // `title` are not emptied; their one row is simply written again.
    for (const table of [cm.item, cm.conditions, cm.global]) for (const key of Object.keys(table)) delete table[key];
    // The player is level 50 below, so condition 1 (level 10) is met and condition 2 (level 99) is
    // not.
    cm.conditions[1] = row('conditions', { id: 1, name: '等级达到10', conditionType: 1, conditionParam: '10' });
    cm.conditions[2] = row('conditions', { id: 2, name: '等级达到99', conditionType: 1, conditionParam: '99' });
    // Lists item 6, which is why a tap uses it although it has the same link that opens a view for
    // item 9.
    cm.global[29501] = { ...row('global'), value: '5#6' };
    cm.killVip[4] = { ...row('killVip'), name: '黄金' };
    cm.title[30] = row('title', { id: 30, type: 2 });
    Object.assign(gd.player, { level: 50, sex: 1, career: 1, equipInfo: {} });
    // Reads `equipInfo` at the time of the call, so a test may replace the whole object later.
    Object.assign(gd.player, { getEquipByPos: (at: number) => gd.player.equipInfo[at] });
    // At level 3, card 3 is already active, card 4 is the next one and is sent, and card 5 is
    // refused until 4 is active.
    gd.goalVipData.lv = 3;
    gd.zhuansheng.lv = 0;
    gd.union.haveUnion = false;
});

const BAG_LINK = '1#541#0';

// With the parameter `3#1` a use takes three things: 7 of them give 2 uses with one left over, and
// 2 are too few. A parameter without its second part does nothing at all, not even a refusal.
it.each([
    { what: 'anything else', count: 7, does: [[10004, 7, 9, 7, 0]] },
    { what: 'one at a time', columns: { usedSingly: 1 }, count: 7, does: [[10004, 1, 9, 7, 0]] },
    { what: 'unusable', columns: { useType: 300 }, does: [['该物品不能直接使用']] },
    { what: 'whole multiples', columns: { useType: 34, useParameter: '3#1' }, count: 7, does: [[10004, 2, 9, 7, 0]] },
    { what: 'too few', columns: { useType: 34, useParameter: '3#1' }, count: 2, does: [['材料数量不足']] },
    { what: 'a strange exchange', columns: { useType: 34, useParameter: '3' }, count: 7, does: [] },
    { what: 'a VIP card too high', columns: { useType: 424, useParameter: 5 }, does: [['请先激活 黄金']] },
    { what: 'the next VIP card', columns: { useType: 424, useParameter: 4 }, does: [[121008, 4]] },
    { what: 'an old VIP card', columns: { useType: 424, useParameter: 3 }, does: [['已经激活了']] },
    { what: 'a link item', columns: { category: 44, condition: '1', link: BAG_LINK }, does: [['opened', 541, 0]] },
    { what: 'a thing with a link', columns: { link: BAG_LINK }, does: [['opened', 541, 0]] },
    { what: 'a thing used despite its link', id: 6, columns: { link: BAG_LINK }, does: [[10004, 1, 6, 7, 0]] },
    {
        what: 'a box, then its link',
        columns: { useType: 2, link: BAG_LINK },
        count: 3,
        does: [
            [10004, 3, 9, 7, 0],
            ['opened', 541, 0],
        ],
    },
    {
        what: 'a title',
        columns: { useType: 4, useParameter: '30#1', condition: '1' },
        does: [
            [10004, 1, 9, 7, 0],
            ['opened', 545, 30, 2],
        ],
    },
    {
        what: 'a title that is not due yet',
        columns: { useType: 4, useParameter: '30#1', condition: '2' },
        does: [[10004, 1, 9, 7, 0], ['等级达到99']],
    },
    { what: 'many at once', columns: { useType: 329 }, count: 5, does: [['opened', 366, 9]] },
    { what: 'a summons of the guild', id: 1075, does: [['还未加入行会，请先加入行会再使用！']] },
])('a tap on $what', ({ id = 9, columns, count = 1, does }) => {
    item(id, 3, columns);
    bag.useItem(GridFactory.createItemGridVo(id, LID, count));
    expect(done).toEqual(does);
});

// The wheel's question shows its amount shortened: 120000 becomes 12万.
it.each([
    { what: 'a confirmed use', columns: { useType: 67, useParameter: '8#真的吗' }, asks: [103, '真的吗', 'item 8'] },
    {
        what: 'a ticket of the wheel',
        columns: { useType: 51, useParameter: '8#60000;8#60000' },
        asks: [144, '12万item 8'],
    },
    { what: 'an insurance', columns: { useType: 201, useParameter: '1#0' }, asks: [155, 'item 8'] },
])('$what asks first', ({ columns, asks }) => {
    item(8, 2, { slot: 1 });
    item(9, 3, columns);
    // The insurance case needs this: its parameter `1#0` does not mention item 8, so the name in
    // the question comes from the worn piece.
    Object.assign(gd.player, { equipInfo: { 1: { itemId: 8 } } });
    bag.sendReqUseItem(2, 9);
    expect(done).toEqual([['asked', ...asks]]);
    // Declining must send nothing, so the question stays the only record; the same callback then
    // agrees, and the request follows. No lid was given, so it goes out as 0.
    answer?.(3);
    expect(done).toHaveLength(1);
    answer?.(1);
    expect(done[1]).toEqual([10004, 2, 9, 0, 0]);
});

it('asks no more about the wheel once it was told so, and then only says why nothing comes', () => {
    item(9, 3, { useType: 51, useParameter: '8#1' });
    bag.sendReqUseItem(1, 9);
    // Answer 4 declines and is remembered: the second try brings no question, just the refusal.
    answer?.(4);
    bag.sendReqUseItem(1, 9);
    expect(done.slice(1)).toEqual([['您已选择不再使用奖券，重新登录后可用']]);
});

// The player has level 50 and rebirth 0. When a thing asks for both, one is enough: level 50
// passes despite rebirth 5. If both fail, the level is named.
it.each([
    { what: 'anything', says: undefined },
    { what: 'a level reached', columns: { level: 50 }, says: undefined },
    { what: 'a level not reached', columns: { level: 51 }, says: '角色等级不足' },
    { what: 'a rebirth not reached', columns: { rebirth: 1 }, says: '转生等级不足' },
    { what: 'a level or a rebirth', columns: { level: 50, rebirth: 5 }, says: undefined },
    { what: 'neither of both', columns: { level: 51, rebirth: 5 }, says: '角色等级不足' },
    { what: 'the other sex', columns: { sex: 2 }, says: '角色性别不符' },
])('wears what asks for $what', ({ columns, says }) => {
    item(8, 2, { slot: 1, useType: 1, ...columns });
    expect(Logic.check_item_can_be_use(cm.item[8])).toBe(!says); // else nothing would call for it
    Object.assign(gd.player, { wearEquip: (...args: unknown[]) => done.push(['worn', args[2]]) });
    bag.wearEquip(cm.item[8], LID);
    expect(done).toEqual([says ? [says] : ['worn', 1]]);
});

it('drops and trades nothing that is insured', () => {
    gd.insure.insureEquip = { 7: true };
    bag.sendReqGiveUpItem(8, LID, 1);
    // Lid 6 is not insured: dropping 3 opens a view first, while dropping 1 is sent at once.
    bag.sendReqGiveUpItem(8, Long.from(6), 3);
    bag.sendReqGiveUpItem(8, Long.from(6), 1);
    bag.sendReqTradeItem(Long.from(6), 8, 1);
    // Neither the insured piece nor a missing lid may lead to a trade request.
    bag.sendReqTradeItem(LID, 8, 1);
    bag.sendReqTradeItem(null, 8, 1);
    expect(done.map(([what]) => what)).toEqual(['此装备处于在保状态,弃保后才可丢弃!', 'opened', 67046, 10029, '']);
    // The setup before each test does not reset this, so lid 7 would stay insured for the tests
    // that follow.
    gd.insure.insureEquip = {};
});

it.each([
    { id: 2, does: ['asked', 80] },
    { id: 43, does: ['asked', 198] },
    { id: 9, columns: { ways: 3 }, does: ['opened', 798, 9] },
    { id: 9, does: ['道具不足'] },
])('tells where to get item $id', ({ id, columns, does }) => {
    item(id, 3, columns);
    bag.showLack(id);
    expect(done).toEqual([does]);
});

const worn = (at: number, itemId: number, gemId = 0): void => {
    Object.assign(gd.player.equipInfo, { [at]: { itemId, gemId } });
};

// Item 5 is needed 6 + 4 = 10 times, so 9 are too few. Wearing item 60 lowers that: 8 are enough,
// 7 are not. Item 6 also counts when worn in slot 9. Item 7 worn in slot 1 has the product's own
// rank, so making another brings nothing.
it.each([
    { what: 'with all materials', held: { 5: 10, 6: 1 }, makes: true },
    { what: 'with too little', held: { 5: 9, 6: 1 }, makes: false },
    { what: 'cheaper for those who wear the talisman', held: { 5: 8, 6: 1 }, wear: [4, 60], makes: true },
    { what: 'cheaper, but not by that much', held: { 5: 7, 6: 1 }, wear: [4, 60], makes: false },
    { what: 'with a material on the second hand', held: { 5: 10 }, wear: [9, 6], makes: true },
    { what: 'something no better than what is worn', held: { 5: 10, 6: 1 }, wear: [1, 7], makes: false },
])('makes a thing $what: $makes', ({ held, wear, makes }) => {
    cm.global[35602] = { ...row('global'), value: '60#2000' };
    cm.global[35603] = { ...row('global'), value: '5' };
    item(5, 3);
    item(6, 2, { slot: 2 });
    item(7, 2, { slot: 1, rank: 5 });
    item(60, 2, { slot: 4 });
    Object.assign(bag.itemCount, held);
    if (wear) worn(wear[0] ?? 0, wear[1] ?? 0);
    const recipe = row('compound', { product: '7#1', itemid1: '5#6&6#1&5#4' });
    expect(bag.checkCompoundInGroup(recipe)).toBe(makes);
});

it('never pays with nothing', () => {
    item(5, 3);
    bag.itemCount = { 5: 1 };
    // With one of item 5 in the bag, `5#2` alone fails. Item 404 has no row in the table and does
    // not stand in the way. The `false` keeps the refusal silent, so `done` gets a single message,
    // from the call below.
    expect(['5#1', '5#2', '5', '5#0', '404#9'].map(cost => bag.checkEnoughCost(cost, false))).toEqual([
        true,
        false,
        true,
        true,
        true,
    ]);
    bag.itemCount = {};
    // A count of 0 still asks for one: `5#0` passed above with one held and fails with an empty
    // bag.
    expect(bag.checkEnoughCost('5#0')).toBe(false);
    expect(done).toEqual([['消耗材料不足！']]);
});

it('uses as many as a prompt offers, without asking for a number', () => {
    item(9, 3, { useType: 329 });
    // A tap on five such things would open a view to choose a number; an offer of 2 is sent as 2,
    // whatever the bag holds beyond that.
    bag.getCount = () => 5;
    bag.useOffered(2, 9);
    expect(done).toEqual([[10004, 2, 9, 0, 0]]);
});
