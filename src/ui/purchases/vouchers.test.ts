import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../tests/harness/scene';
import type { StoreVoucherAlert } from './StoreVoucherAlert';

const scene = await watchScene('StoreVoucherAlert');

it.each([
    { choice: 'the best voucher, which is proposed', tapped: 0, price: '260', sends: 3412 },
    { choice: 'the other one', tapped: 1, price: '305', sends: 3411 },
    { choice: 'none', tapped: 2, price: '320', sends: 0 },
])('buys with $choice', async ({ tapped, price, sends }) => {
    await scene.show('two vouchers');
    const dialog = uim.getUI(UIType.StoreVoucherAlert) as StoreVoucherAlert;
    const cell = dialog.list_voucher.getCell(tapped);
    if (tapped && cell) scene.tap(cell);
    expect(dialog.txt_price.text).toBe(price);
    expect(scene.tap(dialog.btn_buy)[0]).toEqual([[16001, 9, 8, sends]]);
    expect(uim.getUI(UIType.StoreVoucherAlert)).toBeUndefined();
});
