import { skinned } from '#kit/skins/skinned';
import { PopCommon } from '#ui/PopCommon';
import { OtherRolePetEquipPanel } from './OtherRolePetEquipPanel';
import { OtherRolePop_sjRadio } from './OtherRolePop_sjRadio';
import { OtherRoleShouJuePanel } from './OtherRoleShouJuePanel';

/** What the window is called while it shows a tab. */
const HEADINGS = { [OtherRolePop_sjRadio.shoujue]: '兽决详情', [OtherRolePop_sjRadio.equip]: '侠侣装备' };

/** Another player's pet: its arts and its equipment. */
export class OtherRolePop_sj extends skinned(PopCommon, 'RoleShouJuePopSkin') {
    protected override readonly tabs = [
        { title: '兽决', page: OtherRoleShouJuePanel },
        { title: '装备', page: OtherRolePetEquipPanel },
    ];

    override onRadioSelected(tab: number): void {
        super.onRadioSelected(tab);
        this.setLabelTitle(HEADINGS[tab as keyof typeof HEADINGS]);
    }
}
