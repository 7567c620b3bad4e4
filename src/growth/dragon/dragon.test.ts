/*
 * Drives the dragon window through a staged scene and checks which messages taps send, which
 * notices they raise and how the model takes the server's answers. A tap gives back a pair: the
 * messages sent, then the notices shown. The tests share one scene and the model behind it, so
 * those that work on the window first show the state they need. The last test feeds answers to the
 * model directly and opens no state.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import { type BagItem, bagItem } from '#net/messages/records/BagItem';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { LongZhuangFenJie } from './LongZhuangFenJie';
import type { LongZhuangHeCheng } from './LongZhuangHeCheng';

const scene = await watchScene('LongZhuangPop');
/**
 * Looked up on each call because fusing and splitting are different pages of the window, and ids()
 * below is used on both.
 */
const page = () => (uim.getUI(UIType.LongZhuangPop) as PopCommon).page;
const [WAR, ZODIAC] = [1, 2];

it('fuses the gems that were put into empty sockets, for the price of all of them', async () => {
    await scene.show('a chosen piece'); // its first socket is taken
    const view = page() as LongZhuangHeCheng;
    expect(scene.tap(view.btn_compound)).toEqual([[], ['请先放入宝石']]);
    // Socket 3 is filled before socket 2, so the expected [1521, 1531] proves that the message
    // follows the sockets and not the taps.
    for (const add of [view.img_add_3, view.img_add_2]) {
        scene.tap(add);
        scene.tap(view.btn_chose);
    }
    // The preview also holds 1512, which sat in the first socket before; the message further down
    // leaves it out.
    expect(view.item_simple.data).toMatchObject({
        longHunMix: [
            { key: 1, value: 1512 },
            { key: 2, value: 1521 },
            { key: 3, value: 1531 },
        ],
    });
    const lid = Long.from(111);
    const piece = view.list_item.getCell(0);
    if (piece) scene.tap(piece); // it is chosen already
    expect(scene.tap(view.btn_compound)[0]).toEqual([[247001, 11, 0, lid, [1521, 1531], WAR]]);
    scene.tap(view.item_3); // it goes back into the bag
    expect(scene.tap(view.btn_compound)[0]).toEqual([[247001, 11, 0, lid, [1521], WAR]]);
    // With 100 of item 499 the price cannot be met, so a notice comes up and nothing is sent.
    becomeSmith({ 499: 100 }, { 11: 110011 });
    expect(scene.tap(view.btn_compound)).toEqual([[], [expect.stringMatching(/不足$/)]]);
});

it('lists worn pieces with an empty socket for fusing, and those with gems for splitting', async () => {
    await scene.show('war souls');
    const ids = (): number[] =>
        (page() as LongZhuangHeCheng).list_item.items.source.map(piece => (piece as { itemId: number }).itemId);
    expect(ids()).toEqual([110011, 110013]);
    await scene.show('splitting');
    // 110011 is in both lists, having a gem and an empty socket. 110013 could be fused but not
    // split, 110012 the other way round.
    expect(ids()).toEqual([110011, 110012]);
    expect(scene.tap((page() as LongZhuangFenJie).btn_compound)[0]).toEqual([[247002, 12, 0, Long.from(112), WAR]]);
});

it('splits the chosen piece where it lies, whatever is listed now', async () => {
    await scene.show('splitting'); // a worn piece is chosen
    const view = page() as LongZhuangFenJie;
    view.rg_source.selectedValue = 2;
    expect(scene.tap(view.btn_compound)[0]).toEqual([[247002, 12, 0, Long.from(112), WAR]]);
});

it('asks for the gems of worn pieces after one in the bag was split, which the answer takes for the worn one', async () => {
    await scene.show('splitting');
    const view = page() as LongZhuangFenJie;
    // It shares its itemId with the worn piece at 12. The request therefore names 12, not grid 20,
    // and the 1 and lid 7 tell the two apart.
    const spare = { ...(blank(bagItem) as BagItem), itemId: 110012, count: 1, lid: Long.from(7), gridIndex: 20 };
    const itemList = [{ ...spare, longHunMix: [{ key: 1, value: 1511 }] }];
    receive(10003, { ...blankAnswer(10003), itemList });
    view.rg_source.selectedValue = 2;
    scene.frame();
    const cell = view.list_item.getCell(0);
    if (cell) scene.tap(cell);
    expect(scene.tap(view.btn_compound)[0]).toEqual([[247002, 12, 1, Long.from(7), WAR]]);
    // Cleared so that the last check sees nothing but what the answer itself sets off.
    scene.sent.length = 0;
    receive(247004, { resType: 1, index: 12, type: 0, lid: Long.from(7), longhunGemIdList: [], fuHunType: WAR });
    expect(scene.sent).toEqual([[247006]]);
});

it('follows what the server says of gems', () => {
    const model = gd.longzhuangdata;
    const tell = (resType: number, longhunGemIdList: number[]): unknown => {
        receive(247004, { resType, index: 180, type: 0, lid: Long.from(1), longhunGemIdList, fuHunType: ZODIAC });
        return model.longHunRongHeNewInfo[180];
    };
    expect(tell(0, [1551, 1562])).toEqual([
        { type: 5, value: 1551 },
        { type: 6, value: 1562 },
    ]);
    // An empty list with resType 0 leaves both gems in place; with resType 1, at the end of this
    // test, it empties the record.
    expect(tell(0, [])).toHaveLength(2);
    becomeSmith({ 1551: 1 }, { 180: 110180 });
    const piece = gd.player.getEquipByPos(180);
    const calls = (): boolean => piece !== undefined && model.checkRedByEquip(piece, ZODIAC);
    expect([model.getAllLv(ZODIAC), calls()]).toEqual([3, false]);
    // Another 1551 called for nothing, as socket 5 is taken; 1541 finds its socket free.
    becomeSmith({ 1541: 1 }, { 180: 110180 });
    expect(calls()).toBe(true);
    receive(13005, { equipChange: [{ equipIndex: 180, changeEquip: null }], fightPower: 0 });
    // The total is read before tell empties the record, so the 0 comes from taking the piece off.
    expect([model.getAllLv(ZODIAC), tell(1, [])]).toEqual([0, []]);
});
