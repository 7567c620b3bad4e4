/*
 * Builds gallery states of the magic weapon window, each by filling the player's goods through
 * becomeSmith before the window is shown. The recipe states pass a group and a place as arguments
 * after the tab. The inlay states open the second tab, then feed in a server answer about two
 * unlocked slots and replay the choices of a player.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [GOLD, ORE, PELT, METAL, TURBAN] = [499, 1001, 1002, 1021, 1005];

const open =
    (held: Readonly<Record<number, number>>, ...recipe: number[]): SceneState =>
    () => {
        becomeSmith(held);
        uim.show(UIType.FaBaoPop, new UIData(undefined, 0, ...recipe));
    };

/** Of the clothes' slots one holds a weapon that the server knows, and one is open. */
const [CLOTHES, FIRST, SECOND, MARK, LIFE, GUARD] = [5, 51, 52, 120_110, 120_130, 120_120];

/**
 * Without taps no piece is chosen. With taps the clothes are chosen first, then one bag weapon for
 * each tap.
 */
const inlay =
    (...taps: number[]): SceneState =>
    () => {
        becomeSmith({ [GOLD]: 12_800, [LIFE]: 1, [GUARD]: 1, [METAL]: 3 });
        uim.show(UIType.FaBaoPop, new UIData(undefined, 1));
        receive(244005, {
            configIdList: [FIRST, SECOND],
            weaponList: [{ slotConfigId: FIRST, itemConfigId: MARK, magicWeaponRate: 11_200, magicWeaponBuffId: 0 }],
        });
        const clothes = gd.player.getEquipByPos(CLOTHES);
        if (taps.length && clothes) gd.magicweapon.sendChose(clothes);
        // Taps count from 1, so 0 reads equipList[-1], which is undefined: the clothes are chosen
        // but no weapon is tried.
        for (const at of taps) {
            const weapon = gd.bag.equipList[at - 1];
            if (weapon) gd.magicweapon.sendChose(gd.forge.cloneEquip(weapon));
        }
    };

export default windowScene('FaBaoPop', {
    usual: open({ [GOLD]: 12_800, [ORE]: 34, [PELT]: 9, [METAL]: 1 }),
    'led to a recipe': open({ [GOLD]: 12_800, [METAL]: 8, [TURBAN]: 20 }, 2, 2),
    'nothing held': open({}),
    'worn gear': inlay(),
    'slots of a piece': inlay(0),
    'trying a weapon': inlay(1),
});
