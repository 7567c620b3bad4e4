import { gd } from '#core/gd';
import { areMasked } from '#core/logic/strangers';
import { Notif } from '#core/Notif';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { GroupModel } from '#net/messages/groups/GroupModel';
import { PopUpBase } from '#ui/PopUpBase';
import { TeamInviteRender } from './TeamInviteRender';

/** Kinds of lists, as their arrival is told. */
const [NEAR, FRIENDS, GUILD] = [1, 2, 3];

/** Whom the player can invite into the team. */
export class TeamInviteDialog extends skinned(PopUpBase, 'TeamInviteDialogSkin') {
    private readonly kinds = new RadioGroup();

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_player.itemRenderer = TeamInviteRender;
        const buttons = [this.btn_near, this.btn_friend, this.btn_union];
        for (const [at, value] of [NEAR, FRIENDS, GUILD].entries())
            Object.assign(buttons[at] ?? {}, { group: this.kinds, value });
        this.hold(this.kinds.onChange(kind => this.ask(Number(kind))));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.group);
        this.kinds.selectedValue = NEAR;
        this.ask(NEAR);
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.playerListArrived && data === this.kinds.selectedValue) this.redraw(this.showPlayers);
    }

    private ask(kind: number): void {
        this.list_player.items = [];
        if (kind === NEAR) GroupModel.ins().send17();
        else if (kind === FRIENDS) GroupModel.ins().send19();
        else GroupModel.ins().send21();
    }

    private showPlayers(): void {
        const { nearPlayer, myFriend, unionMember } = gd.group;
        const lists = new Map([
            [NEAR, areMasked() ? [] : nearPlayer],
            [FRIENDS, myFriend],
            [GUILD, unionMember],
        ]);
        const players = (lists.get(Number(this.kinds.selectedValue)) ?? []).filter(player => player !== null);
        this.list_player.items = players;
        this.txt_none.visible = !players.length;
    }
}
