/*
 * Wraps the treasure panel in a window of its own, with that panel as the single tab.
 */
import { skinned } from '#kit/skins/skinned';
import { PopCommon } from '#ui/PopCommon';
import { OtherRoleLinBaoPanel } from './OtherRoleLinBaoPanel';

/** Another player's magic treasures. */
export class OtherRolePop_lb extends skinned(PopCommon, 'RoleLinBaoPopSkin') {
    protected override readonly tabs = [{ title: '神咒详情', page: OtherRoleLinBaoPanel }];
}
