/*
 * Builds the strip from the lines that gd.chat keeps for all channels, with the newest at the
 * bottom. When a line arrives or goes, the whole strip is laid out again: the cells in use return
 * to the pool, which then hands out cells for the lines that now have room. Its x follows the
 * lower bar, and a tap leads to the chat window unless the map forbids it.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { removeTweens } from '#platform/tween';
import { UIBase } from '#ui/UIBase';
import { isHonourMap } from '#world/ai/enemies';
import { H5HomeUIDownCtrl } from '../bars/H5HomeUIDownCtrl';
import { Channel } from '../model/channels';
import type { ChatMinRender } from './ChatMinRender';
import { ChatRenderFactory } from './ChatRenderFactory';
import { H5ChatmaxCtrl } from './H5ChatmaxCtrl';

const FROM_BELOW = 82;

/** The strip of the newest chat lines on the touch screen; a tap on it opens or closes the chat. */
export class ChatMinCtrl extends skinned(UIBase, 'ChatMinSkin') {
    private readonly pool = new ChatRenderFactory();
    private cells: ChatMinRender[] = [];

    override myCreated(): void {
        super.myCreated();
        // Taps land on the strip itself, so a link inside a line does not react here.
        this.touchChildren = false;
        this.addAutoEventListener(this.openChat, this);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.chat, gd.setting);
        this.updateMsg();
    }

    override update(id: number): void {
        if (id === Notif.chatLineArrived || id === Notif.chatLineRemoved) this.redraw(this.updateMsg);
    }

    override onResize(_width: number, height: number): void {
        const bar = uim.getUI(UIType.H5HomeUIDownCtrl);
        this.y = height - FROM_BELOW;
        if (bar instanceof H5HomeUIDownCtrl) this.x = bar.gro_bottom.x + bar.grp_bottom_c.x;
    }

    override closed(): void {
        super.closed();
        // The cells go back first, because clear disposes only those that the pool holds.
        this.giveBackCells();
        this.pool.clear();
    }

    /** Shows as many of the newest lines as have room; the oldest of them may be cut off. */
    private updateMsg(): void {
        const { scroller, grp_lines } = this;
        this.giveBackCells();
        const lines = gd.chat.chatMsgDic[Channel.all] ?? [];
        this.txt_empty.visible = !lines.length;
        let sum = 0;
        // Goes on until the sum exceeds the height, so the strip is filled to its top. With a
        // height of 100 and cells of 40 the sum runs 40, 80, 120 and stops; scrollY becomes 20,
        // which hides the upper part of the oldest cell.
        for (let at = lines.length - 1; at >= 0 && sum <= scroller.height; at--) {
            const cell = this.pool.create();
            // The height read below depends on the data: dataChanged wraps the text and sets it.
            cell.data = lines[at] ?? null;
            sum += cell.height;
            this.cells.unshift(cell);
        }
        let y = 0;
        for (const cell of this.cells) {
            cell.y = y;
            y += cell.height;
            grp_lines.addChild(cell);
        }
        scroller.scrollY = Math.max(0, sum - scroller.height);
    }

    private openChat(): void {
        if (isHonourMap()) return ncm.err(Lang.get('当前场景不能操作'));
        const chat = uim.getUI(UIType.H5ChatmaxCtrl);
        if (chat instanceof H5ChatmaxCtrl) chat.changeShowOrHide(false);
        else uim.show(UIType.H5ChatmaxCtrl);
    }

    private giveBackCells(): void {
        for (const cell of this.cells.splice(0)) {
            removeTweens(cell);
            this.pool.giveBack(cell);
        }
    }
}
