import { skinned } from '#kit/skins/skinned';
import { PopCommon } from '#ui/PopCommon';
import { OtherRolePop_gn } from './OtherRolePop_gn';
import { OtherRolePop_tj } from './OtherRolePop_tj';
import { OtherRolePop_zb } from './OtherRolePop_zb';
import { OtherRolePop_zt } from './OtherRolePop_zt';

/** Another player's character, as the server has just described it. */
export class OtherRolePop extends skinned(PopCommon, 'RolePopSkin') {
    protected override readonly tabs = [
        { title: '装备', page: OtherRolePop_zb },
        { title: '状态', page: OtherRolePop_zt },
        { title: '特戒', page: OtherRolePop_tj },
        { title: '法宝', page: OtherRolePop_gn },
    ];

    /** The next player is shown on the page that is open. */
    protected override chooseTab(): number {
        return this.page && !this.opd.args.length ? this.currSelectRadioIndex : super.chooseTab();
    }
}
