import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { MonstercardModel } from '#net/messages/groups/MonstercardModel';
import { PopUpBase } from '#ui/PopUpBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { EMPERORS, emperorRowsOf, firstRows, nextRow } from './cards';
import { type EmperorCard, TuLuDiWangRender } from './TuLuDiWangRender';

const ONLY_EMPERORS = 1;

/** The cards of emperors; the sum of their levels brings something on top. */
export class TuLuDiWang extends skinned(PopUpBase, 'TuLuDiWangSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_card.itemRenderer = TuLuDiWangRender;
        this.hold(
            this.list_card.onItemTap(card => {
                const { row } = card as EmperorCard;
                if (nextRow(emperorRowsOf(row))) uim.showOrHide(UIType.TuLuDiWangUpgrade, new UIData(card));
                else ncm.err(Lang.get('已升级到满级'));
            }),
        );
        const open = (window: number) => () => uim.showOrHide(window, new UIData(ONLY_EMPERORS));
        this.addAutoEventListener(open(UIType.TuLuTotleAttr), this.txt_total);
        this.addAutoEventListener(open(UIType.TuLuBagPop), this.btn_bag);
    }

    override refr(): void {
        super.refr();
        MonstercardModel.ins().send1();
        this.bindSubject(gd.tulu, gd.bag);
        this.txt_total.runs = Html.toEle(Html.str(Lang.get('查看图鉴总属性'), Html.New101, true));
        this.showCards();
    }

    override update(id: number): void {
        if (id === Notif.monsterCardsChanged || id === Notif.bagChanged) this.redraw(this.showCards);
    }

    private showCards(): void {
        this.list_card.items = firstRows(cm.tulu[EMPERORS]).map((first): EmperorCard => {
            const level = gd.tulu.getTuLuLvByIndex(first.order);
            return { row: emperorRowsOf(first)[level] ?? first, level };
        });
        const total = gd.tulu.getTotleLevelByLand(EMPERORS);
        const stages = cm.tuluReward[EMPERORS] ?? [];
        const now = stages.filter(({ needLevel }) => needLevel <= total).at(-1);
        const next = stages.find(({ needLevel }) => needLevel > total);
        this.txt_stage.text = next ? Lang.get('下一阶段进度({0}/{1})', total, next.needLevel) : Lang.get('已满级');
        this.cur_attr.runs = Html.toEle(now ? attributesIn(now.reward, NOW) : '');
        this.next_attr.runs = Html.toEle(next ? attributesIn(next.reward, NEXT) : '');
        this.txt_none.visible = !now;
    }
}
