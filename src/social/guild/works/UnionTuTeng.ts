import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { TotemModel } from '#net/messages/groups/TotemModel';
import { UIBase } from '#ui/UIBase';
import { TuTengRender } from './TuTengRender';

const HELP = 2895;

/** The totems of the guild. */
export class UnionTuTeng extends skinned(UIBase, 'UnionTuTengSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = TuTengRender;
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(HELP)), this.btn_help);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union, gd.bag);
        TotemModel.ins().send2();
        this.showTotems();
    }

    override closed(): void {
        uim.hide(UIType.TuTengUpPop);
        super.closed();
    }

    override update(id: number): void {
        if (id === Notif.totemsChanged || id === Notif.bagChanged) this.redraw(this.showTotems);
    }

    private showTotems(): void {
        this.list_item.items = Object.values(cm.tutengCfg).map(levels => ({ ...levels }));
        this.txt_level.text = `${Lang.get('行会等级：')}Lv${gd.union.unionLevel}`;
    }
}
