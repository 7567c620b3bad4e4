import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { emIns, ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ChuanqitafangModel } from '#net/messages/groups/ChuanqitafangModel';
import { UIBase } from '#ui/UIBase';
import { placeAboveChat } from './placeAboveChat';

/** The setting of the towers. */
const TOWERS = 43316;

/** Picks a tower, builds it where the player stands, and starts the waves. */
export class ChuanqitafangBtnGroup extends skinned(UIBase, 'ChuanqitafangBtnGroupSkin') {
    /** Whoever has picked a tower once needs no advice any more. */
    private hasPicked = false;

    override myCreated(): void {
        super.myCreated();
        const { btn_ta1, btn_ta2, btn_ta3 } = this;
        [btn_ta1, btn_ta2, btn_ta3].forEach((button, at) => {
            this.addAutoEventListener(() => this.pick(at + 1), button);
        });
        this.frames.forEach((frame, at) => {
            this.addAutoEventListener(() => this.pick(at + 1), frame);
        });
        this.addAutoEventListener(this.build, this.btn_build);
        this.addAutoEventListener(this.start, this.btn_start);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.chuanqitafang);
        this.showPrices();
        this.hasPicked = false;
        this.select(0);
    }

    override update(id: number): void {
        if (id !== Notif.towerDefenceChanged) return;
        this.redraw(this.showPrices);
        this.redraw(this.showActions);
    }

    override onResize(width: number, height: number): void {
        placeAboveChat(this, width, height);
    }

    private get frames() {
        return [this.img_select1, this.img_select2, this.img_select3];
    }

    private get score(): number {
        return gd.chuanqitafang.chuanqitafangInfo?.scroe ?? 0;
    }

    private showPrices(): void {
        [this.txt_ta1, this.txt_ta2, this.txt_ta3].forEach((label, at) => {
            const price = priceOf(at + 1);
            label.text = Lang.get('{0}积分', price);
            label.color = getCol(
                gd.chuanqitafang.chuanqitafangInfo && this.score >= price ? TextStyle.good : TextStyle.bad,
            );
        });
    }

    /** The tower that is picked is let go by a second tap. */
    private pick(tower: number): void {
        this.hasPicked = true;
        this.select(gd.chuanqitafang.selectIndex === tower ? 0 : tower);
    }

    private select(tower: number): void {
        gd.chuanqitafang.selectIndex = tower;
        this.frames.forEach((frame, at) => {
            frame.visible = at + 1 === tower;
        });
        this.showActions();
    }

    /** Once the waves come, there is nothing left to do here but to build. */
    private showActions(): void {
        const hasBegun = Boolean(gd.chuanqitafang.chuanqitafangInfo?.wave);
        const canStart = !hasBegun && !gd.chuanqitafang.selectIndex;
        this.btn_start.visible = this.img_start.visible = canStart;
        this.btn_build.visible = !canStart;
        this.img_tips.visible = !hasBegun && !this.hasPicked;
    }

    private build(): void {
        const { selectIndex } = gd.chuanqitafang;
        const own = emIns.firstPlayer;
        if (!selectIndex) ncm.err(Lang.get('请先选择防御塔'));
        else if (this.score < priceOf(selectIndex)) ncm.err(Lang.get('积分不足'));
        else if (own) {
            ChuanqitafangModel.ins().send3(selectIndex, own.gridX, own.gridY);
            this.select(0);
        }
    }

    private start(): void {
        this.img_start.visible = false;
        ChuanqitafangModel.ins().send4();
    }
}

const priceOf = (tower: number): number => readNumbers(globalText(TOWERS).split('|')[tower - 1] ?? '')[1] ?? 0;
