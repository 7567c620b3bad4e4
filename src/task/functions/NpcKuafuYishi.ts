import { CallBack3 } from '#core/CallBack3';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { late } from '#core/late';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { CrossyijiModel } from '#net/messages/groups/CrossyijiModel';
import { closeTalk, FunctionTalk } from './FunctionTalk';

const QUESTION = 206;

/** The talk before the ruins that all servers share, and on the way back. */
export class NpcKuafuYishi extends skinned(FunctionTalk, 'NpcKuafuYishiSkin') {
    protected override myCreated(): void {
        super.myCreated();
        this.followItemLinks(this.txt_desc);
        const ask = (): void => void late.AlertDialog.showAlertById(QUESTION, new CallBack3(this.callBack));
        this.addAutoEventListener(ask, this.gp_go);
        const leave = (): void => void (this.data?.deliver && Logic.deliverToFindNpc(Number(this.data.deliver), true));
        this.addAutoEventListener(leave, this.gp_return);
    }

    protected override refresh(npc: Row<'npc'>): void {
        this.present(npc, npc.depiction.split('&')[0] ?? '');
        const [go = '', back = ''] = String(npc.button).split('&');
        this.btn_go.runs = Html.getHTML(go, Html.New126, true);
        this.btn_return.runs = Html.getHTML(back, Html.New126, true);
        this.gp_return.visible = back !== '';
    }

    /** The player has answered whether to enter. */
    readonly callBack = (answer: number): void => {
        if (!late.AlertDialog.isAgreed(answer)) return;
        CrossyijiModel.ins().send1();
        closeTalk();
    };
}
