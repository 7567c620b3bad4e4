import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

/** The setting with the days on which the way isn't open yet. */
const NOTICE = 42772;

/** Tells that scenes of several servers are open, and leads to them. */
export class KuafuNotice extends skinned(PopUpBase, 'KuafuNoticeSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => {
            uim.show(UIType.KuafuPop);
            this.closeUI();
        }, this.btn_go);
    }

    override refr(): void {
        super.refr();
        const [days = ''] = globalText(NOTICE).split('|');
        const isEarly = readNumbers(days).includes(gd.serv.openDay);
        this.btn_go.visible = !isEarly;
        this.txt_tips.visible = isEarly;
    }
}
