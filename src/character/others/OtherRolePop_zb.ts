/*
 * Shows the viewed player's equipment, name line and union, with buttons that open windows for
 * further sets. One table of buttons drives the taps, their visibility and the closing of those
 * windows, so a new set needs just one more row there. Cells are looked up by position in the
 * record that the server's answer left in `gd.player`.
 */
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import { hasWindow } from '#ui/hasWindow';
import { Whose } from '#ui/slots/WornTaps';
import { EquipmentPage } from '../window/EquipmentPage';
import { dressLikeOther } from './othersFigure';
import { viewedCell } from './viewedCells';

/** What another player wears. Nothing can be changed here. */
export class OtherRolePop_zb extends EquipmentPage {
    protected readonly whose = Whose.others;

    override myCreated(): void {
        super.myCreated();
        // Listeners are added once, at creation; the refresh only changes which buttons can be
        // seen.
        for (const [button, uiType] of this.setButtons())
            this.addAutoEventListener(() => uim.showOrHide(uiType), button);
    }

    override refr(): void {
        super.refr();
        // A button needs both: the player's own counterpart must be open by level, and the window
        // to be shown must exist.
        for (const [button, uiType, own] of this.setButtons())
            button.visible = Logic.checkOpenLevel(own) && hasWindow(uiType);
        this.showOneZodiac();
        this.updateLists();
        if (this.model) dressLikeOther(this.model);
        // The defaults cover the time before any player has been received: level 0, career 0 and
        // no union.
        const { level = 0, career = 0, unionName = '' } = gd.player.otherPlayer ?? {};
        this.txt_name.text = Lang.get('{0}级', level) + Logic.getCareerName(career);
        this.txt_power.text = unionName;
    }

    override closed(): void {
        super.closed();
        // The set windows belong to the viewed player, so they go when this page closes, whether
        // or not their buttons are visible.
        for (const [, uiType] of this.setButtons()) uim.hide(uiType);
    }

    protected override cellOf(position: number | null): GridData {
        // A null position is passed on with a null record instead of being used as a key.
        return viewedCell(position, position === null ? null : gd.player.otherPlayerEquip[position]);
    }

    protected override tapLarge(group: Group, _piece: GridData, x: number, y: number): void {
        this.overs(group, x, y);
    }

    /** Windows with further sets, and the player's own ones: who has not opened those sees no others. */
    private setButtons(): [button: Button, uiType: number, own: number][] {
        // Each row holds the button, the window it opens and the window whose opening level is
        // checked; the last two rows check the level of the very window they open.
        return [
            [this.btn_wentao, UIType.OtherRolePop_sq, UIType.RoleShenQiPop],
            [this.btn_wulue, UIType.OtherRoleShenBingPop, UIType.RoleShenBingPop],
            [this.btn_xz, UIType.OtherRoleXiaZhuangPop, UIType.RoleXiaZhuangPop],
            [this.btn_jzzy, UIType.OtherRolePop_jzzy, UIType.RoleJiuzizhenyanPop],
            [this.btn_sx, UIType.OtherRolePop_sx, UIType.ZodiacAlert],
            [this.btn_sj, UIType.OtherRolePop_sj, UIType.OtherRolePop_sj],
            [this.btn_lb, UIType.OtherRolePop_lb, UIType.OtherRolePop_lb],
        ];
    }
}
