/*
 * Feeds change messages to the bag and watches which prompt stands on the offers layer, while the
 * clock is moved by hand and requests are recorded instead of sent. The tests depend on their
 * order: the first one makes the bag that the others go on using, and the player's level, the item
 * table and the recorded requests carry over too.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { UILayer } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { blankAnswer, decodeRequest, type OutId } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { InBuffer } from '#net/messages/InBuffer';
import { Long } from '#net/messages/Long';
import { bagItem } from '#net/messages/records/BagItem';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { ItemPrompt } from '#ui/slots/ItemPrompt';
import { openViews } from '../../../tests/harness/views';
import { BagData } from './BagData';
import { ForgeData } from './ForgeData';

const screen = await openViews({});
gd.forge = new ForgeData();
const worn: string[] = [];
const used: unknown[] = [];
Object.assign(gd.player, {
    uid: Long.from(1),
    career: 1,
    level: 50,
    // Keeps slot and lid as text: '2 4' is lid 4 put into slot 2.
    wearEquip: (...args: unknown[]) => worn.push(`${args[2]} ${args[3]}`),
});
provide({ AudioManager: { playSound() {}, playNormal() {}, stopAllSound() {} } });
// Only the first two fields are kept, count and item id: [1, 12] is one of item 12.
wire.send = (id, bytes) => used.push(decodeRequest(id as OutId, new InBuffer(bytes)).slice(0, 2));

const item = (id: number, columns: Partial<Record<keyof typeof ITEM, string | number>>): void => {
    const fields = Object.entries({ name: `item ${id}`, id, ...columns });
    cm.item[id] = row('item', Object.fromEntries(fields.map(([name, value]) => [ITEM[name as 'id'], value])));
};
item(10, { kind: 2, slot: 2, power: 9 });
item(11, { kind: 2, slot: 8, power: 9 });
item(12, { kind: 3, quickUse: '1' });
item(13, { kind: 3 });
cm.global[9701] = { ...row('global'), value: '13' };

const gain = (...items: [id: number, itemId: number, count?: number][]): void =>
    gd.bag.change({
        ...blankAnswer(10003),
        emptyFastGridCount: 40,
        itemList: items.map(([id, itemId, count = 1]) => ({
            ...(blank(bagItem) as BagItem),
            lid: Long.from(id),
            itemId,
            count,
        })),
    });
const lose = (...ids: number[]): void =>
    gd.bag.change({ ...blankAnswer(10003), emptyFastGridCount: 40, removedIdList: ids.map(id => Long.from(id)) });
const onScreen = (): string[] =>
    baseLayer
        .getLayerByUIType(UILayer.offers)
        .children.flatMap(view => (view instanceof ItemPrompt ? String(view.entry?.lid) : []));
/** Taps the button of a prompt, once it has slid in. */
function accept(prompt: unknown): void {
    screen.frame(400);
    // Anything that is not a prompt is passed over without a tap; the test then fails on the
    // request that was not recorded.
    if (prompt instanceof ItemPrompt) screen.tapOn(prompt.btn_sure);
}

it('offers one thing after the other, as long as it is there', () => {
    const bag = new BagData();
    gd.bag = bag;
    gain([1, 10], [2, 11], [3, 12]);
    // The same record coming again must not add a fourth entry to the queue.
    gain([1, 10]);
    expect([onScreen(), bag.wearEquipTipsArr.length]).toEqual([['1'], 3]);
    lose(1, 2);
    clock.advance(1000);
    expect(onScreen()).toEqual(['3']);
    accept(bag.wearEquipTipsArr[0]);
    // `splice(0)` also empties the record, so the last test sees just its own request.
    expect([used.splice(0), onScreen()]).toEqual([[[1, 12]], []]);
});

it('puts better equipment on for beginners after three seconds', () => {
    cm.global[11401] = { ...row('global'), value: '100' };
    gain([4, 10]);
    // One millisecond short of the three seconds, so nothing may be worn yet.
    clock.advance(2999);
    expect(worn).toEqual([]);
    clock.advance(1);
    expect([worn, onScreen()]).toEqual([['2 4'], []]);
    // Back to a blank row, because the next test expects its pieces to be offered, not put on.
    cm.global[11401] = row('global');
});

it('offers a better piece once the player has its level, the best one first', () => {
    item(14, { kind: 2, slot: 2, power: 11, level: 52 });
    item(15, { kind: 2, slot: 2, power: 12, level: 52 });
    gain([6, 14], [7, 15]);
    expect(onScreen()).toEqual([]);
    gd.player.level = 51;
    // Both pieces ask for level 52, so reaching 51 brings nothing; reaching 52 brings lid 7 with
    // power 12 before lid 6 with power 11.
    gd.bag.offerSinceLevel(50);
    expect(onScreen()).toEqual([]);
    gd.player.level = 52;
    gd.bag.offerSinceLevel(51);
    expect(onScreen()).toEqual(['7']);
    lose(6, 7);
    clock.advance(2000);
    expect(onScreen()).toEqual([]);
});

it('adds up what it offers to use', () => {
    gain([5, 13, 2]);
    // The same lid returns with a count of 5: the prompt must use 5, not 2 + 5 = 7.
    gain([5, 13, 5]);
    expect(onScreen()).toEqual(['5']);
    gd.bag.sendNotif(Notif.bagChanged, true);
    accept(gd.bag.useItemTipsViews[0]);
    expect([used, gd.bag.useItemTipsViews, gd.bag.ViewShowId]).toEqual([[[5, 13]], [], {}]);
});
