/*
 * Drives the page for drawn recipes inside its real window: tests tap its controls, feed it server
 * messages and compare the requests and error texts that come out. A tap yields a pair, first the
 * messages sent and then the errors shown. The tests share one scene and the global tables, so a
 * test that alters a table row puts it back at its end.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { UIData } from '#core/UIData';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { CompoundRandomPanel } from './CompoundRandomPanel';
import type { HechengPop } from './HechengPop';

const [GOLD, METAL, RING, BETTER_RING] = [499, 1021, 104010, 104020];
const [ELEMENTS, JEWELS, HERBS] = [3, 20021, 20022];
const scene = await watchScene('HechengPop');

/** Jewels take a metal, 200 gold and any jewel of the first two tiers. */
async function open(held: Readonly<Record<number, number>>): Promise<CompoundRandomPanel> {
    // The window is hidden again and reopened after the bag is filled, so the page starts from the
    // held items given here.
    await scene.show('nothing held');
    uim.hide(UIType.HechengPop);
    becomeSmith(held, { 2: RING });
    uim.show(UIType.HechengPop, new UIData(undefined, ELEMENTS));
    scene.frame();
    return (uim.getUI(UIType.HechengPop) as HechengPop).page as CompoundRandomPanel;
}

it('takes the piece that was put in, and says what lacks', async () => {
    const page = await open({ [BETTER_RING]: 1, [METAL]: 1, [GOLD]: 200 });
    expect(scene.tap(page.btn_compound)).toEqual([[], ['请放入装备']]);
    scene.tap(page.render_add);
    // The worn RING is not offered, because candidates are counted in the bag alone.
    expect(page.list_select.items.source).toEqual([{ itemid: BETTER_RING, curCount: 1, needCount: 1 }]);
    const [piece] = page.list_select.cells;
    if (piece) scene.tap(piece);
    scene.tap(page.btn_put);
    expect(scene.tap(page.btn_compound)).toEqual([[[31010, JEWELS, [Long.from(1001)]]], []]);
    // One gold below the 200 needed: the piece is still in its slot, so the error is now about
    // materials.
    becomeSmith({ [BETTER_RING]: 1, [METAL]: 1, [GOLD]: 199 });
    expect(scene.tap(page.btn_compound)).toEqual([[], ['所需材料不足']]);
    becomeSmith({ [METAL]: 1, [GOLD]: 200 }); // it was sold meanwhile
    scene.frame();
    expect([page.render_add.data, page.img_plus.visible]).toEqual([null, true]);
});

it('takes the bound twin of a piece that the player has only so', async () => {
    const page = await open({ [BETTER_RING]: 1, [METAL]: 1, [GOLD]: 200 });
    const row = cm.item[RING];
    if (!row) throw new Error('No ring');
    const twin = row[ITEM.boundTwin];
    // With this link the player's BETTER_RING stands in for RING, and the request must still carry
    // the id of the piece really held.
    row[ITEM.boundTwin] = BETTER_RING;
    scene.tap(page.render_add);
    const [piece] = page.list_select.cells;
    if (piece) scene.tap(piece);
    scene.tap(page.btn_put);
    expect(scene.tap(page.btn_compound)).toEqual([[[31010, JEWELS, [Long.from(1001)]]], []]);
    row[ITEM.boundTwin] = twin;
});

it('shows how near the box is, and calls the player when it is earned', async () => {
    const page = await open({});
    receive(31015, { configId: JEWELS, blessProgress: 40 });
    receive(31015, { configId: HERBS, blessProgress: 100 });
    scene.frame();
    const { txt_bless, txt_times, gp_box } = page.pity;
    expect([txt_bless.text, txt_times.text]).toEqual(['祝福值：40/100', '继续合成3次可领取']);
    // Nothing is held, so the dot on the second recipe comes from its full blessing of 100, not
    // from being makeable.
    expect(page.list_type.items.source.map(type => (type as { redshow: boolean }).redshow)).toEqual([
        false,
        true,
        false,
    ]);
    // The box belongs to the recipe on show, so JEWELS is sent although HERBS has the dot.
    expect(scene.tap(gp_box)[0]).toEqual([[31013, JEWELS]]);
});

it('stays at the recipe that is shown when another one comes before it', async () => {
    const page = await open({ [METAL]: 1, [GOLD]: 200, 1002: 2, 1003: 2, 1004: 2 });
    const [, herbs] = page.list_type.cells;
    if (herbs) scene.tap(herbs);
    const { compound2 } = cm;
    const [first] = Object.values(compound2).filter(({ id }) => id === JEWELS);
    // Integer keys are walked in ascending order, so 20020 lands before 20021 and moves HERBS from
    // index 1 to 2.
    if (first) cm.compound2 = { ...compound2, 20020: { ...first, id: 20020 } };
    receive(31016, []);
    expect(scene.tap(page.btn_compound)[0]).toEqual([[31010, HERBS, []]]);
    cm.compound2 = compound2;
});
