import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { openScreen } from '../../../tests/harness/screen';
import { receiveBag, sampleItems } from '../testItems';
import type { GiftBagItemRender } from './GiftBagItemRender';
import type { GiftBagPop } from './GiftBagPop';

const screen = await openScreen();
const scene = await loadScene('GiftBagPop');
const [GIFT, PAID] = [3031, 3032];
/** The first two things in a gift. */
const [POTIONS, RATIONS] = [2001, 1101];
let place: Group | null = null;
const sent: unknown[][] = [];

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'one bag');
    uim.hideAllUI();
    sent.length = 0;
    wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
});

function open(itemId: number, count: number): { view: GiftBagPop; cells: GiftBagItemRender[] } {
    receiveBag(sampleItems(1, () => ({ itemId, count })));
    const view = uim.show(UIType.GiftBagPop, new UIData(cm.item[itemId])) as GiftBagPop;
    screen.frame();
    const cells = [0, 1].flatMap(at => (view.list_items.getCell(at) as GiftBagItemRender | null) ?? []);
    return { view, cells };
}

function tap(control: Control | undefined): void {
    const { x = 0, y = 0 } = control?.toStage(control.width / 2, control.height / 2) ?? {};
    screen.tap(x, y);
}

it.each([
    { what: 'one bag', itemId: GIFT, count: 1 },
    { what: 'a bag for a price, however many there are', itemId: PAID, count: 5 },
])('opens $what for the chosen reward', ({ itemId, count }) => {
    const { view, cells } = open(itemId, count);
    tap(view.btn_get);
    expect([sent, uim.getUI(UIType.GiftBagPop)]).toEqual([[], view]);
    tap(cells[1]?.item);
    tap(view.btn_get);
    const reward = cells[1]?.data?.itemId;
    expect([sent, uim.getUI(UIType.GiftBagPop)]).toEqual([[[10004, 1, itemId, Long.Zero, reward]], undefined]);
});

it('spreads many bags over the rewards, no more than there are', () => {
    const { view, cells } = open(GIFT, 5);
    tap(cells[0]?.btn_add);
    tap(cells[0]?.btn_add);
    tap(cells[0]?.btn_add);
    tap(cells[0]?.btn_jian);
    cells[1]?.openNum.write('50');
    tap(cells[0]?.btn_add);
    screen.frame();
    expect([view.txt_openNum.text, cells[1]?.openNum.text]).toEqual(['当前已开启 5/5个', '3']);
    tap(view.btn_get);
    expect(sent).toEqual([
        [10004, 2, GIFT, Long.Zero, POTIONS],
        [10004, 3, GIFT, Long.Zero, RATIONS],
    ]);
});
