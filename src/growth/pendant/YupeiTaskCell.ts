/*
 * Renders one daily task and offers two ways on: a link to where it is done, or a quick finish for
 * a price. The quick finish only notes the task id in gd.yupeiData; the prompt and the request
 * belong to the page.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { leaveWindow } from '#ui/travelFrom';

type Task = (typeof gd.yupeiData.dailydic)[number];

const [DONE, OPEN] = [TextStyle.good, TextStyle.bad];

/** A goal of the day: how far the player is, and the ways to finish it. */
export class YupeiTaskCell extends skinned(ItemRendererBase<Task>, 'yupeiTaskCellSkin') {
    protected override toInitUIInfo(): void {
        this.btn_go.onTap(() => {
            leaveWindow(this);
            Logic.checkLinkOpen2(this.row && linkOf(this.row));
        });
        this.btn_quick.onTap(() => this.data && gd.yupeiData.setQuick(this.data.id));
    }

    protected override toInitDataBase(): void {
        const { data, row } = this;
        if (!data || !row) return;
        const { progress, target } = data;
        const isDone = progress === target;
        this.txt_name.runs = Html.toEle(
            row.showAim + Html.str(`  (${progress}/${target})`, getCol(isDone ? DONE : OPEN)),
        );
        // Shows the points for the whole task, not for a single repetition.
        this.txt_point.text = Lang.get('积分+{0}', row.point * row.count);
        this.img_done.visible = isDone;
        this.btn_go.visible = !isDone;
        // A task without a cost has no quick way, whatever its progress.
        this.btn_quick.visible = !isDone && Boolean(row.cost);
    }

    private get row(): Row<'dailytask'> | undefined {
        return cm.dailytask[this.data?.id ?? 0];
    }
}

/** The last of several ways whose condition holds. */
function linkOf({ link, linkCondition }: Row<'dailytask'>): string | undefined {
    if (!linkCondition) return link;
    const held = linkCondition.split('|').map(condition => Logic.checkCondition(condition) === true);
    // Conditions and links pair up by position: held as [true, true, false] picks link 1. If none
    // holds, lastIndexOf gives -1 and the maximum turns it into 0, the first link.
    return link.split('|')[Math.max(0, held.lastIndexOf(true))];
}
