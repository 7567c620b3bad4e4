import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { areMasked } from '#core/logic/strangers';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { UIData } from '#core/UIData';
import { writeSetting } from '#core/writeSetting';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { GroupModel } from '#net/messages/groups/GroupModel';
import { hasWindow } from '#ui/hasWindow';
import { UIBase } from '#ui/UIBase';
import { ask } from '../shared/ask';
import { TeamsRender } from './TeamsRender';
import { ZTeamPersonRender } from './ZTeamPersonRender';

const UITYPE = { MY_TEAN: 0, OTHER_TEAM: 1 } as const;
/** Calls the whole team. */
const TOKEN = 8276;
/** Settings of who joins without being asked: everybody, and members of the own guild. */
const [EVERYBODY, OWN_GUILD] = [1173, 1239];
const ACCEPT = 1;

/** The player's team, and others nearby. */
export class TeamPop_zd extends skinned(UIBase, 'TeamPop_zdSkin') {
    curUIType: number = UITYPE.MY_TEAN;
    private readonly kinds = new RadioGroup();

    override myCreated(): void {
        super.myCreated();
        this.list_member.itemRenderer = ZTeamPersonRender;
        this.list_team.itemRenderer = TeamsRender;
        Object.assign(this.btn_own, { group: this.kinds, value: UITYPE.MY_TEAN + 1 });
        Object.assign(this.btn_near, { group: this.kinds, value: UITYPE.OTHER_TEAM + 1 });
        this.hold(this.kinds.onChange(value => this.switchTo(Number(value) - 1)));
        this.addAutoEventListener(() => uim.show(UIType.TeamApplyDialog), this.btn_apply);
        this.addAutoEventListener(() => uim.show(UIType.TeamInviteDialog), this.btn_invite);
        this.addAutoEventListener(this.foundOrLeave, this.btn_team);
        this.addAutoEventListener(this.summon, this.btn_call);
        this.hold(this.cbox_auto.onChange(isOn => this.saveSetting(EVERYBODY, isOn)));
        this.hold(this.cbox_union.onChange(isOn => this.saveSetting(OWN_GUILD, isOn)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.group, gd.player);
        this.kinds.selectedValue = this.curUIType + 1;
        this.switchTo(this.curUIType);
    }

    override update(): void {
        this.redraw(this.showTeams);
    }

    private switchTo(type: number): void {
        this.curUIType = type;
        if (type === UITYPE.MY_TEAN) GroupModel.ins().send1();
        else GroupModel.ins().send12();
        this.showTeams();
    }

    private showTeams(): void {
        const { myTeam, teamMember, nearTeam, applyInfor } = gd.group;
        const others = areMasked() ? [] : nearTeam.filter(team => team !== null);
        const isOwn = this.curUIType === UITYPE.MY_TEAN;
        const hasTeam = myTeam !== null && !myTeam.groupId.isZero();
        this.grp_own.visible = isOwn;
        this.grp_near.visible = !isOwn;
        if (isOwn) {
            this.list_member.items = (hasTeam ? (teamMember ?? []) : []).filter(member => member !== null);
            this.list_member.selectedIndex = 1;
        } else this.list_team.items = others;
        const none = isOwn
            ? '你还没有加入队伍\n自己创建一支，或在附近队伍中申请加入'
            : '附近暂无队伍\n不妨自己创建一支';
        this.txt_none.text = Lang.get(none);
        this.grp_none.visible = isOwn ? !hasTeam : !others.length;
        this.btn_team.label = Lang.get(hasTeam ? '离开队伍' : '创建队伍');
        this.btn_apply.visible = this.btn_call.visible = hasTeam;
        this.btn_invite.visible = hasTeam && hasWindow(UIType.TeamInviteDialog);
        this.updateHint(this.btn_apply, (applyInfor?.length ?? 0) > 0);
        this.cbox_auto.selected = gd.player.getSetState(EVERYBODY) === true;
        this.cbox_union.selected = gd.player.getSetState(OWN_GUILD) === true;
    }

    private foundOrLeave(): void {
        const { myTeam } = gd.group;
        if (myTeam && !myTeam.groupId.isZero()) GroupModel.ins().send6(myTeam.groupId);
        else GroupModel.ins().send4();
    }

    private summon(): void {
        const count = gd.bag.getCount(TOKEN);
        if (count < 1) return void uim.show(UIType.ZWayGetDialog, new UIData(undefined, TOKEN));
        const name = Html.str(cm.item[TOKEN]?.[ITEM.name] ?? Lang.get('队伍召集令'), Html.New101, true);
        const held = Html.str(count, Html.New101);
        ask(Lang.get('是否使用{0}(拥有{1})召集所有成员至当前位置？', name, held), () =>
            gd.bag.sendReqUseItem(1, TOKEN),
        );
    }

    /** Whoever waits is taken in at once. */
    private saveSetting(setting: number, isOn: boolean): void {
        writeSetting(setting, { state: isOn, value: Number(isOn) });
        if (!isOn) return;
        const guild = gd.union.unionName; // empty without a guild, as with strangers who have none
        for (const application of gd.group.applyInfor ?? []) {
            const applicant = application?.basicPlayerBean;
            if (applicant && (setting === EVERYBODY || (guild && applicant.unionName === guild)))
                GroupModel.ins().send7(ACCEPT, applicant.rid);
        }
    }
}
