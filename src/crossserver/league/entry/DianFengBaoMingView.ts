/*
 * Shows how far a guild has come into the league. Without entry, the leader gets the ticket
 * controls and other members a state text; with entry, the roster appears and the leader can also
 * edit it. Opening the view requests guild and league data, and later notifications redraw it
 * through changePage, which passes on to refState or changeBuyState. Sign-up, purchase and ticket
 * use are sent to the server, while isChanging lives here alone and keeps a confirmed roster open
 * for editing.
 */
import { gd } from '#core/gd';
import { globalNumber, globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { UIBase } from '#ui/UIBase';
import { confirm } from '../../confirm';
import { DianFengRoleCell } from './DianFengRoleCell';

const LEADER = 20;
/**
 * Keys of global values, not the limits themselves. TICKET leads to a list: its first number is
 * the item looked up in the bag, its second the amount named when buying.
 */
const [MOST, LEAST, CHANGES, TICKET] = [43319, 43320, 43321, 43325];
const TEXT = { noTicket: 2846, notQualified: 2847, waits: 2848, signUp: 2849, change: 2850, buy: 2857 };

/** The guild's entry into the league: its ticket, and who fights for it. */
export class DianFengBaoMingView extends skinned(UIBase, 'DianFengBaoMingSkin') {
    /** The leader changes a confirmed roster. */
    private isChanging = false;

    /**
     * Both flags are needed: a guild that has joined without the second one still sees the ticket
     * side, with other texts.
     */
    private get isEntered(): boolean {
        return gd.leaguebattleData.getIsJoin() && gd.leaguebattleData.getIsBiSai();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_role.itemRenderer = DianFengRoleCell;
        this.addAutoEventListener(() => uim.show(UIType.DianFengYaoQingPop), this.btn_yaoqing);
        this.addAutoEventListener(this.confirmBaoming, this.btn_baoming);
        this.addAutoEventListener(this.change, this.btn_change);
        this.addAutoEventListener(this.buy, this.btn_buy);
        this.addAutoEventListener(() => LeaguebattleModel.ins().send2(), this.btn_use);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.leaguebattleData, gd.union);
        UnionModel.ins().send10();
        LeaguebattleModel.ins().send4();
        this.changePage();
    }

    override update(id: number): void {
        // A change in the bag can affect only whether a ticket is held, so the roster is not
        // rebuilt for it.
        if (id === Notif.leagueInfoChanged || id === Notif.guildInfoChanged) this.redraw(this.changePage);
        else if (id === Notif.bagChanged) this.redraw(this.changeBuyState);
    }

    /**
     * The invitation popup is opened from here and must not outlive this view.
     */
    override closed(): void {
        super.closed();
        uim.hide(UIType.DianFengYaoQingPop);
    }

    private changePage(): void {
        const isLeader = gd.union.getUnionPosition() === LEADER;
        const { isEntered } = this;
        this.grp_roster.visible = isEntered;
        this.grp_control.visible = isEntered && isLeader;
        this.grp_buy.visible = !isEntered && isLeader;
        this.grp_state.visible = !isEntered && !isLeader;
        this.txt_state.runs = Html.toEle(
            Lang.getId(gd.leaguebattleData.getIsJoin() ? TEXT.notQualified : TEXT.noTicket),
        );
        const roster = isEntered ? [...gd.leaguebattleData.roleList()] : [];
        this.list_role.items = roster;
        this.grp_none.visible = !roster.length;
        if (isEntered && isLeader) this.refState();
        else this.changeBuyState();
    }

    private changeBuyState(): void {
        // Bag notifications come here directly, also after entry, when the ticket controls are
        // hidden and need no update.
        if (this.isEntered) return;
        const [ticket = 0] = readNumbers(globalText(TICKET));
        const isHeld = gd.bag.getCount(ticket) > 0;
        this.btn_buy.visible = this.grp_cost.visible = !isHeld;
        this.btn_use.visible = isHeld;
        this.addCost(this.gp_cost, isHeld ? null : globalText(TICKET));
        this.txt_info.runs = gd.leaguebattleData.getIsJoin() ? Html.toEle(Lang.getId(TEXT.waits)) : [];
    }

    /**
     * Decides between the two leader modes: a confirmed roster offers the change button, an
     * unconfirmed one sign-up and invitation. Outside the open phase none of the three is shown.
     */
    private refState(): void {
        const league = gd.leaguebattleData;
        const isOpen = league.isNoBiSaiTime();
        const [confirmed, edited] = [league.getparticipants(), league.getpreParticipants()];
        // The edited list counts as confirmed when it has the least number of members and matches
        // the confirmed list place by place. Order matters: [2, 1] against [1, 2] is unconfirmed.
        // While isChanging is set, even equal lists count as unconfirmed.
        const isConfirmed =
            !this.isChanging &&
            edited.length >= globalNumber(LEAST) &&
            edited.length === confirmed.length &&
            edited.every((id, at) => confirmed[at]?.equals(id));
        this.btn_change.visible = isOpen && isConfirmed;
        this.btn_baoming.visible = this.btn_yaoqing.visible = isOpen && !isConfirmed;
        this.txt_count.text = isOpen
            ? `${Lang.get('当前队伍列表：')}${league.roleList().length}/${globalNumber(MOST)}`
            : '';
        const text = isOpen ? '当前处于报名阶段，请尽快组织参赛队伍' : '当前处于比赛阶段，无法更换名单';
        this.txt_phase.runs = [{ text: Lang.get(text), color: getCol(isOpen ? TextStyle.good : TextStyle.bad) }];
    }

    private confirmBaoming(): void {
        const text = Lang.getId(TEXT.signUp, gd.leaguebattleData.roleList().length, globalNumber(MOST));
        confirm(text, () => {
            // Editing ends with the request, so the next redraw compares the two lists again and
            // can show the roster as confirmed.
            this.isChanging = false;
            LeaguebattleModel.ins().send6();
        });
    }

    /** The roster is edited and signed up anew; the server counts that. */
    private change(): void {
        // With 3 changes allowed and 1 used, 2 are left and the question names them; at 0 or below
        // an error appears instead.
        const left = globalNumber(CHANGES) - gd.leaguebattleData.getChangeCount();
        if (left <= 0) return void ncm.err(Lang.get('没有次数了'));
        confirm(Lang.getId(TEXT.change, left), () => {
            // Nothing is sent at this point, so no notification would follow; refState has to be
            // called by hand to swap the buttons.
            this.isChanging = true;
            this.refState();
        });
    }

    private buy(): void {
        const [, count = 0] = readNumbers(globalText(TICKET));
        confirm(Lang.getId(TEXT.buy, count), () => LeaguebattleModel.ins().send1());
    }
}
