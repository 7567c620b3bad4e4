/*
 * Lists the applicants, accepts them all at once and edits the rule for joining unasked. Both the
 * list and the rule are read from gd.union in showList, which runs at refresh and on two
 * notifications. Changes to the rule are sent at once, with no button to confirm them.
 */
import { UnionConst } from '#core/contracts/UnionContract';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { PopUpBase } from '#ui/PopUpBase';
import { ANSWER, UnionApplyRender } from './UnionApplyRender';

const { UnionSettingAuto } = UnionConst;

/** Those who want to join the player's guild, and who joins without being asked. */
export class UnionApplyList extends skinned(PopUpBase, 'UnionApplyListSkin') {
    /** The least level of new members. */
    limitLevel = 1;

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_apply.itemRenderer = UnionApplyRender;
        this.addAutoEventListener(this.allAgree, this.btn_all);
        this.addAutoEventListener(this.showLevelGrp, this.grp_limit);
        this.hold(this.cbox_auto.onChange(() => this.saveSetting()));
        this.hold(
            this.grp_changeLevel.onChoose(level => {
                // Must be set before saveSetting, which sends the level from this field.
                this.limitLevel = level;
                this.saveSetting();
            }),
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union);
        this.grp_changeLevel.visible = false;
        this.showList();
    }

    override update(id: number): void {
        if (id === Notif.guildApplicationsArrived || id === Notif.guildInfoChanged) this.redraw(this.showList);
    }

    private showList(): void {
        const { unionApplyList, unionSettingDic } = gd.union;
        const setting = unionSettingDic[UnionSettingAuto];
        // A missing setting and a level of 0 both become 1.
        this.limitLevel = setting?.limitLevel || 1;
        this.cbox_auto.selected = setting?.value === 1;
        this.txt_limit.text = `${this.limitLevel}${Lang.get('级')}`;
        // The stored list can hold null entries, which the rows could not show.
        this.list_apply.items = unionApplyList.filter(entry => entry !== null);
        this.txt_none.visible = !unionApplyList.length;
        this.btn_all.enabled = unionApplyList.length > 0;
    }

    private allAgree(): void {
        // Leaves out null entries and keeps the ids; if none remain, no request is sent.
        const ids = gd.union.unionApplyList.flatMap(entry => (entry ? [entry.id] : []));
        if (ids.length) UnionModel.ins().send18(ids, ANSWER.agree);
    }

    private showLevelGrp(): void {
        this.grp_changeLevel.visible = !this.grp_changeLevel.visible;
    }

    /**
     * Sends checkbox and level together, whichever of them changed. The text of the level is
     * written in showList alone, so it follows when a notification repaints the window.
     */
    private saveSetting(): void {
        UnionModel.ins().send23(UnionSettingAuto, Number(this.cbox_auto.selected), this.limitLevel);
    }
}
