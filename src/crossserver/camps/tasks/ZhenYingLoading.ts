/*
 * Runs a progress bar for a camp task and reports the task's id to the server only when the bar is
 * full, then closes itself. The row comes in as the window's data; without one nothing starts and
 * nothing is sent.
 */
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ZhenyingModel } from '#net/messages/groups/ZhenyingModel';
import { Easing } from '#platform/tween';
import { PopUpBase } from '#ui/PopUpBase';
import { isSpying } from './kinds';

const BOTTOM = 200;

/** A camp task is under way; it can't be stopped. */
export class ZhenYingLoading extends skinned(PopUpBase, 'ZhenYingLoadingSkin') {
    override refr(): void {
        super.refr();
        const row = this.opd.data as Row<'zhenyingbanzhuan'> | null | undefined;
        if (!row) return;
        this.txt_desc.text = Lang.get(isSpying(row.menuid) ? '刺探军情中' : '拆除太庙中');
        this.img_progress.scaleX = 0;
        // The row's cd is in seconds and the tween takes milliseconds: 5 becomes 5000.
        this.tween(this.img_progress)
            .to({ scaleX: 1 }, row.cd * 1000, Easing.Sinusoidal.In)
            .call(() => {
                ZhenyingModel.ins().send8(row.id);
                this.closeUI();
            });
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        this.x = Math.round((width - this.width) / 2);
        this.y = height - BOTTOM - this.height;
    }
}
