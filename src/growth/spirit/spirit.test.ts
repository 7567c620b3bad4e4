import { expect, it } from 'vitest';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import { watchScene } from '../../../tests/harness/scene';
import type { EquipFuLing } from './EquipFuLing';

const scene = await watchScene('EquipFuLingPop');
const page = () => (uim.getUI(UIType.EquipFuLingPop) as PopCommon).page as EquipFuLing;
const levelOf = ({ data }: BagEquipRender) => Reflect.get(data ?? {}, 'chaoticPowerLevel');

it('raises the chosen piece, keeps it chosen, and shows the level after that', async () => {
    await scene.show('spirit');
    const { btn_up, newItem } = page();
    const equipId = gd.player.choseEquip?.lid;
    expect([scene.tap(btn_up)[0], levelOf(newItem)]).toEqual([[[13082, equipId, 701, 0]], 3]);
    if (equipId) receive(13083, { equipId, chaoticPowerLevel: 3 });
    expect([gd.player.choseEquip?.chaoticPowerLevel, levelOf(newItem)]).toEqual([3, 4]);
});

it('goes on with a worn piece also while the bag is listed, until it is gone', async () => {
    await scene.show('spirit');
    const { rg_source, txt_level, item } = page();
    rg_source.selectedValue = 2;
    const equipId = item.data?.lid;
    if (equipId) receive(13083, { equipId, chaoticPowerLevel: 3 });
    expect(txt_level.text).toBe('3级');
    receive(13005, { equipChange: [{ equipIndex: 701, changeEquip: null }], fightPower: 0 });
    scene.frame();
    expect(item.data).toBeNull();
});

it('offers nothing at the highest level', async () => {
    await scene.show('at the top');
    const { btn_up, txt_max } = page();
    expect([btn_up.visible, txt_max.visible, txt_max.text]).toEqual([false, true, '当前赋灵已满级']);
});

it('takes no piece of another family, which another window has chosen', async () => {
    await scene.show('spirit');
    const view = page();
    const { itemId } = view.item.data ?? {};
    const crystal = Object.assign(GridFactory.createEquipGridVo(115011, null, 1), { index: 501 });
    gd.player.sendChose(crystal);
    expect([view.item.data?.itemId, scene.tap(view.btn_up)[0][0]?.[2]]).toEqual([itemId, 701]);
});
