/*
 * Shows the guardians of the ground, the openings left this week and the time until it closes.
 * Opening the page asks the server for the state, and the text is filled in when the matching
 * notification arrives; the buttons too only send requests or open the wheel. One countdown runs
 * at a time, and its stop function is kept between updates.
 */
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { UnionbaodiModel } from '#net/messages/groups/UnionbaodiModel';
import { UIBase } from '#ui/UIBase';
import { UnionBaoDiRender } from './UnionBaoDiRender';

/**
 * The global setting that lists the monster ids of the guardians.
 */
const BOSSES = 43180;
/** How long it stays open, in seconds. */
const OPEN = 7200;
const TIME_STYLE = TextStyle.good;

/** The treasure ground of the guild: who guards it, and how long it is open. */
export class UnionBaoDi extends skinned(UIBase, 'UnionBaoDiSkin') {
    /**
     * Does nothing at first, so showGround can call it before any countdown has been started.
     */
    private stopTime = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.list_boss.itemRenderer = UnionBaoDiRender;
        this.addAutoEventListener(() => UnionbaodiModel.ins().send1(), this.btn_kqfb);
        this.addAutoEventListener(() => UnionbaodiModel.ins().send2(), this.btn_qwtz);
        this.addAutoEventListener(() => uim.show(UIType.UnionBaoDiZhuanPan), this.btn_wheel);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.baodi);
        this.list_boss.items = readNumbers(globalText(BOSSES));
        // Hidden until the answer to the request below tells whether the ground is open.
        this.txt_time.visible = false;
        UnionbaodiModel.ins().send3();
    }

    override update(id: number): void {
        if (id === Notif.treasureGroundChanged) this.redraw(this.showGround);
    }

    private showGround(): void {
        // Without data all three are 0, which reads as no openings left and a closed ground.
        const { totalCount = 0, usedCount = 0, openTime = 0 } = gd.baodi.data ?? {};
        this.txt_count.text = `${Lang.get('本周剩余开启次数：')}${totalCount - usedCount}`;
        // The previous countdown has to end first, or each update would leave another one writing
        // to the same text.
        this.stopTime();
        const end = openTime + OPEN;
        // openTime is in seconds and the server clock in milliseconds, hence the division. Opened
        // at 1000000, the ground closes at 1007200; an openTime of 0 means it is not open.
        const isOpen = openTime > 0 && DateUtil.serverNow() / 1000 < end;
        this.txt_time.visible = isOpen;
        if (!isOpen) return;
        const colour = getCol(TIME_STYLE);
        this.stopTime = this.countDown(
            end,
            left => {
                const time = Html.str(DateUtil.getTimeStrHMS(left), colour);
                this.txt_time.runs = Html.toEle(Lang.get('副本剩余时间：') + time);
            },
            () => {
                // The text goes away when the time runs out, without waiting for a message.
                this.txt_time.visible = false;
            },
        );
    }
}
