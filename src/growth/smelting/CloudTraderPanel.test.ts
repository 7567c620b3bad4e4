import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { CloudTraderPanel } from './CloudTraderPanel';
import type { CloudTraderPop } from './CloudTraderPop';

const [GOLD, BRACERS, BELT, SABRE] = [499, 1031, 1032, 101110];
const scene = await watchScene('CloudTraderPop');

async function open(held: Readonly<Record<number, number>>): Promise<CloudTraderPanel> {
    await scene.show('empty');
    becomeSmith(held);
    scene.frame();
    return (uim.getUI(UIType.CloudTraderPop) as CloudTraderPop).page as CloudTraderPanel;
}

/** Taps the pieces at these places. */
function put(page: CloudTraderPanel, ...places: number[]): void {
    for (const at of places) {
        const cell = page.list_item.getCell(at);
        if (cell) scene.tap(cell);
    }
}

it('smelts what lies in the furnace, if that can be paid', async () => {
    const page = await open({ [BRACERS]: 1, [BELT]: 1, [SABRE]: 1, [GOLD]: 30 });
    expect(page.list_item.items.source.map(cell => (cell as { itemId: number }).itemId).filter(Boolean)).toEqual([
        BRACERS,
        BELT,
    ]);
    expect(scene.tap(page.btn_cuiqu)).toEqual([[], ['请先放入装备到熔炉']]);
    put(page, 0, 1);
    expect(scene.tap(page.btn_cuiqu)[0].filter(([id]) => id === 103021)).toEqual([]);
    uim.hide(UIType.ZWayGetDialog);
    put(page, 1);
    expect(scene.tap(page.btn_cuiqu)).toEqual([[[103021, [Long.from(1000)]]], []]);
});

it('never smelts what the player does not see any more', async () => {
    const page = await open({ [BRACERS]: 1, [BELT]: 1, [GOLD]: 90 });
    put(page, 0, 1);
    scene.tap(page.btn_set);
    const [, belt] = page.list_set.cells;
    if (belt) scene.tap(belt);
    scene.tap(page.btn_sure);
    expect(scene.tap(page.btn_cuiqu)[0]).toEqual([[103021, [Long.from(1001)]]]);
});

it('never smelts what is insured', async () => {
    const page = await open({ [BRACERS]: 1, [BELT]: 1, [GOLD]: 90 });
    put(page, 0, 1);
    receive(116002, { isInsure: true, equipBean: [{ count: 1, iId: Long.from(1000) }] });
    scene.frame();
    expect(scene.tap(page.btn_cuiqu)[0]).toEqual([[103021, [Long.from(1001)]]]);
});
