import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { PopUpBase } from '#ui/PopUpBase';
import { ActivitySBKFPRender1 } from './ActivitySBKFPRender1';
import { ActivitySBKFPRender2, type Candidate } from './ActivitySBKFPRender2';
import { Siege, type Spoil, spoilsOf } from './spoils';

/** Money goes to all as a red packet. */
const MONEY: readonly number[] = [2, 6];
const CASTLE_PACKET = 0;
const FIVE_DAYS = 432_000;

/** Writes how long spoils can still be shared out. `end` in seconds. */
export function writeDeadline(label: Label, left: number): void {
    const text = Lang.get('奖励分配时间：') + DateUtil.getTimeStrHMS(left);
    label.runs = left > 0 ? Html.toEle(Html.str(text, getCol(TextStyle.bad))) : [];
}

/** The winners of a castle share out its spoils. `opd.data`: which castle. */
export class ActivitySBKFPAlert extends skinned(PopUpBase, 'ActivitySBKFPAlertSkin') {
    private spoil: Spoil | null = null;
    /** Into how many parts the red packet goes. */
    private shares = 1;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivitySBKFPRender1;
        this.list_member.itemRenderer = ActivitySBKFPRender2;
        this.hold(
            this.list_item.onItemTap(item => {
                this.spoil = item as Spoil;
                this.showChosen();
            }),
        );
        this.addAutoEventListener(() => this.setShares(this.shares - 1), this.btn_left);
        this.addAutoEventListener(() => this.setShares(this.shares + 1), this.btn_right);
        this.addAutoEventListener(this.sendPacket, this.btn_send);
        this.text_num.onFocus(isIn => !isIn && this.setShares(Number(this.text_num.text)));
        this.text_wish.onFocus(isIn => {
            if (!isIn) this.txt_desc1.text = this.text_wish.text;
        });
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union);
        const isLocal = this.siege === Siege.local;
        this.img_title.source = `word_sbk_title_${isLocal ? 1 : 2}`;
        this.txt_role.text = gd.player.roleName;
        this.txt_desc1.text = this.text_wish.text;
        this.setShares(gd.union.unionMemberList.length);
        this.txt_time.text = '';
        const end = isLocal ? gd.union.sbkFPTime : (gd.union.sbkFPInfo?.deadTime.toNumber() ?? 0);
        this.countDown(end / 1000, left => left <= FIVE_DAYS && writeDeadline(this.txt_time, left));
        this.spoil = null;
        this.showSpoils();
    }

    override update(id: number): void {
        if (id === Notif.siegeRewardsArrived || id === Notif.siegeStateArrived) this.redraw(this.showSpoils);
    }

    private get siege(): number {
        return Number(this.opd.data ?? Siege.crossServer);
    }

    private showSpoils(): void {
        const spoils = spoilsOf(this.siege);
        this.spoil = spoils.find(({ cfg }) => cfg === this.spoil?.cfg) ?? spoils[0] ?? null;
        this.list_item.items = spoils;
        this.list_item.selectedIndex = this.spoil ? spoils.indexOf(this.spoil) : -1;
        this.grp_none.visible = spoils.length === 0;
        this.showChosen();
    }

    private showChosen(): void {
        const { spoil, siege } = this;
        const isMoney = spoil !== null && MONEY.includes(spoil.itemId);
        this.grp_packet.visible = isMoney;
        this.grp_member.visible = spoil !== null && !isMoney;
        if (!spoil) return;
        this.txt_count.text = spoil.count;
        const fighters = gd.union.sbkCurPersonList.filter(one => one !== null);
        const people = fighters.length ? fighters : gd.union.unionMemberList;
        this.list_member.items = people.map((value): Candidate => ({ spoil, value, siege }));
    }

    private setShares(wanted: number): void {
        const most = Math.max(1, gd.union.unionMemberList.length);
        this.shares = Math.min(most, wanted >= 1 ? Math.floor(wanted) : 1);
        this.text_num.text = this.shares;
        this.btn_left.enabled = this.shares > 1;
        this.btn_right.enabled = this.shares < most;
    }

    private sendPacket(): void {
        if (!this.spoil) return;
        if (this.spoil.state) return ncm.err(Lang.get('红包已发放'));
        UnionModel.ins().send36(CASTLE_PACKET, this.spoil.count, this.text_wish.text, this.shares);
    }
}
