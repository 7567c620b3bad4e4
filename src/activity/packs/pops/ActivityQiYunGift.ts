import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { mum } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { buyPack, isBoughtOut } from '../purchases/purchases';

const [KIND, SHOW] = [46, 750];
/** Each pack gives a look. */
const LOOKS = [30002056, 30002057];
const SCALE = 1.44;

/** Two packs of good fortune for money, each with a look of its own. */
export class ActivityQiYunGift extends skinned(PopUpBase, 'ActivityQiYunGiftSkin') {
    private index = 0;
    private figure: UIPlayerAnimation | null = null;

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.grp_title);
        this.addAutoEventListener(() => this.choose(1), this.one_image);
        this.addAutoEventListener(() => this.choose(0), this.two_image);
        this.addAutoEventListener(() => this.pack && buyPack(this.pack), this.btn_go);
        mum.resiger(this);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.choose(0);
    }

    override update(id: number): void {
        if (id === Notif.purchasesChanged) this.redraw(this.showPack);
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
        mum.destory(this.uiType);
    }

    private get pack(): Row<'purchase'> | null {
        const activities = (gd.activity.actDicByType[KIND] ?? []).filter(({ showType }) => showType === SHOW);
        return Object.values(cm.purchase[activities[this.index]?.id ?? 0] ?? {})[0] ?? null;
    }

    private choose(index: number): void {
        this.index = index;
        this.one_group.visible = index === 0;
        this.two_group.visible = index === 1;
        const [look = 0] = readNumbers(String(cm.item[LOOKS[index] ?? 0]?.[ITEM.useParameter] ?? ''));
        if (look) this.figure?.init2(gd.player.sex, 0, 0, 0, 0, 0, 0, look, 0, 0, SCALE);
        else this.figure?.dispose();
        this.showPack();
    }

    private showPack(): void {
        const { pack } = this;
        this.list_item.items = pack ? BoxUtil.getItemOrBox(pack.reward) : [];
        const isOut = pack !== null && isBoughtOut(pack);
        this.btn_go.visible = pack !== null;
        this.btn_go.label = isOut ? Lang.get('已购买') : Lang.get('{0}元', pack?.rmb ?? 0);
        this.btn_go.enabled = !isOut;
    }
}
