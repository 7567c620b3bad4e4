/*
 * Taps through three gallery scenes and checks what the windows send when a stone is taken off,
 * three are melted or a selection is recycled. The result of scene.tap is a pair, with the sent
 * messages first, and each message starts with its number. Models are shared between the tests, so
 * each one shows its own scene before it taps.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { MingGeEquip } from './MingGeEquip';
import type { MingGeHeChengView } from './MingGeHeChengView';
import type { MingGeHuiShou } from './MingGeHuiShou';

const scene = await watchScene('MingGePop');

it('puts a stone of the bag into the first star that is free, one of each kind', async () => {
    await scene.show('chart of fate');
    const page = (uim.getUI(UIType.SmeltPop) as PopCommon).page as MingGeEquip;
    // The scene fills slots 1 to 5, so 1664 gets 6, the first free one. 1611 gets 0, which stands
    // for no place.
    const [refused, free] = [1611, 1664].map(itemId => page.findCanPutOnPos({ itemId }));
    expect([refused, free]).toEqual([0, 6]);
    scene.tap(page.part(Group, 'g2'));
    expect([page.btn_wear.label, scene.tap(page.btn_wear)[0]]).toEqual(['卸下', [[280015, 2]]]);
});

it('melts three stones that were put in', async () => {
    await scene.show('melting');
    const page = (uim.getUI(UIType.MingGePop) as PopCommon).page as MingGeHeChengView;
    const tapCell = (at: number) => scene.tap(page.list_material.getCell(at) as Control);
    // The second tap on cell 0 neither adds its stone again nor takes it out. Two stones are in,
    // which is too few to send; cell 3 then completes 800, 801 and 803.
    for (const at of [0, 0, 1]) tapCell(at);
    expect(scene.tap(page.btn_up)[0]).toEqual([]); // one of them was tapped twice
    tapCell(3);
    const [[sent]] = scene.tap(page.btn_up);
    expect([sent?.[0], String(sent?.[1]), sent?.[2]]).toEqual([280009, '800,801,803', 1]);
});

it('recycles stones as the player has chosen them, whatever comes into the bag or is ticked meanwhile', async () => {
    await scene.show('recycling');
    const window = uim.getUI(UIType.MingGeHuiShou) as MingGeHuiShou;
    scene.tap(window.btn_all);
    const chosen = (): string[] => {
        const [[sent]] = scene.tap(window.btn_recycle);
        return ((sent?.[1] ?? []) as unknown[]).map(String);
    };
    // The first chosen stone is set apart, to be taken out by hand and brought back later.
    const [kept, ...others] = chosen();
    const cells = window.list_item.items.source as GridData[];
    scene.tap(window.list_item.getCell(cells.findIndex(({ lid }) => String(lid) === kept)) as Control);
    // A notice about the bag makes the window refresh, and the stone taken out must not slip back
    // in.
    gd.bag.sendNotif(Notif.bagChanged, false);
    expect([others.length > 0, chosen()]).toEqual([true, others]);

    const grade = (lid: string | undefined): number =>
        Number(cells.find(cell => String(cell.lid) === lid)?.config?.[ITEM.rank]);
    const tick = (of: number): void => {
        scene.tap(window.list_grade.getCell(gd.mingge.huishouTpes.indexOf(of)) as Control);
    };
    // A stone of another grade is needed, because ticking the grade of the kept one would bring
    // that one back.
    const another = others.find(lid => grade(lid) !== grade(kept));
    // Ticking a grade off and on selects its stones anew. For the other grade the choice ends as
    // it was, still without the kept stone.
    for (const _ of ['off', 'on']) tick(grade(another));
    expect(chosen()).toEqual(others);
    // With its own grade ticked again the kept stone returns, and in its old place at the front.
    for (const _ of ['off', 'on']) tick(grade(kept));
    expect(chosen()).toEqual([kept, ...others]);
});
