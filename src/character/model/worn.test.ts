/*
 * Feeds PlayerData with the server's messages about equipment and checks the pieces it keeps, the
 * requests it sends and the notifications it gives. Worn pieces sit in equipInfo by place,
 * whatever set they belong to, and bag pieces in gd.bag. The lists sent, done and news record the
 * effects, and the helpers requests and told empty what they read, so a check sees what happened
 * since the one before. The dialog answers at once with the button that answer holds.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { CallBack3 } from '#core/CallBack3';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { BagItem, WornEquip } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { blankAnswer, decodeRequest, type OutId } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { InBuffer } from '#net/messages/InBuffer';
import { Long } from '#net/messages/Long';
import { wornEquip } from '#net/messages/records/WornEquip';
import { wire } from '#net/messages/wire';
import { PlayerData } from './PlayerData';

const lid = Long.from;
const UID = lid(77);
const [WEAR, TAKE_OFF_ARTIFACT, ATTACH, ASK_ACTIVITIES] = [13017, 13078, 13091, 4003];
const [REFUSE, AGREE] = [0, 1];

const sent: [id: number, ...fields: unknown[]][] = [];
const done: unknown[] = [];
const news: [id: number, data: unknown][] = [];
let answer = AGREE;
let player: PlayerData;

/**
 * The columns may replace the name and the kind, but not the id and the slot, which come after
 * them.
 */
const item = (id: number, slot: number, columns: Partial<Record<keyof typeof ITEM, string | number>> = {}): void => {
    const fields = Object.entries({ name: `item ${id}`, kind: 2, ...columns, id, slot });
    cm.item[id] = row('item', Object.fromEntries(fields.map(([name, value]) => [ITEM[name as 'id'], value])));
};
/**
 * The lid follows from the place, 1001 for place 1, so pieces on different places differ unless a
 * test gives a lid.
 */
const piece = (index: number, itemId: number, more: Partial<WornEquip> = {}): WornEquip => ({
    ...(blank(wornEquip) as WornEquip),
    index,
    itemId,
    lid: lid(1000 + index),
    ...more,
});
/**
 * Item 0 makes the message that takes off what is on the place.
 */
const put = (index: number, itemId: number, more?: Partial<WornEquip>) => ({
    equipIndex: index,
    changeEquip: itemId ? piece(index, itemId, more) : null,
});
const inBag = (...items: (Partial<BagItem> & { itemId: number })[]): void => {
    gd.bag.equipList = items.map((one, at) => ({ lid: lid(at + 1), ...one }) as BagItem);
    // The dictionary holds the same objects as the list, so a change made through one shows in the
    // other.
    gd.bag.bagDic = Object.fromEntries(gd.bag.equipList.map(one => [one.lid.toString(), one]));
};
/**
 * Drops the requests that were not asked for as well, so they cannot turn up in a later check.
 */
const requests = (...ids: number[]) => sent.splice(0).filter(([id]) => ids.includes(id));
const told = () => news.splice(0).map(([id]) => id);

beforeEach(() => {
    for (const list of [sent, done, news]) list.length = 0;
    // Keys are deleted one by one so that the tables stay the same objects.
    for (const table of [cm.item, cm.global, cm.equipsuit2, cm.lingzhuangsuitDic, cm.conditions])
        for (const key of Object.keys(table)) delete table[key];
    wire.send = (id, bytes) => sent.push([id, ...(decodeRequest(id as OutId, new InBuffer(bytes)) as unknown[])]);
    const note = (what: string) => (text: unknown) => done.push([what, text]);
    provide({
        ncm: Object.assign(Object.create(null), {
            err: note('error'),
            mouseErr: note('at the mouse'),
            showEquipSuitUp: note('suit'),
        }),
        AlertDialog: Object.assign(Object.create(null), {
            isAgreed: (button: number) => button === AGREE,
            showAlert: (...[, , , callback]: [string, string, string[], CallBack3]) => callback.call(answer),
        }),
    });
    player = gd.player = new PlayerData();
    Object.assign(player, { uid: UID, career: 1, sex: 1 });
    // Observing begins after the fields are set, which keeps the setup out of the news.
    player.addObserver({ update: (id, data) => news.push([id, data]) });
    inBag();
});

it('wears the whole set; positions that it leaves out keep their pieces', () => {
    item(10, 1);
    item(50, 5);
    // The message spells the field extraVlaue, and the worn piece keeps it as extraValue. The null
    // entry must be skipped.
    player.setEquipInfo([piece(1, 10), piece(5, 50, { improveLevel: 3, extraType: [7], extraVlaue: [70] }), null]);
    expect(news).toEqual([
        [Notif.equipChanged, []],
        [Notif.ownLookChanged, { lid: UID, weaponId: 10, clothId: 50 }],
    ]);
    const clothes = player.getEquipByPos(5);
    expect([clothes?.improveLevel, clothes?.extraType, clothes?.extraValue, clothes?.config]).toEqual([
        3,
        [7],
        [70],
        cm.item[50],
    ]);
    // Item 0 clears place 1. Place 5 is not mentioned and keeps the very same object.
    player.setEquipInfo([piece(1, 0)]);
    expect([player.getEquipByPos(1), player.getEquipByPos(5), player.checkWearByItemId(50)]).toEqual([
        undefined,
        clothes,
        true,
    ]);
});

it('tells the activities of special pieces, and the server of artifacts', () => {
    item(41, 41, { rank: 7 });
    item(404, 404);
    item(157, 157);
    // The global value names condition 5, which asks for level 60; the request about the artifact
    // depends on it.
    cm.global[43453] = row('global', { value: '5' });
    cm.conditions[5] = row('conditions', { conditionType: 1, conditionParam: '60' });
    // Two special pieces arrive in one message, and each causes its own question.
    player.changeEquip([put(404, 404), put(41, 41)]);
    expect(requests(ASK_ACTIVITIES, TAKE_OFF_ARTIFACT)).toEqual([
        [ASK_ACTIVITIES, 1],
        [ASK_ACTIVITIES, 1],
    ]);
    // Place 41 gets the piece that it already has, and the level is still too low for the
    // artifact, so nothing is sent.
    player.changeEquip([put(157, 157), put(41, 41)]);
    expect(requests(ASK_ACTIVITIES, TAKE_OFF_ARTIFACT)).toEqual([]);
    player.level = 60;
    // Taking a special piece off asks the activities again, just as putting it on did.
    player.changeEquip([put(157, 157), put(41, 0)]);
    // The 157 here is not the lid of the piece, which would be 1157.
    expect(requests(ASK_ACTIVITIES, TAKE_OFF_ARTIFACT)).toEqual([
        [TAKE_OFF_ARTIFACT, lid(157)],
        [ASK_ACTIVITIES, 1],
    ]);
    expect([player.getEquipByPos(41), player.getTejieTotalLv()]).toEqual([undefined, 0]);
});

it('keeps each kind of set in the same dictionary, with its own power and news', () => {
    // Each item has a power of ten times its id, which makes the sums below easy to trace.
    for (const [id, slot] of [
        [1, 180],
        [2, 181],
        [3, 200],
        [4, 155],
        [5, 600],
        [6, 72],
    ] as const)
        item(id, slot, { power: id * 10 });
    const bean = (index: number, itemId: number) => ({
        ...piece(index, itemId),
        extraValue: [5],
        oldLingGenXiLianBean: [],
        newLingGenXiLianBean: [],
    });
    player.getZZEquip([{ equips: [bean(180, 1)] }]);
    // The first message put item 1 on 180. This one adds item 2 on 181 and leaves 180 alone, so
    // the power is 10 + 20.
    player.changeZZEquip([{ equipIndex: 181, changeEquip: bean(181, 2) }]);
    expect([player.zzEquipsAll[77]?.fightValue, told()]).toEqual([
        30,
        [Notif.zodiacEquipChanged, Notif.zodiacEquipChanged],
    ]);
    // Without item 1 the power falls to 20, and its place disappears from the dictionary instead
    // of staying empty.
    player.changeZZEquip([{ equipIndex: 180, changeEquip: null }]);
    expect([player.zzEquipsAll[77]?.fightValue, Object.keys(player.equipInfo), told()]).toEqual([
        20,
        ['181'],
        [Notif.zodiacEquipChanged],
    ]);
    player.setShiShenEquip([bean(200, 3)]);
    // A null change is ignored: the power remains 30, and one notification came, not two.
    player.changeShiShenEquip(null);
    expect([player.shiShenEquipsAll[77]?.fightValue, told()]).toEqual([30, [Notif.godSlayerEquipChanged]]);
    // For these sets the power is taken from the message: 11, although item 4 alone has 40.
    player.setShenQiEquip({ equipList: [piece(155, 4)], fightPower: 11 });
    player.setZhuxianEquipInfo({ equipList: [piece(600, 5)], fightPower: 12 });
    player.setGodXuanEquipInfo({ equipList: [piece(72, 6)] });
    expect([player.shenqiEquipPower, player.zxPower, told()]).toEqual([
        11,
        12,
        [Notif.artifactEquipChanged, Notif.zhuxianEquipChanged, Notif.godXuanEquipChanged],
    ]);
    // Number-like keys are listed in ascending order, here 72, 155, 181, 200 and 600, whatever the
    // order of arrival.
    expect(Object.values(player.equipInfo).map(({ itemId }) => itemId)).toEqual([6, 4, 2, 3, 5]);
});

it('tells when a suit grows and when it shrinks', () => {
    for (const slot of [1, 4, 5]) item(slot, slot, { rank: 3 });
    item(9, 5, { rank: 2 });
    // Two of the three places with rank 3 are enough, so the second piece completes the suit and
    // its loss breaks it.
    cm.equipsuit2[3] = [row('equipsuit2', { subType: '1#4#5', desc2: '1#4#5', param: 2 })];
    player.changeEquip([put(1, 1)]);
    expect(done).toEqual([]);
    player.changeEquip([put(4, 4)]);
    expect(done.splice(0)).toEqual([['suit', true]]); // it was in reach, and now it is worn
    player.changeEquip([put(4, 0)]);
    expect(done).toEqual([['suit', false]]);
});

describe('a thing from the bag', () => {
    const GEM = { equipClass: 2 };
    // Runs after the outer setup, which has just emptied the item table.
    beforeEach(() => {
        item(10, 1, { career: 1 });
        item(11, 1, { career: 2 });
        // Both gems belong to slot 2, whose twin is 9. Item 30 belongs to slot 4, which has no
        // twin, and item 40 is the piece that carries the gems.
        item(20, 2, { ...GEM, rank: 5 });
        item(21, 2, { ...GEM, rank: 3 });
        item(30, 4, GEM);
        item(40, 2);
    });

    it.each([
        { what: 'of the own career', itemId: 10, requests: [[WEAR, 1, UID, 8, lid(1)]] },
        { what: 'of another career', itemId: 11, requests: [], says: [['at the mouse', '职业不符合！']] },
        { what: 'under a seal', itemId: 10, fengyin: 1, requests: [[WEAR, 1, UID, 8, lid(1)]] },
        { what: 'under a seal that stays', itemId: 10, fengyin: 1, button: REFUSE, requests: [] },
        { what: 'a better gem', itemId: 20, worn: { 2: 21, 9: 0 }, requests: [[ATTACH, 2, lid(1), 1000]] },
        { what: 'an equal gem', itemId: 21, worn: { 2: 21, 9: 20 }, requests: [[ATTACH, 9, lid(1), 1000]] },
        { what: 'a gem without a twin piece', itemId: 20, worn: { 2: 0 }, requests: [[WEAR, 1, UID, 9, lid(1)]] },
        { what: 'a gem for a hat', itemId: 30, worn: { 4: 0 }, requests: [[ATTACH, 4, lid(1), 1000]] },
        {
            what: 'a gem for nothing',
            itemId: 30,
            requests: [
                [WEAR, 1, UID, 4, lid(1)],
                [ATTACH, 4, lid(1), 1000],
            ],
        },
    ])('$what is put on', ({ itemId, fengyin = 0, worn = {}, button = AGREE, requests: wanted, says = [] }) => {
        answer = button;
        inBag({ itemId, fengyin });
        // The case maps a place to the gem in it, and 0 is a worn piece without a gem.
        player.setEquipInfo(Object.entries(worn).map(([at, gemId]) => piece(Number(at), 40, { gemId })));
        // Requests that wearing the set may have caused are not part of the case.
        sent.length = 0;
        player.wearEquip(1, UID, 8, lid(1));
        expect([requests(WEAR, ATTACH), done]).toEqual([wanted, says]);
        // The bag holds just lid 1, so asking for lid 2 ends without a request.
        player.wearEquip(1, UID, 8, lid(2));
        expect(sent).toEqual([]);
    });

    it('is refused on touch screens with a notice in the middle', () => {
        Capability.mobileUI = true;
        inBag({ itemId: 11 });
        player.wearEquip(1, UID, 8, lid(1));
        // Set back before the check, so that a failure cannot leave the flag on for other tests.
        Capability.mobileUI = false;
        expect(done).toEqual([['error', '职业不符合！']]);
    });
});

it('writes what was done to a piece where the piece is', () => {
    item(10, 1);
    // Lid 5 marks the worn piece, 6 and 7 the two in the bag, so a lid tells which of them should
    // change.
    player.setEquipInfo([piece(1, 10, { lid: lid(5) })]);
    inBag({ itemId: 10, lid: lid(6) }, { itemId: 10, lid: lid(7) });
    const worn = player.getEquipByPos(1);
    const [first, second] = gd.bag.equipList;
    // Throws away the notifications from putting on the set.
    told();
    player.updateFuHunInfo({ type: 0, lid: lid(5), gemId: 8 });
    player.updateFuHunInfo({ type: 1, lid: lid(7), gemId: 9 });
    // Type 0 looks among worn pieces, where lid 6 is not found. No gem is set, yet the
    // notification still goes out.
    player.updateFuHunInfo({ type: 0, lid: lid(6), gemId: 10 });
    player.updateShenShiFuHunInfo({ type: 1, lid: lid(6), tiTanGemId: 11 });
    // This message has no type, and the lid alone leads to the worn piece.
    player.updateHunDunFuHunInfo({ uniqueId: lid(5), hunDunGemId: 12 });
    player.resoverFulingData({ equipId: lid(7), chaoticPowerLevel: 13 });
    player.updateQStarNum({ type: 0, index: 1, itemStarBean: { lid: lid(5), level: 4, lockStar: 0 } });
    // A null bean changes no piece, but is told as well.
    player.updateQStarNum({ type: 0, index: 2, itemStarBean: null });
    expect([worn?.gemId, first?.gemId, second?.gemId]).toEqual([8, undefined, 9]);
    expect([first?.tiTanGemId, worn?.hunDunGemId, second?.chaoticPowerLevel, worn?.itemStarBean?.level]).toEqual([
        11, 12, 13, 4,
    ]);
    expect(told()).toEqual([473, 473, 473, 474, 648, 666, 227, 227]);
});

it('knows the strengthening of the ten places and nothing of others', () => {
    // Place 11 lies beyond the ten and is dropped, and the places that the message leaves out
    // start at level 0.
    player.initStrengthInfo([
        { index: 3, level: 7, blessing: 1 },
        { index: 11, level: 9, blessing: 0 },
    ]);
    player.updateStrength({ index: 4, level: 2, blessing: 5, success: true });
    // Place 12 is not stored either, but the failed result is still told.
    player.updateStrength({ index: 12, level: 2, blessing: 5, success: false });
    expect(Object.values(player.strengthInfo).map(({ level }) => level)).toEqual([0, 0, 7, 2, 0, 0, 0, 0, 0, 0]);
    expect(news).toEqual([
        [Notif.strengthenResult, true],
        [Notif.strengthenResult, false],
    ]);
});

it.each([
    { what: 'nine good pieces', ranks: [12, 12, 12, 12, 12, 12, 12, 12, 12], suit: [0, 1, 9, 9] },
    { what: 'ten of the best', ranks: Array(10).fill(12), suit: [10, null, 10, 0] },
    { what: 'ten, some better', ranks: [3, 3, 3, 4, 4, 4, 4, 4, 5, 5], suit: [3, 4, 10, 7] },
])('answers which spirit outfit is worn: $what', ({ ranks, suit }) => {
    // The table ends at rank 10, so ten pieces of rank 12 give suit 10 and no next one.
    for (let rank = 0; rank <= 10; rank++) cm.lingzhuangsuitDic[rank] = row('lingzhuangsuitDic', { rank });
    for (const [at, rank] of ranks.entries()) item(71 + at, 71 + at, { rank });
    player.setEquipInfo(ranks.map((_, at) => piece(71 + at, 71 + at)));
    const [current, next, ...counts] = player.getLingEquipLv();
    // A suit needs ten pieces of at least its rank. In the last case ten reach rank 3 and seven
    // reach rank 4, so 3 is worn and 4 is next, with the counts 10 and 7.
    expect([current?.rank ?? null, next?.rank ?? null, ...counts]).toEqual(suit);
});

it('asks all six spirit roots for their level', () => {
    const enough = (...levels: number[]): boolean => {
        // Places that a message leaves out keep their pieces, so without this the case of five
        // would still have the sixth piece of the call before.
        player.equipInfo = {};
        // The level is the number before the #, and the 9 after it must not be taken for it.
        for (const [at, level] of levels.entries()) item(49 + at, 49 + at, { useParameter: `${level}#9` });
        player.setEquipInfo(levels.map((_, at) => piece(49 + at, 49 + at)));
        return player.checkLingGenMinLv(5);
    };
    // One root of level 4 is enough to fail, and so is a missing sixth, however high the other
    // five are.
    expect([enough(5, 5, 6, 7, 8, 9), enough(5, 5, 5, 5, 5, 4), enough(9, 9, 9, 9, 9)]).toEqual([true, false, false]);
});

it('shows of another player only what that one has', () => {
    const lines = (type: number) => [
        { type, cfgId: type },
        { type: 1, cfgId: 9 },
    ];
    const roots = (index: number) => ({ index, oldLingGenXiLianBean: lines(3), newLingGenXiLianBean: [null] });
    player.setOtherPlayerLingGen([roots(49)]);
    // The second answer replaces the first: place 49 is gone, and not merged with 50.
    player.setOtherPlayerLingGen([roots(50)]);
    // The lines came with type 3 first and are kept in the order of their types.
    expect(player.otherOldLingGenXiLianBean).toEqual({
        50: [
            { type: 1, cfgId: 9 },
            { type: 3, cfgId: 3 },
        ],
    });
    const god = { itemId: 5, fromBean: null, longHunMix: [] };
    player.otherPlayer = { ...blankAnswer(6007), killGodList: [{ ...god, index: 12 }] };
    expect(player.otherPlayerLongzhuang).toEqual({ 12: { ...god, index: 12 } });
    // An answer without entries must clear what the player before had.
    player.otherPlayer = blankAnswer(6007);
    expect(player.otherPlayerLongzhuang).toEqual({});
});
