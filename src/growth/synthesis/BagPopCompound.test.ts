/*
 * Opens the synthesis window in a staged scene with a chosen bag and link, then taps its page or
 * asks for the quick plan, and compares the messages sent and what is shown. Every case goes
 * through open, which fills the bag before it shows the window anew. The first result of a tap is
 * the list of messages it sent, each one a number followed by its arguments. The bag's flags and
 * the recipe tables outlive a case, so a case that changes a recipe or turns quick synthesis on
 * puts the old value back.
 */
import { expect, it } from 'vitest';
import type { CountPop } from '#bag/counts/CountPop';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive } from '#main/gallery';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { BagPopCompound } from './BagPopCompound';
import type { HechengPop } from './HechengPop';
import { planQuick } from './quickSynthesis';

type Held = Readonly<Record<number, number>>;

const [GOLD, ORE, METAL, STEEL, CHARM] = [499, 1001, 1021, 1022, 1011];
const [SABRE, GLAIVE, FLAME_SABRE] = [101110, 101120, 101130];
const [RECIPES, GEAR] = [0, 4];
const [METALS, WEAPONS, SECOND_TIER, THIRD_TIER] = [1, 401, 1, 2];
const scene = await watchScene('HechengPop');

/**
 * The first of the arguments picks the window's page; those after it are the link that the page
 * reads as kind, group and the recipe's place in it.
 */
async function open(held: Held, ...args: number[]): Promise<{ window: HechengPop; page: BagPopCompound }> {
    await scene.show('nothing held');
    // Hidden first, so that the show below opens the window with this bag and this link instead of
    // keeping what was there.
    uim.hide(UIType.HechengPop);
    becomeSmith(held, {});
    uim.show(UIType.HechengPop, new UIData(undefined, ...args));
    // The open group names its recipe only when its cell is drawn, and the page then redraws for
    // that recipe, hence a second frame.
    scene.frame();
    scene.frame();
    const window = uim.getUI(UIType.HechengPop) as HechengPop;
    return { window, page: window.page as BagPopCompound };
}

it('opens where a link leads, and only at first', async () => {
    const { window, page } = await open({}, GEAR, 402, 2, 4);
    expect([page.curCfg?.type, page.curCfg?.page2, page.list_type.selectedIndex]).toEqual([402, THIRD_TIER, 1]);
    // Leaving the page and coming back must not follow the link again: the choice falls to the
    // first kind, 401, and not to 402.
    window.onRadioSelected(RECIPES);
    window.onRadioSelected(GEAR);
    scene.frame();
    scene.frame();
    expect((window.page as BagPopCompound).curCfg?.type).toBe(WEAPONS);
});

/** Two sabres, one metal and 200 gold make a glaive, with a charm for certain; the next tier asks first. */
it.each<{ what: string; held: Held; to: number[]; sends: unknown[]; opens?: number }>([
    { what: 'without a charm', held: {}, to: [GEAR, WEAPONS, SECOND_TIER], sends: [], opens: UIType.ZWayGetDialog },
    { what: 'with a charm', held: { [CHARM]: 1 }, to: [GEAR, WEAPONS, SECOND_TIER], sends: [[31003, 4010101, 1, 1]] },
    { what: 'enough for one', held: { [ORE]: 5, [GOLD]: 50 }, to: [RECIPES, METALS], sends: [[31003, 10101, 1, 0]] },
    {
        what: 'enough for two',
        held: { [ORE]: 6, [GOLD]: 100 },
        to: [RECIPES, METALS],
        sends: [],
        opens: UIType.BatchItemCompoundAlert,
    },
])('makes one, or asks for more: $what', async ({ held, to, sends, opens }) => {
    const { page } = await open(held, ...to);
    // Only orders to make something are compared; whatever else the tap may send is left out. Ore
    // shows the border between the cases: 5 pieces at 3 each make one, 6 make two and bring up the
    // question of how many.
    expect(scene.tap(page.btn_compound)[0].filter(([id]) => id === 31003)).toEqual(sends);
    if (opens) expect(uim.getUI(opens)?.visible).toBe(true);
});

it('makes as many for certain as there are charms for', async () => {
    const recipe = cm.compound[METALS]?.[1]?.[0] ?? expect.fail('There is no recipe');
    const { baiFenbai, probability } = recipe;
    // The first metal recipe normally has no charm, so it borrows one and a chance of 5000 in 10
    // 000. This comes before open, because the page reads the row when it shows the recipe.
    Object.assign(recipe, { baiFenbai: `${CHARM}#1`, probability: 5000 });
    const { page } = await open({ [ORE]: 99, [GOLD]: 9999, [CHARM]: 3 }, RECIPES, METALS);
    scene.tap(page.btn_compound);
    const many = uim.getUI(UIType.BatchItemCompoundAlert) as CountPop;
    // Ore would do for 33 and gold for 199, but the 3 charms are the limit; the last 1 says that
    // success is to be certain.
    expect(scene.tap(many.btn_sure)[0]).toEqual([[31003, recipe.id, 3, 1]]);
    Object.assign(recipe, { baiFenbai, probability });
});

it('asks before it makes the best, until the player wants no more questions', async () => {
    const { page } = await open({ [CHARM]: 1 }, GEAR, WEAPONS, THIRD_TIER);
    expect(scene.tap(page.btn_compound)[0]).toEqual([]);
    const [alert] = [...AlertDlgManager.ins.all];
    if (!(alert instanceof AlertDialog)) throw new Error('Nothing was asked');
    // Ticking the box before agreeing turns the answer into one that also ends the questions,
    // which is why the next tap sends at once.
    scene.tap(alert.checkbox);
    expect(scene.tap(alert.btn_agree)[0]).toEqual([[31003, 4010201, 1, 1]]);
    expect([scene.tap(page.btn_compound)[0], gd.bag.comPound]).toEqual([[[31003, 4010201, 1, 1]], false]);
});

it('tells how failures have raised the chance', async () => {
    const { page } = await open({}, GEAR, WEAPONS, SECOND_TIER);
    expect(page.txt_rate.text).toBe('成功率：80%');
    // Only the entry with this recipe's key counts: 80% and 1000 of 10 000 make 90%. Taking the
    // other entry would show 100%.
    receive(31021, [
        { key: 4010101, value: 1000 },
        { key: 4010201, value: 3000 },
    ]);
    scene.frame();
    expect(page.txt_rate.text).toBe('成功率：90%');
});

it('lists what can be taken apart only while it is there', async () => {
    const { page } = await open({ [GLAIVE]: 1 }, RECIPES, 500);
    expect(page.list_material.items.source.map(cell => (cell as { itemId: number }).itemId)).toEqual([METAL]);
    // The glaive is gone and a count of 0 is as good as none, so kind 500 drops out of the list
    // and the choice falls back to the first kind.
    becomeSmith({ [SABRE]: 1, [FLAME_SABRE]: 0 }, {});
    scene.frame();
    scene.frame();
    expect(page.curCfg?.type).toBe(METALS);
});

it('says so where nothing can be taken apart', async () => {
    // The link leads to the group of the glaive, while the bag has only what belongs to the group
    // after it.
    const { page } = await open({ [FLAME_SABRE]: 1 }, RECIPES, 500, SECOND_TIER);
    expect([page.curCfg, page.txt_none.visible]).toEqual([null, true]);
    const [, nextTier] = page.list_group.cells;
    if (nextTier) scene.tap(nextTier);
    expect([page.curCfg?.type4, page.txt_none.visible]).toEqual([2, false]);
});

/** The best metal takes 27 ore and 950 gold; steel stands for 9 and 250, refined iron for 3 and 50. */
it.each<{ what: string; held: Held; count: number; items: number[][] }>([
    {
        what: 'nothing',
        held: {},
        count: 0,
        items: [
            [ORE, 27],
            [GOLD, 950],
        ],
    },
    {
        what: 'ore alone',
        held: { [ORE]: 60, [GOLD]: 2000 },
        count: 2,
        items: [
            [ORE, 27],
            [GOLD, 950],
        ],
    },
    {
        what: 'the dearest first, and no more than fits',
        held: { [STEEL]: 2, [METAL]: 4, [GOLD]: 300 },
        count: 1,
        items: [
            [STEEL, 2],
            [METAL, 3],
            [GOLD, 300],
        ],
    },
    { what: 'too little gold', held: { [STEEL]: 3, [GOLD]: 100 }, count: 0, items: [[GOLD, 100]] },
])('plans to make something in one go of $what', async ({ held, count, items }) => {
    await open(held);
    // With 2 steel and 4 metal, the steel covers 18 of 27 ore and 500 of 950 gold; 3 metal cover
    // the other 9 and 150, which leaves 300 gold to pay. Where the count is 0, the items are what
    // is still lacking: 3 steel leave 200 to pay, 100 is there, so 100 is listed.
    expect(planQuick(10103)).toEqual({ count, items: items.map(([id, of]) => ({ id, count: of })) });
});

it('keeps what the player has set when the bag changes, until another recipe is chosen', async () => {
    const held = { [CHARM]: 1, [ORE]: 99, [GOLD]: 9999 };
    const { page } = await open(held, GEAR, WEAPONS, SECOND_TIER);
    // The box starts ticked because this recipe has a charm, so the tap clears it, and the 0 sent
    // below proves that the new gold did not tick it again.
    scene.tap(page.check_success);
    becomeSmith({ ...held, [GOLD]: 10_006 }, {});
    scene.frame();
    expect(scene.tap(page.btn_compound)[0]).toEqual([[31003, 4010101, 1, 0]]);
    gd.bag.sendNotif(Notif.recipeChosen, cm.compound[gd.longzhuangdata.offsetCompoundType(1)]?.[1]?.[0]); // in the dragon's window
    scene.frame();
    expect(page.curCfg?.id).toBe(4010101);
    const [, nextTier] = page.list_group.cells;
    if (nextTier) scene.tap(nextTier);
    expect(page.check_success.selected).toBe(true);
});

it('goes on asking about quick synthesis while the bag changes', async () => {
    const held = { [ORE]: 99, [GOLD]: 9999 };
    const { page } = await open(held, RECIPES, METALS, 1, 3);
    // The page decides by the flag in the bag, so setting the button alone would not bring up the
    // question.
    page.btn_quick.selected = gd.bag.quickCompoundBoo = true;
    scene.tap(page.btn_compound);
    becomeSmith({ ...held, [GOLD]: 10_006 }, {});
    scene.frame();
    expect([page.gp_confirm.visible, scene.tap(page.btn_qd)[0]]).toEqual([true, [[31012, 10103]]]);
    gd.bag.quickCompoundBoo = false;
});
