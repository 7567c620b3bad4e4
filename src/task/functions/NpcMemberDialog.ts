import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { FakevipModel } from '#net/messages/groups/FakevipModel';
import { NpcDlvAndWgItem } from '../npc/NpcDlvAndWgItem';
import { teleportsOf } from '../npc/teleports';
import { closeTalk, FunctionTalk } from './FunctionTalk';

const LINK = 57;

/** The talk with the one who looks after members: their reward of the day, their rights, and places for them. */
export class NpcMemberDialog extends skinned(FunctionTalk, 'NpcMemBerDialogSkin') {
    protected override myCreated(): void {
        super.myCreated();
        this.list_deliver.itemRenderer = NpcDlvAndWgItem;
        this.addAutoEventListener(this.claim, this.gro_btn0);
        this.addAutoEventListener(() => {
            uim.show(UIType.GoalVipPop);
            closeTalk();
        }, this.gro_btn1);
    }

    protected override refresh(npc: Row<'npc'>): void {
        this.present(npc, npc.depiction);
        const [reward = '', rights = ''] = npc.wayGet.split('&');
        for (const [group, label, way] of [
            [this.gro_btn0, this.txt_btn0, reward],
            [this.gro_btn1, this.txt_btn1, rights],
        ] as const) {
            group.visible = way !== '';
            label.runs = Html.getHTML(cm.wayGeter[way]?.name ?? '', getCol(LINK), true);
        }
        this.list_deliver.items = teleportsOf(npc).filter(place => Logic.checkCondition(place.showCondition));
    }

    private claim(): void {
        const { dayReward, lv } = gd.goalVipData;
        if (dayReward > 0) FakevipModel.ins().send9();
        else ncm.err(Lang.get(lv ? '今日俸禄已领取' : '激活神器后，每日可领取俸禄'));
    }

    override clear(): void {
        super.clear();
        if (this.isCreated) this.list_deliver.items = [];
    }
}
